#pragma once

#include <string_view>

/// Whether nobody on the way can read what is sent there: HTTPS, or plain HTTP to this machine.
bool isSafeAddress(std::string_view address);

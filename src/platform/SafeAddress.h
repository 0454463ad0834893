#pragma once

#include <string_view>

/// Only such pages are opened in the browser.
bool isHttps(std::string_view address);

/// Whether nobody on the way can read what is sent there: HTTPS, or plain HTTP to this machine.
bool isSafeAddress(std::string_view address);

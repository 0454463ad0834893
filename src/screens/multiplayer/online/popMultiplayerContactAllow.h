#pragma once

#include <string>

/// Only a few addresses can be sent in one visit of the e-mail settings. This begins a visit.
void allowAddressesAgain();

/// What the server's status says against an address, ready for the screen.
std::string whyAddressRefused(int status);

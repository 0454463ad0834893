#pragma once

#include <string>

/// What whoever ships the game decides, such as an address: the environment variable CORVANTH_`name`. Empty when unset.
std::string setting(const std::string& name);

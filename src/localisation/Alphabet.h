#pragma once

#include <string>
#include <string_view>

/// To sort and search names as a reader looks for them: capitals and accents make no difference.
std::string alphabetKey(std::string_view name);

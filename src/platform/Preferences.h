#pragma once

#include <string>

/// Small things this installation remembers beside the save file, such as how many screenshots it took. They stand in
/// the data folder and are written at once.
std::string preference(const std::string& name, const std::string& otherwise = {});
void setPreference(const std::string& name, const std::string& value);

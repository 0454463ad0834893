#pragma once

#include <filesystem>
#include <string>

/// Where the files that the game reads stand: the folder named by the setting CORVANTH_ASSETS, else the one near the
/// program, installed or in its checkout, else the one it was built with.
const std::filesystem::path& assetsFolder();

/// A whole file under the assets folder. Throws, naming the file, when it cannot be read.
std::string readAsset(const std::filesystem::path& path);

#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

/// The folder that keeps what the player has: the save file, preferences, screenshots. It is the one named by the
/// setting CORVANTH_DATA, else "corvanth" in the user's data folder. Made when it is first asked for.
const std::filesystem::path& dataFolder();

/// Keeps everything in another folder from now on; tests and tools call this before the first file is read.
void setDataFolder(const std::filesystem::path& folder);

/// A whole file, or nothing when there is none. Throws, naming the file, when it is there and cannot be read.
std::optional<std::string> readWholeFile(const std::filesystem::path& file);

/// Writes a new file beside the old one, flushes it to the disk and renames it over, so that at any moment the old or
/// the new text stands there whole. Throws, naming the file, when that fails; the old file then stays as it was.
void writeWholeFile(const std::filesystem::path& file, std::string_view text);

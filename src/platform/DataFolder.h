#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

// What fails here throws a `std::filesystem::filesystem_error`, which holds the cause and the place.

/// The folder that keeps what the player has: the save file, preferences, screenshots. It is the one named by the
/// setting CORVANTH_DATA, else "corvanth" in the user's data folder.
const std::filesystem::path& dataFolder();

/// Keeps everything in another folder from now on; tests and tools call this before the first file is read.
void setDataFolder(const std::filesystem::path& folder);

/// Comes before each write: makes the data folder if it is not there, or no longer, and keeps other copies of the game
/// out of it until this one ends, however it ends. False when another copy has it.
[[nodiscard]] bool claimDataFolder();

/// A whole file, or nothing when there is none. Throws when it is there and cannot be read.
std::optional<std::string> readWholeFile(const std::filesystem::path& file);

/// Writes a new file beside the old one, flushes it to the disk and renames it over, so that at any moment the old or
/// the new text stands there whole. When that fails the old file stays as it was. A link stays one.
void writeWholeFile(const std::filesystem::path& file, std::string_view text);

/// Renames a file, or the one it links to, to a name beside it that is still free, and returns that.
std::filesystem::path putAside(const std::filesystem::path& file);

/*
 * Settles once where the assets stand and reads files below that folder whole, up to a fixed size.
 */
#include "platform/Assets.h"

#include <cstdint>
#include <cstdlib>
#include <fstream>
#include <stdexcept>

const std::filesystem::path& assetsFolder()
{
    // The search runs at the first call only, so a later change of the environment variable has no
    // effect.
    static const std::filesystem::path folder = [] {
        if (const char* set = std::getenv("CORVANTH_ASSETS")) return std::filesystem::path(set);
        std::error_code ignored;
        const auto program = std::filesystem::read_symlink("/proc/self/exe", ignored);
        for (const char* way : {"../share/corvanth/assets", CORVANTH_ASSETS_FROM_BUILD}) {
            const auto near = (program.parent_path() / way).lexically_normal();
            // A folder counts only with `languages` in it; an error while looking means no, and
            // the search goes on.
            if (std::filesystem::is_directory(near / "languages", ignored)) return near;
        }
        return std::filesystem::path(CORVANTH_ASSETS);
    }();
    return folder;
}

std::string readAsset(const std::filesystem::path& path)
{
    // This is 33,554,432 bytes; a file of exactly that size is still read.
    constexpr std::uintmax_t kLargestBytes = 32 << 20;
    const std::filesystem::path name = assetsFolder() / path;
    std::error_code unread;
    const std::uintmax_t bytes = std::filesystem::file_size(name, unread);
    if (!unread && bytes > kLargestBytes) throw std::runtime_error("too large: " + name.string());
    // On failure file_size returns the largest number its type holds, which must not become a
    // length.
    std::string text(unread ? 0 : bytes, '\0');
    std::ifstream file(name, std::ios::binary);
    if (unread || !file.read(text.data(), static_cast<std::streamsize>(bytes)))
        throw std::runtime_error("cannot read " + name.string());
    return text;
}

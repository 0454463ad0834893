#include "platform/Assets.h"

#include <cstdlib>
#include <fstream>
#include <iterator>
#include <stdexcept>

const std::filesystem::path& assetsFolder()
{
    static const std::filesystem::path folder = [] {
        if (const char* set = std::getenv("CORVANTH_ASSETS")) return std::filesystem::path(set);
        std::error_code ignored;
        const auto program = std::filesystem::read_symlink("/proc/self/exe", ignored);
        const auto beside = program.parent_path() / "../share/corvanth/assets";
        return std::filesystem::is_directory(beside, ignored) ? beside : std::filesystem::path(CORVANTH_ASSETS);
    }();
    return folder;
}

std::string readAsset(const std::filesystem::path& path)
{
    std::ifstream file(assetsFolder() / path, std::ios::binary);
    std::string text{std::istreambuf_iterator<char>(file), {}};
    if (!file) throw std::runtime_error("cannot read " + (assetsFolder() / path).string());
    return text;
}

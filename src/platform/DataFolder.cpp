#include "platform/DataFolder.h"

#include <cerrno>
#include <cstdlib>
#include <fcntl.h>
#include <fstream>
#include <iterator>
#include <system_error>
#include <unistd.h>
#include <utility>

namespace {

std::filesystem::path usualFolder()
{
    if (const char* set = std::getenv("CORVANTH_DATA")) return set;
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) return std::filesystem::path(data) / "corvanth";
    if (const char* home = std::getenv("HOME")) return std::filesystem::path(home) / ".local/share/corvanth";
    return std::filesystem::temp_directory_path() / "corvanth";
}

std::filesystem::path& folderInUse()
{
    static std::filesystem::path folder;
    return folder;
}

/// Closes the file and takes the half-written one away, unless it was kept.
class NewFile {
public:
    explicit NewFile(const std::filesystem::path& path)
        : path_(path), handle_(::open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600))
    {
        if (handle_ < 0) fail();
    }
    NewFile(const NewFile&) = delete;
    NewFile& operator=(const NewFile&) = delete;
    ~NewFile()
    {
        if (handle_ >= 0) ::close(handle_);
        if (!kept_) ::unlink(path_.c_str());
    }

    void write(std::string_view text)
    {
        while (!text.empty()) {
            const ssize_t written = ::write(handle_, text.data(), text.size());
            if (written < 0 && errno == EINTR) continue;
            if (written <= 0) fail();
            text.remove_prefix(static_cast<std::size_t>(written));
        }
    }

    void renameTo(const std::filesystem::path& target)
    {
        if (::fsync(handle_) != 0) fail();
        if (::close(std::exchange(handle_, -1)) != 0) fail();
        std::filesystem::rename(path_, target);
        kept_ = true;
    }

private:
    [[noreturn]] void fail() const
    {
        throw std::system_error(errno, std::generic_category(), "cannot write " + path_.string());
    }

    std::filesystem::path path_;
    int handle_;
    bool kept_ = false;
};

}  // namespace

const std::filesystem::path& dataFolder()
{
    if (folderInUse().empty()) setDataFolder(usualFolder());
    return folderInUse();
}

void setDataFolder(const std::filesystem::path& folder)
{
    std::filesystem::create_directories(folder);
    folderInUse() = folder;
}

std::optional<std::string> readWholeFile(const std::filesystem::path& file)
{
    if (!std::filesystem::exists(file)) return std::nullopt;
    std::ifstream stream(file, std::ios::binary);
    std::string text{std::istreambuf_iterator<char>(stream), {}};
    if (!stream) throw std::system_error(errno, std::generic_category(), "cannot read " + file.string());
    return text;
}

void writeWholeFile(const std::filesystem::path& file, std::string_view text)
{
    NewFile next(file.string() + ".new");
    next.write(text);
    next.renameTo(file);
    // The new name itself must also reach the disk.
    if (const int folder = ::open(file.parent_path().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC); folder >= 0) {
        ::fsync(folder);
        ::close(folder);
    }
}

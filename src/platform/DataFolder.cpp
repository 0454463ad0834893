#include "platform/DataFolder.h"

#include "platform/Settings.h"

#include <cerrno>
#include <cstdlib>
#include <fcntl.h>
#include <pwd.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <system_error>
#include <unistd.h>
#include <utility>

namespace fs = std::filesystem;

namespace {

[[noreturn]] void fail(const fs::path& place, int cause = errno)
{
    throw fs::filesystem_error("cannot use", place, std::error_code(cause, std::generic_category()));
}

fs::path fromEnvironment(const char* name)
{
    const char* value = std::getenv(name);
    return value ? value : "";
}

/// Whoever has none is refused at the root, rather than given a place that others can reach.
fs::path home()
{
    if (const fs::path home = fromEnvironment("HOME"); !home.empty()) return home;
    const passwd* const user = ::getpwuid(::getuid());
    return fs::path("/") / (user ? user->pw_dir : "");
}

fs::path usualFolder()
{
    if (const std::string set = setting("DATA"); !set.empty()) return set;
    if (const fs::path data = fromEnvironment("XDG_DATA_HOME"); !data.empty()) return data / "corvanth";
    return home() / ".local/share/corvanth";
}

fs::path& folderInUse()
{
    static fs::path folder;
    return folder;
}

/// A new folder is the player's alone, as whoever can open it can also lock it. One that is there stays as it is.
void makeFolder(const fs::path& folder)
{
    if (fs::create_directories(folder)) fs::permissions(folder, fs::perms::owner_all);
}

/// An open file or folder.
class Handle {
public:
    Handle(fs::path path, int flags) : path_(std::move(path)), number_(::open(path_.c_str(), flags | O_CLOEXEC, 0600))
    {
        if (number_ < 0) fail(path_);
    }
    Handle(const Handle&) = delete;
    Handle& operator=(const Handle&) = delete;
    ~Handle() { ::close(number_); }

    std::string read() const
    {
        std::string text;
        char piece[1 << 16];
        while (const ssize_t bytes = ::read(number_, piece, sizeof piece)) {
            if (bytes < 0 && errno != EINTR) fail(path_);
            if (bytes > 0) text.append(piece, static_cast<std::size_t>(bytes));
        }
        return text;
    }

    void writeToDisk(std::string_view text) const
    {
        while (!text.empty()) {
            const ssize_t written = ::write(number_, text.data(), text.size());
            if (written < 0 && errno == EINTR) continue;
            if (written <= 0) fail(path_);
            text.remove_prefix(static_cast<std::size_t>(written));
        }
        if (::fsync(number_) != 0) fail(path_);
    }

    /// False when somebody else has the lock. A file system that knows no locks keeps nobody out.
    bool lock() const { return ::flock(number_, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK; }

    bool is(const fs::path& path) const
    {
        struct stat open, named;
        return ::fstat(number_, &open) == 0 && ::stat(path.c_str(), &named) == 0 && open.st_dev == named.st_dev &&
               open.st_ino == named.st_ino;
    }

private:
    fs::path path_;
    int number_;
};

/// Where links lead in the end, whether something stands there or not.
fs::path behindLinks(fs::path file)
{
    constexpr int kMostLinks = 40;
    for (int links = 0; fs::is_symlink(file); ++links) {
        if (links == kMostLinks) fail(file, ELOOP);
        file = file.parent_path() / fs::read_symlink(file);
    }
    return file;
}

}  // namespace

const fs::path& dataFolder()
{
    if (folderInUse().empty()) folderInUse() = usualFolder();
    return folderInUse();
}

void setDataFolder(const fs::path& folder)
{
    makeFolder(folder);
    folderInUse() = folder;
}

bool claimDataFolder()
{
    // The lock is on the folder itself and goes with the process, so there is never a file to clear away.
    static std::optional<Handle> claimed;
    if (claimed && claimed->is(dataFolder())) return true;
    makeFolder(dataFolder());
    if (!claimed.emplace(dataFolder(), O_RDONLY | O_DIRECTORY).lock()) claimed.reset();
    return claimed.has_value();
}

std::optional<std::string> readWholeFile(const fs::path& file)
{
    if (!fs::exists(file)) return std::nullopt;
    if (!fs::is_regular_file(file)) fail(file, fs::is_directory(file) ? EISDIR : EINVAL);
    return Handle(file, O_RDONLY).read();
}

void writeWholeFile(const fs::path& file, std::string_view text)
{
    const fs::path target = behindLinks(file);
    const fs::path next = target.string() + ".new";
    try {
        Handle(next, O_WRONLY | O_CREAT | O_TRUNC).writeToDisk(text);
        fs::rename(next, target);
    } catch (const fs::filesystem_error& problem) {
        ::unlink(next.c_str());
        fail(target, problem.code().value());
    }
    // The new name itself must also reach the disk.
    if (const int folder = ::open(target.parent_path().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC); folder >= 0) {
        ::fsync(folder);
        ::close(folder);
    }
}

fs::path putAside(const fs::path& file)
{
    const fs::path target = behindLinks(file);
    fs::path aside = target.string() + ".bad";
    for (int n = 2; fs::exists(aside); ++n) aside = target.string() + ".bad" + std::to_string(n);
    fs::rename(target, aside);
    return aside;
}

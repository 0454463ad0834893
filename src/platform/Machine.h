#pragma once

#include "platform/Routine.h"

#include <functional>
#include <memory>
#include <set>
#include <string>
#include <vector>

// What the game asks of the machine it runs on. Each class here does its work without a machine, as tests need it;
// the app puts its own in its place.

/// Plays one sound at a time. This one is silent and only knows what would be heard.
class SoundOutput {
public:
    virtual ~SoundOutput() = default;

    /// `name` is that of a file under assets/sounds, without its extension. Takes the place of what was playing.
    virtual void play(const std::string& name, bool looping, double volume);
    virtual void stop();

    std::string playing;
    bool looping = false;
};

struct WebReply {
    static constexpr std::size_t kLongestBody = std::size_t{8} << 20;  ///< bytes; a longer one does not arrive

    bool arrived = false;  ///< whole, be it with an HTTP error
    std::string error;     ///< why not; without the address
    std::string body;
};

using WebFields = std::vector<std::pair<std::string, std::string>>;

/// Asks servers. This one has a single server, a function that a test gives; without one there is no connection.
class Web {
public:
    static constexpr int kPatienceSeconds = 60;  ///< what is not answered by then counts as lost

    virtual ~Web() = default;

    /// Sends a form. `co_await` gives the reply on a later frame.
    virtual Reply<WebReply> post(const std::string& address, const WebFields& fields);
    virtual Reply<WebReply> get(const std::string& address);

    std::function<WebReply(const std::string& address, const WebFields& fields)> server;
};

/// Speaks. This one only remembers what it said last.
class ScreenReader {
public:
    virtual ~ScreenReader() = default;

    bool on() const { return on_; }
    virtual void setOn(bool on) { on_ = on; }
    virtual void say(const std::string& text) { said = text; }

    std::string said;
    std::string first;     ///< what is to be said before the next words, as they would cut it off
    bool unheard = false;  ///< it turns out that nobody can hear it; for the player to be told once

private:
    bool on_ = false;
};

struct Screenful {
    int width = 1280;  ///< pixels
    int height = 720;
    double density = 96;  ///< dots per inch
    double refreshRate = 60;

    /// "1280 x 720 @ 60Hz"
    std::string mode() const;
};

enum class Network { None, Mobile, Local };

/// The device and its window. This one has no window and remembers what it was asked to open.
class Device {
public:
    virtual ~Device() = default;

    virtual std::string system() const;  ///< name and version of the operating system
    virtual Screenful screen() const { return {}; }
    virtual Network network() const { return Network::None; }
    virtual int memoryMegabytes() const { return 8192; }

    /// Opens a page in the browser. Anything but https is left alone.
    void openLink(const std::string& address);

    /// Hands text, and a link or picture in it, to the player's other programs; on a desktop by the clipboard.
    virtual void share(const std::string& text) { shared = text; }

    virtual bool fullScreen() const { return false; }
    virtual void setFullScreen(bool) {}
    virtual void keepAwake() {}

    /// Writes what is seen now to a PNG file; false when that fails.
    virtual bool capture(const std::string& /*file*/) { return true; }

    virtual void quit() { hasQuit = true; }

    std::string openedLink;
    std::string shared;
    bool hasQuit = false;

protected:
    virtual void open(const std::string& address) { openedLink = address; }
};

/// The games service of a platform, where a player's achievements are kept. This one stands in for it on machines that
/// have none: who plays is always signed in, without a name.
class GameService {
public:
    virtual ~GameService() = default;

    /// Calls back once the player is signed in; never when that fails.
    virtual void signIn(std::function<void()> whenSignedIn) { whenSignedIn(); }
    virtual bool signedIn() const { return true; }
    virtual std::string playerName() const { return {}; }

    /// Tells that an achievement, by its number, is earned. Telling it again does no harm.
    virtual void report(int achievement) { reported.insert(achievement); }

    /// Opens the service's own list of achievements; false when it has none.
    virtual bool showAchievements() { return false; }

    std::set<int> reported;
};

struct Machine {
    std::unique_ptr<SoundOutput> sound = std::make_unique<SoundOutput>();
    std::unique_ptr<Web> web = std::make_unique<Web>();
    std::unique_ptr<ScreenReader> reader = std::make_unique<ScreenReader>();
    std::unique_ptr<Device> device = std::make_unique<Device>();
    std::unique_ptr<GameService> games = std::make_unique<GameService>();
};

/// The machine of this run. A test that starts afresh gives it a new `Machine{}`.
Machine& machine();

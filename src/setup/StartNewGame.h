#pragma once

#include <optional>

class Database;

/// Builds a new game from the choices of the set-up menus: difficulty, scenario, the people's countries, sandbox values
/// and the custom scenario. The game at hand is an empty one before.
class StartNewGame {
public:
    static constexpr int kDone = 2480;

    /// For each frame of the loading screen. The first one passes, so that the screen is seen; the next one builds the
    /// game.
    void frame();

    /// For the screen's progress bar: `kDone` once the game stands.
    int progress() const { return progress_; }

    /// A person's country that the chosen scenario gives away. Such a game would be lost before it begins: the set-up
    /// screens name the owner and ask for another country.
    struct TakenCountry {
        int country;
        int owner;
    };
    static std::optional<TakenCountry> takenCountry();

    /// All at once, without a screen.
    static void build();

private:
    int progress_ = 0;
};

/// The names for the country search: in the player's language, and in English too for all but a few languages.
void addCountryNames(Database& db);

struct CreateRegionsInDB {
    /// The countries of each region, unless the game has them.
    static void createRegions();
};

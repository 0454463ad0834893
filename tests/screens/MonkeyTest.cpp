#include "NewGame.h"
#include "Rehearsal.h"
#include "SimWorld.h"
#include "online/Game.h"
#include "online/JsonObject.h"
#include "online/MCrypt.h"
#include "platform/Assets.h"
#include "platform/Machine.h"
#include "screens/GameRun.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineGameLobby.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"
#include "world/WorldData.h"

#include <gmock/gmock.h>

#include <csignal>
#include <deque>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <iterator>
#include <random>
#include <set>
#include <sstream>
#include <utility>

// A weak symbol has a null address when no sanitizer is linked in, so it must be tested before it
// is called.
extern "C" [[gnu::weak]] void __sanitizer_set_death_callback(void (*callback)());

namespace {

// Global because the callbacks that print it, on a signal or a sanitizer's report, take no
// context.
std::deque<std::string> lastSteps;

void tellLastSteps()
{
    std::cerr << "The monkey's last steps:\n";
    for (const std::string& step : lastSteps) std::cerr << "  " << step << '\n';
}

/// The font of icons is made from this list.
bool isIcon(const std::string& name)
{
    // Read once, at the first question, and kept for the rest of the process.
    static const auto icons = [] {
        std::ifstream list(assetsFolder() / "../tools/art/fonts/icons.txt");
        return std::set<std::string>(std::istream_iterator<std::string>(list), {});
    }();
    return icons.contains(name);
}

bool isPicture(const std::string& name)
{
    static const auto pictures = [] {
        std::set<std::string> names;
        for (const auto& file : std::filesystem::recursive_directory_iterator(assetsFolder())) {
            if (file.path().extension() == ".png") names.insert(file.path().stem().string());
        }
        return names;
    }();
    return pictures.contains(name);
}

void expectShipped(const std::string& picture, const std::string& icon = {})
{
    // FAIL returns from this function, so a missing picture keeps the icon of the same call from
    // being looked at.
    if (!picture.empty() && !isPicture(picture)) FAIL() << "there is no picture " << picture;
    if (!icon.empty() && !isIcon(icon)) FAIL() << "there is no icon " << icon;
}

/// The tour sees one state of each screen; the monkey comes to many more.
void expectArtOf(Screen& screen)
{
    for (const NamedWidget& named : screen.widgets()) {
        if (const auto* image = std::get_if<Image*>(&named.widget)) expectShipped((*image)->picture);
        if (const auto* button = std::get_if<Button*>(&named.widget))
            expectShipped((*button)->picture, (*button)->icon);
        if (const auto* list = std::get_if<RowList*>(&named.widget)) {
            for (const Row& row : (*list)->rows) {
                expectShipped(row.picture, row.icon);
                expectShipped(row.tile);
            }
        }
    }
}

/// Plays without a plan: presses buttons, keys and rows, types and waits.
class Monkey {
public:
    explicit Monkey(unsigned seed) : chance_(seed) {}

    void step()
    {
        // About one step in 120 jumps first; the step then goes on with a normal move on whatever
        // screen is up.
        if (below(120) == 0) jump();
        wander();
    }

    /// Only by the ways that a player has.
    void wander()
    {
        const Screen& screen = *run_.screens.current();
        // The insert succeeds only at the first visit, so each screen has to prove its way back
        // when it is first met, and later about once in 300 moves.
        if (visited_.insert(screen.name()).second || below(300) == 0) {
            expectWayBack();
        } else if (below(12) == 0) {
            constexpr std::array kKeys{Key::Escape, Key::A, Key::C, Key::F1, Key::H, Key::S, Key::Plus};
            press(kKeys[below(kKeys.size())]);
        } else {
            touch(run_.screens.current()->widgets());
        }
        frame();
    }

    /// Stays inside a game and gets everywhere as a player does, so all that happens to the world is the game's own
    /// doing. The world's rules hold between the months, and are looked at there.
    void play(const GameChoices& choices)
    {
        // Taken before the move, because the checks below ask which screen this step began on.
        const ScreenName screen = run_.screens.current()->name();
        visited_.insert(screen);
        if (screen == ScreenName::showGameStartScreen || screen == ScreenName::showGameEnd) {
            note("begins a game");
            newGame(choices);
            fillTreasury();
            switchScreen(ScreenName::menuSelectMain);
        } else if (screen != ScreenName::Loading && screen != ScreenName::showGamePassTurn) {
            move();
            stayInTheMonth();
        }
        // The month is passed by a frame of showGamePassTurn. Comparing the numbers before and
        // after that frame shows whether it was this one, and the world's rules are checked only
        // then.
        const int before = month();
        frame();
        if (screen != ScreenName::showGamePassTurn || month() == before) return;
        ++monthsPlayed_;
        // Starts the count for stayInTheMonth anew, so that the next month also gets its moves.
        movesThisMonth_ = 0;
        ASSERT_THAT(sim::brokenRules(), testing::IsEmpty()) << "after month " << before;
        fillTreasury();
    }

    /// Begins again and again as one of the players of a running world, whose server fails and lies.
    void playOnline()
    {
        if (!online_ || below(100) == 0) enterWorld();
        standin::StandInWeb& web = online_->web();
        // LateRequest is taken as the last value of the enum. A mishap added behind it would never
        // be drawn.
        constexpr auto kMishaps = static_cast<std::size_t>(standin::Mishap::LateRequest) + 1;
        // A new entry is queued only once the last has been used up. Four times out of five it is
        // None, so that most requests get through and play goes on.
        if (web.mishaps.empty())
            web.mishaps = {below(5) == 0 ? static_cast<standin::Mishap>(below(kMishaps)) : standin::Mishap::None};
        if (below(10) == 0) web.deliverLate();
        wander();

        const ScreenName screen = run_.screens.current()->name();
        // The start screen means that the world was left, so a new one is entered before the turn
        // is asked about.
        if (screen == ScreenName::showGameStartScreen) return enterWorld();
        if (screen == ScreenName::showGameMainScreen || screen == ScreenName::menuSelectMain) {
            ASSERT_TRUE(Online::isOwnTurn()) << "it is in another player's turn";
        }
    }

    int monthsPlayed() const { return monthsPlayed_; }
    const std::set<ScreenName>& visited() const { return visited_; }

private:
    // `end` must be above zero, as the remainder of a division by zero is undefined. The result
    // runs from 0 to end - 1.
    std::size_t below(std::size_t end) { return chance_() % end; }

    void note(const std::string& what)
    {
        lastSteps.push_back(std::string(toString(run_.screens.current()->name())) + ": " + what);
        // Keeps the newest 30 steps, however long the round.
        if (lastSteps.size() > 30) lastSteps.pop_front();
    }

    void frame()
    {
        run_.scene.frame(0.05);
        Screen& screen = *run_.screens.current();
        ASSERT_TRUE(screen.active());
        // The exchange hands back the name seen in the frame before, so the art is looked at when
        // the screen changes and not again in each frame spent on it.
        if (std::exchange(lookedAt_, screen.name()) != screen.name()) expectArtOf(screen);
    }

    void press(Key key)
    {
        note("key " + std::to_string(static_cast<int>(key)));
        run_.scene.keys.press(key);
        run_.scene.keys.release(key);
    }

    static int month()
    {
        const RowOf<TblCountry> first = CV_Handler::Instance->db->getPlayerDataID(1);
        // Without a country row the month counts as 0.
        return first ? static_cast<int>(first->PlayerData[Value::kTurnPass]) : 0;
    }

    /// Without money there is little to do.
    static void fillTreasury()
    {
        CV_Handler& game = *CV_Handler::Instance;
        game.getPlayingCountryData();
        // Only ever raises the money: 3,000 becomes 200,000, while 500,000 stays as it is.
        game.X.Money = std::max(game.X.Money, 200'000);
        game.updatePlayerCountryDataX();
    }

    /// Touches only what answers, and the stage and the main button more often than the ways out.
    void move()
    {
        if (below(50) == 0) {
            note("opens the game menu");
            return switchScreen(ScreenName::menuSelectMain);
        }
        Widgets moves;
        for (const NamedWidget& named : run_.screens.current()->widgets()) {
            const auto times = std::visit([](auto* widget) { return weight(*widget); }, named.widget);
            // Each widget goes in as many times as its weight, so that one even draw favours the
            // heavy ones. A main button of weight 4 named "options" goes in twice; a plain one of
            // that name has 1 / 2 = 0 and is left out.
            moves.insert(moves.end(), std::string_view(named.name) == "options" ? times / 2 : times, named);
        }
        // Also keeps touch from drawing out of an empty list.
        if (moves.empty()) return press(Key::Escape);
        touch(moves);
    }

    /// A month costs as much time as hundreds of moves, so it is not passed at the first whim. It begins only with the
    /// next frame.
    void stayInTheMonth()
    {
        constexpr int kLeastMoves = 200;
        // Moves 1 to 199 of a month are sent back to the main menu when they end on
        // showGamePassTurn; from the 200th on the monkey may stay there. It has to happen before
        // the caller's next frame, which would begin the month.
        if (++movesThisMonth_ < kLeastMoves && run_.screens.current()->name() == ScreenName::showGamePassTurn) {
            switchScreen(ScreenName::menuSelectMain);
        }
    }

    static std::size_t weight(const Button& button)
    {
        // Hidden or impossible buttons weigh nothing, plain ones 1 and the others 4.
        return !button.visible || !button.possible ? 0 : button.look == ButtonLook::Plain ? 1 : 4;
    }
    static std::size_t weight(const RowList& list)
    {
        // A row answers through its own handlers or through those of its list.
        const auto answers = [&](const Row& row) { return list.onPick || list.onAction || row.onPick || row.onAction; };
        // At most six rows count, so a long list cannot drown the rest: 3 answering rows weigh 6,
        // and 6 or 100 weigh 12.
        return list.visible ? 2 * std::min<std::size_t>(std::ranges::count_if(list.rows, answers), 6) : 0;
    }
    template <class W>
    static std::size_t weight(const std::vector<W>& widgets)
    {
        return widgets.size();
    }
    // Taken by every widget that no overload above fits better, so a new kind of widget is left
    // alone by move until it gets a weight.
    static std::size_t weight(const auto&) { return 0; }

    /// Some screens lie behind long ways, so each has its turn.
    void jump()
    {
        // Goes round from 1 to Count - 1 and leaves out 0. If Count were 5, the values would be 1,
        // 2, 3, 4 and then 4 % 4 + 1 = 1 again.
        jumped_ = jumped_ % (static_cast<int>(ScreenName::Count) - 1) + 1;
        const auto to = static_cast<ScreenName>(jumped_);
        if (to == ScreenName::Loading) return;
        note("jumps to " + std::string(toString(to)));
        if (to == ScreenName::showGameUnitedNationsVotes) newGame();  // only who leads a country gets there
        // What the screen needs is set up first, then its own prepare runs if it has one, and only
        // then is it shown.
        standin::rehearse(to, online_);
        if (Screens::makerOf(to).prepare) Screens::makerOf(to).prepare();
        switchScreen(to);
    }

    void enterWorld()
    {
        note("enters a world");
        run_.screens.current()->setActive(false);
        standin::rehearse(ScreenName::showGameMultiplayerOnlineGameLobby, online_);
        const CV_Handler& game = *CV_Handler::Instance;
        const int worldID = game.world.worldID;
        // Seats are counted from 1, so the draw gives 1 to playersPlaying.
        online_->signIn(std::string(game.seat[1 + below(game.playersPlaying)].nickname));
        // Set after signing in, so the replies are falsified from here on.
        online_->web().meddle = [this](const std::string&, const WebFields&, std::string& body) { falsify(body); };
        continueWorld(worldID);
    }

    /// Puts absurd numbers into the enciphered part of a reply.
    void falsify(std::string& body)
    {
        constexpr std::array kNumbers{"-2147483648", "-1", "0", "9", "181", "2147483647"};
        const std::string sealed(JsonObject::parse(body).raw("user"));
        // A reply without an enciphered part is left as it came.
        if (sealed.empty()) return;
        std::string user = MCrypt::DecryptString(sealed, *serverKeys());
        for (std::size_t left = below(12); left > 0; --left) {
            // Finds the end of a key whose value is in quotes. In "gold":"25" the match is at 5,
            // so the value begins at 5 + 3 = 8 and runs up to the next quote. The search starts at
            // a random place; when nothing follows, that try is simply lost. Values without quotes
            // are never touched.
            const std::size_t colon = user.find(R"(":")", below(user.size()));
            if (colon == user.npos) continue;
            const std::size_t value = colon + 3;
            user.replace(value, user.find('"', value) - value, kNumbers[below(kNumbers.size())]);
        }
        // Enciphered again with the same keys, so the game can still read the reply and meets the
        // absurd numbers in its own handling of them.
        body.replace(body.find(sealed), sealed.size(), MCrypt::EncryptString(user, *serverKeys()));
    }

    /// At most three presses of Escape lead away from every screen, once its work is done.
    void expectWayBack()
    {
        const ScreenName from = run_.screens.current()->name();
        for (int i = 0; i < 200 && run_.screens.current()->name() == from; ++i) {
            // Escape is pressed in the first three frames and again at frames 50, 100 and 150, for
            // screens that ignore keys while they are busy. After 200 frames of 0.05 seconds the
            // screen counts as a trap.
            if (i < 3 || i % 50 == 0) press(Key::Escape);
            frame();
        }
        ASSERT_NE(run_.screens.current()->name(), from) << toString(from) << " has no way back";
    }

    void touch(const Widgets& widgets)
    {
        const NamedWidget& named = widgets[below(widgets.size())];
        note(named.name);
        // The variant picks the overload of use, so each kind of widget that can stand in a
        // NamedWidget needs one.
        std::visit([this](auto* widget) { use(*widget); }, named.widget);
    }

    void use(const Text&) {}
    void use(const Image&) {}
    void use(const Button& button) { button.click(); }
    void use(const Switch& item) { item.onClick.run(); }
    void use(const Progress&) {}
    void use(InputField& field)
    {
        // Among them are an empty text, a negative number, and one that is too long for a 64-bit
        // integer.
        constexpr std::array kTexts{
            "", "0", "-1", "12", "999999999999999999999", "bra", "a,b;c\"d'e", "\xd8\xb3\xd9\x84\xd8\xa7\xd9\x85"};
        field.type(kTexts[below(kTexts.size())]);
    }
    void use(const RowList& list)
    {
        if (list.rows.empty() || !list.visible) return;
        const std::size_t index = below(list.rows.size());
        // Adds to the step that touch has just noted, so nothing may be noted between the two.
        lastSteps.back() += " row " + std::to_string(index) + " " + list.rows[index].text;
        // One pick in three uses the row's action, if it has one; the others pick the row itself.
        if (below(3) == 0 && !list.rows[index].action.empty())
            list.act(index);
        else
            list.pick(index);
    }
    template <class W>
    void use(std::vector<W>& widgets)
    {
        if (!widgets.empty()) use(widgets[below(widgets.size())]);
    }

    std::mt19937 chance_;
    // Loading counts as seen from the start, so wander does not ask for its way back at first
    // sight.
    std::set<ScreenName> visited_{ScreenName::Loading};
    ScreenName lookedAt_ = ScreenName::None;
    int jumped_ = 0;
    // Empty until the first rehearsal fills it; playOnline takes that as the sign that no world
    // was entered yet.
    std::optional<standin::Rehearsal> online_;
    int monthsPlayed_ = 0;
    int movesThisMonth_ = 0;
    // Declared last, so it is destroyed first, while online_ still exists.
    GameRun run_;
};

/// Each round is a test of its own with the next seed, so that they run side by side. CORVANTH_MONKEY="seed steps"
/// plays others.
class MonkeyRound : public testing::TestWithParam<unsigned> {
protected:
    MonkeyRound()
    {
        // The members already hold their defaults here. "42 800" plays seed 42 for 800 steps; "42"
        // alone leaves the steps at 50,000.
        if (chosen) std::istringstream(chosen) >> seed >> steps;
        seed += GetParam();
        if (__sanitizer_set_death_callback) __sanitizer_set_death_callback(tellLastSteps);
        std::signal(SIGABRT, [](int) { tellLastSteps(); });  // an assert that failed
        machine() = Machine{};
        SaveManager::PlayerSettings() = {};
        newGame();
        // Replaces the steps of the round before, so that a report begins with its own seed.
        lastSteps = {"seed " + std::to_string(seed)};
    }

    void repeat(int times, const std::function<void()>& step)
    {
        // An ASSERT only leaves the function it stands in, so the loop has to ask for the failure
        // itself.
        for (int i = 0; i < times && !HasFatalFailure(); ++i) {
            SCOPED_TRACE("step " + std::to_string(i) + " of seed " + std::to_string(seed));
            try {
                step();
            } catch (const std::exception& problem) {
                // FAIL returns from the function around it. Inside the lambda it only records the
                // failure, and repeat still gets to print the last steps.
                [&] { FAIL() << problem.what(); }();
            }
        }
        if (HasFatalFailure()) tellLastSteps();
    }

    const char* chosen = std::getenv("CORVANTH_MONKEY");
    unsigned seed = 7;
    int steps = 50'000;
};

TEST_P(MonkeyRound, FindsNoScreenThatBreaksOrHoldsIt)
{
    // GetParam() is added to the seed, so the other rounds would play seeds that nobody asked for.
    if (chosen && GetParam() > 0) GTEST_SKIP() << "one seed was asked for";
    Monkey monkey(seed);
    repeat(steps, [&] { monkey.step(); });
    // Jumps make this reachable: 50,000 steps bring about 416 of them, and they take the screens
    // in turn. A much shorter run may fail here without any fault in a screen.
    for (int i = 1; i < static_cast<int>(ScreenName::Count); ++i) {
        const auto screen = static_cast<ScreenName>(i);
        EXPECT_TRUE(monkey.visited().contains(screen)) << toString(screen) << " was never seen";
    }
}

TEST_P(MonkeyRound, LeavesAWorldThatKeepsItsRules)
{
    // GetParam() is the index, so there must be a game for each value of the range at the end.
    constexpr GameChoices kGames[] = {{.country = 172, .difficulty = 1},
                                      {.country = 133, .difficulty = 3, .scenario = 14},
                                      {.country = 62, .difficulty = 2, .scenario = 20},
                                      {.country = 34, .difficulty = DifficultyLevel::kZombies}};
    Monkey monkey(seed);
    // An eighth of the steps, 6,250 by default, because passing a month is slow.
    repeat(steps / 8, [&] { monkey.play(kGames[GetParam()]); });
    EXPECT_GT(monkey.monthsPlayed(), 0);
    EXPECT_TRUE(monkey.visited().contains(ScreenName::showGameDiplomacyResults)) << "it hardly played";
}

TEST_P(MonkeyRound, GetsIntoNoOtherPlayersTurnWhateverTheServerDoes)
{
    Monkey monkey(seed);
    repeat(steps / 50, [&] { monkey.playOnline(); });
}

// The end of the range is left out: the parameters are 0 to 3 and the seeds, by default, 7 to 10.
INSTANTIATE_TEST_SUITE_P(Monkey, MonkeyRound, testing::Range(0U, 4U));

}  // namespace

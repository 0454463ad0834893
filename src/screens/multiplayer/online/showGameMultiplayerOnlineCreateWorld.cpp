/*
 * Collects the rules of a new online world on a form, checks them and has the server create the
 * world, after which the players choose countries. setUpNewWorld() is the way in and clears
 * earlier choices. Values shared with other kinds of game sit in the central state, while turn
 * time, win condition and password live in the registered form, where the menus and the password
 * pop-up write them through known.screen(). The two rule menus also serve the search for worlds,
 * and choosesForSearch() tells them which use is meant.
 */
#include "screens/multiplayer/online/showGameMultiplayerOnlineCreateWorld.h"

#include "online/Labels.h"
#include "online/MCrypt.h"
#include "online/Multiplayer.h"
#include "online/Worlds.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/diplomacy/popOptionInformation.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineWorldsLobby.h"
#include "screens/setup/SandboxValues.h"
#include "screens/setup/SetUpForm.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

constexpr auto kForm = ScreenName::showGameMultiplayerOnlineCreateWorld;
constexpr int kLongestPassword = 40;
constexpr int kLongestTurnOffered = 11;  // a day

/// The rules of a new online world.
class showGameMultiplayerOnlineCreateWorld : public OnlineScreen<FormScreen> {
public:
    // What only a world has; 0 or empty while it is not chosen. The rest is in the central state, as for any new game.
    int selectedTurnTime = 0;
    int selectedWinConditions = 0;
    std::string enterWorldPassword;

private:
    void opened() override
    {
        game.typeOfGamePlaying = GameType::kOnline;
        needSandboxValues();
        SoundManager::loop(Tune::NewWorld);
    }

    void refresh() override
    {
        using namespace Sandbox;
        title.text = shown(labelled(Node::GAMEUPDATE1272, Node::MULTIPL2));
        subtitle.text = shown(Node::sandbox_2);
        cards.rows = {peopleCard(),
                      card(selectedTurnTime, Node::MULTIPL11, Multiplayer::selectedTurnTime, "icon_pass_turn",
                           ScreenName::menuSelectMultiplayerTurnTime),
                      card(selectedWinConditions, Node::GAMEUPDATE1284, Multiplayer::selectedWinConditions,
                           "icon_ranking", ScreenName::menuSelectMultiplayerWinConditions)};
        // Places count from 1 and the list of values from 0, hence the subtraction.
        const auto sandbox = [](Value place) { return sandboxValues().at(place - 1).formRow(); };
        rows.rows = {sandbox(kAggressiveness), scenarioCard(), sandbox(kWarheads), sandbox(kUnitedNations),
                     passwordRow()};
        panelsTitle.text = game.playersPlaying > 0 ? shown(Node::world_information) : "";
        panels.rows.clear();
        // Cleared beforehand and filled just for a positive number of players, so the panel and
        // its title come and go together.
        if (game.playersPlaying > 0) panels.rows = {computersPanel()};
        options.rows = {
            {.text = shown(Node::information), .icon = "info-circle", .onPick = [] { openOptionInformation(kForm); }}};
        main = {.text = shown(Node::MULTIPL3), .icon = "plus", .look = ButtonLook::Main, .onClick = [this] {
                    createWorld();
                }};
    }

    /// Its menu begins without the earlier choice.
    static Row card(int& choice, Node label, std::string (*name)(int), const char* picture, ScreenName menu)
    {
        // While nothing is chosen, name(0) supplies the text of the card, so the naming functions
        // have to accept 0.
        return {.text = shown(choice > 0 ? labelled(label, name(choice)) : name(choice)),
                .picture = picture,
                .tone = choice > 0 ? Tone::Plain : Tone::Soft,
                .onPick = [&choice, menu] {
                    // The reference leads to a member of the form, which outlives this call. As
                    // the value is gone before the menu opens, leaving the menu without a pick
                    // leaves 0, and whyNotCreate() then refuses the world.
                    choice = 0;
                    switchScreen(menu);
                }};
    }

    /// The creator sees it, and has to pass it on.
    Row passwordRow()
    {
        const bool has = !enterWorldPassword.empty();
        return {.text = has ? shown(labelled(Node::MULTIPL14, typed(enterWorldPassword))) : shown(Node::MULTIPL14),
                .picture = "t_safebank",
                .tone = has ? Tone::Plain : Tone::Soft,
                .onPick = [this] {
                    // The old password goes as soon as the pop-up is opened, so closing it without
                    // confirming leaves the world without one.
                    MCrypt::wipe(enterWorldPassword);
                    switchScreen(ScreenName::popMultiplayerSetWorldPassword);
                }};
    }

    // Returns the first rule that is not met, in the order of the tests, so the player hears of
    // one problem at a time; nullopt means that the world can be sent.
    static std::optional<Refusal> whyNotCreate(const NewWorld& world)
    {
        using enum ErrorMessageCode;
        if (!numbersOfPlayersFit()) return WrongNumberOfPlayers;
        // Both ends are tested: 0 is what setUpNewWorld() leaves, and the upper end is the one for
        // online worlds.
        if (world.AIAggressiveness < 1 || world.AIAggressiveness > Online::kMostAggressive)
            return NoAggressivenessChosen;
        if (world.turnTime == 0) return NoTurnTimeChosen;
        if (world.winConditions == 0) return NoWinConditionChosen;
        if (world.removeWMD > Sandbox::kRemoved) return NoWarheadRuleChosen;
        if (world.removeUnitedNations > Sandbox::kRemoved) return NoUnitedNationsRuleChosen;
        return std::nullopt;
    }

    void createWorld()
    {
        // Gathered into one record first, so that the check and the request see the same numbers.
        const NewWorld world{.humanPlayers = game.playersPlaying,
                             .AIAggressiveness = game.custom[Sandbox::kAggressiveness],
                             .turnTime = selectedTurnTime,
                             .scenario = game.gameScenario,
                             .winConditions = selectedWinConditions,
                             .removeWMD = game.custom[Sandbox::kWarheads],
                             .removeUnitedNations = game.custom[Sandbox::kUnitedNations]};
        // The turn time, win condition and password survive the error message, as opened() does
        // not touch them.
        if (const auto refusal = whyNotCreate(world)) return showError(*refusal, kForm);
        ask(Online::createWorld(world, enterWorldPassword), [this](const WorldRecord&) {
            // Wiped after success and not before, so that a failed attempt can be repeated with
            // the same password.
            MCrypt::wipe(enterWorldPassword);
            switchScreen(ScreenName::showGameMultiplayerOnlineCountriesSelect);
        });
    }

    void goBack() override { switchScreen(ScreenName::showGameStartMultiPlayerOnlineScreen); }
};

const ScreenOf<showGameMultiplayerOnlineCreateWorld> known{kForm, [] {
                                                               game.playersPlaying = 4;
                                                               // The computers get what the four players leave, so
                                                               // that both together make up kCountries.
                                                               game.AIPlayersSelect = kCountries - 4;
                                                               known.screen().selectedWinConditions = 8;
                                                           }};

/// A rule of a world: for the one that is being made, or to search by.
class WorldRuleMenu : public ChoiceMenu {
protected:
    void offer(Node rule, int last, std::string (*name)(int), SearchBy by, int& ofNewWorld)
    {
        title.text = shown(Node::select_what, rule);
        choices.rows.clear();
        // The list starts at 1 because 0 stands for no choice. The row's id is the value itself,
        // which the pick below passes on unchanged.
        for (int value = 1; value <= last; ++value) choices.rows.push_back({.id = value, .text = shown(name(value))});
        choices.onPick = [this, by, &ofNewWorld](const Row& row) {
            // In a search the value goes to the list of found worlds, and the choice for a new
            // world stays as it was.
            if (choosesForSearch()) return showFoundWorlds(by, row.id);
            // Writes straight into the form's member behind the reference, so the form shows the
            // choice when goBack() opens it.
            ofNewWorld = row.id;
            goBack();
        };
    }

    void goBack() override { switchScreen(choosesForSearch() ? setUpForm() : kForm, Sounding::GoesOn); }
};

class menuSelectMultiplayerTurnTime : public WorldRuleMenu {
    void refresh() override
    {
        offer(Node::MULTIPL11, kLongestTurnOffered, Multiplayer::selectedTurnTime, SearchBy::TurnTime,
              known.screen().selectedTurnTime);
    }
};

class menuSelectMultiplayerWinConditions : public WorldRuleMenu {
    void refresh() override
    {
        // The highest condition serves as the length of the list, so one numbered above
        // kLastPlayer would not be offered.
        offer(Node::GAMEUPDATE1284, OnlineWinCondition::kLastPlayer, Multiplayer::selectedWinConditions,
              SearchBy::WinCondition, known.screen().selectedWinConditions);
    }
};

class popMultiplayerSetWorldPassword : public Popup {
    void opened() override { fields.assign(1, {.maximumLength = kLongestPassword}); }

    void refresh() override
    {
        title.text = shown(Node::MULTIPL14);
        message.text = shown(Node::MULTIPL43, "\n", Node::GAMEUPDATE1292);
        fields.front().hint = fields.front().spoken = shown(Node::accountdata8);
        no = closeButton();
        yes.text = shown(Node::GAMEUPDATE1275);
        yes.onClick = [this] {
            // A single blank does not count as a password; the form then keeps the empty one that
            // passwordRow() left.
            if (fields.front().text != " ") known.screen().enterWorldPassword = fields.front().text;
            goBack();
        };
    }

    // The yes action has copied the text to the form by now, so the field need not hold a second
    // copy. After closing without a confirmation, the typed text goes as well.
    void closed() override { MCrypt::wipe(fields.front().text); }
    void goBack() override { switchScreen(kForm); }
};

const ScreenOf<menuSelectMultiplayerTurnTime> knownTurnTime{ScreenName::menuSelectMultiplayerTurnTime};
const ScreenOf<menuSelectMultiplayerWinConditions> knownWinConditions{ScreenName::menuSelectMultiplayerWinConditions};
const ScreenOf<popMultiplayerSetWorldPassword> knownPassword{ScreenName::popMultiplayerSetWorldPassword};

}  // namespace

void setUpNewWorld()
{
    Online::resetWorldParameters();
    // Zero is the unset value that the cards and whyNotCreate() look for.
    game.AIPlayersSelect = game.gameScenario = game.selectedCountryDone = game.selectedDifficultyDone = 0;
    std::ranges::fill(game.custom, 0);
    known.screen().selectedTurnTime = known.screen().selectedWinConditions = 0;
    MCrypt::wipe(known.screen().enterWorldPassword);
    // The switch comes last: opened() calls needSandboxValues(), and clearing game.custom after
    // that could erase what it has provided.
    switchScreen(kForm);
}

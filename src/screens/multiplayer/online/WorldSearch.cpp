/*
 * Lets the player choose a criterion for finding an online world. The first choice shows worlds
 * without any criterion, two lead to pop-ups that ask for an id, and the others lead to selection
 * screens. Both pop-ups are the same template with other words and another `SearchBy`, and end in
 * `showFoundWorlds`. Going back leads to the list of worlds from the menu and the pop-ups alike.
 */
#include "platform/NumberIn.h"
#include "screens/ScreenKinds.h"
#include "screens/multiplayer/online/showGameMultiplayerOnlineWorldsLobby.h"

namespace {

void backToWorlds() { switchScreen(ScreenName::showGameMultiplayerOnlineWorldsLobby); }

/// By what to look for a world.
class menuSelectMultiplayerSearchWorldsOptions : public ChoiceMenu {
    void refresh() override
    {
        using enum ScreenName;

        title.text = shown(Node::search_worlds);
        choices.rows = {{.text = shown(Node::MULTIPL79), .icon = "world", .onPick = [] { showFoundWorlds(); }},
                        wayTo(Node::MULTIPL153, "hash", popMultiplayerSearchByWorldID),
                        wayTo(Node::GAMEUPDATE1318, "user-search", popMultiplayerSearchWorldByPlayerID),
                        wayTo(Node::MULTIPL155, "users", menuSelectHumanSelection),
                        wayTo(Node::GAMEUPDATE1319, "map", menuSelectScenario),
                        wayTo(Node::MULTIPL156, "clock", menuSelectMultiplayerTurnTime),
                        wayTo(Node::GAMEUPDATE1320, "trophy", menuSelectMultiplayerWinConditions)};
    }

    void goBack() override { backToWorlds(); }
};

/// Asks for the id of a world, or of one of its players.
template <SearchBy by, Node criterion, Node hint>
class SearchByID : public Popup {
    // Starts with one empty number field at each opening; `refresh` relies on it being there.
    void opened() override { fields.assign(1, {.kind = InputKind::Number}); }

    void refresh() override
    {
        InputField& field = fields.front();
        title.text = shown(Node::GAMEUPDATE1321);
        message.text = shown(criterion);
        field.hint = field.spoken = shown(hint);
        // The reload runs `refresh` again, so that the button follows what is being typed.
        field.onChange = [this](const std::string&) { reload(); };
        no = closeButton();
        // Text that yields no number counts as 0, which keeps the button off just as a typed 0
        // does; "12" gives 12 and turns it on.
        const int id = numberIn<int>(field.text).value_or(0);
        yes.text = shown(Node::MULTIPL158);
        yes.possible = id > 0;
        // The id is captured by value, and each reload sets a new action with the current one.
        yes.onClick = [id] { showFoundWorlds(by, id); };
    }

    void goBack() override { backToWorlds(); }
};

const ScreenOf<menuSelectMultiplayerSearchWorldsOptions> known{ScreenName::menuSelectMultiplayerSearchWorldsOptions};
const ScreenOf<SearchByID<SearchBy::World, Node::MULTIPL153, Node::MULTIPL157>> knownByWorld{
    ScreenName::popMultiplayerSearchByWorldID};
const ScreenOf<SearchByID<SearchBy::Player, Node::GAMEUPDATE1318, Node::GAMEUPDATE1322>> knownByPlayer{
    ScreenName::popMultiplayerSearchWorldByPlayerID};

}  // namespace

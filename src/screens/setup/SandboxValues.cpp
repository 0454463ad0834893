/*
 * Describes the rules of the sandbox in one table and turns each entry into a row for the form and
 * the rows of its menu. An entry with options offers just those, and one without is a share of the
 * budget in percent. The present values are not in the table but in custom, so needSandboxValues()
 * has to load them before the rows are built.
 */
#include "screens/setup/SandboxValues.h"

#include "screens/Screen.h"
#include "state/CV_Handler.h"
#include "state/Database.h"

#include <algorithm>

namespace {

constexpr int kShareStep = 5, kLargestShare = 50;  // percent

// Leaves the options empty, which is what marks a share. The title is not given either and so
// takes the label.
SandboxValue share(int place, ScreenName menu, const char* picture, Node budget)
{
    return {.place = place, .menu = menu, .picture = picture, .label = budget};
}

std::string percent(int share) { return std::to_string(share) + '%'; }

int valueNow(int place) { return CV_Handler::Instance->custom[place]; }

}  // namespace

const std::vector<SandboxValue>& sandboxValues()
{
    // Built on the first call, so SandboxMenu can use it while static objects are still being set
    // up. The entries keep their addresses, on which the menus rely.
    static const std::vector<SandboxValue> values{
        {.place = Sandbox::kAggressiveness,
         .menu = ScreenName::menuSelectAIAggressiveness,
         .picture = "relations_wart",
         .label = Node::sandbox_7,
         .options = {{1, Node::sandbox_8, "relations_peace"},
                     {2, Node::sandbox_9, "u_reserves"},
                     {3, Node::sandbox_10, "icon_military_bases"},
                     {4, Node::sandbox_11, "relations_wart"},
                     {5, Node::sandbox_12, "icon_war"},
                     {6, Node::sandbox_13, "game_difficulty"}}},
        share(Sandbox::kDefenseShare, ScreenName::menuSelectBudgetDefense, "icon_war", Node::defense_budget),
        share(Sandbox::kEconomyShare, ScreenName::menuSelectBudgetEconomy, "icon_economy", Node::economy_budget),
        share(Sandbox::kResearchShare, ScreenName::menuSelectBudgetTechnology, "t_science", Node::technology_budget),
        share(Sandbox::kRelationsShare, ScreenName::menuSelectBudgetDiplomacy, "relations_alliance",
              Node::diplomacy_budget),
        share(Sandbox::kSpiesShare, ScreenName::menuSelectBudgetSpy, "icon_spy", Node::spy_budget),
        {.place = Sandbox::kUnlimitedMoney,
         .menu = ScreenName::menuSelectUnlimitedMoney,
         .picture = "m_money",
         .label = Node::money_unlimited_1,
         .options = {{0, Node::none, ""}, {1, Node::money_unlimited_2, ""}, {2, Node::money_unlimited_3, ""}}},
        {.place = Sandbox::kWarheads,
         .menu = ScreenName::menuSelectRemoveWMD,
         .picture = "t_atom",
         .label = Node::GAMEUPDATE1213,
         .options = {{1, Node::GAMEUPDATE1214, ""}, {2, Node::GAMEUPDATE1215, ""}},
         .title = Node::GAMEUPDATE1212,
         .labelInMenu = true},
        {.place = Sandbox::kUnitedNations,
         .menu = ScreenName::menuSelectRemoveUnitedNations,
         .picture = "icon_united_nations",
         .label = Node::united_nations_1,
         .options = {{1, Node::GAMEUPDATE1217, ""}, {2, Node::GAMEUPDATE1218, ""}},
         .title = Node::allow_united_nations,
         .labelInMenu = true},
    };
    return values;
}

void needSandboxValues()
{
    CV_Handler& game = *CV_Handler::Instance;
    // Stores values only where there are none, so that earlier choices are kept. The load that
    // follows then finds data in either case.
    if (game.db->checkForSandbox() == 0) game.addSandBoxInformation();
    game.getSandboxInformation();
}

// Starts from a soft row with just the title and replaces the text once a value is known. A share
// of 15 reads "15%" before the title and fills 0.15 of the row, while a share of 0 keeps the title
// alone.
Row SandboxValue::formRow() const
{
    const int value = valueNow(place);
    Row row{.id = place, .text = shown(title), .picture = picture, .tone = Tone::Soft};
    // Copies the menu's name instead of capturing this, so the row does not depend on the entry.
    row.onPick = [menu = menu] { switchScreen(menu); };
    if (options.empty() && value > 0) {
        row.text = shown(percent(value), title);
        row.share = value / 100.0;
    }
    const auto chosen = std::ranges::find(options, value, &Option::value);
    // A value that matches no option leaves the title in place. For unlimited money 0 is an option
    // too, so its text is shown, yet the row stays soft.
    if (chosen != options.end()) row.text = shown(label, "-", chosen->text);
    if (value > 0) row.tone = Tone::Plain;
    return row;
}

// The id of each row is the value itself, which SandboxMenu writes to custom as it is.
std::vector<Row> SandboxValue::choices() const
{
    const int now = valueNow(place);
    std::vector<Row> rows;
    for (const Option& option : options) {
        rows.push_back({.id = option.value,
                        .text = labelInMenu ? shown(label, "-", option.text) : shown(option.text),
                        .picture = option.picture,
                        .chosen = option.value == now});
    }
    // Runs only for a share and gives ten rows, from 5 to 50 percent. A share of 0 is not among
    // them, so no row is then marked as chosen.
    for (int value = kShareStep; options.empty() && value <= kLargestShare; value += kShareStep) {
        rows.push_back({.id = value,
                        .text = shown(percent(value), Node::budget_after_percent),
                        .share = value / 100.0,
                        .chosen = value == now});
    }
    return rows;
}

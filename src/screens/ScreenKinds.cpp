/*
 * Gives each kind of screen its list of named widgets and the helpers that fill them. Each
 * `widgets` adds its own to those of the class it derives from, so a `TableScreen` has those of
 * `ListScreen`, `StageScreen` and `Screen` as well. The lists hold pointers to the members, so
 * what a helper such as `showPlayer` or `tell` writes into a member is what the view finds under
 * its name.
 */
#include "screens/ScreenKinds.h"

#include "localisation/Text.h"
#include "platform/Machine.h"
#include "platform/SafeAddress.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "world/Map.h"

namespace {

// The left list is taken by value and extended, so the inherited widgets come first and neither
// argument of the caller changes.
Widgets operator+(Widgets first, const Widgets& second)
{
    first.insert(first.end(), second.begin(), second.end());
    return first;
}

}  // namespace

Row wayTo(const Piece& words, const char* icon, ScreenName target)
{
    // The target is captured by value, as the row is picked long after this call has returned.
    return {.text = shown(words), .icon = icon, .onPick = [target] { switchScreen(target); }};
}

void addLink(RowList& list, const Piece& words, const char* icon, const std::string& address)
{
    // An address that is not https adds no row at all, so a caller cannot count on the list having
    // grown.
    if (!isHttps(address)) return;
    list.rows.push_back(
        {.text = shown(words), .icon = icon, .onPick = [address] { machine().device->openLink(address); }});
}

Widgets HubScreen::widgets()
{
    return Screen::widgets() + Widgets{{"title", &title}, {"subtitle", &subtitle}, {"entries", &entries},
                                       {"links", &links}, {"version", &version},   {"totals", &totals}};
}

// The strings are the names by which a view looks for its widgets, so renaming one here means
// renaming it in the view too.
Widgets StageScreen::widgets()
{
    return Screen::widgets() + Widgets{{"menu", &menu},
                                       {"title", &title},
                                       {"subtitle", &subtitle},
                                       {"outline", &outline},
                                       {"leader", &leader},
                                       {"relation", &relation},
                                       {"options", &options},
                                       {"pageBack", &pageBack},
                                       {"page", &page},
                                       {"pageForward", &pageForward},
                                       {"reloadList", &reloadList},
                                       {"second", &second},
                                       {"main", &main}};
}

void StageScreen::showPlayer()
{
    CV_Handler& game = *CV_Handler::Instance;
    // Has to come first, since the leader's picture and the outline below are both taken from `X`.
    game.getPlayingCountryData();
    menu.picture = Map::CountryLeaderImageSprite(game.X.PlayerID);
    menu.spoken = shown(Node::GAMEUPDATE1005);
    menu.onClick = [] { switchScreen(ScreenName::menuSelectMain); };
    menu.visible = true;
    outline.country = game.X.PlayerID;
    outline.visible = true;
}

std::string StageScreen::dateLine()
{
    // Reads the turn from `X` as it stands and, unlike `showPlayer`, does not fetch the country
    // first.
    return shown(labelled(Node::GAMEDETX345, Functions::showGameDate(CV_Handler::Instance->X.TurnPass)));
}

Widgets ChoiceMenu::widgets() { return StageScreen::widgets() + Widgets{{"choices", &choices}}; }

Widgets ListScreen::widgets()
{
    return StageScreen::widgets() + Widgets{{"rows", &rows}, {"empty", &empty}, {"emptyClip", &emptyClip}};
}

Figure TableScreen::amount(std::int64_t number)
{
    // A zero is still written out, but faint, so that the other numbers in a column stand out.
    return {.value = Functions::getFormatedAmountLong(number), .tone = number == 0 ? Tone::Faint : Tone::Plain};
}

Widgets TableScreen::widgets() { return ListScreen::widgets() + Widgets{{"summary", &summary}, {"head", &head}}; }

Widgets FormScreen::widgets()
{
    return StageScreen::widgets() + Widgets{{"cards", &cards},
                                            {"rows", &rows},
                                            {"fields", &fields},
                                            {"switches", &switches},
                                            {"panelsTitle", &panelsTitle},
                                            {"panels", &panels}};
}

Widgets ReportScreen::widgets()
{
    return StageScreen::widgets() +
           Widgets{{"clip", &clip}, {"headline", &headline}, {"story", &story}, {"sides", &sides}, {"losses", &losses}};
}

// Splits a text at its first line break: "Victory\nThe city fell" has the break at 7, so the
// headline is the first 7 characters and the story starts at 8. Further breaks stay in the story.
void ReportScreen::tell(const std::string& text)
{
    // Without a break `find` gives `npos`, which is cut down to the size, so the whole text
    // becomes the headline.
    const std::size_t line = std::min(text.find('\n'), text.size());
    headline.text = text.substr(0, line);
    // The limit matters when there is no break: for "Victory" it turns 8 into 7, which gives an
    // empty story, while `substr` throws for a start beyond the end.
    story.text = text.substr(std::min(line + 1, text.size()));
}

Widgets ReportListScreen::widgets()
{
    return ReportScreen::widgets() + Widgets{{"subject", &subject}, {"answers", &answers}, {"rows", &rows}};
}

Widgets TextPage::widgets() { return StageScreen::widgets() + Widgets{{"paragraphs", &paragraphs}}; }

Widgets Popup::widgets()
{
    return Screen::widgets() + Widgets{{"picture", &picture}, {"title", &title}, {"message", &message}, {"rows", &rows},
                                       {"fields", &fields},   {"no", &no},       {"yes", &yes}};
}

// Copies what the back button does at this moment; a handler given to `back` later does not reach
// a button made before.
Button Popup::closeButton() const { return {.text = shown(Node::close), .onClick = back.onClick}; }

// No does the same as the back button, so only the yes needs an action, and `look` applies to the
// yes alone.
void Popup::askYesOrNo(Action<> onYes, ButtonLook look)
{
    no = {.text = shown(Node::MULTIPL94), .onClick = back.onClick};
    yes = {.text = shown(Node::MULTIPL93), .look = look, .onClick = std::move(onYes)};
}

// Derives its list straight from `Screen`, so it has the back button but none of the stage's
// widgets.
Widgets WaitingPanel::widgets()
{
    return Screen::widgets() + Widgets{{"title", &title}, {"detail", &detail}, {"progress", &progress}};
}

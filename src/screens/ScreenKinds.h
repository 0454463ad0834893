#pragma once

#include "screens/Screen.h"
#include "screens/Screens.h"

#include <cstdint>

// The kinds of screens. Each is one view with its widgets; what stays empty is not shown.

/// A row of words and an icon that opens another screen.
Row wayTo(const Piece& words, const char* icon, ScreenName target);

/// A row that opens a web page; none when there is no safe address for it.
void addLink(RowList& list, const Piece& words, const char* icon, const std::string& address);

/// A name, a few large buttons at the start edge, links in the corner: the screens outside a game.
class HubScreen : public Screen {
public:
    HubScreen() : Screen("HubScreen") {}
    Widgets widgets() override;

    Text title{.text = "Corvanth"};
    Text subtitle;
    RowList entries;  ///< icon and words; the chosen one is the accent button
    RowList links;    ///< icon buttons
    Text version;
    Text totals;  ///< a panel beside the entries
};

/// A column at the side, with the way back, the title and what one can do, and a stage beside it that a kind fills.
class StageScreen : public Screen {
public:
    using Screen::Screen;
    Widgets widgets() override;

    Button menu{.visible = false};  ///< the leader's portrait; opens the game menu
    Text title;
    Text subtitle;
    Image outline{.visible = false};  ///< the country the screen is about, else the player's
    Image leader{.visible = false};   ///< of the country that an action is aimed at
    Text relation{.visible = false};  ///< how it stands to the player
    RowList options;                  ///< filters and neighbouring screens: icon and words
    Button pageBack{.icon = "chevron-left", .visible = false};
    Text page;
    Button pageForward{.icon = "chevron-right", .visible = false};
    Button reloadList{.icon = "refresh", .visible = false};
    Button second{.visible = false};                          ///< a plain button above the main one
    Button main{.look = ButtonLook::Main, .visible = false};  ///< the one action that goes on

protected:
    /// Inside a game: loads the country of who plays, and shows its leader, who opens the game menu, and its outline.
    void showPlayer();

    /// The month in which the loaded country stands, with its label.
    static std::string dateLine();
};

/// One choice of many, in two columns; up to five stand in one.
class ChoiceMenu : public StageScreen {
public:
    explicit ChoiceMenu(std::string view = "ChoiceMenu") : StageScreen(std::move(view)) {}
    Widgets widgets() override;

    RowList choices;
};

/// Flags and names in three columns.
class CountryGrid : public ChoiceMenu {
public:
    CountryGrid() : ChoiceMenu("CountryGrid") {}
};

/// Large tiles for play, small rows in the column for the rest.
class TileMenu : public ChoiceMenu {
public:
    TileMenu() : ChoiceMenu("TileMenu") {}
};

/// Rows over the full height. An empty list shows a clip and a heading in their place.
class ListScreen : public StageScreen {
public:
    explicit ListScreen(std::string view = "ListScreen") : StageScreen(std::move(view)) {}
    Widgets widgets() override;

    RowList rows;
    Text empty;
    Image emptyClip{.clip = true};
};

/// A list with a head. The figures of each row stand below those of the head.
class TableScreen : public ListScreen {
public:
    explicit TableScreen(std::string view = "TableScreen") : ListScreen(std::move(view)) {}
    Widgets widgets() override;

    RowList summary;  ///< up to four figures above it: the text is the figure, the detail its name
    RowList head;     ///< one row: its text, and the label of each figure

protected:
    /// Faint when it is 0.
    static Figure amount(std::int64_t number);
};

/// Large cards for the main choices, rows that open menus, fields and switches, and stocks below.
class FormScreen : public StageScreen {
public:
    FormScreen() : StageScreen("FormScreen") {}
    Widgets widgets() override;

    RowList cards;
    RowList rows;
    std::vector<InputField> fields;
    std::vector<Switch> switches;
    Text panelsTitle;
    RowList panels;  ///< the figure is the text, its name the detail
};

/// What came of something: a clip with a headline, and both sides with what they lost.
class ReportScreen : public StageScreen {
public:
    explicit ReportScreen(std::string view = "ReportScreen") : StageScreen(std::move(view)) {}
    Widgets widgets() override;

    Image clip{.clip = true};
    Text headline;
    Text story;
    RowList sides;   ///< up to two: flag, name, part in it
    RowList losses;  ///< the text in the middle, one figure at each edge; with a single figure it stands before that

protected:
    /// The first line of a finished text is the headline, the others are the story.
    void tell(const std::string& text);
};

/// A report with a list beside its clip, or with answers to choose from.
class ReportListScreen : public ReportScreen {
public:
    ReportListScreen() : ReportScreen("ReportListScreen") {}
    Widgets widgets() override;

    RowList subject;  ///< one row above the others: what it is all about
    RowList answers;
    RowList rows;  ///< the figure of a row stands at its end
};

/// A text to read.
class TextPage : public StageScreen {
public:
    TextPage() : StageScreen("TextPage") {}
    Widgets widgets() override;

    RowList paragraphs;  ///< text; strong ones are headings
};

/// A question, a notice or a short input over the screen that was there before.
class Popup : public Screen {
public:
    Popup() : Screen("Popup") { back.icon = "x"; }
    Widgets widgets() override;
    bool isPopup() const override { return true; }

    Image picture;
    Text title;  ///< with the tone caution it has a caution sign
    Text message;
    RowList rows;
    std::vector<InputField> fields;
    Button no{.visible = false};
    Button yes{.look = ButtonLook::Main};  ///< danger when it destroys something

protected:
    /// Leads back.
    Button closeButton() const;

    /// Makes it a question. No leads back.
    void askYesOrNo(Action<> onYes, ButtonLook look = ButtonLook::Main);
};

/// Shows how far the work has come.
class WaitingPanel : public Screen {
public:
    WaitingPanel() : Screen("WaitingPanel") { back.visible = false; }
    Widgets widgets() override;

    Text title;
    Text detail;
    Progress progress;

protected:
    bool busy() const override { return progress.value < progress.high; }
};

#pragma once

#include <functional>
#include <string>
#include <variant>
#include <vector>

// What a screen shows and the player touches. A screen fills these and answers their clicks; it never lays them out.
// All texts are UTF-8 in reading order. `spoken` is for the screen reader where it differs from the text; a picture
// button without words must have it. Pictures are named as their files under assets are, without folder and ending.

/// What happens on a touch. Never part of what is seen, so two of them always count as equal.
template <class... Arguments>
struct Action : std::function<void(Arguments...)> {
    using std::function<void(Arguments...)>::function;
    bool operator==(const Action&) const { return true; }

    /// Runs a copy: what it does may replace the widget it belongs to.
    void run(Arguments... arguments) const
    {
        if (const Action copy = *this) copy(arguments...);
    }
};

/// How a word or figure is meant. The theme knows the colours.
enum class Tone { Plain, Soft, Faint, Good, Bad, Caution };

struct Text {
    std::string text;
    Tone tone = Tone::Plain;
    int relation = 0;  ///< 1 war to 10 alliance: words in its colour, with its meter
    std::string spoken;
    bool visible = true;

    bool operator==(const Text&) const = default;
};

struct Image {
    std::string picture;
    int country = 0;    ///< draws this country's outline in its colour in place of a picture
    bool clip = false;  ///< the picture is a strip that plays
    std::string spoken;
    bool visible = true;

    bool operator==(const Image&) const = default;
};

enum class ButtonLook { Plain, Main, Danger };

struct Button {
    std::string text;
    std::string icon;  ///< a line icon, by its Tabler name
    std::string picture;
    ButtonLook look = ButtonLook::Plain;
    Action<> onClick;
    std::string spoken;
    bool possible = true;
    bool visible = true;

    bool operator==(const Button&) const = default;

    void click() const
    {
        if (visible && possible) onClick.run();
    }
};

/// How far some work has come, from 0 to `high`.
struct Progress {
    double high = 1;
    double value = 0;

    bool operator==(const Progress&) const = default;
};

enum class InputKind { Text, Number, Password, Email };

struct InputField {
    std::string text;
    std::string label;
    std::string hint;
    std::string refused;  ///< why what stands there will not do; empty when it will
    InputKind kind = InputKind::Text;
    int maximumLength = 100;  ///< characters
    Action<std::string> onChange;
    std::string spoken;
    bool visible = true;

    bool operator==(const InputField&) const = default;

    void type(std::string to)
    {
        text = std::move(to);
        onChange.run(text);
    }
};

struct Switch {
    std::string text;
    bool on = false;
    Action<> onClick;  ///< the screen changes `on` itself
    std::string spoken;
    bool visible = true;

    bool operator==(const Switch&) const = default;
};

/// A figure of a row: a column of a table, or one of the small figures below a name.
struct Figure {
    std::string value;
    std::string label;
    Tone tone = Tone::Plain;
    double share = -1;  ///< 0 to 1: a bar beside or below it

    bool operator==(const Figure&) const = default;
};

enum class Light { None, Green, Orange, Red };

/// One row, choice, tile, card or panel. It shows what is filled in, and nothing else.
struct Row {
    int id = 0;  ///< what the screen knows it by
    std::string text;
    std::string detail;   ///< second line
    std::string picture;  ///< portrait, flag or tile at the start
    std::string tile;     ///< a second picture after it
    std::string icon;     ///< a line icon, by its Tabler name
    std::string colour;   ///< a patch in this colour, "#rrggbb"
    std::vector<Figure> figures;
    int relation = 0;          ///< 1 war to 10 alliance: the meter
    std::string relationText;  ///< the words beside it
    double share = -1;         ///< 0 to 1: a bar
    Light light = Light::None;
    int count = 0;       ///< how many wait there
    std::string action;  ///< words of its own button at the end
    bool actionPossible = true;
    bool buys = false;        ///< that button spends money
    Tone tone = Tone::Plain;  ///< of the second line; caution brings its sign
    bool strong = false;
    bool chosen = false;
    bool possible = true;
    bool atOnce = false;  ///< nobody asks again before it is done, so the keyboard does not begin on it
    bool begins = false;  ///< the keyboard begins on it, and not on the main button
    Action<> onPick;      ///< in place of the list's
    Action<> onAction;    ///< in place of the list's
    std::string spoken;
    Action<> onPicture;  ///< makes the picture a button of its own; `pictureSpoken` is its name
    std::string pictureSpoken;
    Action<> onTile;
    std::string tileSpoken;

    bool operator==(const Row&) const = default;
};

struct RowList {
    std::vector<Row> rows;
    Action<Row> onPick;    ///< a touch on a row
    Action<Row> onAction;  ///< a touch on the button of a row
    int toTop = 0;         ///< raise it to scroll back to the first row
    int toEnd = 0;         ///< raise it to scroll to the last row
    bool visible = true;

    bool operator==(const RowList&) const = default;

    void pick(std::size_t index) const
    {
        if (index >= rows.size() || !rows[index].possible) return;
        const Row row = rows[index];
        if (row.onPick)
            row.onPick();
        else
            onPick.run(row);
    }

    void pickPicture(std::size_t index) const
    {
        if (index < rows.size()) rows[index].onPicture.run();
    }

    void pickTile(std::size_t index) const
    {
        if (index < rows.size()) rows[index].onTile.run();
    }

    void act(std::size_t index) const
    {
        if (index >= rows.size() || !rows[index].actionPossible) return;
        const Row row = rows[index];
        if (row.onAction)
            row.onAction();
        else
            onAction.run(row);
    }
};

using WidgetOfOne = std::variant<Text*, Image*, Button*, Progress*, InputField*, Switch*>;

/// A widget of a screen under the name by which its view asks for it.
struct NamedWidget {
    const char* name;
    std::variant<Text*, Image*, Button*, Progress*, InputField*, Switch*, RowList*, std::vector<InputField>*,
                 std::vector<Switch>*>
        widget;
};
using Widgets = std::vector<NamedWidget>;

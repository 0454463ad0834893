#pragma once

#include "localisation/Text.h"
#include "platform/Scene.h"
#include "platform/ScreenNames.h"
#include "platform/Widgets.h"

#include <string>

// How to write a screen
// =====================
//
// A screen is a class with the name it has in `ScreenNames.h`, in a file of that name under the subject it belongs to.
// It derives from one of the kinds in `ScreenKinds.h`, which bring the widgets and the view, fills the widgets in
// `refresh`, answers touches, and says in `goBack` where the back button and Escape lead. One line at the end of its
// .cpp file makes it known; nobody else needs its header.
//
// A choice menu:
//
//     /// How strong the computer players are.
//     class menuSelectDifficulty : public ChoiceMenu {
//         void refresh() override
//         {
//             title.text = shown(Node::new_game_difficulty);
//             choices.rows = {{.id = 1, .text = shown(Node::easy), .picture = "..."}, {.id = 2, .text = ...}};
//             choices.onPick = [this](const Row& row) { store(row.id); goBack(); };
//         }
//         void goBack() override { switchScreen(ScreenName::showGameStartNewSinglePlayer); }
//     };
//     const ScreenOf<menuSelectDifficulty> known{ScreenName::menuSelectDifficulty};
//
// A list, whose rows are made in `rebuild` on the frame after somebody set `flagsOf(name()).updateData`; `opened` runs
// each time it is shown, before its texts are filled:
//
//     class showGameNewsWar : public ListScreen {
//         void opened() override { flagsOf(name()).updateData = true; }
//         void rebuild() override { rows.rows.clear(); for (...) rows.rows.push_back({.text = ..., .detail = ...}); }
//         void refresh() override { title.text = ...; }
//         void goBack() override { switchScreen(ScreenName::menuSelectMain); }
//     };
//
// A screen of its own shape derives from `Screen` or `StageScreen`, names its widgets in `widgets` and brings a view of
// its own, `src/app/qml/views/<view>.qml`, which finds them as `screen.<name>`.
//
// Long work and clocks are a `Routine` that the screen starts with `start(...)`: while nothing changes, `frame` comes
// only once a second. The tour and the tests open every screen on a small game; one that needs more to make sense
// gives `ScreenOf` a function that prepares it.

/// Whether the sound goes on over a change of screens.
enum class Sounding { Stops, GoesOn };

/// The one way from screen to screen: stops the sound, has the target fill itself anew and shows it, hides the present
/// one and uses up the key press that led here. The last switch of a frame wins.
void switchScreen(ScreenName target, Sounding sounding = Sounding::Stops);

class Screen : public Component, public ILanguageChangeBase {
public:
    /// `view` names the QML file that draws it.
    explicit Screen(std::string view) : view_(std::move(view)) {}

    ScreenName name() const { return name_; }
    const std::string& view() const { return view_; }

    /// All that its view shows.
    virtual Widgets widgets() { return {{"back", &back}}; }

    /// A pop-up stands over the screen before it.
    virtual bool isPopup() const { return false; }

    /// Lists begin at their top each time, unless the player comes back from such a screen.
    virtual bool keepsPlaceAfter(ScreenName) const { return false; }

    /// The language service has all screens fill their texts; this one does if its reload flag is set.
    void ChangeLanguage(const LanguageData& languageData) override;

    Button back{.icon = "arrow-left", .onClick = [this] { goBack(); }};

protected:
    virtual void opened() {}
    virtual void refresh() = 0;
    virtual void rebuild() {}
    virtual void frame(double /*seconds*/) {}
    virtual void closed() {}

    virtual void goBack() = 0;
    virtual void escapePressed();

    bool busy() const override;

    /// Fills everything anew, at once.
    void reload();

private:
    friend class Screens;

    void whenCreated() override;
    void whenShown() final;
    void everyFrame(double seconds) final;
    void whenHidden() final { closed(); }

    std::string view_;
    ScreenName name_ = ScreenName::None;
};

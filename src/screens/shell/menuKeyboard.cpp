/*
 * Shows a page of text with a row for each key or group of keys, its words put together from the
 * language's texts at each refresh. Leaving it leads to the settings, with the sound going on.
 */
#include "screens/ScreenKinds.h"
#include "state/CV_Handler.h"

namespace {

/// The keys that work in the game.
class menuKeyboard : public TextPage {
    void opened() override { CV_Handler::Instance->getSandboxInformation(); }

    void refresh() override
    {
        const std::string onOff = text(Node::on) + "/" + text(Node::off);
        // Goes behind the rows for S and H, to name the place of these switches in the settings;
        // the row for A and F1 goes without it.
        const std::string inSettings = words({"(", Node::sandbox_1, ")"});
        title.text = shown(Node::GAMEUPDATE1408);
        paragraphs.rows = {{.text = shown("Esc -", text(Node::BACK) + "/" + text(Node::GAMEUPDATE1006))},
                           {.text = shown("Enter -", text(Node::select) + "/" + text(Node::GAMEUPDATE1216))},
                           {.text = shown("+/- -", Node::GAMEUPDATE1410)},
                           {.text = shown("S -", Node::sound, onOff, inSettings)},
                           {.text = shown("A, F1 -", Node::new_update39, onOff)},
                           {.text = shown("H -", Node::GAMEUPDATE1405, onOff, inSettings)}};
    }

    void goBack() override { switchScreen(ScreenName::showGameSettings, Sounding::GoesOn); }
};

const ScreenOf<menuKeyboard> known{ScreenName::menuKeyboard};

}  // namespace

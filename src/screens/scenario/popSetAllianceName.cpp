/*
 * Asks for the name of the alliance that editedAlliance() yields and stores it once the confirming
 * button is clicked. Until then the text lives in the single field made by opened(), which
 * refresh() relies on, and each edit calls reload() so that the text is checked afresh.
 */
#include "screens/ScreenKinds.h"
#include "screens/scenario/EditedScenario.h"

namespace {

/// Names an alliance. The slots keep their fields apart by commas, so a name has none.
class popSetAllianceName : public Popup {
    void opened() override { fields.assign(1, {.maximumLength = kLongestName}); }

    void refresh() override
    {
        InputField& name = fields.front();
        title.text = shown(Node::GAMEUPDATE1529);
        message.text = shown(Node::GAMEUPDATE1530);
        name.hint = name.spoken = shown(Node::GAMEUPDATE1521);
        name.onChange = [this](const std::string&) { reload(); };
        no = closeButton();
        yes.text = shown(Node::GAMEUPDATE1275);
        // Only a comma is looked for: "North, South" blocks the button and shows the message as
        // the refusal, while an empty name passes.
        yes.possible = name.text.find(',') == std::string::npos;
        name.refused = yes.possible ? "" : message.text;
        yes.onClick = [this] {
            editedAlliance().allianceName = fields.front().text;
            goBack();
        };
    }

    void goBack() override { switchScreen(ScreenName::showGameAllianceMain); }
};

const ScreenOf<popSetAllianceName> known{ScreenName::popSetAllianceName, prepareExampleScenario};

}  // namespace

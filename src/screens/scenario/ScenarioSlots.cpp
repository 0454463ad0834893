/*
 * Saves the edited scenario to one of the numbered slots and loads it back. Saving takes two
 * steps: the slot menu passes the number to the name popup, which writes the name and the scenario
 * as text. Loading reads that text and replaces the edited scenario. Both ends call markAsSaved,
 * but only after they have succeeded.
 */
#include "screens/ScreenKinds.h"
#include "screens/scenario/EditedScenario.h"
#include "screens/setup/SetUpForm.h"
#include "screens/shell/popErrorShow.h"
#include "setup/ScenarioText.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/GameKinds.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

void markAsSaved() { game.customScenarioChange = game.customScenarioSet = 1; }

/// Names the scenario and writes it into the chosen slot.
class popSetCustomScenarioName : public Popup {
public:
    // Set by the save menu before it switches here, since opened reads it to find the old name.
    int slot = 1;

private:
    void opened() override
    {
        // Leaves exactly one field, which refresh and save rely on when they call front(). It
        // starts with the name already in the slot, so saving again can keep it.
        fields.assign(1, {.text = game.db->getCustomScenarioSlot(slot).SaveName, .maximumLength = kLongestName});
    }

    void refresh() override
    {
        title.text = shown(Node::GAMEUPDATE1566);
        message.text = shown(Node::GAMEUPDATE1568);
        fields.front().hint = fields.front().spoken = shown(Node::GAMEUPDATE1567);
        no = closeButton();
        yes.text = shown(Node::GAMEUPDATE1569);
        yes.onClick = [this] { save(); };
    }

    void save()
    {
        const CustomScenarioSlot saved{1, fields.front().text, scenarioToText(editedScenario())};
        // If the slot could not be written, the player returns to the editor and nothing is marked
        // as saved.
        if (!game.db->updateCustomScenarioSlot(game.uID, slot, saved)) return goBack();
        markAsSaved();
        switchScreen(setUpForm(), Sounding::GoesOn);
    }

    void goBack() override { switchScreen(ScreenName::showGameCustomScenarioMain); }
};

const ScreenOf<popSetCustomScenarioName> knownName{ScreenName::popSetCustomScenarioName};

/// The ten slots by their names.
class SlotMenu : public ChoiceMenu {
protected:
    void listSlots(bool emptyOnesToo)
    {
        choices.rows.clear();
        for (int number = 1; number <= TblCustomScenario::kSlots; ++number) {
            const CustomScenarioSlot slot = game.db->getCustomScenarioSlot(number);
            const std::string name = isBlank(slot.SaveName) ? shown(Node::GAMEUPDATE1532) : shown(typed(slot.SaveName));
            // There are three cases: an unused slot gets the caption for empty ones, a used slot
            // with a blank name gets a stock name, and any other shows the name typed by the
            // player.
            const std::string caption = slot.SaveSet ? name : shown(Node::GAMEUPDATE1565);
            choices.rows.push_back({.id = number,
                                    .text = caption,
                                    .icon = slot.SaveSet ? "device-floppy" : "minus",
                                    .possible = slot.SaveSet || emptyOnesToo,
                                    .spoken = std::to_string(number) + ": " + caption});
        }
    }

    void goBack() override { switchScreen(ScreenName::showGameCustomScenarioMain); }
};

class menuSelectCustomScenarioSave : public SlotMenu {
    void refresh() override
    {
        title.text = shown(Node::GAMEUPDATE1564);
        listSlots(true);
        choices.onPick = [](const Row& row) {
            // The number must be in place before the switch, or the popup would open with the name
            // of the slot chosen earlier.
            knownName.screen().slot = row.id;
            switchScreen(ScreenName::popSetCustomScenarioName);
        };
    }
};

class menuSelectCustomScenarioLoad : public SlotMenu {
    void refresh() override
    {
        title.text = shown(Node::GAMEUPDATE1571);
        // Unused slots are listed but cannot be picked, as they have nothing to load.
        listSlots(false);
        choices.onPick = [this](const Row& row) { load(row.id); };
    }

    void load(int slot)
    {
        // The text is read into a separate object first. If it cannot be understood, the player
        // gets a notice and the scenario being edited stays as it was.
        const std::optional<ScenarioEditor> scenario = scenarioFromText(game.db->getCustomScenarioSlot(slot).SaveData);
        if (!scenario) return showNotice(shown(Node::scenario_damaged), name());
        editedScenario() = *scenario;
        // Loading also selects the custom scenario for the game, which saving does not do here.
        game.gameScenario = kCustomScenario;
        markAsSaved();
        goBack();
    }
};

const ScreenOf<menuSelectCustomScenarioSave> knownSave{ScreenName::menuSelectCustomScenarioSave};
const ScreenOf<menuSelectCustomScenarioLoad> knownLoad{ScreenName::menuSelectCustomScenarioLoad};

}  // namespace

#include "screens/diplomacy/popOptionInformation.h"

#include "screens/ScreenKinds.h"
#include "screens/diplomacy/OptionHelp.h"
#include "state/SaveManager.h"

namespace {

ScreenName optionInformationScreen = ScreenName::showGameMainScreen;  // whose option it is
int optionInformationType = 0;
std::function<void(int)> selectOption;
bool asksToConfirm = false;

/// Explains an option before the player chooses it.
class popOptionInformation : public Popup {
    void refresh() override
    {
        const OptionHelp help = optionHelp(optionInformationScreen, optionInformationType).value_or(OptionHelp{});
        picture.picture = help.picture;
        title.text = help.title;
        message.text = help.message;
        no = yes = closeButton();
        no.visible = static_cast<bool>(selectOption);
        yes.look = ButtonLook::Main;
        if (!selectOption) return;
        yes.text = shown(asksToConfirm ? Node::MULTIPL93 : Node::select);
        if (asksToConfirm) {
            yes.look = ButtonLook::Danger;
            no.text = shown(Node::MULTIPL94);
        }
        yes.onClick = [select = selectOption, option = optionInformationType] { select(option); };
    }

    void goBack() override { switchScreen(optionInformationScreen, Sounding::GoesOn); }
};

const ScreenOf<popOptionInformation> known{ScreenName::popOptionInformation, [] {
                                               optionInformationScreen = ScreenName::menuSelectScenario;
                                               optionInformationType = 26;
                                               selectOption = [](int) { switchScreen(ScreenName::menuSelectScenario); };
                                           }};

void show(ScreenName opener, int option, std::function<void(int option)> select, bool toConfirm)
{
    optionInformationScreen = opener;
    optionInformationType = option;
    selectOption = std::move(select);
    asksToConfirm = toConfirm;
    switchScreen(ScreenName::popOptionInformation);
}

}  // namespace

void confirmOption(ScreenName opener, int option, std::function<void(int option)> select)
{
    show(opener, option, std::move(select), true);
}

void openOptionInformation(ScreenName opener, int option, std::function<void(int option)> select)
{
    const bool explains = !select || (SaveManager::PlayerSettings().gameHelp && optionHelp(opener, option));
    if (!explains) return select(option);
    show(opener, option, std::move(select), false);
}

/*
 * One pop-up serves two purposes: explaining an option, and asking for a yes before something
 * final. Both public functions put an Option into the single screen object through show() and then
 * switch to it, and refresh() turns that Option into text and buttons. openOptionInformation() can
 * also skip the pop-up and carry the option out at once.
 */
#include "screens/diplomacy/popOptionInformation.h"

#include "screens/ScreenKinds.h"
#include "screens/diplomacy/OptionHelp.h"
#include "state/SaveManager.h"

namespace {

/// Explains an option before the player chooses it.
class popOptionInformation : public Popup {
public:
    struct Option {
        ScreenName opener = ScreenName::showGameMainScreen;  // whose option it is
        int number = 0;
        std::function<void(int)> select;
        bool toConfirm = false;
    } option;

private:
    void refresh() override
    {
        // Without help for this option the texts stay empty, but the buttons still work, so a
        // confirmation does not depend on a help entry.
        const OptionHelp help = optionHelp(option.opener, option.number).value_or(OptionHelp{});
        picture.picture = help.picture;
        title.text = help.title;
        message.text = help.message;
        // Both buttons start out closing the pop-up. With nothing to select `no` is hidden and
        // `yes` remains as the close button.
        no = yes = closeButton();
        no.visible = static_cast<bool>(option.select);
        yes.look = ButtonLook::Main;
        if (!option.select) return;
        yes.text = shown(option.toConfirm ? Node::MULTIPL93 : Node::select);
        if (option.toConfirm) {
            yes.look = ButtonLook::Danger;
            no.text = shown(Node::MULTIPL94);
        }
        // The button holds its own copy, so a later show() that replaces `option` does not change
        // what this one carries out.
        yes.onClick = [chosen = option] { chosen.select(chosen.number); };
    }

    void goBack() override { switchScreen(option.opener, Sounding::GoesOn); }
};

const ScreenOf<popOptionInformation> known{ScreenName::popOptionInformation, [] {
                                               known.screen().option = {
                                                   ScreenName::menuSelectScenario, 26,
                                                   [](int) { switchScreen(ScreenName::menuSelectScenario); }};
                                           }};

void show(popOptionInformation::Option option)
{
    known.screen().option = std::move(option);
    switchScreen(ScreenName::popOptionInformation);
}

}  // namespace

void confirmOption(ScreenName opener, int option, std::function<void(int option)> select)
{
    show({opener, option, std::move(select), true});
}

void openOptionInformation(ScreenName opener, int option, std::function<void(int option)> select)
{
    // An empty `select` always leads to the pop-up, so the direct call below never meets an empty
    // function. With a `select` the pop-up needs both the help setting and a help entry for the
    // option.
    const bool explains = !select || (SaveManager::PlayerSettings().gameHelp && optionHelp(opener, option));
    if (!explains) return select(option);
    show({opener, option, std::move(select)});
}

#include "rules/UnitedNations.h"
#include "screens/Money.h"
#include "screens/ScreenKinds.h"
#include "screens/diplomacy/popOptionInformation.h"
#include "screens/intelligence/Orders.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/SaveManager.h"

#include <utility>

using namespace UnitedNations;

namespace {

CV_Handler& game = *CV_Handler::Instance;
UnitedNationsChoice& choice = game.unitedNations;

/// What a resolution is to demand.
class menuSelectUNAction : public ChoiceMenu {
    void opened() override { before_ = std::exchange(choice.selectedUNType, 0); }

    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::united_nations_34);
        subtitle.text = shown(moneyLine(game.X.Money));
        choices.rows.clear();
        for (int type = kArmsEmbargo; type <= kFreedom; ++type) {
            choices.rows.push_back(
                Orders::pricedChoice(type, requestTypeText1(type), requestTypeImage(type), kFee, game.X.Money));
        }
        choices.onPick = [this](const Row& row) {
            openOptionInformation(name(), row.id, [this](int type) { selectUNAction(type); });
        };
    }

    /// Each kind of resolution has its own countries to be about. In help mode money matters only when it is filed.
    void selectUNAction(int type)
    {
        game.getPlayingCountryData();
        if (game.X.Money < kFee && !SaveManager::PlayerSettings().gameHelp) {
            return showError(ErrorMessageCode::NotEnoughMoney, name());
        }
        choice.selectedUNType = type;
        if (type != before_) choice.targetCountry = 0;
        switchScreen(ScreenName::showGameUnitedNations, Sounding::GoesOn);
    }

    void goBack() override { switchScreen(ScreenName::showGameUnitedNations); }

    int before_ = 0;  // the type that was chosen when it opened
};

const ScreenOf<menuSelectUNAction> known{ScreenName::menuSelectUNAction};

}  // namespace

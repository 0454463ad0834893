/*
 * Gathers a request for a resolution, with its kind, target country and optional bribe, and files
 * it. The parts are chosen in other menus and meet in the shared UnitedNationsChoice; request()
 * makes one ResolutionRequest of them. Both the display and send() use that method, so the price
 * shown and the request filed rest on the same fields. After filing, the choice is reset and the
 * votes screen takes over.
 */
#include "actions/FileResolution.h"
#include "screens/Money.h"
#include "screens/intelligence/Orders.h"
#include "screens/intelligence/Resolutions.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Database.h"

using namespace UnitedNations;

namespace {

CV_Handler& game = *CV_Handler::Instance;
UnitedNationsChoice& choice = game.unitedNations;

/// Where the player asks for a resolution. While one waits for its vote, the list comes in its place.
class showGameUnitedNations : public FormScreen {
    void opened() override
    {
        // Leaves before the country menu is set up and the sound starts, as the form is not going
        // to be used.
        if (game.db->checkUNResolutionsIfVote() > 0) return switchScreen(ScreenName::showGameUnitedNationsList);
        game.selectScreenForCountryID = PickCountryFor::Resolution;
        Resolutions::playSound(Resolutions::kAssembly);
    }

    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::united_nations_1);
        subtitle.text = shown(Node::united_nations_33);
        const ResolutionRequest asked = request();
        cards.rows = {{.text = shown(requestTypeText1(asked.type)),
                       .picture = requestTypeImage(asked.type),
                       .tone = asked.type > 0 ? Tone::Plain : Tone::Soft,
                       .onPick = [] { switchScreen(ScreenName::menuSelectUNAction); }},
                      Orders::targetCard(countryOf(asked.target), "un_target", [this] { showSelectCountryMenu(); })};
        // Freedom has no bribe card, in step with request(), which gives that kind an empty bribe.
        if (asked.type != kFreedom) cards.rows.push_back(bribeCard());
        // Until a kind is chosen the price is 0, so no fee is shown for an empty form.
        panels.rows = Orders::moneyAndPrice(game.X.Money, asked.type > 0 ? priceOf(asked) : 0);
        if (asked.bribe.pool > 0) {
            panels.rows.push_back(
                {.text = shown(money(asked.bribe.perMillionPeople)), .detail = shown(Node::united_nations_47)});
        }
        options.rows = {{.text = shown(Node::united_nations_60),
                         .icon = "list",
                         .onPick = [] { switchScreen(ScreenName::showGameUnitedNationsList); },
                         .spoken = shown(Node::united_nations_resolutions)}};
        main.text = shown(Node::united_nations_31);
        main.icon = "send";
        main.visible = true;
        main.onClick = [this] { send(); };
    }

    static Row bribeCard()
    {
        const int pool = choice.selectedBribePool;
        // Three states: an amount for a real pool, "none" for a small positive number such as 1,
        // which the pool menu stores when the player wants no bribe, and a prompt for 0.
        return {.text = pool >= kSmallestPool ? shown(money(pool), Node::united_nations_29)
                        : pool > 0            ? shown(labelled(Node::united_nations_51, Node::none))
                                              : shown(Node::united_nations_32),
                .picture = "m_money",
                .tone = pool > 0 ? Tone::Plain : Tone::Soft,
                .onPick = [] {
                    // The pool menu serves both kinds of bribe. Without this it could write the
                    // amount into counterBribePool, which this form does not read.
                    choice.addBribe = false;
                    switchScreen(ScreenName::menuUnitedNationsBribePool);
                }};
    }

    static ResolutionRequest request()
    {
        game.getPlayingCountryData();
        const int type = choice.selectedUNType;
        // A pool chosen earlier for another kind stays stored but does not count for freedom, so
        // it comes back if the player changes the kind again.
        return {game.X.PlayerID, type, choice.targetCountry,
                type == kFreedom ? Bribe{} : bribeOf(choice.selectedBribePool, choice.selectedBribePoolPerCiv)};
    }

    /// Which countries there are to pick depends on the resolution.
    void showSelectCountryMenu()
    {
        // The list of countries is made for a kind of resolution, so the kind must be chosen
        // first.
        if (choice.selectedUNType == 0) return showError(ErrorMessageCode::NoResolutionChosen, name());
        switchScreen(ScreenName::menuSelectCountry);
    }

    void send()
    {
        const ResolutionRequest asked = request();
        // On refusal nothing is filed and the choices stay as they are.
        if (const auto refusal = whyNotRequest(asked)) return showError(*refusal, name());
        // Assigns the whole struct: the new resolution's id is kept for the votes screen, and the
        // fields not named here return to their defaults, so the next form starts empty.
        choice = {.resolutionIDGet = sendUNRequest(asked)};
        switchScreen(ScreenName::showGameUnitedNationsVotes);
    }

    void goBack() override { switchScreen(ScreenName::menuSelectMain); }
};

// Removes the resolutions first; one still waiting for its vote would make opened() switch to the
// list and the form would not be seen.
const ScreenOf<showGameUnitedNations> known{
    ScreenName::showGameUnitedNations, [] {
        for (const auto& resolution : game.db->getAllUNResolutionsData())
            game.db->deleteRequestFromUN(resolution->resolutionID);
        choice = {.selectedUNType = kArmsEmbargo, .targetCountry = 1, .selectedBribePool = 5000};
    }};

}  // namespace

/*
 * Lets the player choose which e-mails to receive, and leads towards a confirmed address first.
 * `refresh` derives the whole screen from `playerContactAllow` in the shared profile, which tells
 * either that the address is missing or unconfirmed, or which option is chosen. `choose`, `resend`
 * and `reloadProfile` ask the server; `resent_` and `reloaded_` keep the last two from being
 * offered again during a visit.
 */
#include "online/Account.h"
#include "screens/ScreenKinds.h"
#include "screens/diplomacy/popOptionInformation.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "screens/multiplayer/online/popMultiplayerContactAllow.h"
#include "state/CV_Handler.h"

namespace {

using namespace ContactAllow;

// Returns a reference, so each call sees the profile as it is now, also after an answer has
// changed it.
const OnlinePlayer& own() { return CV_Handler::Instance->profile; }

/// Which e-mails the server sends to the player, and where to.
class menuSelectMultiplayerNotifications : public OnlineScreen<ChoiceMenu> {
    void opened() override
    {
        // Only coming from the settings starts a new visit. Returning from a notice or from the
        // address pop-up keeps the flags, or else resending would be on offer again.
        if (Screens::running().previous() != ScreenName::showGameMultiplayerOnlineSettings) return;
        resent_ = reloaded_ = false;
        allowAddressesAgain();
    }

    void refresh() override
    {
        const int allowed = own().playerContactAllow;
        title.text = shown(labelled(Node::MULTIPL175, Node::GAMEUPDATE1309));
        subtitle.text = allowed <= kNoAddress
                            ? shown(Node::GAMEUPDATE1367)
                            : shown(labelled(Node::GAMEUPDATE1368, typed(own().playerContactOption)), "\n",
                                    allowed == kUnconfirmed ? Node::GAMEUPDATE1380 : Node::GAMEUPDATE1379);

        choices.rows.clear();
        for (const Node what :
             {Node::GAMEUPDATE1369, Node::GAMEUPDATE1370, Node::GAMEUPDATE1371, Node::GAMEUPDATE1372}) {
            // Counts the rows made so far, which numbers the options 1 to 4. These numbers are
            // compared with `playerContactAllow` and sent to the server, so the order of the texts
            // above must not change.
            const int option = static_cast<int>(choices.rows.size()) + 1;
            choices.rows.push_back(
                {.id = option,
                 .text = option == allowed ? shown(what, "(", Node::GAMEUPDATE1186, ")") : shown(what),
                 .chosen = option == allowed});
        }
        choices.onPick = [this](const Row& row) { choose(row.id); };
        offerSteps(allowed);
    }

    /// Towards a confirmed address. Resending and reloading are offered once in a visit.
    void offerSteps(int allowed)
    {
        options.rows.clear();
        const auto offer = [this](Node what, const char* icon, Action<> onPick) {
            options.rows.push_back({.text = shown(what), .icon = icon, .onPick = std::move(onPick)});
        };
        const auto askForAddress = [] { switchScreen(ScreenName::popMultiplayerContactAllow); };
        if (allowed == kUnconfirmed) offer(Node::GAMEUPDATE1378, "pencil", askForAddress);
        if (allowed == kUnconfirmed && !resent_) offer(Node::GAMEUPDATE1384, "mail-forward", [this] { resend(); });
        // Offered with an unconfirmed address and with a confirmed one.
        if (allowed > kNoAddress && !reloaded_) offer(Node::MULTIPL173, "refresh", [this] { reloadProfile(); });
        offer(Node::information, "help-circle", [this] { openOptionInformation(name()); });
        // The main button asks for an address only while there is none; an unconfirmed one is
        // changed through the row above.
        main = {.text = shown(Node::accountdata7),
                .icon = "mail",
                .look = ButtonLook::Main,
                .onClick = askForAddress,
                .visible = allowed <= kNoAddress};
    }

    void choose(int option)
    {
        // The options can be picked in every state, so the missing or unconfirmed address is
        // caught here, before the server is asked.
        if (own().playerContactAllow <= kNoAddress) return showError(ErrorMessageCode::NoAddressGiven, name());
        if (own().playerContactAllow == kUnconfirmed) return showError(ErrorMessageCode::AddressNotConfirmed, name());
        ask(Online::chooseContactOption(option), [this](Done) { reload(); });
    }

    void resend()
    {
        // Resending means giving the same address once more. The flag is set for a refusal as
        // well, so that too uses up the one attempt of the visit.
        askForYesOrNo(Online::giveContactAddress(own().playerContactOption), [this](const Answer<>& answer) {
            resent_ = true;
            if (answer)
                showDone(shown(Node::MULTIPL175), shown(Node::GAMEUPDATE1380, "\n", Node::accountdata25), name());
            else
                showNotice(whyAddressRefused(answer.status), name());
        });
    }

    void reloadProfile()
    {
        // Signing in again is what fetches the profile. The flag is set only once the answer is
        // there, so asking alone does not take the choice away.
        ask(Online::signIn(), [this](Done) {
            reloaded_ = true;
            reload();
        });
    }

    ScreenName screenAfter(const RequestOutcome& failed) const override { return unlessCutOff(failed, name()); }
    void goBack() override { switchScreen(ScreenName::showGameMultiplayerOnlineSettings); }

    bool resent_ = false;
    bool reloaded_ = false;
};

const ScreenOf<menuSelectMultiplayerNotifications> known{ScreenName::menuSelectMultiplayerNotifications};

}  // namespace

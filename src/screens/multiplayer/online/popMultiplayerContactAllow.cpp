/*
 * Runs the pop-up in which the player types an e-mail address and hands it to the server. A visit
 * has a budget of four sends, which send() counts down and allowAddressesAgain() fills again on
 * the registered screen. A granted answer leads back to the notification settings, while a refusal
 * stays on the input field as a text picked by whyAddressRefused().
 */
#include "screens/multiplayer/online/popMultiplayerContactAllow.h"

#include "online/Account.h"
#include "screens/ScreenKinds.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "state/CV_Handler.h"

namespace {

/// Takes the address to which the server may write.
class popMultiplayerContactAllow : public OnlineScreen<Popup> {
public:
    static constexpr int kSendsOfVisit = 4;
    int sendsLeft = kSendsOfVisit;

private:
    void opened() override { fields.assign(1, {.kind = InputKind::Email}); }

    void refresh() override
    {
        const OnlinePlayer& own = CV_Handler::Instance->profile;
        title.text = own.playerContactAllow == ContactAllow::kNoAddress
                         ? shown(Node::MULTIPL175)
                         : shown(labelled(Node::MULTIPL175, typed(own.playerContactOption)));
        message.text = shown(Node::GAMEUPDATE1382);
        fields.front().hint = shown(Node::accountdata7);
        fields.front().spoken = shown(Node::MULTIPL211);
        no = closeButton();
        yes.text = shown(Node::GAMEUPDATE1383);
        yes.onClick = [this] { send(); };
    }

    void send()
    {
        // A second press while a request is under way must not cost another send.
        if (waiting()) return;
        InputField& address = fields.front();
        // With sends left this clears the previous refusal; with none left the field explains why
        // nothing goes out.
        address.refused = sendsLeft > 0 ? "" : shown(Node::accountdata20);
        if (sendsLeft == 0) return;
        // Counted before the answer is known, so a refused address uses up a send too: the count
        // goes 4, 3, 2, 1, 0 and a fifth press is stopped above.
        --sendsLeft;
        askForYesOrNo(Online::giveContactAddress(address.text), [this](const Answer<>& answer) {
            if (answer)
                goBack();
            else
                fields.front().refused = whyAddressRefused(answer.status);
        });
    }

    ScreenName screenAfter(const RequestOutcome& failed) const override { return unlessCutOff(failed, name()); }
    void goBack() override { switchScreen(ScreenName::menuSelectMultiplayerNotifications); }
};

const ScreenOf<popMultiplayerContactAllow> known{ScreenName::popMultiplayerContactAllow, allowAddressesAgain};

}  // namespace

void allowAddressesAgain() { known.screen().sendsLeft = popMultiplayerContactAllow::kSendsOfVisit; }

std::string whyAddressRefused(int status)
{
    switch (status) {
    case 2: return shown(Node::accountdata15);
    case 3: return shown(Node::GAMEUPDATE1281);
    case 5: return shown(Node::GAMEUPDATE1380);
    default: return shown(Node::MULTIPL100);
    }
}

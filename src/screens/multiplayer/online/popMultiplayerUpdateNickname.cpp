/*
 * Asks the server for another nickname in a pop-up with two faces. While changed_ is false it
 * shows the input and a button that sends; once the server agrees, changed_ turns true and
 * reload() shows the same pop-up without the field and with a single closing button. A refusal
 * leaves the first face in place, with a text from whyRefused() at the field.
 */
#include "online/Account.h"
#include "screens/ScreenKinds.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "state/CV_Handler.h"

namespace {

constexpr int kLongestTyped = 40;
// Goes into the text for status 8 and nowhere else; no days are counted here, the server's answer
// decides.
constexpr int kDaysBetweenChanges = 7;

std::string whyRefused(int status)
{
    switch (status) {
    case 2: return shown(Node::GAMEUPDATE1278);
    case 3: return shown(Node::GAMEUPDATE1279);
    case 4: return shown(Node::GAMEUPDATE1280, "(1)");
    case 5: return shown(Node::GAMEUPDATE1280, "(2)");
    case 6: return shown(Node::GAMEUPDATE1281);
    case 8: return shown(Node::pass_turn12, "(", kDaysBetweenChanges, Node::MULTIPL33, ")");
    default: return shown(Node::MULTIPL100);
    }
}

/// Asks the server for another nickname.
class popMultiplayerUpdateNickname : public OnlineScreen<Popup> {
    void opened() override
    {
        fields.assign(1, {.maximumLength = kLongestTyped});
        // Without this, a visit after a successful change could open with the closing face.
        changed_ = false;
    }

    void refresh() override
    {
        InputField& nickname = fields.front();
        title.text = shown(labelled(Node::set_nickname, typed(CV_Handler::Instance->profile.nickname)));
        message.text = shown(changed_ ? Node::GAMEUPDATE1277 : Node::GAMEUPDATE1276);
        nickname.hint = nickname.spoken = shown(Node::GAMEUPDATE1274);
        nickname.visible = !changed_;
        no = {.text = shown(Node::close), .onClick = back.onClick, .visible = !changed_};
        yes.text = shown(changed_ ? Node::close : Node::GAMEUPDATE1275);
        yes.onClick = changed_ ? back.onClick : Action<>([this] { send(); });
    }

    void send()
    {
        fields.front().refused.clear();
        askForYesOrNo(Online::changeNickname(fields.front().text), [this](const Answer<>& answer) {
            changed_ = static_cast<bool>(answer);
            if (!changed_) fields.front().refused = whyRefused(answer.status);
            // Comes before the sign-in, so the player sees the result without waiting for that
            // second request, whose outcome merely redraws the pop-up.
            reload();
            // The server may have stored it in a form of its own.
            if (changed_) askInPassing(Online::signIn(), [this](const Answer<>&) { reload(); });
        });
    }

    ScreenName screenAfter(const RequestOutcome& failed) const override { return unlessCutOff(failed, name()); }
    void goBack() override { switchScreen(ScreenName::showGameMultiplayerOnlineSettings); }

    bool changed_ = false;
};

const ScreenOf<popMultiplayerUpdateNickname> known{ScreenName::popMultiplayerUpdateNickname};

}  // namespace

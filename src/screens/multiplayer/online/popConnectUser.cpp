/*
 * Runs the forms for connecting an account, loading one and recovering a password in a single
 * pop-up. `showAccountForm` sets `connectType`, `opened` turns it into the current `form_`, and
 * `refresh` shows the fields that this form needs. `send` builds the request and `take` decides
 * from the answer which form or message comes next. Recovery goes from `ForgotPassword` to
 * `EnterCode` to `Load`, with `codeSentTo_` carrying the address along, even when the pop-up is
 * closed in between.
 */
#include "screens/multiplayer/online/popConnectUser.h"

#include "online/Account.h"
#include "online/MCrypt.h"
#include "screens/ScreenKinds.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "state/CV_Handler.h"

#include <array>

namespace {

using enum AccountForm;

CV_Handler& game = *CV_Handler::Instance;

// The words of one form. `wordsOf` uses the value of `AccountForm` as the index into `kForms`, so
// the entries there must keep the order of the enumerators.
struct FormWords {
    Node title, request, button;
    std::array<Node, 5> refusals;  // by the server's status, from `kFirstRefusal` on
};

// Status 4 has a meaning of its own only for `ForgotPassword`, see `take`; for other forms it is
// the second of the refusals.
constexpr int kNotRecognised = 2, kFirstRefusal = 3, kCodeSentBefore = 4;

// clang-format off
constexpr std::array kForms{
    FormWords{Node::accountdata6, Node::accountdata12, Node::accountdata11,
              {Node::accountdata14, Node::accountdata15, Node::accountdata16, Node::accountdata18, Node::accountdata19}},
    FormWords{Node::accountdata3, Node::accountdata13, Node::accountdata10,
              {Node::accountdata17, Node::accountdata20, Node::accountdata14, Node::MULTIPL100, Node::MULTIPL100}},
    FormWords{Node::accountdata4, Node::noText, Node::accountdata23,
              {Node::accountdata17, Node::accountdata21, Node::accountdata20, Node::MULTIPL100, Node::MULTIPL100}},
    FormWords{Node::accountdata4, Node::accountdata21, Node::accountdata22,
              {Node::accountdata17, Node::accountdata26, Node::accountdata24, Node::accountdata24, Node::accountdata24}}};
// clang-format on

const FormWords& wordsOf(AccountForm form) { return kForms.at(static_cast<std::size_t>(form)); }

/// With the advice that goes with it.
std::string explained(Node message)
{
    const bool aboutMail =
        message == Node::accountdata21 || message == Node::accountdata24 || message == Node::accountdata26;
    // These three messages get the advice on a second line; `noText` becomes an empty string.
    if (aboutMail) return shown(message, "\n", Node::accountdata25);
    return message == Node::noText ? "" : shown(message);
}

std::string whyNot(AccountForm form, const RequestOutcome& failed)
{
    // Only a refusal has a status to explain; any other failure brings its own error.
    if (failed.failure != Failure::Refused) return errorMessage(failed.error);
    if (failed.status == kNotRecognised) return shown(Node::GAMEUPDATE1281);
    // Comes before the table, because this answer is put together from several texts and the table
    // holds one for each status.
    if (form == Load && failed.status == kFirstRefusal)
        return shown(Node::accountdata17, "\n", Node::accountdata15, "-", Node::accountdata16);
    const auto& refusals = wordsOf(form).refusals;
    // Status 5 gives place 2, the third refusal. Status 8 gives place 5, which is past the end, so
    // the general text is used.
    const int place = failed.status - kFirstRefusal;
    return explained(place < std::ssize(refusals) ? refusals.at(place) : Node::MULTIPL100);
}

/// Connects or loads an account. For a forgotten password it has a code sent, takes the code, and then offers to load
/// the account with the new password.
class popConnectUser : public OnlineScreen<Popup> {
public:
    AccountForm connectType = Connect;  ///< as chosen in the menu

private:
    // Places in `fields`; `opened` has to create the fields in this order.
    enum { kEmail, kPassword, kCode };

    void opened() override
    {
        fields = {{.kind = InputKind::Email}, {.kind = InputKind::Password}, {}};
        // While a code is still untried, choosing the forgotten password again goes straight to
        // entering it.
        const AccountForm form = connectType == ForgotPassword && !codeSentTo_.empty() ? EnterCode : connectType;
        // If the same form opens again with a message that is not plain, such as a refusal, that
        // message stays.
        if (form != form_ || message.tone == Tone::Plain) turnTo(form, wordsOf(form).request);
    }

    void left() override { wipeSecrets(); }

    void refresh() override
    {
        const bool done = Online::hasAccount();
        title.text = shown(labelled(Node::accountdata9, wordsOf(form_).title));
        if (done) {
            const std::string& email = game.connectedEmail;
            message = {.text = email.empty() ? shown(Node::accountdata5)
                                             : shown(labelled(Node::accountdata5, typed(email)))};
        }
        // With `EnterCode` the address is not asked for again, as `send` takes it from
        // `codeSentTo_`.
        offer(kEmail, Node::accountdata7, !done && form_ != EnterCode);
        offer(kPassword, Node::accountdata8, !done && (form_ == Connect || form_ == Load));
        offer(kCode, Node::accountdata22, !done && form_ == EnterCode);
        // Once there is an account, `yes` becomes the button that closes, so this one is hidden.
        no = {.text = shown(Node::close), .onClick = back.onClick, .visible = !done};
        yes.text = shown(done ? Node::close : wordsOf(form_).button);
        yes.onClick = done ? back.onClick : Action<>([this] { send(); });
    }

    void offer(int field, Node hint, bool wanted)
    {
        fields[field].hint = fields[field].spoken = shown(hint);
        fields[field].visible = wanted;
    }

    void turnTo(AccountForm form, Node news)
    {
        form_ = form;
        message = {.text = explained(news)};
    }

    void send()
    {
        // A second press during a request would send the form again, with the password already
        // wiped.
        if (waiting()) return;
        const std::string email = form_ == EnterCode ? codeSentTo_ : fields[kEmail].text;
        Request<> request = form_ == Connect          ? Online::connectAccount(email, fields[kPassword].text)
                            : form_ == Load           ? Online::loadAccount(email, fields[kPassword].text)
                            : form_ == ForgotPassword ? Online::forgotPassword(email)
                                                      : Online::confirmCode(email, fields[kCode].text);
        // Has to come after the request is built, which needs the password. After a refusal the
        // player types it anew.
        MCrypt::wipe(fields[kPassword].text);
        // The address is captured by value, so `take` gets the one that was sent even if the field
        // has changed since.
        askAndTellNothing(std::move(request), [this, email](const Answer<>& answer) {
            take(answer, email);
            reload();
            // Applies to every form that succeeds while the player is not signed in.
            if (answer && !game.signedIn) ask(Online::signIn(), [](Done) {});
        });
    }

    void take(const RequestOutcome& outcome, const std::string& email)
    {
        // Kept because `turnTo` changes `form_`, while a refusal must be worded for the form that
        // was sent.
        const AccountForm asked = form_;
        const bool refused = outcome.failure == Failure::Refused;
        // A code that was sent before counts like success here: the player can go on and enter it.
        if (asked == ForgotPassword && (outcome || (refused && outcome.status == kCodeSentBefore))) {
            codeSentTo_ = email;
            return turnTo(EnterCode, Node::accountdata21);
        }
        if (asked == EnterCode && (outcome || refused)) {  // a code is good for one try
            wipeSecrets();
            // Moves the address back into its field and empties `codeSentTo_`, so the next
            // recovery asks for a new code. A failure other than a refusal skips this block, and
            // the same code can be entered again.
            fields[kEmail].text = std::exchange(codeSentTo_, {});
            turnTo(outcome ? Load : ForgotPassword, Node::accountdata24);
        }
        // After a refused code this replaces the message that `turnTo` has just set, though the
        // form has already gone back to `ForgotPassword`.
        if (!outcome) message = {.text = whyNot(asked, outcome), .tone = Tone::Bad};
    }

    void wipeSecrets()
    {
        MCrypt::wipe(fields[kPassword].text);
        MCrypt::wipe(fields[kCode].text);
    }

    /// The entrance signs in whoever is not.
    void goBack() override
    {
        switchScreen(game.signedIn ? ScreenName::menuConnectAccount : ScreenName::showGameStartMultiPlayerOnlineScreen);
    }

    AccountForm form_ = Connect;
    std::string codeSentTo_;  // until the code was tried
};

const ScreenOf<popConnectUser> known{ScreenName::popConnectUser};

}  // namespace

void showAccountForm(AccountForm form)
{
    // Set before the switch, because `opened` reads it.
    known.screen().connectType = form;
    switchScreen(ScreenName::popConnectUser, Sounding::GoesOn);
}

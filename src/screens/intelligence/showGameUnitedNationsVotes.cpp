/*
 * Lets the player answer yes, abstain or no on the current resolution. refresh() builds one row
 * per answer with the bribe on offer for it, and the pick sends the vote and goes on to the view
 * of the resolution. The same refusal check guards both the opening and the pick, so a vote that
 * is not allowed ends in an error message and is never sent.
 */
#include "actions/Vote.h"
#include "screens/Money.h"
#include "screens/diplomacy/OptionHelp.h"
#include "screens/intelligence/Resolutions.h"
#include "screens/news/Animations.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/ResolutionValues.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// The player's vote, with what each side would pay for it. The rest of the world votes right after.
class showGameUnitedNationsVotes : public Resolutions::ResolutionScreen {
    void opened() override
    {
        // refused() has already shown the error by then, so neither the sound nor the clip is
        // started.
        if (refused()) return;
        Resolutions::playSound(Resolutions::kWaiting);
        clip.picture = Animations::GetUNGifByOP_Large(Resolutions::kWaiting);
    }

    void refresh() override
    {
        ResolutionScreen::refresh();
        headline.text = shown(Node::united_nations_69);
        story.text =
            optionHelp(ScreenName::menuSelectUNAction, resolution().resolutionType).value_or(OptionHelp{}).message;
        answers.rows = {answer(VoteType::kYes, shown(Node::vote_yes), "icon_greendot"),
                        answer(VoteType::kAbstain, shown(Node::united_nations_41), "icon_orangedot"),
                        answer(VoteType::kNo, shown(Node::vote_no), "icon_reddot")};
        // Checked again because the pick comes later than the opening. The id of the row is the
        // vote itself, as answer() sets it.
        answers.onPick = [](const Row& row) {
            if (refused()) return;
            sendVote(player(), resolution().resolutionID, row.id);
            switchScreen(ScreenName::showGameUnitedNationsResolutionView);
        };
    }

    static Row answer(int voteType, const std::string& text, const char* picture)
    {
        // Only a bribe above 0 is worth telling: it fills the detail and turns the tone to Good.
        // At 0 the detail stays empty and the tone plain.
        const int bribe = bribeOnOffer(player(), resolution().resolutionID, voteType);
        return {.id = voteType,
                .text = text,
                .detail = bribe > 0 ? shown(labelled(Node::united_nations_51, money(bribe))) : "",
                .picture = picture,
                .tone = bribe > 0 ? Tone::Good : Tone::Plain};
    }

    static int player()
    {
        // The shared game.X is loaded before its ID is read, so callers need no loading of their
        // own.
        game.getPlayingCountryData();
        return game.X.PlayerID;
    }

    /// Says why, if there is nothing for the player to vote on.
    static bool refused()
    {
        const auto refusal = whyNotVote(player(), resolution().resolutionID);
        if (refusal) showError(*refusal, ScreenName::showGameUnitedNations);
        return refusal.has_value();
    }
};

const ScreenOf<showGameUnitedNationsVotes> known{ScreenName::showGameUnitedNationsVotes, Resolutions::chooseExample};

}  // namespace

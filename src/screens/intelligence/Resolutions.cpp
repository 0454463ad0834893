/*
 * Supplies what screens about a resolution share: the card of the proposal, the count of votes,
 * the sound and a base screen. The chosen resolution is known only by its id in
 * game.unitedNations, and ResolutionScreen looks it up in the database whenever it needs it.
 * refresh() then builds title, outline and card from that record.
 */
#include "screens/intelligence/Resolutions.h"

#include "rules/UnitedNations.h"
#include "screens/SoundManager.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/ResolutionValues.h"
#include "world/Map.h"

using namespace UnitedNations;

namespace {

CV_Handler& game = *CV_Handler::Instance;

}  // namespace

void Resolutions::playSound(Mood mood) { SoundManager::PlaySoundThread(Sound::getUNSoundByOP(mood), true); }

Row Resolutions::proposal(const Resolution& resolution)
{
    // The stored target goes through countryOf() before it is used as a country, whereas the
    // sender's number is used as it is. The outline in refresh() has to convert it in the same
    // way.
    const int target = countryOf(resolution.targetID);
    return {.id = resolution.resolutionID,
            .text = shown(Node::thecountry, Map::CountryText(resolution.senderID), Node::united_nations_50),
            .detail = shown(labelled(requestTypeText1(resolution.resolutionType), Map::CountryText(target))),
            .picture = Map::CountryLeaderImageSprite(target),
            .tile = requestTypeImage(resolution.resolutionType)};
}

std::vector<Figure> Resolutions::tally(const Resolution& resolution)
{
    const auto figure = [](int voteType, int votes) {
        // An option without votes is still listed, only fainter, so the three figures keep their
        // places: yes, no, abstained.
        return Figure{shown(votes), shown(requestTypeText3(voteType)), votes > 0 ? Tone::Plain : Tone::Faint};
    };
    return {figure(VoteType::kYes, resolution.resolutionYes), figure(VoteType::kNo, resolution.resolutionNo),
            figure(VoteType::kAbstain, resolution.resolutionAbstain)};
}

void Resolutions::chooseExample()
{
    // The id returned for the new record becomes the chosen one, which is what
    // ResolutionScreen::resolution() looks for.
    game.unitedNations.resolutionIDGet = game.addUNResolutionData({.senderID = 1,
                                                                   .targetID = 2,
                                                                   .resolutionType = kArmsEmbargo,
                                                                   .resolutionSenderBribe = 9000,
                                                                   .resolutionSenderBribeCiv = 20,
                                                                   .resolutionTargetBribe = 4000,
                                                                   .resolutionTargetBribeCiv = 15,
                                                                   .resolutionTurnsLeft = 1});
}

Resolution Resolutions::ResolutionScreen::resolution()
{
    // Read anew at each call, so changes to the votes show up at the next refresh. If the record
    // is gone, callers get a default-constructed resolution and need no check for null.
    const RowOf<Resolution> row = game.db->getUNResolutionData(game.unitedNations.resolutionIDGet);
    return row ? *row : Resolution{};
}

void Resolutions::ResolutionScreen::refresh()
{
    // A derived screen that overrides refresh() has to call this one to keep the title, the
    // outline and the card.
    showPlayer();
    title.text = shown(Node::united_nations_1);
    subtitle.text = shown(Node::united_nations_33);
    back.spoken = shown(labelled(Node::BACK, Node::united_nations_1));
    outline.country = countryOf(resolution().targetID);
    subject.rows = {proposal(resolution())};
}

void Resolutions::ResolutionScreen::goBack() { switchScreen(ScreenName::showGameUnitedNations); }

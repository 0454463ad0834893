/*
 * Shows how a drone's flight over another country ended. `showDroneView` stores target and result
 * in the one registered screen object and only then switches to it, because `opened` picks clip
 * and sound by the result and `refresh` builds the texts from both. A drone that came back brings
 * up the border table, a lost one a second text instead.
 */
#include "screens/military/showGameWarRoomBordersUAV.h"

#include "rules/Spy.h"
#include "screens/SoundManager.h"
#include "screens/military/BorderTable.h"
#include "screens/news/Animations.h"
#include "screens/news/News.h"
#include "world/Map.h"

namespace {

/// What a drone saw on the borders of another country.
class showGameWarRoomBordersUAV : public BorderTable {
public:
    showGameWarRoomBordersUAV() : BorderTable("DroneView") {}

    Widgets widgets() override
    {
        // Extends the base's widgets, so the table and its headings stay part of the screen.
        Widgets all = BorderTable::widgets();
        all.insert(
            all.end(),
            {{"clip", &clip}, {"flag", &flag}, {"country", &country}, {"headline", &headline}, {"story", &story}});
        return all;
    }

    Image clip{.clip = true};
    Image flag;
    Text country;
    Text headline;
    Text story;

    int target = 0;
    int result = Spy::kDroneLost;

private:
    void opened() override
    {
        clip.picture = Animations::GetSpyGifByOP_Large(result);
        SoundManager::PlaySoundThread(Sound::getSpySoundByOP(result), false);
    }

    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::borders);
        subtitle.text = shown(Node::GAMEDETX674);
        back.spoken = shown(labelled(Node::BACK, Node::spy_center));
        outline.country = target;
        flag.picture = Map::CountryImageSprite(target);
        country.text = shown(Map::CountryText(target));
        headline.text = shown(News::GetSpyText1ByOP(result));

        const bool isBack = result == Spy::kDroneBack;
        story.text = isBack ? "" : shown(News::GetSpyText2ByOP(result, {}));
        rows.visible = empty.visible = isBack;
        // After a loss the table is hidden, and country 0 is passed so that the target's forces
        // are not listed behind it.
        listBordersOf(isBack ? target : 0);
        main.text = shown(Node::spy_center);
        main.visible = true;
        main.onClick = back.onClick;
    }

    void goBack() override { switchScreen(ScreenName::showGameSpyCenter); }
};

// The lambda fills in a target and a result without a flight. It names `known` inside that
// object's own initialiser, so it must not run before the construction is complete.
const ScreenOf<showGameWarRoomBordersUAV> known{ScreenName::showGameWarRoomBordersUAV, [] {
                                                    constexpr int kGermany = 62;
                                                    known.screen().target = kGermany;
                                                    known.screen().result = Spy::kDroneBack;
                                                }};

}  // namespace

void showDroneView(int target, bool succeeded)
{
    known.screen().target = target;
    known.screen().result = succeeded ? Spy::kDroneBack : Spy::kDroneLost;
    switchScreen(ScreenName::showGameWarRoomBordersUAV);
}

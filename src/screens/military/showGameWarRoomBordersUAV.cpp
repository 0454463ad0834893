#include "screens/military/showGameWarRoomBordersUAV.h"

#include "rules/Spy.h"
#include "screens/SoundManager.h"
#include "screens/military/BorderTable.h"
#include "screens/news/Animations.h"
#include "screens/news/News.h"
#include "world/Map.h"

namespace {

int UAVTarget = 0;
int UAVResults = Spy::kDroneLost;

/// What a drone saw on the borders of another country.
class showGameWarRoomBordersUAV : public BorderTable {
public:
    showGameWarRoomBordersUAV() : BorderTable("DroneView") {}

    Widgets widgets() override
    {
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

private:
    void opened() override
    {
        clip.picture = Animations::GetSpyGifByOP_Large(UAVResults);
        SoundManager::PlaySoundThread(Sound::getSpySoundByOP(UAVResults), false);
    }

    void refresh() override
    {
        showPlayer();
        title.text = shown(Node::borders);
        subtitle.text = shown(Node::GAMEDETX674);
        back.spoken = shown(labelled(Node::BACK, Node::spy_center));
        outline.country = UAVTarget;
        flag.picture = Map::CountryImageSprite(UAVTarget);
        country.text = shown(Map::CountryText(UAVTarget));
        headline.text = shown(News::GetSpyText1ByOP(UAVResults));

        const bool isBack = UAVResults == Spy::kDroneBack;
        story.text = isBack ? "" : shown(News::GetSpyText2ByOP(UAVResults, {}));
        rows.visible = empty.visible = isBack;
        listBordersOf(isBack ? UAVTarget : 0);
        main.text = shown(Node::spy_center);
        main.visible = true;
        main.onClick = back.onClick;
    }

    void goBack() override { switchScreen(ScreenName::showGameSpyCenter); }
};

const ScreenOf<showGameWarRoomBordersUAV> known{ScreenName::showGameWarRoomBordersUAV, [] {
                                                    constexpr int kGermany = 62;
                                                    UAVTarget = kGermany;
                                                    UAVResults = Spy::kDroneBack;
                                                }};

}  // namespace

void showDroneView(int target, bool succeeded)
{
    UAVTarget = target;
    UAVResults = succeeded ? Spy::kDroneBack : Spy::kDroneLost;
    switchScreen(ScreenName::showGameWarRoomBordersUAV);
}

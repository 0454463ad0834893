/*
 * Pins down the order in which screens are opened, filled, run and closed when one gives way to
 * another. Three real screens are replaced by Walkers, which write each call into the shared
 * steps, and the cases compare that record or ask which screen is up. The table of makers outlives
 * a case, so the fixture puts the real ones back at its end.
 */
#include "platform/Machine.h"
#include "screens/ScreenKinds.h"

#include <gtest/gtest.h>

namespace {

std::vector<std::string> steps;

/// Writes down its steps; `next` is where its frame leads.
class Walker : public ChoiceMenu {
public:
    // Run inside frame and opened, so that a case can switch screens in the middle of those calls.
    std::function<void()> inFrame;
    std::function<void()> whenOpened;

private:
    void note(const std::string& step) { steps.push_back(std::string(toString(name())) + " " + step); }
    void opened() override
    {
        note("opened");
        if (whenOpened) whenOpened();
    }
    void refresh() override { note("refresh"); }
    void beforeFirstFrame() override { note("first frame"); }
    void frame(double) override
    {
        note("frame");
        if (inFrame) inFrame();
    }
    void closed() override { note("closed"); }
    void goBack() override { switchScreen(ScreenName::menuSelectMain); }
};

constexpr ScreenName kMain = ScreenName::menuSelectMain;
constexpr ScreenName kNews = ScreenName::menuSelectNews;
constexpr ScreenName kRegion = ScreenName::menuSelectRegionScreen;

class ScreenSwitch : public testing::Test {
protected:
    ScreenSwitch()
    {
        for (const ScreenName name : {kMain, kNews, kRegion}) {
            before_.emplace_back(name, Screens::makerOf(name));
            Screens::makeKnown(name, {[] { return std::make_unique<Walker>(); }, {}});
        }
        machine() = Machine{};
        switchScreen(kMain);
        // Forgets the opening of the first screen, so a case sees only its own steps.
        steps.clear();
    }
    ~ScreenSwitch() override
    {
        for (const auto& [name, maker] : before_) Screens::makeKnown(name, maker);
    }

    // The cast is unchecked, so it holds only for the three names whose makers were replaced.
    Walker& walker(ScreenName name) { return static_cast<Walker&>(screens.get(name)); }

    std::vector<std::pair<ScreenName, ScreenMaker>> before_;
    Scene scene;
    Screens screens;
};

}  // namespace

TEST_F(ScreenSwitch, ShowsAndFillsTheTargetBeforeItHidesTheOpener)
{
    // A looping sound that the switch has to stop.
    machine().sound->play("waitsound1", true, 0.5);
    switchScreen(kNews);
    scene.frame(0.01);
    scene.frame(0.01);
    EXPECT_EQ(steps,
              (std::vector<std::string>{"menuSelectNews opened", "menuSelectNews refresh", "menuSelectMain closed",
                                        "menuSelectNews first frame", "menuSelectNews frame", "menuSelectNews frame"}));
    EXPECT_EQ(machine().sound->playing, "");
}

TEST_F(ScreenSwitch, TheLastOfAFrameWinsAndOneScreenStaysUp)
{
    // Both switches come from within one frame of the main screen, and the second replaces the
    // first.
    walker(kMain).inFrame = [] {
        switchScreen(kNews);
        switchScreen(kRegion);
    };
    scene.frame(0.01);
    EXPECT_EQ(screens.current()->name(), kRegion);
    EXPECT_FALSE(walker(kNews).active());
    EXPECT_FALSE(walker(kMain).active());

    walker(kMain).inFrame = {};
    // Here the second switch comes while the first is still opening its target; the outer one must
    // not bring kNews back up.
    walker(kNews).whenOpened = [] { switchScreen(kRegion); };  // has nothing to show and turns back
    switchScreen(kNews);
    EXPECT_EQ(screens.current()->name(), kRegion);
    EXPECT_TRUE(walker(kRegion).active());
    EXPECT_FALSE(walker(kNews).active());
}

TEST_F(ScreenSwitch, OneKeyPressGoesBackOnce)
{
    switchScreen(kNews);
    switchScreen(kRegion);
    scene.frame(0.01);
    scene.keys.press(Key::Escape);
    // Cleared after the press, so that only what the frame does with the key is compared.
    steps.clear();
    scene.frame(0.01);
    EXPECT_EQ(steps, (std::vector<std::string>{"menuSelectMain opened", "menuSelectMain refresh",
                                               "menuSelectRegionScreen closed"}))
        << "the frame step of a screen that has gone does not run";
    scene.frame(0.01);
    EXPECT_EQ(screens.current()->name(), kMain);
}

TEST_F(ScreenSwitch, AListKeepsItsPlaceBehindAPopup)
{
    // A reference, so it shows the count of the same screen object after each return. Coming back
    // from a pop-up leaves it alone; coming back from another screen adds one.
    const int& toTop = walker(kMain).choices.toTop;
    const int before = toTop;
    switchScreen(ScreenName::popExitGame);
    switchScreen(kMain);
    EXPECT_EQ(toTop, before);
    switchScreen(kNews);
    switchScreen(kMain);
    EXPECT_EQ(toTop, before + 1);
}

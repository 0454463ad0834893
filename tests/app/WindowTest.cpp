/*
 * Plays the program through its window with keys, mouse, touches and plain Qt events, and checks
 * what a player would notice: the screen in front, the stop with the keyboard, the words read out,
 * the money and the month. Most tests open() a screen, act with press() or click(), which wait for
 * the effect, and then look. Events sent directly through QTest do not wait, so rest() follows
 * where the effect takes more frames. hurry() shortens the pause before the next press only and
 * has to be called again for each quick one. Game, reader, settings and language are reached
 * through shared objects, not through the fixture.
 */
#include "Window.h"

#include "actions/SetRelation.h"
#include "app/Items.h"
#include "app/tour/Judge.h"
#include "localisation/Language.h"
#include "map/GenerateUIMesh.h"
#include "platform/Machine.h"
#include "screens/military/WeaponsSupplier.h"
#include "screens/shell/popErrorShow.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "state/SaveManager.h"

#include <QAccessible>
#include <QKeyEvent>
#include <QTimer>

using testing::AllOf;
using testing::EndsWith;
using testing::HasSubstr;
using testing::Not;
using testing::StartsWith;

namespace {

// Asks for the playing country's data before it reads X, so that two counts in a test are taken in
// the same way.
int monthsPassed()
{
    CV_Handler::Instance->getPlayingCountryData();
    return CV_Handler::Instance->X.TurnPass;
}

// A reference to the reader's own text, which the next speech replaces. Whoever needs the words
// later has to copy them into a std::string.
const std::string& said() { return machine().reader->said; }

class FrameCounter : public Component {
public:
    int frames = 0;

private:
    // Called while the component is active; SleepsUntilATimerOrAReplyWakesIt tells from the count
    // whether the program has slept.
    void everyFrame(double) override { ++frames; }
};

}  // namespace

TEST_F(Window, LeadsANewPlayerFromTheFirstStartIntoTheSecondMonth)
{
    // Each text must be on the screen to which the click before it has led, so the order is the
    // route itself. "Start game" and "Close" come up twice on the way.
    for (const char* words :
         {"English", "Single player", "Start game", "Choose country", "Argentina", "Choose difficulty", "Hard",
          "Start game", "Close", "Pass turn", "All countries", "Continue", "Main screen", "Close"}) {
        click(words);
    }
    EXPECT_TRUE(find("Argentina"));
    EXPECT_TRUE(find("Date: 2/2031"));
}

TEST_F(Window, WhoCannotSeePlaysAMonthWithEnterAlone)
{
    machine().reader->setOn(true);
    open(ScreenName::showGameMainScreen);
    // Four Enters follow: one on "Pass turn", two through the news and one on "Close". The month
    // may rise by one only, for an Enter too many would fall on "Pass turn" again.
    const int month = monthsPassed();
    EXPECT_THAT(said(), AllOf(HasSubstr("Brazil"), HasSubstr("Money: $"), EndsWith("Pass turn")));

    press(Qt::Key_Return);
    EXPECT_THAT(said(), AllOf(StartsWith("Economy news"), EndsWith("\nChoose region\nContinue")));
    press(Qt::Key_Return, 2);
    ASSERT_EQ(now(), ScreenName::popEnterGameMessage);
    EXPECT_THAT(said(), AllOf(StartsWith("Briefing"), HasSubstr("At war: "), EndsWith("Close")));
    press(Qt::Key_Return);
    EXPECT_EQ(now(), ScreenName::showGameMainScreen);
    EXPECT_EQ(monthsPassed(), month + 1) << "a button that was not seen has passed more";
}

TEST_F(Window, WhoListensMissesNoCountryThatStandsBeside)
{
    machine().reader->setOn(true);
    open(ScreenName::menuSelectCountry);
    press(Qt::Key_Home);
    EXPECT_EQ(said(), "Afghanistan");
    // With the reader on, Down goes to the next country in reading order. Without it the way from
    // Afghanistan to Albania is Right, as ArrowsAndPageKeysMoveThroughAGrid has it.
    press(Qt::Key_Down);
    EXPECT_EQ(said(), "Albania");
    press(Qt::Key_Up);
    EXPECT_EQ(said(), "Afghanistan");
}

TEST_F(Window, WhoListensHearsHowMuchNewsThereIsAndComesToItWithDown)
{
    machine().reader->setOn(true);
    open(ScreenName::showGameNewsWarResults);
    // Escape does not leave this screen at once: it brings the keyboard to "Continue", and Down
    // takes it from there into the news.
    press(Qt::Key_Escape);
    EXPECT_THAT(said(), AllOf(StartsWith("War news: "), EndsWith("\nContinue")));
    press(Qt::Key_Down);
    EXPECT_THAT(said(), Not(EndsWith("Continue")));
}

TEST_F(Window, WhoHasChosenHearsThatFirstAndTheForcesLast)
{
    machine().reader->setOn(true);
    open(ScreenName::showGameWarRoom);
    EXPECT_THAT(said(), AllOf(StartsWith("War room"), HasSubstr("Choose operation\nYour forces at home\nTroops: ")));
    press(Qt::Key_Return, 2);
    // The choice now stands before the title of the screen, so it is heard even by someone who
    // breaks the speech off early.
    EXPECT_THAT(said(), StartsWith("Operation: artillery barrage\nWar room"));

    open(ScreenName::showGameBuyWeapons);
    press(Qt::Key_Return);
    press(Qt::Key_Down);
    press(Qt::Key_Return, 3);
    EXPECT_THAT(said(), StartsWith("Bought tanks: 1\n"));
}

TEST_F(Window, WhatCannotBeBoughtIsSaidInWords)
{
    machine().reader->setOn(true);
    open(ScreenName::showGameBuyWeapons);
    CV_Handler& game = *CV_Handler::Instance;
    // The money is changed in X between fetching the country's data and handing them back. With
    // nothing left, even a price of 0.1 is out of reach.
    game.getPlayingCountryData();
    game.X.Money = 0;
    game.updatePlayerCountryDataX();
    click("Black market");
    EXPECT_THAT(said(), EndsWith("Price (million): $0.1, not possible"));
    press(Qt::Key_Tab, 2);
    // The dashes must not be read out in place of words.
    EXPECT_THAT(said(), AllOf(EndsWith("not possible"), Not(HasSubstr("---"))));
    press(Qt::Key_Tab);
    EXPECT_THAT(said(), AllOf(EndsWith("not possible"), Not(HasSubstr("---"))));
}

TEST_F(Window, SaysMessagesStatesAndSides)
{
    machine().reader->setOn(true);
    open(ScreenName::showGameNewsWarResults);
    EXPECT_THAT(said(), AllOf(HasSubstr("Algeria: 27717"), HasSubstr("Morocco: 74396")));

    showNotice("The harbour is full.", ScreenName::showGameMainScreen);
    rest();
    // The words of the screen below the notice must be gone from the speech, not only followed by
    // the new ones.
    EXPECT_THAT(said(), AllOf(HasSubstr("The harbour is full."), Not(HasSubstr("Algeria"))));

    open(ScreenName::showGameSettings);
    press(Qt::Key_Down);
    EXPECT_EQ(said(), "Option help: off");
    press(Qt::Key_Space);
    EXPECT_EQ(said(), "Option help: on");
    // Takes the keyboard off the row of the option help, so that H has to work from another place.
    press(Qt::Key_Down, 2);
    press(Qt::Key_H);
    EXPECT_EQ(said(), "Option help: off") << "wherever the keyboard stands";
    press(Qt::Key_S);
    EXPECT_EQ(said(), "Sound: on");
    // The last argument marks the event as a repeat of a held key. It must not throw the switch
    // again, or the speech would go on to another state.
    QKeyEvent heldDown(QEvent::KeyPress, Qt::Key_S, Qt::NoModifier, "s", true);
    QCoreApplication::sendEvent(&window, &heldDown);
    rest();
    EXPECT_EQ(said(), "Sound: on");

    open(ScreenName::menuSelectLanguage);
    EXPECT_THAT(said(), EndsWith("English, chosen"));
}

TEST_F(Window, AnAllianceIsReadOutAndKeepsTheKeyboardWhenItsLastMemberGoes)
{
    machine().reader->setOn(true);
    open(ScreenName::showGameAllianceMain);
    EXPECT_THAT(said(), AllOf(HasSubstr("Atlantis"), HasSubstr("Members: 13")));
    // The limit of 40 ends the search when the button is missing; the expectations below then fail
    // instead of the test running on for ever.
    for (int stops = 0; stops < 40 && stop() != "Remove: Portugal"; ++stops) press(Qt::Key_Tab);
    press(Qt::Key_Return);
    EXPECT_THAT(said(), HasSubstr("Members: 12"));
    // The button that had the keyboard is gone with its country. The keyboard must go to a
    // neighbour in the same alliance, hence the second look for the name.
    EXPECT_THAT(stop(), AllOf(StartsWith("Add country"), HasSubstr("Atlantis")));
}

TEST_F(Window, BackFromThePickerTheEditorShowsTheCardThatWasWorkedOn)
{
    open(ScreenName::showGameAllianceMain);
    click("Number of alliances: 2");
    click("Alliances: 5");
    // The fifth card is the last one, far from where the editor opens. Only a place that was
    // remembered can show it again after the picker.
    press(Qt::Key_End);
    ASSERT_TRUE(find("Alliance 5"));
    click("Add country");
    click("Albania");
    EXPECT_TRUE(find("Alliance 5"));
}

TEST_F(Window, AQuestionStartsOnNoWhereYesDestroys)
{
    open(ScreenName::popLoadGame);
    EXPECT_EQ(stop(), "No");
    open(ScreenName::popExitGame);
    EXPECT_EQ(stop(), "Yes");
}

TEST_F(Window, EnterOnACountryLeadsToNothingThatIsDoneToItAtOnce)
{
    constexpr int kAfghanistan = 1;
    open(ScreenName::showGameDiplomacy);
    for (int level = 1; level <= 10; ++level) {
        SCOPED_TRACE(level);
        // The relation is set while the list is in front, so both openings of a round find the new
        // level: ten levels make twenty starts to check.
        setRelation(CV_Handler::Instance->X.PlayerID, kAfghanistan, level);
        press(Qt::Key_Home);
        press(Qt::Key_Return);
        EXPECT_EQ(stop(), "Show allies");
        // Puts the keyboard on another stop before the choices are closed. The next opening would
        // show it if that place were remembered.
        press(Qt::Key_Home);
        EXPECT_NE(stop(), "Show allies");
        press(Qt::Key_Escape);
        press(Qt::Key_Return);
        EXPECT_EQ(stop(), "Show allies") << "also where the player has stood before";
        press(Qt::Key_Escape);
    }
}

TEST_F(Window, ArrowsAndPageKeysMoveThroughAGrid)
{
    open(ScreenName::menuSelectCountry);
    press(Qt::Key_Home);
    EXPECT_EQ(stop(), "Afghanistan");
    press(Qt::Key_Right);
    // Twelve rows down and twelve up must end in the same column. On the way find() proves the
    // scrolling, because it answers only with an item that shows the words.
    press(Qt::Key_Down, 12);
    const std::string low = stop();
    EXPECT_TRUE(find(QString::fromStdString(low))) << low << " has not come into sight";
    press(Qt::Key_Up, 12);
    EXPECT_EQ(stop(), "Albania");
    press(Qt::Key_Tab);
    EXPECT_NE(stop(), "Albania");
    press(Qt::Key_Backtab);
    EXPECT_EQ(stop(), "Albania");
    press(Qt::Key_PageDown, 4);
    // Compares by the alphabet: "Kenya" is greater than "K", "Japan" is not. Four pages have to
    // lead at least that far without naming a country.
    EXPECT_GT(stop(), "K");
    press(Qt::Key_End);
    EXPECT_THAT(stop(), StartsWith("Z"));
}

TEST_F(Window, TheCountryPickerJumpsToItsVeryEnd)
{
    open(ScreenName::menuSelectCountry);
    click("chevron-down");
    constexpr double kMargin = 24;
    // scrollBy() answers how far the list could still go. A list that has stopped 60 before its
    // end would answer 60 and fail; up to the margin it passes.
    EXPECT_LT(Scroller::in(*program.front()).at(0).scrollBy(100), kMargin);
}

TEST_F(Window, AFieldTakesTheTypingAndEnterConfirmsIt)
{
    open(ScreenName::showGameNewsEconomy);
    click("Search");
    // Return is the fifth key in the same field, so the typing is confirmed without going to a
    // button first.
    for (const Qt::Key key : {Qt::Key_C, Qt::Key_H, Qt::Key_A, Qt::Key_D, Qt::Key_Return}) press(key);
    EXPECT_EQ(now(), ScreenName::menuSelectCountry);
    EXPECT_TRUE(find("Chad"));
}

TEST_F(Window, AnEmojiThatHasNoRoomAtTheEndOfAFieldIsLeftOut)
{
    open(ScreenName::popSetAllianceName);
    // Commits the text as an input method does, since an emoji has no key of its own. The event
    // goes straight to the item with the keyboard.
    const auto write = [this](const QString& words) {
        QInputMethodEvent event;
        event.setCommitString(words);
        QCoreApplication::sendEvent(window.activeFocusItem(), &event);
    };
    // The emoji takes two QChars, and after 39 letters there is room for one. It has to be left
    // out whole, not cut in half, and the b must still find the free place.
    write(QString(39, 'a'));
    write("🦀");
    press(Qt::Key_B);
    press(Qt::Key_Return);
    EXPECT_EQ(CV_Handler::Instance->alliances[1].allianceName, std::string(39, 'a') + 'b');
}

TEST_F(Window, EnterOnARowLeadsToItsButtonBeforeItSpendsMoney)
{
    machine().reader->setOn(true);
    open(ScreenName::showGameTechnologyScreen);
    // A copy of the amount, so that the later comparisons see what the game has taken since.
    const auto money = CV_Handler::Instance->X.Money;
    press(Qt::Key_Down);
    press(Qt::Key_Return);
    QCoreApplication::processEvents();
    EXPECT_THAT(said(), StartsWith("Buy, Agriculture"));
    EXPECT_EQ(CV_Handler::Instance->X.Money, money);
    // From a button Up goes to the button of the row above, not back to the row: a listener can
    // walk from "Buy" to "Buy".
    press(Qt::Key_Up);
    EXPECT_THAT(said(), StartsWith("Buy, Education"));
    press(Qt::Key_Return);
    EXPECT_LT(CV_Handler::Instance->X.Money, money);
    // Copied before Left makes the reader speak again. The row's own words, heard afterwards, must
    // already have been part of what was said on buying.
    const std::string bought = said();
    press(Qt::Key_Left);
    ASSERT_THAT(said(), StartsWith("Education"));
    EXPECT_THAT(bought, HasSubstr(said())) << "the new level and price";
}

TEST_F(Window, TheKeyboardGoesToTheFirstCountryOfARegion)
{
    open(ScreenName::showGameEconomy);
    click("Refresh");
    press(Qt::Key_End);
    press(Qt::Key_Up);
    press(Qt::Key_Return);
    // Compared with the stop to which Home leads after a step away, so the test needs to know no
    // country by name.
    const std::string arrived = stop();
    press(Qt::Key_Down);
    press(Qt::Key_Home);
    EXPECT_EQ(arrived, stop());
}

TEST_F(Window, AListKeepsItsPlaceAndShowsAPurchaseInTheNextFrame)
{
    // Buys on the list in front with so many presses of Enter, counted from the button of the row.
    // The last of them is a strike(), so the words are read before the program has come to rest.
    const auto expectItOfEnter = [this](int times) {
        const ScreenName screen = now();
        SCOPED_TRACE(toString(screen));
        const Scroller list = Scroller::in(*program.front()).at(0);
        const auto words = [&list] {
            QString all;
            forEachVisible(list.item(), [&](QQuickItem& item) { all += item.property("text").toString(); });
            return all.toStdString();
        };
        press(Qt::Key_Down, 2);
        press(Qt::Key_Return);  // to the button of the row
        // Moves the list a little from where the keyboard has put it. A purchase that builds the
        // list anew and scrolls to the row would lose this place.
        ASSERT_GT(list.scrollBy(40), 0);
        const QVariant scrolled = list.item().property("contentY");
        const std::string before = words();
        // With one Enter in all nothing is pressed here; with two, the first one is pressed and
        // waited for.
        press(Qt::Key_Return, times - 1);
        strike(Qt::Key_Return);

        ASSERT_EQ(now(), screen);
        EXPECT_EQ(list.item().property("contentY"), scrolled);
        const std::string atOnce = words();
        EXPECT_NE(atOnce, before);
        rest();
        // What was shown at once must be final, with no later correction.
        EXPECT_EQ(words(), atOnce);
    };
    open(ScreenName::showGameTechnologyScreen);
    expectItOfEnter(1);

    constexpr int kRussia = 133;
    selectWeaponSupplier(kRussia);
    // The supplier's screen has to be in front before expectItOfEnter() notes now() and looks for
    // the list.
    rest();
    expectItOfEnter(2);  // it asks how many
}

TEST_F(Window, ANewScreenIsPaintedBeforeTheOldRowsAreDeleted)
{
    open(ScreenName::showGameTechnologyScreen);
    QCoreApplication::processEvents();
    // A QPointer becomes null by itself when its object is deleted, so it can be asked after the
    // screen has changed.
    const QPointer old = find("Agriculture");
    ASSERT_TRUE(old);
    std::optional<bool> stillThere;
    // Context of the connection. Declared after the variables that the handler captures, it is
    // destroyed before them and cuts the connection while they still exist.
    const QObject untilTheEnd;
    // value_or() keeps the answer of the first frame: once it is true, later frames that find the
    // row deleted cannot change it.
    QObject::connect(&window, &QQuickWindow::frameSwapped, &untilTheEnd,
                     [&] { stillThere = stillThere.value_or(!old.isNull()); });
    open(ScreenName::showGameRanksAndPower);
    QEventLoop loop;  // only a running loop deletes
    QTimer::singleShot(50, &loop, &QEventLoop::quit);
    loop.exec();
    EXPECT_FALSE(old);
    EXPECT_EQ(stillThere, true);
}

TEST_F(Window, APressCountsOnlyWhereItIsLetGoOnWhatItBeganOn)
{
    open(ScreenName::menuSelectCountry);
    const QPoint place = middleOf("Argentina");
    for (const QPoint way : {QPoint(-1000, 0), QPoint(0, -100)}) {  // off the choice, and scrolling with it
        // Measured anew for each way, because the pull before may have scrolled the list.
        const QPoint from = middleOf("Argentina");
        QTest::mousePress(&window, Qt::LeftButton, {}, from);
        // Goes in fifths, 200 pixels sideways or 20 upwards at a time, so the window sees a
        // movement and not a jump.
        for (int step = 1; step <= 5; ++step) QTest::mouseMove(&window, from + way * step / 5, 20);
        EXPECT_FALSE(window.activeFocusItem()->property("pressed").toBool());
        QTest::mouseRelease(&window, Qt::LeftButton, {}, from + way, 200);
        rest();
        ASSERT_EQ(now(), ScreenName::menuSelectCountry);
    }
    QPointingDevice* const screen = QTest::createTouchDevice();
    // A touch that is let go where it began has to choose, whatever country lies at this place
    // after the scrolling.
    QTest::touchEvent(&window, screen).press(0, place);
    QTest::touchEvent(&window, screen).release(0, place);
    rest();
    EXPECT_NE(now(), ScreenName::menuSelectCountry);
}

TEST_F(Window, AFingerThatStopsAGlidingListPressesNothing)
{
    open(ScreenName::menuSelectCountry);
    const Scroller list = Scroller::in(*program.front()).at(0);
    QPointingDevice* const screen = QTest::createTouchDevice();
    const auto tap = [&] {
        constexpr QPoint kOnACountry(700, 600);
        QTest::touchEvent(&window, screen).press(0, kOnACountry);
        QTest::touchEvent(&window, screen).release(0, kOnACountry);
        rest();
    };
    // A negative speed sends the list towards its end. The assertion below makes sure that it
    // still glides, or the first tap would stop nothing.
    QMetaObject::invokeMethod(&list.item(), "flick", Q_ARG(qreal, 0), Q_ARG(qreal, -2000));
    ASSERT_TRUE(list.glides());
    tap();
    ASSERT_EQ(now(), ScreenName::menuSelectCountry);
    EXPECT_FALSE(list.glides());
    // The same tap at the same place now chooses a country, because nothing moves any more.
    tap();
    EXPECT_NE(now(), ScreenName::menuSelectCountry);
}

TEST_F(Window, TheEdgeOfARowsButtonIsNotTheHandleOfTheList)
{
    open(ScreenName::showGameTechnologyScreen);
    press(Qt::Key_Down);
    press(Qt::Key_Return);  // to the button of the row
    const QRectF button = placeIn(*window.contentItem(), *window.activeFocusItem());
    const auto money = CV_Handler::Instance->X.Money;
    // Three pixels inside the right edge, at half the height of the button. Less money afterwards
    // shows that the button and not the list got the click.
    QTest::mouseClick(&window, Qt::LeftButton, {},
                      {static_cast<int>(button.right()) - 3, static_cast<int>(button.center().y())});
    rest();
    EXPECT_LT(CV_Handler::Instance->X.Money, money);
}

TEST_F(Window, APinchStopsAtTheSmallestAndAtTheLargestMap)
{
    // One finger rests while the other goes from 10 to 1100 pixels away from it: each pinch asks
    // for 110 times the size, or for a 110th part on the way back.
    constexpr QPoint kResting(1200, 400), kNear(1190, 400), kFar(100, 400);
    constexpr int kManyTimes = 8;
    open(ScreenName::showGameMainScreen);
    QPointingDevice* const screen = QTest::createTouchDevice();
    const auto pinch = [&](QPoint from, QPoint to) {
        QTest::touchEvent(&window, screen).press(0, kResting).press(1, from);
        QTest::touchEvent(&window, screen).move(0, kResting).move(1, to);
        QTest::touchEvent(&window, screen).release(0, kResting).release(1, to);
        return GenerateUIMesh::running().control().zoom();
    };
    // No pinch may pass the limit, not even for a moment. The one after the loop must then stand
    // exactly on it, and likewise at 1.
    for (int times = 0; times < kManyTimes; ++times) EXPECT_LE(pinch(kNear, kFar), ControlMap::MaxZoom);
    EXPECT_EQ(pinch(kNear, kFar), ControlMap::MaxZoom);
    for (int times = 0; times < kManyTimes; ++times) EXPECT_GE(pinch(kFar, kNear), 1);
    EXPECT_EQ(pinch(kFar, kNear), 1);
}

TEST_F(Window, QuickClicksAnswerNoQuestionThatTheFirstOfThemHasOpened)
{
    open(ScreenName::showGameStartMultiPlayerScreenNew);
    const QPoint place(400, middleOf("Hot seat").y());  // where the question has "New game"
    const auto clickAgainAfter = [&](int milliseconds) {
        hurry(milliseconds);
        QTest::mouseClick(&window, Qt::LeftButton, {}, place);
        rest();
    };
    // The first click opens the question, four more leave it open. The third comes 600
    // milliseconds after the opening and is still refused, while 450 after the click before are
    // enough below: the pause between clicks counts, not the age of the question.
    for (int clicks = 0; clicks < 5; ++clicks) {
        clickAgainAfter(300);
        EXPECT_EQ(now(), ScreenName::popMultiplayerContinue);
    }
    clickAgainAfter(450);
    EXPECT_EQ(now(), ScreenName::showGameStartNewMultiplayer) << "now it is meant";
}

TEST_F(Window, FourQuickClicksOnOneBuyBuyFourTimes)
{
    open(ScreenName::showGameTechnologyScreen);
    const QPoint buy = middleOf("Buy");
    for (int clicks = 0; clicks < 4; ++clicks) {
        // Taken anew for each click, so each of the four has to cost something by itself. Clicks
        // on one and the same button are all meant, even 100 milliseconds apart.
        const auto money = CV_Handler::Instance->X.Money;
        hurry(100);
        QTest::mouseClick(&window, Qt::LeftButton, {}, buy);
        EXPECT_LT(CV_Handler::Instance->X.Money, money);
    }
}

TEST_F(Window, QuickPressesUseOneThingOfAScreen)
{
    const auto twice = [this](const QString& words) {
        // Measured once, before the first click. The second goes to the same place even if
        // something else has moved there.
        const QPoint place = middleOf(words);
        for (int clicks = 0; clicks < 2; ++clicks) {
            if (clicks > 0) hurry(200);
            QTest::mouseClick(&window, Qt::LeftButton, {}, place);
            rest();
        }
    };
    open(ScreenName::showGameNewsSpyResults);
    twice("Investigate");
    EXPECT_EQ(now(), ScreenName::showGameNewsSpyResults) << "\"News\" has slid below the pointer";

    open(ScreenName::showGameSettings);
    const bool on = SaveManager::PlayerSettings().gameHelp;
    twice("Option help");
    // Both clicks fall on the same switch and both count, so the setting is back where it was.
    EXPECT_EQ(SaveManager::PlayerSettings().gameHelp, on) << "a switch is thrown back at once";

    open(ScreenName::showGameTechnologyScreen);
    const auto money = CV_Handler::Instance->X.Money;
    press(Qt::Key_Down);
    press(Qt::Key_Return);  // to the button of the row
    // The Enter before has only brought the keyboard to the button. One that follows after 200
    // milliseconds must not buy yet; the next, after the usual pause, does.
    hurry(200);
    press(Qt::Key_Return);
    EXPECT_EQ(CV_Handler::Instance->X.Money, money);
    press(Qt::Key_Return);
    EXPECT_LT(CV_Handler::Instance->X.Money, money);
}

TEST_F(Window, ASwitchTakesBothActionsThatAScreenReaderIsOffered)
{
    open(ScreenName::showGameSettings);
    // A reference to the setting itself, unlike the copies of the money in other tests; the value
    // before each action is therefore copied in the loop.
    const bool& on = SaveManager::PlayerSettings().gameHelp;
    // find() answers with the label, while the switch that offers the actions is the item around
    // it.
    QAccessibleInterface* const item = QAccessible::queryAccessibleInterface(find("Option help")->parentItem());
    for (const QString& action :
         {QAccessibleActionInterface::toggleAction(), QAccessibleActionInterface::pressAction()}) {
        const bool before = on;
        item->actionInterface()->doAction(action);
        rest();
        EXPECT_NE(on, before) << action.toStdString();
    }
}

TEST_F(Window, APullOnAListAtItsEndPressesNothing)
{
    open(ScreenName::showGameTechnologyScreen);
    const QPoint buy = middleOf("Buy");
    QPointingDevice* const screen = QTest::createTouchDevice();
    // Presses on "Buy", pulls down by so many pixels, lets go and tells whether that has cost
    // money. A pull of 20 belongs to the list, one of 10 still counts as a press.
    const auto buysAfter = [&](int pixels, bool byTouch) {
        const auto money = CV_Handler::Instance->X.Money;
        const QPoint end = buy + QPoint(0, pixels);
        if (byTouch) {
            QTest::touchEvent(&window, screen).press(0, buy);
            QTest::touchEvent(&window, screen).move(0, end);
            QTest::touchEvent(&window, screen).release(0, end);
        } else {
            QTest::mousePress(&window, Qt::LeftButton, {}, buy);
            QTest::mouseMove(&window, end);
            QTest::mouseRelease(&window, Qt::LeftButton, {}, end);
        }
        return CV_Handler::Instance->X.Money < money;
    };
    for (const bool byTouch : {false, true}) {
        SCOPED_TRACE(byTouch ? "finger" : "mouse");
        EXPECT_FALSE(buysAfter(20, byTouch));
        EXPECT_TRUE(buysAfter(10, byTouch)) << "a slip";
    }

    open(ScreenName::menuSelectMain);
    const QPoint tile = middleOf("News");
    QTest::mousePress(&window, Qt::LeftButton, {}, tile);
    // The same 20 pixels that cancel a press in a list still count here.
    QTest::mouseMove(&window, tile - QPoint(0, 20));
    QTest::mouseRelease(&window, Qt::LeftButton, {}, tile - QPoint(0, 20));
    rest();
    EXPECT_NE(now(), ScreenName::menuSelectMain) << "nothing is out of sight there that one could pull at";
}

TEST_F(Window, AFingerOnPassTurnAndAnotherOnTheMapEndNoMonth)
{
    constexpr QPoint kMap(900, 400);
    open(ScreenName::showGameMainScreen);
    const QPoint pass = middleOf("Pass turn");
    QPointingDevice* const screen = QTest::createTouchDevice();
    // Each order of the two fingers is tried. The second always leaves first, so the other is
    // still down when it goes.
    for (const auto& [first, second] : {std::pair(pass, kMap), std::pair(kMap, pass)}) {
        QTest::touchEvent(&window, screen).press(0, first);
        // stationary(0) keeps the first finger in the event; without it the event would speak of
        // the second one alone.
        QTest::touchEvent(&window, screen).stationary(0).press(1, second);
        QTest::touchEvent(&window, screen).stationary(0).release(1, second);
        QTest::touchEvent(&window, screen).release(0, first);
        rest();
        EXPECT_EQ(now(), ScreenName::showGameMainScreen);
    }
    // A touch that comes sooner could be taken for the second half of a double tap.
    QTest::qWait(QTest::mouseDoubleClickInterval);  // the time of touches is the real one
    QTest::touchEvent(&window, screen).press(0, pass);
    QTest::touchEvent(&window, screen).release(0, pass);
    rest();
    EXPECT_NE(now(), ScreenName::showGameMainScreen) << "alone it passes the turn";
}

TEST_F(Window, EnterThatIsHeldOrPressedTwiceDoesOneThing)
{
    open(ScreenName::showGameMainScreen);
    const int month = monthsPassed();
    struct Case {
        const char* what;
        int gap, tenthGap;  // milliseconds between letting go and pressing again
    };
    for (const Case& c :
         {Case{"held, which the system has not marked", 0, 0}, Case{"held at the other end of a slow line", 0, 30},
          Case{"pressed again and again", 100, 100}}) {
        SCOPED_TRACE(c.what);
        switchScreen(ScreenName::popEnterGameMessage);
        rest();
        // After each tenth press tenthGap is the pause, otherwise gap. The second case thus sends
        // tens of presses without a pause and 30 milliseconds between them. Only the first Enter
        // may close the briefing; one that went on to "Pass turn" would change the screen or the
        // month.
        for (int times = 1; times <= 40; ++times) {
            press(Qt::Key_Return);
            hurry(times % 10 == 0 ? c.tenthGap : c.gap);
        }
        EXPECT_EQ(now(), ScreenName::showGameMainScreen);
        EXPECT_EQ(monthsPassed(), month);
        // Parts the cases: the first Enter of the next one must not pass for a continuation of
        // this one.
        hurry(1000);
    }
}

TEST_F(Window, AHeldKeyGoesOnMovingAndWritingButLeavesOneScreen)
{
    // Only the presses after the first come without a pause. The last hurry(0) still holds for
    // whatever is pressed next after hold().
    const auto hold = [this](Qt::Key key) {
        for (int times = 0; times < 5; ++times) {
            press(key);
            hurry(0);
        }
    };
    open(ScreenName::menuSelectCountry);
    press(Qt::Key_Home);
    const std::string first = stop();
    hold(Qt::Key_Down);
    // Five steps down and four up leave the keyboard off the first country, and the fifth brings
    // it back: all repeats have moved.
    press(Qt::Key_Up, 4);
    EXPECT_NE(stop(), first);
    press(Qt::Key_Up);
    EXPECT_EQ(stop(), first);

    open(ScreenName::popSearchCountry);
    hold(Qt::Key_A);
    hold(Qt::Key_Space);
    // Five letters, five spaces and five deletions leave the letters, so each repeat has written
    // or deleted one character.
    hold(Qt::Key_Backspace);
    EXPECT_EQ(window.activeFocusItem()->property("text"), "aaaaa");

    open(ScreenName::showGameDiplomacy);
    hold(Qt::Key_Return);
    // The held Enter opens one thing and the held Escape closes that one, without leaving the
    // screen below as well.
    hold(Qt::Key_Escape);
    EXPECT_EQ(now(), ScreenName::showGameDiplomacy);
}

TEST_F(Window, WhoGoesOnPressingEnterPlaysNoTurnOfTheNextPersonInHotSeat)
{
    for (const char* words : {"English", "Multiplayer", "Hot seat", "Human players", "2 human players",
                              "Choose difficulty", "Normal", "Start game", "Choose country", "Argentina",
                              "Choose country", "Albania", "Start game", "Your turn", "Close", "Pass turn"}) {
        click(words);
    }
    ASSERT_EQ(now(), ScreenName::showGameMultiplayerLobby);
    CV_Handler& game = *CV_Handler::Instance;
    press(Qt::Key_Return);
    EXPECT_EQ(now(), ScreenName::showGameMultiplayerLobby) << "the messages are the next person's";
    press(Qt::Key_Return, 2);
    press(Qt::Key_Escape);  // from the notice that no message is chosen
    EXPECT_EQ(now(), ScreenName::showGameMultiplayerMessages);
    // However many Enters follow, the second player's turn must neither be passed nor a new round
    // begin.
    press(Qt::Key_Return, 12);
    EXPECT_EQ(game.playerTurn, 2);
    EXPECT_EQ(game.gameTurnNumber, 1);

    game.seat[1].playerStatus = SeatStatus::kOut;  // so nobody waits
    // The changed seat is handed on before the lobby opens again, so that the second dozen of
    // Enters meets a game in which nobody is waited for.
    game.updateHotSeatPlayersDataDone();
    switchScreen(ScreenName::showGameMultiplayerLobby);
    rest();
    press(Qt::Key_Return, 12);
    EXPECT_EQ(game.gameTurnNumber, 1);
}

TEST_F(Window, EscapeClosesANoticeButLeavesARefusalForTheMap)
{
    open(ScreenName::showGameTechnologyScreen);
    showNotice("The harbour is full.", ScreenName::showGameTechnologyScreen);
    rest();
    press(Qt::Key_Escape);
    EXPECT_EQ(now(), ScreenName::showGameTechnologyScreen);
    // Gets the same screen to return to as the notice above, yet Escape leads to the map.
    showError(ErrorMessageCode::NoMoneyForDiplomacy, ScreenName::showGameTechnologyScreen);
    rest();
    press(Qt::Key_Escape);
    EXPECT_EQ(now(), ScreenName::showGameMainScreen);
}

TEST_F(Window, AScreenLeftByItsBackArrowDoesNotOpenOnIt)
{
    open(ScreenName::showGameStartScreen);
    for (const char* way : {"Settings", "Multiplayer"}) {
        SCOPED_TRACE(way);
        click(way);
        const ScreenName screen = now();
        for (int stops = 0; stops < 40 && stop() != "Back"; ++stops) press(Qt::Key_Tab);
        press(Qt::Key_Return);
        ASSERT_EQ(now(), ScreenName::showGameStartScreen);
        // Enter alone must open the same screen again, which shows that the keyboard is still on
        // the entry that was used before.
        press(Qt::Key_Return);
        ASSERT_EQ(now(), screen) << "the start screen has kept the place";
        EXPECT_NE(stop(), "Back");
        press(Qt::Key_Escape);
    }
}

TEST_F(Window, ANoticeOverTheStartScreenLetsTheSpeechBeSwitchedOn)
{
    open(ScreenName::showGameStartScreen);
    showNotice("The disk is full.", ScreenName::showGameStartScreen);
    rest();
    // The test has not switched the reader on itself; the key has to do that, and what is in front
    // must then be read.
    press(Qt::Key_F1);
    EXPECT_THAT(said(), HasSubstr("The disk is full."));
}

TEST_F(Window, PlusIsLetGoAlsoWhenShiftGoesFirst)
{
    // The two events name different keys, Plus and Equal, because Shift is already up at the
    // release. Only the scan code that they share tells that it is the same key.
    constexpr quint32 kItsPlace = 21;
    QKeyEvent down(QEvent::KeyPress, Qt::Key_Plus, Qt::ShiftModifier, kItsPlace, 0, 0);
    QKeyEvent up(QEvent::KeyRelease, Qt::Key_Equal, Qt::NoModifier, kItsPlace, 0, 0);
    QCoreApplication::sendEvent(&window, &down);
    EXPECT_TRUE(Scene::running().keys.held(Key::Plus));
    QCoreApplication::sendEvent(&window, &up);
    EXPECT_FALSE(Scene::running().keys.held(Key::Plus));

    QFocusEvent away(QEvent::FocusOut);
    QCoreApplication::sendEvent(&window, &down);
    QCoreApplication::sendEvent(&window, &away);
    EXPECT_FALSE(Scene::running().keys.held(Key::Plus)) << "another window gets the release";
}

TEST_F(Window, ReadsAndCountsAsItsLanguageDoes)
{
    constexpr int kEnglish = 1, kArabic = 2, kGerman = 11;
    Language::Instance().SetLangugae(kArabic);
    EXPECT_TRUE(program.view.property("mirrored").toBool());
    Language::Instance().SetLangugae(kGerman);
    EXPECT_FALSE(program.view.property("mirrored").toBool());
    // The number counts tenths: 14143 are 1414.3, written with a point for the thousands and a
    // comma before the tenth.
    EXPECT_EQ(Functions::getFormatedTenths(14'143), "1.414,3");
    // The language belongs to the whole process, and other tests look for English words.
    Language::Instance().SetLangugae(kEnglish);
}

TEST_F(Window, TheWarNewsKeepTheirPlaceAfterAReport)
{
    open(ScreenName::showGameNewsWarResults);
    // Thirty rounds of news, so that Page Down has something to scroll.
    for (int war = 0; war < 30; ++war) Screens::makerOf(ScreenName::showGameNewsWarResults).prepare();
    press(Qt::Key_Escape);
    press(Qt::Key_PageDown);
    // The place of the item and the scrolling are both kept: the list could stand right with the
    // keyboard on another row.
    const QRectF before = placeIn(*program.front(), *window.activeFocusItem());
    const QVariant scrolled = Scroller::in(*program.front()).front().item().property("contentY");
    press(Qt::Key_Return);
    ASSERT_EQ(now(), ScreenName::showGameNewsWarResults);
    press(Qt::Key_Escape);
    EXPECT_EQ(Scroller::in(*program.front()).front().item().property("contentY"), scrolled);
    EXPECT_EQ(placeIn(*program.front(), *window.activeFocusItem()), before);
}

TEST_F(Window, TheHeaderFollowsTheWidthBothWays)
{
    open(ScreenName::showGameMainScreen);
    // Narrow, wide and narrow again, so the header has to unfold and to fold up.
    for (const QSize size : {QSize(1024, 768), QSize(1600, 720), QSize(1100, 720)}) {
        window.resize(size);
        QCoreApplication::processEvents();
        EXPECT_EQ(faultsOf(*program.front()).join('\n').toStdString(), "") << size.width();
    }
}

TEST_F(Window, SleepsUntilATimerOrAReplyWakesIt)
{
    open(ScreenName::showGameMainScreen);
    const Reply<int> reply;
    int steps = 0;
    // The lambda captures nothing, because it is gone once start() returns while the routine goes
    // on. Its parameters live on in the routine; steps is a reference and must outlast it.
    Scene::running().start([](Reply<int> awaited, int& done) -> Routine {
        co_await seconds(0.5);
        ++done;
        co_await awaited;
        ++done;
    }(reply, steps));
    FrameCounter counter;
    counter.setActive(true);
    program.view.run();
    ASSERT_TRUE(QTest::qWaitFor([&] { return steps == 1; }, 20'000));
    QTest::qWait(500);
    // Counts from the start, so the half second of the routine's own wait is in it too. Drawing 60
    // times a second would give about 60 frames; fewer than 12 mean that it slept.
    EXPECT_LT(counter.frames, 12);

    // Right after a frame, so that the next one that comes by itself is far off.
    ASSERT_TRUE(QTest::qWaitFor([&, before = counter.frames] { return counter.frames > before; }, 20'000));
    reply.give(1);
    // Shorter than the wait for the next frame that comes by itself, so only the reply can have
    // woken the routine in time.
    QTest::qWait(100);
    QCoreApplication::processEvents();
    EXPECT_EQ(steps, 2);
}

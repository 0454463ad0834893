// corvanth-tour DIR [--language N] [--size WxH] [SCREEN...]: opens every screen on a small game and writes a picture of
// each, named after its class.

#include "app/Program.h"
#include "localisation/Language.h"
#include "platform/DataFolder.h"
#include "platform/Random.h"
#include "setup/StartNewGame.h"
#include "state/CV_Handler.h"
#include "state/GameKinds.h"
#include "state/SaveManager.h"
#include "turn/PassTurnProcess.h"

#include <QCommandLineParser>
#include <QDir>
#include <QElapsedTimer>
#include <QGuiApplication>
#include <QTemporaryDir>
#include <cstdio>

namespace {

/// Lets animations end and pictures arrive.
void settle(Program& program)
{
    constexpr int kMilliseconds = 350;
    QElapsedTimer clock;
    for (clock.start(); clock.elapsed() < kMilliseconds || program.window().property("moving").toBool();) {
        program.view.frame(0.05);  // the game's own clock goes faster than ours
        QCoreApplication::processEvents(QEventLoop::AllEvents, 16);
    }
}

/// So that every screen has something to show. Gives the game as text.
std::string playSomeMonths()
{
    constexpr int kMonths = 10, kBrazil = 22, kNormal = 2;
    CV_Handler& game = *CV_Handler::Instance;
    game.typeOfGamePlaying = GameType::kSinglePlayer;
    game.selectedCountryDone = kBrazil;
    game.selectedDifficultyDone = kNormal;
    Random::source().seed(7);
    StartNewGame::build();
    PassTurnProcess turn;
    for (int month = 0; month < kMonths; ++month) {
        turn.setActive(true);
        while (turn.progress() < PassTurnProcess::kDone) Scene::running().frame(0.016);
        turn.setActive(false);
    }
    SaveManager::SaveOnline();
    return game.gameData;
}

/// The same month for every screen, whatever those before it did, and the map behind a pop-up.
void prepare(ScreenName screen, const std::string& month)
{
    CV_Handler& game = *CV_Handler::Instance;
    game.reset();
    game.gameData = month;
    SaveManager::LoadOnline();
    game.typeOfGamePlaying = GameType::kSinglePlayer;
    game.getPlayingCountryData();
    Random::source().seed(7);
    if (Screens::running().get(screen).isPopup()) switchScreen(ScreenName::showGameMainScreen);
    if (Screens::makerOf(screen).prepare) Screens::makerOf(screen).prepare();
}

/// Buttons that open a page are hidden without an address.
void giveLinksAddresses()
{
    for (const char* link : {"FACEBOOK", "INSTAGRAM", "TWITTER", "YOUTUBE", "TIKTOK", "COMMUNITY", "TUTORIAL", "STORE",
                             "HOME_PAGE", "INSTRUCTIONS", "GAME_1", "GAME_2"}) {
        qputenv(QByteArray("CORVANTH_") + link, "https://example.org/");
    }
}

int tour(const QDir& folder, const QStringList& wanted, const QString& size, int language)
{
    SaveManager::PlayerSettings() = {.sound = false, .langID = language, .login = 20};
    Program program;
    Language::Instance().applySavedLanguage();
    program.window().resize(size.section('x', 0, 0).toInt(), size.section('x', 1).toInt());
    program.window().show();
    const std::string month = playSomeMonths();

    int pictures = 0;
    for (int i = 1; i < static_cast<int>(ScreenName::Count); ++i) {
        const auto screen = static_cast<ScreenName>(i);
        const QString name = QString::fromUtf8(toString(screen).data());
        if (!Screens::isKnown(screen) || (!wanted.isEmpty() && !wanted.contains(name))) continue;
        prepare(screen, month);
        switchScreen(screen);
        settle(program);
        if (program.window().grabWindow().save(folder.filePath(name + ".png")))
            ++pictures;
        else
            std::fprintf(stderr, "cannot write %s.png\n", qPrintable(name));
    }
    std::printf("%d pictures in %s\n", pictures, qPrintable(folder.path()));
    return pictures > 0 ? 0 : 1;
}

}  // namespace

int main(int argc, char** argv)
{
    if (qEnvironmentVariableIsEmpty("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
    if (qEnvironmentVariableIsEmpty("QT_QUICK_BACKEND")) qputenv("QT_QUICK_BACKEND", "software");
    QGuiApplication application(argc, argv);
    QCommandLineParser arguments;
    arguments.addOptions(
        {{"language", "The number of a language.", "N", "1"}, {"size", "Of the window.", "WxH", "1280x720"}});
    arguments.addPositionalArgument("folder", "Where the pictures go.");
    arguments.addPositionalArgument("screens", "Only these.", "[screens...]");
    arguments.addHelpOption();
    arguments.process(application);
    QStringList rest = arguments.positionalArguments();
    if (rest.isEmpty()) arguments.showHelp(2);

    giveLinksAddresses();
    const QTemporaryDir data;  // the player's own games stay out of it
    setDataFolder(data.path().toStdString());
    const QDir folder(rest.takeFirst());
    folder.mkpath(".");
    return tour(folder, rest, arguments.value("size"), arguments.value("language").toInt());
}

// corvanth-tour DIR [--language N] [--size WxH] [SCREEN...]: opens every screen on a small game and writes a picture of
// each, named after its class.
// corvanth-tour --check: opens them without pictures, and fails when a view complains.

#include "Rehearsal.h"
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
#include <atomic>
#include <cstdio>
#include <stdexcept>

namespace {

std::atomic<int> complaints = 0;

/// Counts what views and pictures complain about.
void listen(QtMsgType, const QMessageLogContext&, const QString& message)
{
    std::fprintf(stderr, "%s\n", qPrintable(message));
    if (message.contains("qrc:/Corvanth") || message.startsWith("no picture")) ++complaints;
}

void goOn(Program& program, int milliseconds)
{
    QElapsedTimer clock;
    clock.start();
    do {
        program.view.frame(0.05);  // the game's own clock goes faster than ours
        QCoreApplication::processEvents(QEventLoop::AllEvents, 16);
    } while (clock.elapsed() < milliseconds);
}

/// Lets animations end and pictures arrive.
void settle(Program& program)
{
    do {
        goOn(program, 350);
    } while (program.window().property("moving").toBool());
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
void prepare(ScreenName screen, const std::string& month, std::optional<standin::Rehearsal>& online)
{
    CV_Handler& game = *CV_Handler::Instance;
    game.reset();
    game.gameData = month;
    SaveManager::LoadOnline();
    game.typeOfGamePlaying = GameType::kSinglePlayer;
    game.getPlayingCountryData();
    Random::source().seed(7);
    if (Screens::running().get(screen).isPopup()) switchScreen(ScreenName::showGameMainScreen);
    standin::rehearse(screen, online);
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

struct Wishes {
    QString folder;  // none: no pictures
    QStringList screens;
    QString size;
    int language;
};

int tour(const Wishes& wishes)
{
    SaveManager::PlayerSettings() = {.sound = false, .langID = wishes.language, .login = 20};
    Program program;
    Language::Instance().applySavedLanguage();
    program.window().resize(wishes.size.section('x', 0, 0).toInt(), wishes.size.section('x', 1).toInt());
    program.window().show();
    const std::string month = playSomeMonths();

    std::optional<standin::Rehearsal> online;
    int seen = 0;
    for (int i = 1; i < static_cast<int>(ScreenName::Count); ++i) {
        const auto screen = static_cast<ScreenName>(i);
        const QString name = QString::fromUtf8(toString(screen).data());
        if (!Screens::isKnown(screen) || (!wishes.screens.isEmpty() && !wishes.screens.contains(name))) continue;
        prepare(screen, month, online);
        switchScreen(screen);
        ++seen;
        if (wishes.folder.isEmpty()) {
            goOn(program, 0);
            continue;
        }
        settle(program);
        const QString file = wishes.folder + "/" + name + ".png";
        if (!program.window().grabWindow().save(file)) throw std::runtime_error("cannot write " + file.toStdString());
    }
    settle(program);
    std::printf("%d screens, %d complaints\n", seen, complaints.load());
    return seen > 0 && complaints == 0 ? 0 : 1;
}

}  // namespace

int main(int argc, char** argv)
{
    if (qEnvironmentVariableIsEmpty("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
    if (qEnvironmentVariableIsEmpty("QT_QUICK_BACKEND")) qputenv("QT_QUICK_BACKEND", "software");
    QGuiApplication application(argc, argv);
    QCommandLineParser arguments;
    arguments.addOptions({{"language", "The number of a language.", "N", "1"},
                          {"size", "Of the window.", "WxH", "1280x720"},
                          {"check", "No pictures, only complaints."}});
    arguments.addPositionalArgument("folder", "Where the pictures go.");
    arguments.addPositionalArgument("screens", "Only these.", "[screens...]");
    arguments.addHelpOption();
    arguments.process(application);
    QStringList rest = arguments.positionalArguments();
    const bool check = arguments.isSet("check");
    if (rest.isEmpty() && !check) arguments.showHelp(2);

    giveLinksAddresses();
    const QTemporaryDir data;  // the player's own games stay out of it
    setDataFolder(data.path().toStdString());
    const QString folder = check ? QString() : rest.takeFirst();
    if (!check) QDir(folder).mkpath(".");
    qInstallMessageHandler(listen);
    try {
        return tour({folder, rest, arguments.value("size"), arguments.value("language").toInt()});
    } catch (const std::exception& problem) {
        std::fprintf(stderr, "%s\n", problem.what());
        return 1;
    }
}

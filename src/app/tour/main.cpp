// Opens every screen, or those named, on a small game.
//
//     corvanth-tour DIR [--language N] [--size WxH] [SCREEN...]       writes a picture of each, named after its class
//     corvanth-tour --check [--language N] [--size WxH] [SCREEN...]   only judges
//     corvanth-tour --time [--language N] [--size WxH] [SCREEN...]    tells how long each takes to be laid out
//
// But for --time it fails, naming screen and text, when a text is not as it should be or a view complains. Languages
// and sizes may be several with commas between them, and the language may be "all".

#include "app/Items.h"
#include "app/Program.h"
#include "app/tour/Complaints.h"
#include "app/tour/Judge.h"
#include "app/tour/SampleGame.h"
#include "localisation/Language.h"
#include "platform/DataFolder.h"
#include "platform/Machine.h"
#include "state/SaveManager.h"

#include <QCommandLineParser>
#include <QDir>
#include <QGuiApplication>
#include <QTemporaryDir>
#include <QThread>
#include <cstdio>
#include <ctime>
#include <set>
#include <stdexcept>

namespace {

struct Wishes {
    QString folder;  // none: no pictures
    std::vector<ScreenName> screens;
    QList<int> languages;
    QList<QSize> sizes;
    bool timed = false;
};

QString nameOf(ScreenName screen) { return QString::fromUtf8(toString(screen).data()); }

std::vector<ScreenName> screensNamed(QStringList names)
{
    const bool all = names.isEmpty();
    std::vector<ScreenName> screens;
    for (int i = 1; i < static_cast<int>(ScreenName::Count); ++i) {
        const auto screen = static_cast<ScreenName>(i);
        if (all || names.removeAll(nameOf(screen)) > 0) screens.push_back(screen);
    }
    if (!names.isEmpty()) throw std::runtime_error("there is no screen " + names.first().toStdString());
    return screens;
}

QList<int> languagesNamed(const QString& names)
{
    QList<int> languages;
    QStringList wanted = names.split(',');
    for (const int langID : languagesOffered()) {
        const auto named = wanted.removeAll(QString::number(langID)) + wanted.removeAll(languageTraits(langID).code);
        if (named > 0 || names == "all") languages.append(langID);
    }
    if (names != "all" && !wanted.isEmpty())
        throw std::runtime_error("there is no language " + wanted.first().toStdString());
    return languages;
}

QList<QSize> sizesNamed(const QString& names)
{
    QList<QSize> sizes;
    for (const QString& name : names.split(',')) {
        sizes.append({name.section('x', 0, 0).toInt(), name.section('x', 1).toInt()});
        if (sizes.last().isEmpty()) throw std::runtime_error("there is no size " + name.toStdString());
    }
    return sizes;
}

/// Of this thread's own work, whatever else the machine has to do.
double millisecondsWorked()
{
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) * 1e-6;
}

class Tour {
public:
    explicit Tour(Wishes wishes) : wishes_(std::move(wishes))
    {
        machine().web = std::make_unique<Web>();  // no real server is asked
        program_.window().show();
    }

    /// Gives the number of faults.
    int run()
    {
        for (const int language : std::as_const(wishes_.languages)) {
            SaveManager::PlayerSettings().langID = language;
            Language::Instance().applySavedLanguage();
            for (const QSize size : std::as_const(wishes_.sizes)) {
                program_.window().resize(size);
                QCoreApplication::processEvents();
                const QString round =
                    QString("%1 %2x%3").arg(languageTraits(language).code).arg(size.width()).arg(size.height());
                for (const ScreenName screen : wishes_.screens) wishes_.timed ? time(screen) : visit(screen, round);
            }
        }
        std::printf("%zu screens, %d faults\n", wishes_.screens.size(), faults_);
        return faults_;
    }

private:
    void visit(ScreenName screen, const QString& round)
    {
        show(screen);
        if (!wishes_.folder.isEmpty()) takePicture(screen, round);
        QStringList faults = faultsOf(*program_.front());
        awaitPictures();
        faults += complaints_.take();
        for (const QString& fault : std::as_const(faults)) {
            std::printf("%s %s: %s\n", qPrintable(round), qPrintable(nameOf(screen)), fault.toUtf8().constData());
        }
        std::fflush(stdout);
        faults_ += static_cast<int>(faults.size());
    }

    /// From the touch on a screen where the player has rested to the next one laid out. Painting, which is
    /// done without a graphics card here, is told apart, and so is deleting the old rows after the picture.
    void time(ScreenName screen)
    {
        game_.prepareFor(screen);
        program_.view.update();
        QMetaObject::invokeMethod(&program_.window(), "settle");
        awaitPictures();
        while (program_.window().property("preparing").toBool())
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        emit program_.view.rested();
        QCoreApplication::processEvents();
        const double start = millisecondsWorked();
        switchScreen(screen);
        Scene::running().frame(0);
        const double filled = millisecondsWorked();
        program_.view.frame(0);
        layOut(*program_.window().contentItem());
        const double laidOut = millisecondsWorked();
        QMetaObject::invokeMethod(&program_.window(), "settle");
        QEvent paint(QEvent::UpdateRequest);  // as the window does it; to grab the picture would also copy it
        QCoreApplication::sendEvent(&program_.window(), &paint);
        const double painted = millisecondsWorked();
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        std::printf("%5.1f ms (%.1f in the game) %s %s, then painted in %.1f and cleared up in %.1f\n", laidOut - start,
                    filled - start, qPrintable(nameOf(screen)), Screens::running().current()->view().c_str(),
                    painted - laidOut, millisecondsWorked() - painted);
    }

    void show(ScreenName screen)
    {
        constexpr int kFrames = 6;  // for lists to fill and servers to answer
        game_.open(screen);
        // A waiting panel would be over by then.
        const bool waits = Screens::running().current()->view() == "WaitingPanel";
        for (int i = 0; i < kFrames && !waits; ++i) Scene::running().frame(0.05);
        program_.view.update();
        QMetaObject::invokeMethod(&program_.window(), "settle");
        if (!program_.front()) throw std::runtime_error("no view for " + nameOf(screen).toStdString());
        if (const ScreenName shown = Screens::running().current()->name();
            shown != screen && told_.insert(screen).second) {
            std::printf("(%s gives way to %s)\n", qPrintable(nameOf(screen)), qPrintable(nameOf(shown)));
        }
    }

    void awaitPictures()
    {
        constexpr int kLoading = 2;
        for (bool loading = true; loading;) {
            QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
            QCoreApplication::sendPostedEvents();
            loading = false;
            forEachVisible(*program_.window().contentItem(), [&](QQuickItem& item) {
                loading = loading || (item.inherits("QQuickImage") && item.property("status").toInt() == kLoading);
            });
            if (loading) QThread::msleep(1);
        }
    }

    void takePicture(ScreenName screen, QString round)
    {
        constexpr int kForTheMap = 120;  // milliseconds; it is painted beside the game
        layOut(*program_.front());
        program_.window().grabWindow();
        QThread::msleep(kForTheMap);
        awaitPictures();
        const bool several = wishes_.languages.size() * wishes_.sizes.size() > 1;
        const QString file =
            wishes_.folder + '/' + nameOf(screen) + (several ? '-' + round.replace(' ', '-') : "") + ".png";
        if (!program_.window().grabWindow().save(file)) throw std::runtime_error("cannot write " + file.toStdString());
    }

    const Wishes wishes_;
    Complaints complaints_;
    Program program_;
    SampleGame game_;
    std::set<ScreenName> told_;
    int faults_ = 0;
};

}  // namespace

int main(int argc, char** argv)
{
    if (qEnvironmentVariableIsEmpty("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
    if (qEnvironmentVariableIsEmpty("QT_QUICK_BACKEND")) qputenv("QT_QUICK_BACKEND", "software");
    QGuiApplication application(argc, argv);
    QCommandLineParser arguments;
    arguments.addOptions({{"language", "Numbers or codes of languages, or \"all\".", "N", "1"},
                          {"size", "Of the window.", "WxH", "1280x720"},
                          {"check", "No pictures, only faults."},
                          {"time", "No pictures, only milliseconds."}});
    arguments.addPositionalArgument("folder", "Where the pictures go.");
    arguments.addPositionalArgument("screens", "Only these.", "[screens...]");
    arguments.addHelpOption();
    arguments.process(application);
    QStringList rest = arguments.positionalArguments();
    const bool check = arguments.isSet("check") || arguments.isSet("time");
    if (rest.isEmpty() && !check) arguments.showHelp(2);

    const QTemporaryDir data;  // the player's own games stay out of it
    setDataFolder(data.path().toStdString());
    SaveManager::PlayerSettings() = {.sound = false, .login = 20};
    const QString folder = check ? QString() : rest.takeFirst();
    if (!check) QDir(folder).mkpath(".");
    try {
        Tour tour({folder, screensNamed(rest), languagesNamed(arguments.value("language")),
                   sizesNamed(arguments.value("size")), arguments.isSet("time")});
        return tour.run() == 0 ? 0 : 1;
    } catch (const std::exception& problem) {
        std::fprintf(stderr, "%s\n", problem.what());
        return 1;
    }
}

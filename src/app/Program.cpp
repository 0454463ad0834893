#include "app/Program.h"

#include "app/Fonts.h"
#include "app/Pictures.h"
#include "app/QtMachine.h"
#include "localisation/Alphabet.h"
#include "localisation/Language.h"
#include "state/Functions.h"

#include <QDir>
#include <QFileInfo>
#include <QGuiApplication>
#include <QLocale>
#include <QQuickItem>
#include <stdexcept>

void qml_register_types_Corvanth();

namespace {

QtMessageHandler passOn = nullptr;

/// The toolkit reports each font that it passes over on the way to the one with the script.
void keepQuietAboutFonts(QtMsgType type, const QMessageLogContext& context, const QString& message)
{
    if (passOn && !message.contains("OpenType support missing")) passOn(type, context, message);
}

/// Without a graphics card the system imitates one, which takes far more time and memory than drawing without.
void chooseRenderer()
{
    if (qEnvironmentVariableIsSet("QT_QUICK_BACKEND") || qEnvironmentVariableIsSet("QSG_RHI_BACKEND")) return;
    const QString platform = QGuiApplication::platformName();
    const bool onDesktop = platform == "xcb" || platform.startsWith("wayland");
    const bool hasCard = !QDir("/dev/dri").entryList({"renderD*"}, QDir::System).isEmpty() ||
                         QFileInfo::exists("/dev/nvidiactl") || QFileInfo::exists("/dev/dxg");
    if (onDesktop && !hasCard) QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
}

/// Before all else that waits, such as deleting the rows of the screen before.
void paintFirst(QQuickWindow& window)
{
    if (!window.isExposed()) return;
    QCoreApplication::postEvent(&window, new QEvent(QEvent::UpdateRequest), Qt::HighEventPriority);
}

/// Without a graphics card only what changes is painted. When the window becomes full, or comes back from that, the
/// system may lose the rest, and exposes it again.
class Repainter : public QObject {
public:
    explicit Repainter(QQuickWindow& window) : QObject(&window) { window.installEventFilter(this); }

private:
    bool eventFilter(QObject* window, QEvent* event) override
    {
        if (event->type() == QEvent::Expose) window->setProperty("filmed", !window->property("filmed").toBool());
        return false;
    }
};

}  // namespace

Program::Program()
{
    passOn = qInstallMessageHandler(keepQuietAboutFonts);
    chooseRenderer();
    qml_register_types_Corvanth();
    loadFonts();
    Language::Instance().onLanguageChanged.push_back([this](int langID) {
        const QLocale locale(languageTraits(langID).locale);
        QLocale::setDefault(locale);
        // The signs between a language's own digits do not fit between the ones that the game writes.
        const QLocale figures = locale.zeroDigit() == "0" ? locale : QLocale::c();
        Functions::digitSeparator = figures.groupSeparator().toStdString();
        Functions::decimalSign = figures.decimalPoint().toStdString();
        view.setLanguage(langID);
    });
    QObject::connect(&view, &GameView::rested, &engine_, &QJSEngine::collectGarbage);
    QObject::connect(&view, &GameView::rested, countriesByName);  // or the first list would wait for the alphabet
    engine_.addImportPath(":/");
    engine_.addImageProvider("game", new Pictures);
    engine_.load(QUrl("qrc:/Corvanth/qml/Main.qml"));
    if (engine_.rootObjects().isEmpty()) throw std::runtime_error("the window cannot be made");
    window_ = qobject_cast<QQuickWindow*>(engine_.rootObjects().first());
    QObject::connect(&view, &GameView::screensChanged, window_, [this] { paintFirst(*window_); });
    if (window_->rendererInterface()->graphicsApi() == QSGRendererInterface::Software) new Repainter(*window_);
    machine() = qtMachine(*window_);
    run_.emplace();
    input_.emplace(*window_, view);
}

QQuickItem* Program::front() const { return window_->property("front").value<QQuickItem*>(); }

Program::~Program()
{
    Language::Instance().onLanguageChanged.pop_back();
    qInstallMessageHandler(passOn);
    machine() = {};  // Qt's own must go before its application and the window
}

#include "app/Program.h"

#include "app/Fonts.h"
#include "app/Pictures.h"
#include "app/QtMachine.h"
#include "localisation/Language.h"
#include "state/Functions.h"

#include <QLocale>
#include <stdexcept>

void qml_register_types_Corvanth();

Program::Program()
{
    qml_register_types_Corvanth();
    loadFonts();
    Language::Instance().onLanguageChanged.push_back([this](int langID) {
        const LanguageTraits& traits = languageTraits(langID);
        const QLocale locale(traits.code);
        QLocale::setDefault(locale);
        Functions::digitSeparator = locale.groupSeparator().toStdString();
        view.setLanguage(traits.font, traits.rightToLeft);
    });
    engine_.addImportPath(":/");
    engine_.addImageProvider("game", new Pictures);
    engine_.load(QUrl("qrc:/Corvanth/qml/Main.qml"));
    if (engine_.rootObjects().isEmpty()) throw std::runtime_error("the window cannot be made");
    window_ = qobject_cast<QQuickWindow*>(engine_.rootObjects().first());
    machine() = qtMachine(*window_);
    run_.emplace();
}

Program::~Program()
{
    machine() = {};  // Qt's own must go before its application and the window
}

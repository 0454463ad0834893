#include "app/Fonts.h"

#include "platform/Assets.h"

#include <QDir>
#include <QFont>
#include <QFontDatabase>

void loadFonts()
{
    const QDir folder(QString::fromStdString((assetsFolder() / "fonts").string()));
    QStringList families;
    for (const QString& file : folder.entryList({"*.ttf", "*.otf", "*.ttc"}, QDir::Files)) {
        families += QFontDatabase::applicationFontFamilies(QFontDatabase::addApplicationFont(folder.filePath(file)));
    }
    families.removeDuplicates();
    families.removeAll("Icons");  // has small letters only to write the names of its icons
    // A language picker shows many scripts at once: each font stands in for what another lacks.
    for (const QString& family : std::as_const(families)) QFont::insertSubstitutions(family, families);
}

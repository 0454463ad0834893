#include "app/Fonts.h"

#include "platform/Assets.h"

#include <QCache>
#include <QCoreApplication>
#include <QDir>
#include <QFont>
#include <QFontDatabase>
#include <QTextBoundaryFinder>
#include <QTextLayout>
#include <QTextOption>
#include <algorithm>
#include <cmath>
#include <map>
#include <tuple>

namespace {

QStringList families;
std::map<std::tuple<QString, int, bool>, QFont> fonts;

/// With what a last letter reaches beyond its advance, as ے and ि do: where that has no room, a line wraps.
double measure(const QString& text, const Type& type)
{
    QTextOption option;
    option.setUseDesignMetrics(true);  // as the views draw, and the same in every size
    QTextLayout layout(text, type.font());
    layout.setTextOption(option);
    layout.beginLayout();
    const QTextLine line = layout.createLine();
    layout.endLayout();
    return line.naturalTextWidth();
}

/// For each unit of the size. A table asks for the same words in several sizes, and each of its rows asks again.
double widthPerSize(const QString& text, const QString& family, bool bold)
{
    constexpr int kRemembered = 4096, kSize = 22;
    static QCache<QString, double> known(kRemembered);
    const QString key = family + (bold ? '+' : '-') + text;
    if (const double* width = known.object(key)) return *width;
    const double width = measure(text, {family, kSize, bold}) / kSize;
    known.insert(key, new double(width));
    return width;
}

}  // namespace

void loadFonts()
{
    if (!families.isEmpty()) return;
    qAddPostRoutine([] { fonts.clear(); });  // no font may outlive the application
    const QDir folder(QString::fromStdString((assetsFolder() / "fonts").string()));
    for (const QString& file : folder.entryList({"*.ttf", "*.otf", "*.ttc"}, QDir::Files)) {
        families += QFontDatabase::applicationFontFamilies(QFontDatabase::addApplicationFont(folder.filePath(file)));
    }
    families.removeDuplicates();
    families.removeAll("Icons");  // has small letters only to write the names of its icons
    // A language picker shows many scripts at once: each font stands in for what another lacks.
    for (const QString& family : std::as_const(families)) QFont::insertSubstitutions(family, families);
}

const QStringList& shippedFamilies() { return families; }

QFont Type::font() const
{
    const auto [kept, isNew] = fonts.try_emplace({family, size, bold});
    QFont& font = kept->second;
    if (isNew) {
        font.setFamily(family);
        font.setPixelSize(size);
        font.setBold(bold);
    }
    return font;
}

void Type::warmUp(const QString& text) const { measure(text, *this); }

double Type::widthOf(const QString& text) const { return widest(text.split('\n')); }

double Type::widestWord(const QString& text) const
{
    QStringList words;
    QTextBoundaryFinder breaks(QTextBoundaryFinder::Line, text);
    for (qsizetype from = 0; breaks.toNextBoundary() > 0; from = breaks.position()) {
        QString word = text.sliced(from, breaks.position() - from).trimmed();
        if (word.endsWith(QChar::SoftHyphen)) word.back() = '-';
        words.append(word);
    }
    return widest(words);
}

/// Measuring takes time, and the widest is among those with the most letters.
double Type::widest(QStringList pieces) const
{
    constexpr qsizetype kMeasured = 8;
    constexpr int kRounding = 1;  // the reach of a last letter is in whole pixels
    pieces.removeDuplicates();
    std::ranges::stable_sort(pieces, std::greater(), &QString::size);
    double most = 0;
    for (const QString& piece : pieces.mid(0, kMeasured)) {
        if (piece.size() * 2 >= pieces.first().size()) most = std::max(most, widthPerSize(piece, family, bold) * size);
    }
    return std::ceil(most) + kRounding;
}

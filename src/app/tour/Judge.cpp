/*
 * Finds flaws in the texts of a view by working out again where their letters stand. faultsOf lays
 * the view out and hands it to judge, which turns visible texts and pictures into Ink with
 * rectangles in the view's coordinates, tests each text alone and then compares them in pairs.
 * Lists are paged through afterwards, with judge run again on the list after each step, because
 * only rows that have an item by then can be seen. All faults gather in one list of strings, whose
 * repeats go at the end, as two pages may show the same row.
 */
#include "app/tour/Judge.h"

#include "app/Fonts.h"
#include "app/Items.h"

#include <QJSValue>
#include <QRawFont>
#include <QTextBoundaryFinder>
#include <QTextLayout>
#include <algorithm>

namespace {

constexpr double kSlack = 1.5;  // units; places are rounded

/// A text as it is drawn, or a picture.
struct Ink {
    // Not owned; an Ink lives no longer than one call of judge.
    QQuickItem* item;
    QString text;         // empty for a picture or icon
    QList<QRectF> lines;  // in the view
    // Both halves of a word with a bar between them; after several bad breaks, the last one
    // stands.
    QString brokenWord;
    bool wraps = false;
};

QString quoted(const QString& text)
{
    // A fault is told on one line: line breaks and runs of blanks become one blank, and only the
    // first 70 letters are kept.
    constexpr int kEnough = 70;
    QString line = text.simplified().remove(QChar::SoftHyphen);
    line.removeIf([](QChar letter) { return letter.category() == QChar::Other_Format; });
    return '"' + (line.size() > kEnough ? line.left(kEnough) + "..." : line) + '"';
}

QFont fontOf(const QQuickItem& text)
{
    auto font = text.property("font").value<QFont>();
    // A text that shrinks to fit keeps the wanted size in its font; the size it is drawn in stands
    // in fontInfo.
    if (text.property("fontSizeMode").toInt() != 0) {
        font.setPixelSize(text.property("fontInfo").value<QJSValue>().property("pixelSize").toInt());
    }
    return font;
}

bool isIcon(const QQuickItem& text) { return fontOf(text).family() == "Icons"; }

/// Thai has no blanks, and only a system with a dictionary knows where its words end.
bool mayBreakAt(const QString& text, int place)
{
    // The letters on both sides are read, so place must be from 1 to the text's size less 1. The
    // caller sees to that.
    QTextBoundaryFinder breaks(QTextBoundaryFinder::Line, text);
    breaks.setPosition(place);
    return breaks.isAtBoundary() || text[place - 1] == ' ' || text[place - 1] == QChar::LineSeparator ||
           text[place].script() == QChar::Script_Thai;
}

/// Lays a text out as its item does, which does not tell where its lines are.
Ink inkOfText(const QQuickItem& view, QQuickItem& item)
{
    const auto number = [&item](const char* property) { return item.property(property).toDouble(); };
    Ink ink{&item, item.property("text").toString()};
    // QTextLayout breaks lines at this separator and not at '\n'. One letter replaces one, so
    // places in both texts agree.
    const QString text = QString(ink.text).replace('\n', QChar::LineSeparator);
    const QFont font = fontOf(item);
    // More lines than the text asks for: 3 lines with one line break inside are 3 > 1 + 1.
    // Otherwise wrapping stays off, or a rounded width could break a line here that the item keeps
    // whole.
    ink.wraps = item.property("lineCount").toInt() > text.count(QChar::LineSeparator) + 1;
    QTextOption option;
    option.setUseDesignMetrics(true);
    option.setWrapMode(ink.wraps ? QTextOption::WrapMode(item.property("wrapMode").toInt()) : QTextOption::NoWrap);
    QTextLayout layout(text, font);
    layout.setTextOption(option);

    // The part of the free space that comes before the text: 0 at the left or top, 0.5 in the
    // middle, 1 at the right or bottom.
    const auto share = [](int alignment, int end, int middle) {
        return alignment == end ? 1 : alignment == middle ? 0.5 : 0;
    };
    const double across =
        share(item.property("effectiveHorizontalAlignment").toInt(), Qt::AlignRight, Qt::AlignHCenter);
    const double down = share(item.property("verticalAlignment").toInt(), Qt::AlignBottom, Qt::AlignVCenter);
    // Negative when the text is taller than its item: 30 in a height of 20 gives -10, and a
    // centred text then starts at -5.
    const double free = item.height() - number("topPadding") - number("bottomPadding") - number("contentHeight");
    const double left = number("leftPadding"), room = item.width() - left - number("rightPadding");
    double y = number("topPadding") + down * free;
    layout.beginLayout();
    for (QTextLine line = layout.createLine(); line.isValid(); line = layout.createLine()) {
        line.setLineWidth(room);
        // A centred line of 60 in a room of 100 starts 20 after the padding. With a font of 20
        // pixels its rectangle begins 14.4 above the baseline and ends 4 below it.
        const double width = line.naturalTextWidth();
        // From the top of the capitals to the foot of a "g": the rest of a line's height is air.
        const QRectF letters(left + across * (room - width), y + line.ascent() - 0.72 * font.pixelSize(), width,
                             0.92 * font.pixelSize());
        // An empty line covers nothing, but y still moves past it.
        if (width > 0) ink.lines.append(item.mapRectToItem(&view, letters));
        y += line.height() * number("lineHeight");
        // When "an example" goes on at 7, the halves are "exam|ple". The first line starts at 0
        // and breaks nothing.
        if (const int start = line.textStart(); start > 0 && start < text.size() && !mayBreakAt(text, start)) {
            ink.brokenWord = text.left(start).section(' ', -1) + '|' + text.mid(start).section(' ', 0, 0);
        }
    }
    layout.endLayout();
    return ink;
}

/// The first surface or stop around a text that it does not lie in, or the window. What scrolls may be out of sight.
bool leavesItsBox(const QQuickItem& view, const Ink& ink)
{
    bool scrolls = false;
    for (const QQuickItem* box = ink.item; box != view.parentItem(); box = box->parentItem()) {
        const bool isScroller = box->inherits("QQuickFlickable");
        // Stays true for the scroller itself and the boxes outside it, so from there on only the
        // width has to fit.
        scrolls = scrolls || isScroller;
        // A property is valid where the item's type has it, even at 0, so a surface is known by
        // having a radius at all. Plain items in between set no limit.
        const bool counts = box == ink.item || box == &view || isScroller || box->property("radius").isValid() ||
                            box->property("stop").isValid();
        if (!counts) continue;
        // In a box from 0 to 100 a line may end at 101.4, but not at 101.6.
        const QRectF room = placeIn(view, *box).adjusted(-kSlack, -kSlack, kSlack, kSlack);
        for (const QRectF& line : ink.lines) {
            if (line.left() < room.left() || line.right() > room.right()) return true;
            if (!scrolls && (line.top() < room.top() || line.bottom() > room.bottom())) return true;
        }
    }
    return false;
}

/// What of it is drawn where something else may be: a scroller cuts the rest off.
QRectF besideOthers(const QQuickItem& view, const Ink& ink, const QRectF& line)
{
    // A line scrolled out of sight becomes an empty rectangle, which intersects nothing.
    const auto scroller = Scroller::around(*ink.item);
    return scroller ? line & placeIn(view, scroller->item()) : line;
}

bool overlap(const QQuickItem& view, const Ink& first, const Ink& second)
{
    for (const QRectF& one : first.lines) {
        for (const QRectF& other : second.lines) {
            const QRectF both = one & other;
            // Lines apart share an empty rectangle and end here too. More than the slack must be
            // shared in both directions.
            if (both.width() <= kSlack || both.height() <= kSlack) continue;
            const auto scrollerOf = [](const Ink& ink) {
                const auto scroller = Scroller::around(*ink.item);
                return scroller ? &scroller->item() : nullptr;
            };
            // Two texts in the same scroller, or both in none, keep their distance, so they
            // overlap even while out of sight. In different ones only the parts that show can
            // meet.
            if (scrollerOf(first) == scrollerOf(second)) return true;
            if (besideOthers(view, first, one).intersects(besideOthers(view, second, other))) return true;
        }
    }
    return false;
}

bool isShipped(char32_t letter)
{
    // Loaded at the first call and kept, as this is asked for every letter of every text. Any
    // shipped family will do, not just the text's own.
    static const QList<QRawFont> fonts = [] {
        QList<QRawFont> all;
        for (const QString& family : shippedFamilies()) all.append(QRawFont::fromFont(QFont(family)));
        return all;
    }();
    const bool drawn = !QChar::isSpace(letter) && QChar::category(letter) != QChar::Other_Format;
    return !drawn ||
           std::ranges::any_of(fonts, [letter](const QRawFont& font) { return font.supportsCharacter(letter); });
}

void judgeText(const QQuickItem& view, const Ink& ink, QStringList& faults)
{
    const auto fault = [&](const QString& what) { faults.append(quoted(ink.text) + ' ' + what); };
    if (leavesItsBox(view, ink)) fault("leaves its box");
    if (ink.item->property("truncated").toBool()) fault("is cut");
    // An item without a property "room" gives 0 here and never fails. With a room of 200 and a
    // width of 150 it does.
    if (ink.wraps && ink.item->property("room").toDouble() > ink.item->width() + kSlack)
        fault("wraps where it has room");
    if (!ink.brokenWord.isEmpty()) fault("breaks inside a word: " + ink.brokenWord.simplified());
    // As UTF-32, so that a letter made of two UTF-16 units is looked up as one.
    for (const char32_t letter : ink.text.toUcs4()) {
        if (!isShipped(letter)) fault(QString::asprintf("needs U+%04X, which no shipped font has", unsigned{letter}));
    }
}

/// All that has an item now.
void judge(QQuickItem& view, QStringList& faults)
{
    std::vector<Ink> inks;
    forEachVisible(view, [&](QQuickItem& item) {
        const bool isText = item.inherits("QQuickText") && !item.property("text").toString().isEmpty();
        if (isText && !isIcon(item)) {
            inks.push_back(inkOfText(view, item));
            judgeText(view, inks.back(), faults);
        } else if (isText || (item.inherits("QQuickImage") && item.property("name").isValid())) {
            // An icon or a named image counts with its whole item. Its text stays empty, which
            // marks it as a picture below.
            inks.push_back({&item, {}, {placeIn(view, item)}});
            // A name that the font does not know stays a row of letters.
            if (isText && item.property("contentWidth").toDouble() > 1.5 * item.width()) {
                // An icon 24 wide may take up to 36; a name spelt out over 60 is beyond that.
                faults.append("there is no icon " + quoted(item.property("text").toString()));
            }
        }
    });
    for (auto first = inks.begin(); first != inks.end(); ++first) {
        for (auto second = first + 1; second != inks.end(); ++second) {
            // Pictures may lie on each other; a pair needs at least one text to count.
            if ((first->text.isEmpty() && second->text.isEmpty()) || !overlap(view, *first, *second)) continue;
            const auto name = [](const Ink& ink) { return ink.text.isEmpty() ? "a picture" : quoted(ink.text); };
            faults.append(name(*first) + " overlaps " + name(*second));
        }
    }
}

}  // namespace

QStringList faultsOf(QQuickItem& view)
{
    constexpr double kLeastRoom = 56;  // a row
    constexpr int kMostPages = 200;
    QStringList faults;
    layOut(view);
    judge(view, faults);
    for (const Scroller& scroller : Scroller::in(view)) {
        if (scroller.item().height() < kLeastRoom) faults.append("a list or page has no room left");
        // Other scrollers are left to the first pass, and a list too low to read is not paged
        // through.
        if (!scroller.isList() || scroller.item().height() < kLeastRoom) continue;
        // A list only guesses at its end, and anew each time: the first short step is the last.
        const double page = scroller.item().height();
        // The limit ends the loop for a list that never makes a short step.
        for (int pages = 0; pages < kMostPages; ++pages) {
            // With a page of 400, a step of 400 goes on, while one of 150 is the last. That last
            // page is still judged before the loop ends.
            const bool more = scroller.scrollBy(page) > page - 1;
            // The list stands in for the view here, so boxes and texts outside it are not compared
            // again.
            judge(scroller.item(), faults);
            if (!more) break;
        }
        scroller.scrollToEnd(-1);
    }
    faults.removeDuplicates();
    return faults;
}

#include "app/Voice.h"

#include "app/Items.h"
#include "platform/Machine.h"
#include "state/Functions.h"

#include <QRegularExpression>
#include <algorithm>

namespace {

QStringList wordsOf(QQuickItem& view, const std::function<bool(const QQuickItem& stop)>& counts)
{
    QStringList spoken;
    for (const QQuickItem* stop : stopsOf(view)) {
        if (counts(*stop)) spoken.append(spokenOf(*stop));
    }
    return spoken;
}

bool isSwitch(const QQuickItem& stop) { return stop.property("isSwitch").toBool(); }

/// The card of a form that shows what the player has chosen.
bool isChoice(const QQuickItem& stop) { return stop.property("isChoice").toBool(); }

/// The rows of a list are heard one by one.
bool isText(const QQuickItem& stop)
{
    const auto scroller = Scroller::around(stop);
    return isChoice(stop) || (onlyTells(stop) && !(scroller && scroller->isList()));
}

/// What is only there for the eye falls away: a voice takes "8.070" for a fraction, and "8 070" for two numbers.
QString toHear(QString text)
{
    QString separators = QString::fromStdString(Functions::digitSeparator);
    if (separators.front().isSpace()) separators = "\u00A0\u202F";  // French has the one in texts, the other in figures
    const QRegularExpression inFigures("(?<=[0-9])[" + separators + "](?=[0-9]{3}(?![0-9]))");
    return text.remove(QChar::SoftHyphen).remove(inFigures);
}

}  // namespace

void Voice::say(QStringList lines)
{
    ScreenReader& reader = *machine().reader;
    lines.prepend(QString::fromStdString(std::exchange(reader.first, {})));
    lines.removeAll(QString());
    lines.removeDuplicates();
    if (lines.isEmpty() || !reader.on()) return;
    reader.say(toHear(lines.join('\n')).toStdString());
}

void Voice::greet(QQuickItem& view, const QQuickItem* stop, bool back)
{
    texts_.clear();
    switches_.clear();
    stop_.clear();
    row_.clear();
    QStringList lines = changes(view, stop);
    if (back) lines = wordsOf(view, isChoice) + lines;
    say(lines);
}

void Voice::name(const QQuickItem& stop)
{
    stop_ = spokenOf(stop);
    noteRow(&stop);
    say({stop_});
}

bool Voice::noteRow(const QQuickItem* stop)
{
    const QQuickItem* const row = rowOf(stop);
    const bool same = std::exchange(row_, row) == row;
    const QString before = std::exchange(rowWords_, row ? spokenOf(*row) : QString());
    return same && before != rowWords_;
}

void Voice::tellChanges(QQuickItem& view, const QQuickItem* stop) { say(changes(view, stop)); }

QStringList Voice::changes(QQuickItem& view, const QQuickItem* stop)
{
    if (!machine().reader->on()) return {};
    const QStringList before = std::exchange(texts_, wordsOf(view, isText));
    QStringList news = texts_;
    news.removeIf([&](const QString& text) { return before.contains(text); });
    // A key of the screen may throw a switch that the keyboard does not stand on.
    const QStringList switchesBefore = std::exchange(switches_, wordsOf(view, isSwitch));
    if (switchesBefore.size() == switches_.size()) {
        for (const QString& now : std::as_const(switches_)) {
            if (!switchesBefore.contains(now)) news.append(now);
        }
    }
    if (noteRow(stop)) news.append(rowWords_);
    if (stop && std::exchange(stop_, spokenOf(*stop)) != spokenOf(*stop)) news.append(stop_);
    if (auto* const stocks = view.property("stocks").value<QQuickItem*>()) {
        const QStringList last = wordsOf(*stocks, isText);
        std::ranges::stable_partition(news, [&](const QString& text) { return !last.contains(text); });
    }
    return news;
}

#include "app/Voice.h"

#include "app/Items.h"
#include "platform/Machine.h"

namespace {

/// The rows of a list are heard one by one.
QStringList textsOf(QQuickItem& view)
{
    QStringList texts;
    for (const QQuickItem* stop : stopsOf(view)) {
        const auto scroller = Scroller::around(*stop);
        if (onlyTells(*stop) && !(scroller && scroller->isList())) texts.append(spokenOf(*stop));
    }
    return texts;
}

QStringList switchesOf(QQuickItem& view)
{
    QStringList switches;
    for (const QQuickItem* stop : stopsOf(view)) {
        if (stop->property("isSwitch").toBool()) switches.append(spokenOf(*stop));
    }
    return switches;
}

/// The row whose button a stop is, if it is one.
const QQuickItem* rowOf(const QQuickItem* stop)
{
    const QQuickItem* outer = stop ? stop->parentItem() : nullptr;
    while (outer && !isStop(*outer)) outer = outer->parentItem();
    return outer;
}

}  // namespace

void Voice::say(QStringList lines)
{
    lines.removeAll(QString());
    lines.removeDuplicates();
    if (lines.isEmpty() || !machine().reader->on()) return;
    machine().reader->say(lines.join('\n').remove(QChar::SoftHyphen).toStdString());
}

void Voice::greet(QQuickItem& view, const QQuickItem* stop)
{
    texts_.clear();
    switches_.clear();
    stop_.clear();
    row_.clear();
    tellChanges(view, stop);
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

void Voice::tellChanges(QQuickItem& view, const QQuickItem* stop)
{
    const ScreenReader& reader = *machine().reader;
    const bool wasOn = std::exchange(wasOn_, reader.on());
    if (!reader.on()) return;
    const QStringList before = std::exchange(texts_, textsOf(view));
    QStringList news = texts_;
    if (!wasOn) news.prepend(QString::fromStdString(reader.said));  // that it is on now
    news.removeIf([&](const QString& text) { return before.contains(text); });
    // A key of the screen may throw a switch that the keyboard does not stand on.
    const QStringList switchesBefore = std::exchange(switches_, switchesOf(view));
    if (wasOn && switchesBefore.size() == switches_.size()) {
        for (const QString& now : std::as_const(switches_)) {
            if (!switchesBefore.contains(now)) news.append(now);
        }
    }
    if (noteRow(stop)) news.append(rowWords_);
    if (stop && std::exchange(stop_, spokenOf(*stop)) != spokenOf(*stop)) news.append(stop_);
    say(news);
}

/*
 * Flattens a widget of any kind into one snapshot for a view and passes touches back to the
 * widget. update() asks the source for the widget, takes a new snapshot and emits changed() only
 * when it differs from the last. click() and type() look the widget up again and act between
 * aboutToAct() and touched(). Neither renews the snapshot itself; that takes another update().
 */
#include "app/WidgetView.h"

namespace {

Seen seen(const Text& text)
{
    return {.text = text.text,
            .spoken = text.spoken,
            .tone = static_cast<int>(text.tone),
            .relation = text.relation,
            .visible = text.visible};
}

Seen seen(const Image& image)
{
    return {.spoken = image.spoken,
            .picture = image.picture,
            .country = image.country,
            .visible = image.visible,
            .clip = image.clip};
}

Seen seen(const Button& button)
{
    return {.text = button.text,
            .spoken = button.spoken,
            .icon = button.icon,
            .picture = button.picture,
            .look = static_cast<int>(button.look),
            .possible = button.possible,
            .visible = button.visible};
}

Seen seen(const Progress& progress) { return {.high = progress.high, .value = progress.value}; }

Seen seen(const InputField& field)
{
    // Without a spoken text the label is read, and without a label the hint, so a field with the
    // hint alone is not silent.
    return {.text = field.text,
            .spoken = field.spoken.empty() ? field.label.empty() ? field.hint : field.label : field.spoken,
            .label = field.label,
            .hint = field.hint,
            .refused = field.refused,
            .kind = static_cast<int>(field.kind),
            .maximumLength = field.maximumLength,
            .visible = field.visible};
}

Seen seen(const Switch& item)
{
    return {.text = item.text, .spoken = item.spoken, .visible = item.visible, .on = item.on};
}

}  // namespace

WidgetView::WidgetView(Source source, QObject* parent) : QObject(parent), source_(std::move(source)) { update(); }

bool WidgetView::update()
{
    // The pointer is followed unchecked, so the source has to give a widget that exists.
    Seen now = std::visit([](const auto* widget) { return seen(*widget); }, source_());
    if (now == seen_) return false;
    seen_ = std::move(now);
    emit changed();
    return true;
}

void WidgetView::click()
{
    // Comes before the lookup, so whatever a directly connected slot moves is still found.
    emit aboutToAct();
    const WidgetOfOne widget = source_();
    if (const auto* button = std::get_if<Button*>(&widget)) (*button)->click();
    if (const auto* item = std::get_if<Switch*>(&widget)) (*item)->onClick.run();
    emit touched();
}

void WidgetView::type(QString text)
{
    const WidgetOfOne widget = source_();
    const auto* field = std::get_if<InputField*>(&widget);
    if (field && (*field)->kind == InputKind::Number) {
        // A Persian or a Hindi keyboard has digits of its own.
        for (QChar& letter : text)
            if (letter.isDigit()) letter = QChar(u'0' + letter.digitValue());
    }
    // Compared after the digits are replaced. A view that hands back the text it was given ends
    // here, without a signal.
    if (!field || (*field)->text == text.toStdString()) return;
    emit aboutToAct();
    (*field)->type(text.toStdString());
    emit touched();
}

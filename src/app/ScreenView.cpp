/*
 * Turns a screen's widgets into objects that its view finds by name. The constructor makes one for
 * each single widget and each list, while a series of widgets begins empty and gets its objects in
 * update(), which the owner has to call for the view to follow the screen. Signals of all these
 * objects are passed on as this one's own. The objects point into the screen, so it must outlive
 * them.
 */
#include "app/ScreenView.h"

#include "app/RowModel.h"
#include "app/WidgetView.h"

ScreenView::ScreenView(Screen& screen, QObject* parent) : QQmlPropertyMap(this, parent), screen_(screen)
{
    QVariantHash all;  // one by one, each would have the toolkit describe the whole class anew
    for (const NamedWidget& named : screen.widgets()) {
        all[named.name] = std::visit([&](auto* widget) { return add(named.name, widget); }, named.widget);
    }
    insert(all);
}

bool ScreenView::update()
{
    bool changed = false;
    // The operator does not stop at the first change, as || would, so everything is read again.
    for (const auto& series : series_) changed |= series();
    for (WidgetView* widget : widgets_) changed |= widget->update();
    for (RowModel* list : lists_) changed |= list->update();
    return changed;
}

template <class W>
QVariant ScreenView::add(const char*, W* widget)
{
    WidgetView* const view = watch([widget] { return WidgetOfOne(widget); });
    widgets_.push_back(view);
    return QVariant::fromValue<QObject*>(view);
}

QVariant ScreenView::add(const char*, RowList* list)
{
    auto* const model = new RowModel(*list, this);
    connect(model, &RowModel::aboutToAct, this, &ScreenView::aboutToAct);
    connect(model, &RowModel::touched, this, &ScreenView::touched);
    lists_.push_back(model);
    return QVariant::fromValue<QObject*>(model);
}

template <class W>
QVariant ScreenView::add(const char* name, std::vector<W>* widgets)
{
    // The views of a series stay in here and not in widgets_, where pointers would dangle once
    // they are replaced.
    series_.push_back([this, name, widgets, views = std::vector<WidgetView*>()]() mutable {
        bool changed = views.size() != widgets->size();
        if (changed) {
            // The view may still be using them, so they go only when control is back in the event
            // loop.
            for (WidgetView* view : views) view->deleteLater();
            views.clear();
            QVariantList values;
            for (std::size_t i = 0; i < widgets->size(); ++i) {
                // Looks its widget up by place each time, so it stays right when the vector moves
                // its elements or swaps them for as many others.
                views.push_back(watch([widgets, i] { return WidgetOfOne(&(*widgets)[i]); }));
                values.append(QVariant::fromValue<QObject*>(views.back()));
            }
            insert(name, values);
        }
        for (WidgetView* view : views) changed |= view->update();
        return changed;
    });
    // Holds the name until the first update(); filled any earlier, it would be overwritten by the
    // constructor's insert.
    return QVariantList();
}

WidgetView* ScreenView::watch(std::function<WidgetOfOne()> source)
{
    auto* const view = new WidgetView(std::move(source), this);
    connect(view, &WidgetView::aboutToAct, this, &ScreenView::aboutToAct);
    connect(view, &WidgetView::touched, this, &ScreenView::touched);
    return view;
}

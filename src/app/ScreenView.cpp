#include "app/ScreenView.h"

#include "app/RowModel.h"
#include "app/WidgetView.h"

ScreenView::ScreenView(Screen& screen, QObject* parent) : QQmlPropertyMap(this, parent), view_screen(screen)
{
    for (const NamedWidget& named : screen.widgets()) {
        std::visit([&](auto* widget) { add(named.name, widget); }, named.widget);
    }
}

void ScreenView::update()
{
    for (const auto& series : view_series) series();
    for (WidgetView* widget : view_widgets) widget->update();
    for (RowModel* list : view_lists) list->update();
}

template <class W>
void ScreenView::add(const char* name, W* widget)
{
    WidgetView* const view = watch([widget] { return WidgetOfOne(widget); });
    view_widgets.push_back(view);
    insert(name, QVariant::fromValue<QObject*>(view));
}

void ScreenView::add(const char* name, RowList* list)
{
    auto* const model = new RowModel(*list, this);
    connect(model, &RowModel::touched, this, &ScreenView::touched);
    view_lists.push_back(model);
    insert(name, QVariant::fromValue<QObject*>(model));
}

template <class W>
void ScreenView::add(const char* name, std::vector<W>* widgets)
{
    insert(name, QVariantList());
    view_series.push_back([this, name, widgets, views = std::vector<WidgetView*>()]() mutable {
        if (views.size() != widgets->size()) {
            for (WidgetView* view : views) view->deleteLater();
            views.clear();
            QVariantList values;
            for (std::size_t i = 0; i < widgets->size(); ++i) {
                views.push_back(watch([widgets, i] { return WidgetOfOne(&(*widgets)[i]); }));
                values.append(QVariant::fromValue<QObject*>(views.back()));
            }
            insert(name, values);
        }
        for (WidgetView* view : views) view->update();
    });
}

WidgetView* ScreenView::watch(std::function<WidgetOfOne()> source)
{
    auto* const view = new WidgetView(std::move(source), this);
    connect(view, &WidgetView::touched, this, &ScreenView::touched);
    return view;
}

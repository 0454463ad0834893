#pragma once

#include "screens/Screen.h"

#include <QQmlPropertyMap>

class RowModel;
class WidgetView;

/// A screen for its view: each widget is a property under the name that the screen gives it.
class ScreenView : public QQmlPropertyMap {
    Q_OBJECT
    Q_PROPERTY(QString screenName READ screenName CONSTANT)
    Q_PROPERTY(QString view READ view CONSTANT)

public:
    ScreenView(Screen& screen, QObject* parent);

    QString screenName() const { return QString::fromUtf8(toString(screen_.name()).data()); }
    QString view() const { return QString::fromStdString(screen_.view()); }
    const Screen& screen() const { return screen_; }

    /// Has the view read again what has changed in this frame. True when there is any.
    bool update();

signals:
    void aboutToAct();
    void touched();

private:
    /// Each gives what the view finds under the name.
    template <class W>
    QVariant add(const char* name, W* widget);
    QVariant add(const char* name, RowList* list);
    template <class W>
    QVariant add(const char* name, std::vector<W>* widgets);

    WidgetView* watch(std::function<WidgetOfOne()> source);

    Screen& screen_;
    std::vector<WidgetView*> widgets_;
    std::vector<RowModel*> lists_;
    std::vector<std::function<bool()>> series_;  // widgets that come in any number
};

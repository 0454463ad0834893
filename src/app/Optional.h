#pragma once

#include <QQmlComponent>
#include <QQuickItem>

/// A part that is made only where it is needed: `Optional { when: row.count > 0; Count {} }`. Unlike what a loader
/// makes, the part stands in this one's place as a child of its parent, so nothing has to pass sizes on.
class Optional : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool when MEMBER when_ WRITE setWhen)
    Q_PROPERTY(QQmlComponent* part MEMBER part_)
    /// Null while there is none.
    Q_PROPERTY(QQuickItem* item READ item NOTIFY itemChanged)
    Q_CLASSINFO("DefaultProperty", "part")

public:
    explicit Optional(QQuickItem* parent = nullptr);

    void setWhen(bool when);
    QQuickItem* item() const { return item_; }

signals:
    void itemChanged();

protected:
    void componentComplete() override;

private:
    void make();
    void drop();

    bool when_ = false;
    QQmlComponent* part_ = nullptr;
    QQuickItem* item_ = nullptr;
};

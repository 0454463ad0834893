#pragma once

#include <QQmlComponent>
#include <QQuickItem>

/// Makes as many of a part as are needed. They stand in its place as children of its parent, so nothing has to pass
/// sizes on. It is no item itself and has no model, for a list makes hundreds of these between two pictures.
class Parts : public QObject, public QQmlParserStatus {
    Q_OBJECT
    QML_ANONYMOUS
    Q_INTERFACES(QQmlParserStatus)
    Q_PROPERTY(QQmlComponent* part MEMBER part_)
    /// The first; null while there is none.
    Q_PROPERTY(QQuickItem* item READ item NOTIFY itemChanged)
    Q_CLASSINFO("DefaultProperty", "part")

public:
    QQuickItem* item() const { return items_.value(0); }
    int count() const { return count_; }
    void setCount(int count);

signals:
    void itemChanged();

private:
    void classBegin() override {}
    void componentComplete() override;
    virtual void prepare(QQuickItem&, int /*index*/) {}

    void match();
    void make();
    void drop();
    QQuickItem* following() const;

    QQmlComponent* part_ = nullptr;
    QList<QQuickItem*> items_;
    int count_ = 0;
    bool complete_ = false;
};

/// A part that is made only where it is needed: `Optional { when: row.count > 0; Count {} }`.
class Optional : public Parts {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool when READ when WRITE setWhen)

public:
    bool when() const { return count() > 0; }
    void setWhen(bool when) { setCount(when ? 1 : 0); }
};

/// Parts that know their number: `Several { count: 10; Bar { property int index } }`.
class Several : public Parts {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int count READ count WRITE setCount)

private:
    void prepare(QQuickItem& item, int index) override { item.setProperty("index", index); }
};

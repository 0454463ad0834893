#pragma once

#include "platform/Widgets.h"

#include <QAbstractListModel>

/// The rows of a list for a view, which makes items only for those it shows. With several columns an item of the model
/// is a line of rows.
class RowModel : public QAbstractListModel {
    Q_OBJECT
    Q_PROPERTY(int count READ count NOTIFY changed)
    Q_PROPERTY(int columns READ columns WRITE setColumns NOTIFY columnsChanged)
    Q_PROPERTY(int toTop READ toTop NOTIFY toTopChanged)
    Q_PROPERTY(int toEnd READ toEnd NOTIFY toEndChanged)
    Q_PROPERTY(bool visible READ visible NOTIFY changed)
    Q_PROPERTY(int revision READ revision NOTIFY changed)
    /// Some row has a flag, or only one line beside its picture. Then all pictures are small, for their words to stand
    /// in line.
    Q_PROPERTY(bool smallPictures READ smallPictures NOTIFY changed)

public:
    RowModel(const RowList& source, QObject* parent);

    /// True when the rows look different now.
    bool update();

    int count() const { return static_cast<int>(rows_.size()); }
    int columns() const { return columns_; }
    void setColumns(int columns);
    int toTop() const { return toTop_; }
    int toEnd() const { return toEnd_; }
    bool visible() const { return visible_; }
    int revision() const { return revision_; }
    bool smallPictures() const;

    int rowCount(const QModelIndex& parent = {}) const override;
    QVariant data(const QModelIndex& index, int role) const override;
    QHash<int, QByteArray> roleNames() const override;

    /// Everything that can be seen of a row; null past the end.
    Q_INVOKABLE QVariant row(int index) const;
    Q_INVOKABLE void pick(int index);
    Q_INVOKABLE void act(int index);
    Q_INVOKABLE void pickPicture(int index);
    Q_INVOKABLE void pickTile(int index);

    /// -1 when none is.
    Q_INVOKABLE int firstChosen() const;

    /// A row with the most that any of them has in each place, for a list to know how much room they need. Its text,
    /// action and figures hold those of all rows, a line for each.
    Q_INVOKABLE QVariant fullest() const;

signals:
    void changed();
    void columnsChanged();
    void toTopChanged();
    void toEndChanged();
    void aboutToAct();
    void touched();

private:
    void touch(void (RowList::*part)(std::size_t) const, int index);

    const RowList& source_;
    std::vector<Row> rows_;
    int columns_ = 1;
    int toTop_ = 0;
    int toEnd_ = 0;
    int revision_ = 0;
    bool visible_ = true;
};

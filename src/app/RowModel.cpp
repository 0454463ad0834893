/*
 * Keeps a copy of a list's rows and hands it to the view in lines of one or more columns. The copy
 * changes only in update(), which compares it with the source and announces the difference in the
 * order that Qt's models demand. Picks and actions take the other way: they go straight to the
 * source, between two signals, and what they change is seen at the next update(). The source is
 * held by reference and must outlive the model.
 */
#include "app/RowModel.h"

#include <algorithm>

namespace {

QVariantMap figure(const Figure& figure)
{
    return {{"value", QString::fromStdString(figure.value)},
            {"label", QString::fromStdString(figure.label)},
            {"tone", static_cast<int>(figure.tone)},
            {"share", figure.share}};
}

// The parameter tells whether the list as a whole reacts to a pick; a row with a reaction of its
// own opens even if the list has none.
QVariantMap seen(const Row& row, bool opens)
{
    QVariantList figures;
    for (const Figure& one : row.figures) figures.append(figure(one));
    return {{"text", QString::fromStdString(row.text)},
            {"detail", QString::fromStdString(row.detail)},
            {"picture", QString::fromStdString(row.picture)},
            {"tile", QString::fromStdString(row.tile)},
            {"icon", QString::fromStdString(row.icon)},
            {"colour", QString::fromStdString(row.colour)},
            {"figures", figures},
            {"relation", row.relation},
            {"relationText", QString::fromStdString(row.relationText)},
            {"share", row.share},
            {"light", static_cast<int>(row.light)},
            {"count", row.count},
            {"action", QString::fromStdString(row.action)},
            {"actionPossible", row.actionPossible},
            {"buys", row.buys},
            {"tone", static_cast<int>(row.tone)},
            {"strong", row.strong},
            {"chosen", row.chosen},
            {"possible", row.possible},
            {"atOnce", row.atOnce},
            {"begins", row.begins},
            {"opens", opens || row.onPick},
            {"spoken", QString::fromStdString(row.spoken)},
            {"pictureOpens", static_cast<bool>(row.onPicture)},
            {"pictureSpoken", QString::fromStdString(row.pictureSpoken)},
            {"tileOpens", static_cast<bool>(row.onTile)},
            {"tileSpoken", QString::fromStdString(row.tileSpoken)}};
}

// Rounds up, so a last line that is partly filled counts: 7 rows in 3 columns give 9 / 3 = 3
// lines, 6 rows give 8 / 3 = 2, none give 0. There must be at least one column.
int lines(std::size_t rows, int columns) { return static_cast<int>((rows + columns - 1) / columns); }

}  // namespace

RowModel::RowModel(const RowList& source, QObject* parent) : QAbstractListModel(parent), source_(source) { update(); }

bool RowModel::update()
{
    // The requests to scroll are not part of this, so they are handled below and do not count in
    // the result.
    const bool differs = source_.rows != rows_ || source_.visible != visible_;
    if (differs) {
        const int before = lines(rows_.size(), columns_);
        const int after = lines(source_.rows.size(), columns_);
        // Must run between the begin and end calls, because the view may ask for the old count
        // before and the new one after.
        const auto copy = [this] {
            rows_ = source_.rows;
            visible_ = source_.visible;
            ++revision_;
        };
        // Filling an empty list or emptying a full one renews it as a whole. If both counts are 0,
        // the last branch copies.
        if (after != before && (after == 0 || before == 0)) {
            beginResetModel();
            copy();
            endResetModel();
        } else if (after > before) {
            beginInsertRows({}, before, after - 1);
            copy();
            endInsertRows();
        } else if (after < before) {
            beginRemoveRows({}, after, before - 1);
            copy();
            endRemoveRows();
        } else {
            copy();
        }
        // Only rows that are on the screen are read again, so there is no need to tell which ones differ.
        if (const int kept = std::min(before, after); kept > 0) emit dataChanged(index(0), index(kept - 1));
        emit changed();
    }
    if (std::exchange(toTop_, source_.toTop) != source_.toTop) emit toTopChanged();
    if (std::exchange(toEnd_, source_.toEnd) != source_.toEnd) emit toEndChanged();
    return differs;
}

void RowModel::setColumns(int columns)
{
    // Zero columns would make the count of lines divide by zero.
    if (columns == columns_ || columns < 1) return;
    // Another number of columns puts other rows into the lines, so none can be kept.
    beginResetModel();
    columns_ = columns;
    endResetModel();
    emit columnsChanged();
}

int RowModel::rowCount(const QModelIndex& parent) const { return parent.isValid() ? 0 : lines(rows_.size(), columns_); }

QVariant RowModel::data(const QModelIndex& index, int) const
{
    QVariantList cells;
    for (int i = 0; i < columns_; ++i) cells.append(row(index.row() * columns_ + i));
    return cells;
}

QHash<int, QByteArray> RowModel::roleNames() const { return {{Qt::UserRole, "row"}}; }

QVariant RowModel::row(int index) const
{
    return index >= 0 && index < count() ? QVariant(seen(rows_[index], static_cast<bool>(source_.onPick)))
                                         : QVariant::fromValue(nullptr);
}

void RowModel::pick(int index) { touch(&RowList::pick, index); }

void RowModel::act(int index) { touch(&RowList::act, index); }

void RowModel::pickPicture(int index) { touch(&RowList::pickPicture, index); }

void RowModel::pickTile(int index) { touch(&RowList::pickTile, index); }

// Listeners hear of it before the source changes anything and again afterwards. The index is
// applied to the source, not to the copy.
void RowModel::touch(void (RowList::*part)(std::size_t) const, int index)
{
    emit aboutToAct();
    (source_.*part)(static_cast<std::size_t>(index));
    emit touched();
}

bool RowModel::smallPictures() const
{
    return std::ranges::any_of(rows_, [](const Row& row) {
        // A flag counts even with a detail or tile beside it; other pictures count only without
        // both.
        const bool oneLine = row.detail.empty() && row.tile.empty();
        return !row.picture.empty() && (oneLine || row.picture.find("flag_") != std::string::npos);
    });
}

int RowModel::firstChosen() const
{
    const auto chosen = std::ranges::find_if(rows_, &Row::chosen);
    return chosen == rows_.end() ? -1 : static_cast<int>(chosen - rows_.begin());
}

QVariant RowModel::fullest() const
{
    const auto addLine = [](std::string& lines, const std::string& line) {
        if (!line.empty()) lines += line + '\n';
    };
    Row most;
    bool opens = static_cast<bool>(source_.onPick);
    for (const Row& row : rows_) {
        addLine(most.text, row.text);
        addLine(most.action, row.action);
        // Compares bytes, not width on the screen; of equals the first stays.
        if (row.detail.size() > most.detail.size()) most.detail = row.detail;
        for (const auto part : {&Row::picture, &Row::tile, &Row::icon, &Row::colour}) {
            if ((most.*part).empty()) most.*part = row.*part;
        }
        // Never shrinks, so each place gathers the values of all rows that have it: rows with "1",
        // "20" and with "300" give "1\n300\n" and "20\n".
        most.figures.resize(std::max(most.figures.size(), row.figures.size()));
        for (std::size_t i = 0; i < row.figures.size(); ++i) addLine(most.figures[i].value, row.figures[i].value);
        opens = opens || row.onPick;
    }
    return seen(most, opens);
}

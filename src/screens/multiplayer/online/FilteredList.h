#pragma once

#include "screens/multiplayer/online/PagedList.h"
#include "state/Functions.h"

#include <utility>

/// What a list and its filter menu both know. Filters count from 1.
struct ListFilter {
    ScreenName list, menu;
    std::string (*title)();
    std::string (*label)(int filter);

    int shown = 1;   ///< the one of the rows that the player sees
    int picked = 0;  ///< in the menu, and not asked for yet
};

/// A paged list whose rows the server picks by one of three filters.
template <class Record>
class FilteredList : public PagedList<Record> {
public:
    bool keepsPlaceAfter(ScreenName screen) const override
    {
        return screen == filter_.menu || PagedList<Record>::keepsPlaceAfter(screen);
    }

protected:
    FilteredList(ListFilter& filter, ScreenName opener, Node noRows, Tune sound)
        : PagedList<Record>(opener, noRows, sound), filter_(filter)
    {
    }

    virtual Request<Page<Record>> filtered(int filter, int number) = 0;

    /// The way to the menu stands in the column, from the first page on.
    void offerFilters()
    {
        this->options.visible = this->total().has_value();
        this->options.rows = {{.text = shown(filter_.title()), .icon = "filter", .onPick = [menu = filter_.menu] {
                                   switchScreen(menu);
                               }}};
    }

    /// "Label: 23", once the server has told how many there are.
    std::string counted(const std::string& label) const
    {
        return this->total() ? shown(labelled(label, Functions::getFormatedAmount(*this->total()))) : "";
    }

private:
    void entered() final
    {
        filter_.shown = 1;
        filter_.picked = 0;
    }

    void rebuild() final
    {
        if (filter_.picked == 0) return PagedList<Record>::rebuild();
        this->turnTo(1);
        filter_.picked = 0;
    }

    /// A filter counts only once its rows are there.
    Request<Page<Record>> request(int number) final
    {
        const int filter = filter_.picked ? filter_.picked : filter_.shown;
        return filtered(filter, number).then([this, filter](Answer<Page<Record>> answer) {
            if (answer && std::exchange(filter_.shown, filter) != filter) ++this->rows.toTop;
            return Request<Page<Record>>(std::move(answer));
        });
    }

    ListFilter& filter_;
};

/// The list asks for what is picked here.
template <ListFilter& filter>
class FilterMenu : public ChoiceMenu {
    static constexpr int kFilters = 3;

    void refresh() override
    {
        title.text = shown(filter.title());
        choices.rows.clear();
        for (int n = 1; n <= kFilters; ++n)
            choices.rows.push_back({.id = n, .text = shown(filter.label(n)), .chosen = n == filter.shown});
        choices.onPick = [this](const Row& row) {
            filter.picked = row.id;
            flagsOf(filter.list).updateData = true;
            goBack();
        };
    }

    void goBack() override { switchScreen(filter.list, Sounding::GoesOn); }
};

#pragma once

#include "online/Lists.h"
#include "screens/ScreenKinds.h"
#include "screens/SoundManager.h"
#include "screens/multiplayer/OnlineScreen.h"
#include "screens/news/Animations.h"

#include <algorithm>
#include <optional>

/// A list that the server hands out page by page. It asks for its first page when it is opened, and keeps page and rows
/// for a player who comes back from a screen that `keepsPlaceAfter` names. Whoever has changed what it lists sets its
/// flag `updateData`, and it asks for the page again. Until a page has come, the one before stays as it is.
template <class Record>
class PagedList : public OnlineScreen<ListScreen> {
public:
    bool keepsPlaceAfter(ScreenName screen) const override { return screen == ScreenName::popErrorShow; }

protected:
    PagedList(ScreenName opener, Node noRows, Tune sound, int rowsOfPage = Online::kRowsOfPage)
        : opener_(opener), noRows_(noRows), sound_(sound), rowsOfPage_(rowsOfPage)
    {
    }

    virtual Request<Page<Record>> request(int page) = 0;
    virtual Row rowOf(const Record& record) = 0;

    /// Fills the title, and whatever else stands in the column.
    virtual void describe() = 0;

    /// The player has come anew, and not back.
    virtual void entered() {}

    virtual void arrived(const Page<Record>&) {}

    /// Rows of all pages; empty before the first page.
    std::optional<int> total() const { return total_; }

    void turnTo(int number)
    {
        ask(request(number), [this, number](const Page<Record>& came) {
            const int last = pagesFor(came.total);
            if (number > last) return turnTo(last);  // the list has shrunk

            const bool sameSound = total_ && (*total_ > 0) == (came.total > 0);
            if (number != number_) ++rows.toTop;
            number_ = number;
            total_ = came.total;
            records_.clear();
            for (const auto& record : came.rows) records_.push_back(*record);
            arrived(came);
            if (!sameSound) playSound();
            reload();
        });
    }

    void rebuild() override { turnTo(number_); }

private:
    void opened() final
    {
        if (total_ && keepsPlaceAfter(Screens::running().previous())) return playSound();
        number_ = 1;
        total_.reset();
        records_.clear();
        entered();
        flagsOf(name()).updateData = false;
        turnTo(1);
    }

    void refresh() final
    {
        rows.rows.clear();
        for (const Record& record : records_) rows.rows.push_back(rowOf(record));
        empty = {.text = shown(noRows_), .visible = total_ == 0};
        emptyClip.picture = Animations::kNoNews;
        emptyClip.visible = empty.visible;

        const int pages = pagesFor(total_.value_or(0));
        offer(pageBack, Node::GAMEUPDATE1350, number_ - 1, pages);
        offer(pageForward, Node::MULTIPL219, number_ + 1, pages);
        offer(reloadList, Node::MULTIPL173, number_, pages);
        pageBack.visible = pageForward.visible = pages > 1;
        page.text = pages > 1 ? shown(number_) : "";
        describe();
    }

    void offer(Button& button, Node spoken, int number, int pages)
    {
        button.spoken = shown(spoken);
        button.visible = true;
        button.possible = number >= 1 && number <= pages;
        button.onClick = [this, number] { turnTo(number); };
    }

    void playSound() const
    {
        if (total_ == 0)
            SoundManager::loopForEmptyList();
        else
            SoundManager::loop(sound_);
    }

    int pagesFor(int total) const { return std::max(1, (total + rowsOfPage_ - 1) / rowsOfPage_); }

    ScreenName screenAfter(const RequestOutcome& failed) const final
    {
        return unlessCutOff(failed, total_ ? name() : opener_);
    }

    void goBack() final { switchScreen(opener_); }

    ScreenName opener_;
    Node noRows_;
    Tune sound_;
    int rowsOfPage_;

    int number_ = 1;
    std::optional<int> total_;
    std::vector<Record> records_;
};

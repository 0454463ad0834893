#pragma once

#include "localisation/Node.h"
#include "screens/ScreenKinds.h"
#include "state/central/ScreenState.h"

/// What happened in the last month, a row for each thing. Without news the list says so, with a clip and its sound.
class NewsList : public ListScreen {
protected:
    explicit NewsList(Node title) : title_(title) {}

    /// Whether there is anything to list for what the player asked to see.
    virtual bool hasNews() const = 0;
    virtual void listNews() = 0;

    void opened() override;
    void rebuild() override;
    void refresh() override;
    void goBack() override { switchScreen(ScreenName::menuSelectNews); }

    /// The first line of a text is what happened, as a headline without a full stop; the others tell more.
    static Row told(const std::string& news);

private:
    Node title_;
    bool any_ = false;
};

/// News that the player sees by region, or of one country.
class NewsByRegion : public NewsList {
protected:
    /// `picker` is what the country picker is to know this list by.
    NewsByRegion(Node title, PickCountryFor picker) : NewsList(title), picker_(picker) {}

    void opened() override;
    void rebuild() final;
    void refresh() override;

    void show(int filter, int country = 0);

    /// Ways to narrow the news down.
    virtual std::vector<Row> filters();

    /// Whether the country lies in the region that is shown.
    static bool isListed(int country);

private:
    void searchCountry();

    PickCountryFor picker_;
};

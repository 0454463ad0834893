#pragma once

#include "screens/ScreenKinds.h"

/// What happened in the last month, a row for each thing. Without news the list says so, with a clip and its sound.
class NewsList : public ListScreen {
protected:
    explicit NewsList(Node title) : news_title(title) {}

    /// Whether there is anything to list for what the player asked to see.
    virtual bool hasNews() const = 0;
    virtual void listNews() = 0;

    void opened() override;
    void refresh() override;
    void goBack() override { switchScreen(ScreenName::menuSelectNews); }

    bool anyNews() const { return news_any; }

    /// The first line of a text is what happened, the others tell more.
    static Row told(const std::string& news);

private:
    void rebuild() final;

    Node news_title;
    bool news_any = false;
};

/// News that the player sees by region, or of one country.
class NewsByRegion : public NewsList {
protected:
    /// `searchReturn` and `pickerMode` tell the search and the country picker where they are asked from.
    NewsByRegion(Node title, int searchReturn, int pickerMode)
        : NewsList(title), news_searchReturn(searchReturn), news_pickerMode(pickerMode)
    {
    }

    void opened() override;
    void refresh() override;

    void show(int filter, int country = 0);

    /// Whether the country lies in the region that is shown.
    static bool isListed(int country);

private:
    void chooseRegion();
    void searchCountry();

    int news_searchReturn;
    int news_pickerMode;
};

/*
 * Makes one empty screen of each kind, with a placeholder row in each of its row lists, so that
 * the slow making of a first row is done when these are built.
 */
#include "app/BlankScreens.h"

#include "screens/ScreenKinds.h"

namespace {

template <class Kind>
class Blank : public Kind {
public:
    Blank()
    {
        // The first row of a kind takes much longer to make than any after it.
        for (const NamedWidget& named : this->widgets()) {
            if (RowList* const* list = std::get_if<RowList*>(&named.widget)) {
                (*list)->rows = {{.text = "0", .detail = "0", .figures = {{.value = "0"}}, .action = "0"}};
            }
        }
    }

private:
    // Both do nothing, as a blank has no data to show and no screen to return to.
    void refresh() override {}
    void goBack() override {}
};

template <class... Kinds>
std::vector<std::unique_ptr<Screen>> blanksOf()
{
    std::vector<std::unique_ptr<Screen>> screens;
    (screens.push_back(std::make_unique<Blank<Kinds>>()), ...);
    return screens;
}

}  // namespace

std::vector<std::unique_ptr<Screen>> blankScreens()
{
    return blanksOf<HubScreen, FormScreen, ChoiceMenu, CountryGrid, TileMenu, ListScreen, TableScreen, ReportScreen,
                    ReportListScreen, TextPage, Popup>();
}

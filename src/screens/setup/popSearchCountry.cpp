/*
 * Takes a part of a country's name and opens the country list only if something matches in the
 * player's language. The text reaches the list through game.searchCountryName; a search without
 * result stays here, shows the reason at the field and leaves the stored name alone.
 */
#include "screens/ScreenKinds.h"
#include "screens/setup/CountryPicker.h"
#include "state/CV_Handler.h"
#include "state/SaveManager.h"
#include "world/CountrySearch.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// Finds countries by a part of their name, for the list that asked.
class popSearchCountry : public Popup {
    // The field is made on opening and not in refresh, which would wipe typed text. It has to
    // exist before refresh, because front() needs an element.
    void opened() override { fields.assign(1, {}); }

    void refresh() override
    {
        title.text = shown(labelled(Node::MULTIPL158, Node::MULTIPL84));
        fields.front().hint = fields.front().spoken = shown(Node::leader_countryname);
        fields.front().onChange = [this](const std::string&) { fields.front().refused.clear(); };
        no = closeButton();
        yes.text = shown(Node::MULTIPL158);
        yes.onClick = [this] { search(fields.front().text); };
    }

    void search(const std::string& name)
    {
        if (countCountriesFound(SaveManager::PlayerSettings().langID, name) == 0) {
            fields.front().refused = shown(Node::spywindow7);
            return;
        }
        game.searchCountryName = name;
        switchScreen(ScreenName::menuSelectCountry, Sounding::GoesOn);
    }

    void goBack() override { switchScreen(pickerReturn(game)); }
};

const ScreenOf<popSearchCountry> known{ScreenName::popSearchCountry};

}  // namespace

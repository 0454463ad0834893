/*
 * Fills a table with the forces that a country has at each neighbour, on land or across the sea.
 * listBordersOf() loads the borders and sea invasions into the shared game object, picks the
 * countries that belong in the table and has borderRow() make a row for each. Head and rows take
 * their columns from the same list, so they stay in step.
 */
#include "screens/military/BorderTable.h"

#include "actions/Deployment.h"
#include "actions/SetRelation.h"
#include "localisation/Alphabet.h"
#include "rules/Units.h"
#include "state/CV_Handler.h"
#include "state/Functions.h"
#include "state/RelationsValue.h"
#include "world/Map.h"

namespace {

CV_Handler& game = *CV_Handler::Instance;

// Ties each kind of unit to the array in BorderSlot that counts it by neighbour. The order here is
// the order of the columns, and a new entry appears in the head, the rows and the spoken text
// alike.
constexpr struct {
    Units::Kind kind;
    IntArray BorderSlot::*counts;
} kColumns[] = {{Units::kTroops, &BorderSlot::BTroopsCountry},
                {Units::kAPCs, &BorderSlot::BAPCCountry},
                {Units::kTanks, &BorderSlot::BTanksCountry},
                {Units::kArtillery, &BorderSlot::BArtilleryCountry},
                {Units::kRobots, &BorderSlot::BRobotsCountry}};

Row borderRow(const BorderSlot& borders, int neighbour, bool atWar)
{
    Row row{.id = neighbour,
            .text = shown(Map::CountryText(neighbour)),
            .picture = Map::CountryImageSprite(neighbour),
            .strong = atWar};
    std::vector<std::string> spoken{labelled(Node::leader_countryname, Map::CountryText(neighbour))};
    for (const auto& [kind, counts] : kColumns) {
        // `counts` is a pointer to a member, so it needs the slot to give an array, and the
        // neighbour's ID to give the number.
        const int count = (borders.*counts)[neighbour];
        row.figures.push_back(
            {.value = Functions::getFormatedAmount(count), .tone = count > 0 ? Tone::Plain : Tone::Faint});
        spoken.push_back(labelled(Units::kAll[kind].label, row.figures.back().value));
    }
    row.spoken = shown(listed(spoken));
    return row;
}

}  // namespace

void BorderTable::listBordersOf(int country)
{
    // Both loads come before the loop, which reads bordersX and InvadeCountryIDX for each country.
    game.getBordersData(country);
    game.getSeaInvadeDataX(country);
    rows.rows.clear();
    for (const int other : countriesByName()) {
        const int relation = relationOf(country, other);
        // Above kAlliance a border alone is not enough for a row; only forces that stand there
        // bring one. Below kWar there is no row at all, even with forces there.
        const bool faces = relation <= RelationsValue::kAlliance &&
                           (game.bordersX.BorderCountryID[other] == 1 || game.InvadeCountryIDX[other] == 1);
        if (relation >= RelationsValue::kWar && (faces || hasForcesAt(game.bordersX, other))) {
            rows.rows.push_back(borderRow(game.bordersX, other, relation == RelationsValue::kWar));
        }
    }

    head.rows = {{.text = shown(Node::leader_countryname)}};
    for (const auto& column : kColumns)
        head.rows[0].figures.push_back({.label = shown(Units::kAll[column.kind].label)});
    head.visible = !rows.rows.empty();
    empty.text = shown(Node::noBorders);
}

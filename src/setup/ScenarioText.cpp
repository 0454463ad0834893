/*
 * Writes a custom scenario as one line of text and reads it back. fields() names the stored fields
 * once and is run with either a Writer or a Reader, so both directions share one order. The Reader
 * notes a bad number in sound and reads on; scenarioFromText() looks at that flag at the end,
 * together with rules that span several fields, and gives back a whole scenario or nothing.
 */
#include "setup/ScenarioText.h"

#include "state/Functions.h"
#include "state/RelationsValue.h"

#include <charconv>
#include <limits>
#include <span>
#include <vector>

using namespace RelationsValue;

namespace {

constexpr int kAny = std::numeric_limits<int>::max();

/// Every field in its stored order; numbers run from 0 to the highest that stands with them.
template <class Scenario, class Visit>
void fields(Scenario& scenario, Visit& visit)
{
    // Entry 0 of both arrays is not stored. Scenario is const when writing; when reading, the same
    // references let the visitor fill the fields in.
    const auto alliances = std::span(scenario.alliances).subspan(1);
    const auto groups = std::span(scenario.relationGroups).subspan(1);

    // A change of order here, or a field more or less, makes texts that are already stored
    // unreadable or gives their values to the wrong fields.
    visit.number(scenario.alliancesNumber, ScenarioEditor::kAlliances);
    for (auto& alliance : alliances) visit.number(alliance.allianceType, ScenarioAlliance::kPeaceOnly);
    for (auto& alliance : alliances) visit.count(alliance.members.count());
    visit.number(scenario.allianceSetup, ScenarioEditor::kAlliances);
    visit.number(scenario.redirectInformation, kAny);
    for (auto& alliance : alliances) visit.text(alliance.allianceName);
    for (auto& alliance : alliances) {
        for (auto& member : alliance.members.places) visit.number(member, kCountries);
    }

    visit.number(scenario.typeFlagSelect, ScenarioEditor::kPickGroupMember);
    visit.number(scenario.relationsNumber, ScenarioEditor::kGroups);
    visit.number(scenario.relationsSetup, ScenarioEditor::kGroups);
    visit.number(scenario.relationsRedirectInformation, kAny);
    // The highest type stands for being owned by the last country.
    for (auto& group : groups) visit.number(group.relationsType, kOwned + kCountries);
    for (auto& group : groups) visit.number(group.relationsTarget, kCountries);
    for (auto& group : groups) visit.count(group.members.count());
    for (auto& group : groups) visit.text(group.relationsTxt);
    for (auto& group : groups) {
        for (auto& member : group.members.places) visit.number(member, kCountries);
    }
}

struct Writer {
    void number(int value, int /*highest*/) { count(value); }
    void count(int value) { items.push_back(std::to_string(value)); }
    void text(std::string value)
    {
        // A comma left in a name would split it and shift every field behind it.
        std::ranges::replace(value, ',', ' ');
        items.push_back(std::move(value));
    }

    std::vector<std::string> items;
};

struct Reader {
    void number(int& value, int highest)
    {
        std::string digits;
        text(digits);
        const char* const end = digits.data() + digits.size();
        const auto [stop, problem] = std::from_chars(digits.data(), end, value);
        // The whole field must be one number in range: "12x" stops too early, an empty field has
        // no digits, and "-1" is below 0.
        if (problem != std::errc() || stop != end || value < 0 || value > highest) sound = false;
    }
    // The stored count must be readable but is then dropped, as the members themselves give the
    // count: a stored 4 with three members is accepted.
    void count(int stored) { number(stored, kAny); }
    void text(std::string& value)
    {
        // Past the end the value stays as it was. For number() that is an empty string, which
        // fails, and as the last field is a number a text cut short is noticed.
        if (next < items.size()) value = items[next++];
    }

    std::vector<std::string> items;
    std::size_t next = 0;
    bool sound = true;
};

template <std::size_t kPlaces>
bool eachOnce(const Members<kPlaces>& members)
{
    // 0 is an empty place and may repeat: 4, 0, 9, 0 passes, but 4, 9, 4 does not.
    return std::ranges::all_of(
        members.places, [&](int country) { return country == 0 || std::ranges::count(members.places, country) == 1; });
}

bool isSoundGroup(const RelationGroup& group)
{
    const int target = group.relationsTarget;
    // Without a target there may be members already, but no type.
    if (target == 0) return group.relationsType == 0 && eachOnce(group.members);
    // An owning type has to agree with the target: "owned by 5" is sound only when the target is
    // 5.
    return (group.relationsType <= kAlliance || ownerOf(group.relationsType) == target) &&
           !group.members.contains(target) && eachOnce(group.members);
}

}  // namespace

std::string scenarioToText(const ScenarioEditor& scenario)
{
    Writer writer;
    fields(scenario, writer);
    return Functions::convertArrayToString2(writer.items);
}

std::optional<ScenarioEditor> scenarioFromText(std::string_view text)
{
    ScenarioEditor scenario;
    Reader reader{Functions::convertStringToArray2(text)};
    fields(scenario, reader);
    const auto isSoundAlliance = [](const ScenarioAlliance& alliance) { return eachOnce(alliance.members); };
    if (!reader.sound || !std::ranges::all_of(scenario.alliances, isSoundAlliance) ||
        !std::ranges::all_of(scenario.relationGroups, isSoundGroup)) {
        return {};
    }
    return scenario;
}

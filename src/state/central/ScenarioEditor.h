#pragma once

#include <algorithm>
#include <array>
#include <string>

/// The countries of an alliance or group. Who leaves makes a gap, which the next one fills.
template <std::size_t kPlaces>
struct Members {
    std::array<int, kPlaces> places{};  ///< a country or 0

    int count() const { return static_cast<int>(kPlaces - std::ranges::count(places, 0)); }
    bool full() const { return !contains(0); }
    bool contains(int country) const { return std::ranges::find(places, country) != places.end(); }

    void add(int country)
    {
        if (!full() && !contains(country)) *std::ranges::find(places, 0) = country;
    }
    void remove(int country) { std::replace(places.begin(), places.end(), country, 0); }

    bool operator==(const Members&) const = default;
};

/// Countries that begin on good terms with each other.
struct ScenarioAlliance {
    enum : int { kFullAlliance = 1, kPeaceOnly };

    int allianceType = 0;  ///< one that was never chosen is peace only
    std::string allianceName;
    Members<30> members;

    bool operator==(const ScenarioAlliance&) const = default;
};

/// Countries that stand to one target in the same way.
struct RelationGroup {
    int relationsType = 0;  ///< a level, or owned by the target: one of `RelationsValue`; 0 changes nothing
    int relationsTarget = 0;
    std::string relationsTxt;  ///< only travels in the slots
    Members<10> members;

    bool operator==(const RelationGroup&) const = default;
};

/// The scenario that a player puts together, and where the editor stands in it.
struct ScenarioEditor {
    static constexpr int kAlliances = 5, kGroups = 10;

    enum : int { kPickAlly = 1, kPickTarget, kPickGroupMember };

    // Numbered from 1. The editor offers so many; the others keep what they hold.
    int alliancesNumber = 0;
    std::array<ScenarioAlliance, kAlliances + 1> alliances;
    int relationsNumber = 0;
    std::array<RelationGroup, kGroups + 1> relationGroups;

    int allianceSetup = 0;   ///< the alliance that a menu or the picker acts on
    int relationsSetup = 0;  ///< the same for a group
    int typeFlagSelect = 0;  ///< what the picker is open for

    // These only travel in the slots.
    int redirectInformation = 0;
    int relationsRedirectInformation = 0;

    bool operator==(const ScenarioEditor&) const = default;
};

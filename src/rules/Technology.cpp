/*
 * Works out what research costs a country, raises its levels, and translates between an `Id` and
 * the kind and number under which the news store a purchase. `GetTechnologyCosts` fills its table
 * by asking `priceOf` about each technology. The two lists at the top serve both directions of the
 * translation, so `fromTheNews` undoes `inTheNews`. `advance` checks neither money nor the cap,
 * which leaves both to its caller.
 */
#include "rules/Technology.h"

#include <algorithm>
#include <span>

namespace Technology {

namespace {

// By their number in the news, from 1 on. One number is not in use.
constexpr std::array kCivil{kEducation, kScience,          kIndustry,    kArmyUpkeep, kWelfare,
                            kBanks,     kMilitaryIndustry, kAgriculture, kCount,      kBlackout,
                            kGasMasks,  kNuclearShelters,  kUzbekGuards, kSafeBank};
// The position is the stored number, so a new technology belongs at the end; inserting one earlier
// would change what stored news mean.
constexpr std::array kMilitary{kTroops,
                               kTanks,
                               kArtillery,
                               kAntiAir,
                               kJets,
                               kHelicopters,
                               kShips,
                               kSubmarines,
                               kBallistic,
                               kAntiBallistic,
                               kEspionage,
                               kCounterEspionage,
                               kNuclearWarHead,
                               kBiologicalWarHead,
                               kChemicalWarHead,
                               kAPCs,
                               kRobots,
                               kRobotics,
                               kSpace,
                               kEnergy,
                               kSeaInvasion,
                               kUAVs,
                               kAircraftCarriers};

std::int64_t priceOf(Id technology, const CountryBlock& country)
{
    /// Each level of science takes one percent off, in whole millions.
    const auto lessScience = [&](std::int64_t price, std::int64_t times = 1) {
        // The division comes first and drops the remainder: a price of 725 at science 10 loses 7 *
        // 10 and becomes 655. `times` multiplies only the first term.
        return price * times - price / 100 * country.TechScience;
    };
    const std::int64_t base = kAll[technology].basePrice;
    const std::int64_t people = country.Civilians;
    // This is 1 below a billion people and grows by one with each full billion: 1.4 billion give
    // 2.
    const std::int64_t peoplesNeeds = people < 100'000'000 ? 1 : people / 1'000'000'000 + 1;

    switch (technology) {
    case kEducation:
    case kAgriculture:
    case kIndustry: return lessScience(base, peoplesNeeds);
    case kBanks: return lessScience(base, peoplesNeeds + 1);
    // Welfare is `Flat` in `kAll`, so its level is multiplied in here, without help from science.
    // 25,000 rebels at level 3 cost 75 * 2 * 3 = 450.
    case kWelfare: return base * std::max<std::int64_t>(country.Rebels / 10'000, 1) * country.TechWelfare;
    case kBlackout: return lessScience(base * (country.Land / 10'000));
    case kGasMasks:
    case kNuclearShelters: return lessScience(base * (people / 50'000));
    case kUzbekGuards:
    case kSafeBank: return lessScience(base * (people / 100'000));
    default: return lessScience(base);
    }
}

}  // namespace

Prices GetTechnologyCosts(const CountryBlock& country)
{
    Prices prices;
    for (int technology = 0; technology < kCount; ++technology) {
        prices[technology] = priceOf(static_cast<Id>(technology), country);
    }
    return prices;
}

void advance(CountryBlock& country, Id technology, int levels)
{
    country.*kAll[technology].level += levels;
    if (technology == kWelfare) {
        // Must run before the rebels are cleared. A negative count adds nothing, so civilians
        // cannot shrink here.
        country.Civilians += std::max<std::int64_t>(country.Rebels, 0);
        country.Rebels = 0;
    }
}

InTheNews inTheNews(Id technology)
{
    const auto numberIn = [=](std::span<const Id> list) {
        // A technology that is not in the list yields its size plus one, which the check below
        // reads as "not civil". `kTanks` gives 15 for the 14 civil entries and so becomes number 2
        // for the army.
        return static_cast<int>(std::ranges::find(list, technology) - list.begin()) + 1;
    };
    if (numberIn(kCivil) <= std::ssize(kCivil)) return {InTheNews::kForThePeople, numberIn(kCivil)};
    return {InTheNews::kForTheArmy, numberIn(kMilitary)};
}

std::optional<Id> fromTheNews(int kind, int number)
{
    std::span<const Id> list;
    if (kind == InTheNews::kForThePeople) list = kCivil;
    if (kind == InTheNews::kForTheArmy) list = kMilitary;
    // For any other kind, `kWeapons` included, the list is still empty and every number fails. The
    // range is tested before the list is indexed.
    if (number < 1 || number > std::ssize(list) || list[number - 1] == kCount) return std::nullopt;
    return list[number - 1];
}

}  // namespace Technology

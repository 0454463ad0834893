/*
 * Prices technology and sells it to a country. quote works out levels and price from a record
 * alone; whyNotBuyTechnology and buyTechnology both use it on the freshly loaded game.X, so the
 * check and the payment agree. Callers must check before they buy.
 */
#include "actions/Research.h"

#include "actions/SetRelation.h"
#include "state/CV_Handler.h"

#include <algorithm>
#include <cassert>

using namespace Technology;

namespace {

CV_Handler& game = *CV_Handler::Instance;

/// A world mission can lift science to 100, where much would cost nothing and so could not be bought.
std::int64_t unitPrice(CountryBlock country, Id technology)
{
    constexpr int kMostScience = 99;
    // The record came by value, so the cap affects the price and not the country's real science.
    country.TechScience = std::min(country.TechScience, kMostScience);
    return GetTechnologyCosts(country)[technology];
}

/// Two technologies bring the first level of another with them.
void grantWhatFollows(CountryBlock& country, Id technology)
{
    constexpr int kEnergyForCarriers = 2;
    // Energy is sold one level at a time, so a purchase cannot jump past 2, and the equality
    // grants carriers once.
    if (technology == kEnergy && country.TechEnergy == kEnergyForCarriers) advance(country, kAircraftCarriers, 1);
    if (technology == kRobotics && kAll[kRobotics].isComplete(country)) advance(country, kRobots, 1);
}

}  // namespace

Research::Purchase Research::quote(const CountryBlock& country, Id technology, int quantity)
{
    const Facts& facts = kAll[technology];
    if (facts.isComplete(country)) return {};
    const std::int64_t price = unitPrice(country, technology);
    if (facts.protects()) return {kMonthsOfProtection, price};

    const int level = country.*facts.level;
    const bool byLevel = facts.pricing == Pricing::ByLevel;
    const bool oneByOne = technology == kEnergy || technology == kWelfare || (byLevel && level < 1);
    // A negative level counts as 0. At level 3 with a cap of 10, asking for 20 gives 7 levels;
    // priced by level, each costs 3 times the unit price, so the factor does not rise within one
    // purchase.
    const int levels = std::clamp(quantity, 0, oneByOne ? 1 : facts.cap - std::max(level, 0));
    return {levels, price * levels * (byLevel ? std::max(level, 1) : 1)};
}

std::optional<Refusal> Research::whyNotBuyTechnology(int country, Id technology, int quantity)
{
    if (!isIndependent(country)) return ErrorMessageCode::OwnCountryIsOut;
    game.getPlayingCountryDataX(country);
    const std::int64_t price = quote(game.X, technology, quantity).price;
    // A price of 0 also stands for a complete technology or a quantity below 1.
    if (price < 1 || price > game.X.Money) return ErrorMessageCode::NotEnoughMoney;
    if (technology == kWelfare && game.X.Rebels < 1) return ErrorMessageCode::NoRebels;
    return std::nullopt;
}

Research::Purchase Research::buyTechnology(int country, Id technology, int quantity)
{
    // The assertion disappears in builds with NDEBUG, and its load of game.X with it, hence the
    // load that follows.
    assert(!whyNotBuyTechnology(country, technology, quantity));
    game.getPlayingCountryDataX(country);
    const Purchase purchase = quote(game.X, technology, quantity);
    game.X.Money -= static_cast<int>(purchase.price);
    // For a protection, levels holds months, so its score is counted once and not for each month.
    game.X.Score += kAll[technology].score * (kAll[technology].protects() ? 1 : purchase.levels);
    advance(game.X, technology, purchase.levels);
    grantWhatFollows(game.X, technology);
    game.updatePlayerCountryDataX();
    return purchase;
}

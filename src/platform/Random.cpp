/*
 * Draws numbers from a seeded 64-bit engine, unless draws have been fed: `range` and `value` take
 * those first, from one shared queue, and leave the engine untouched meanwhile.
 */
#include "platform/Random.h"

#include <stdexcept>
#include <string>

Random& Random::source()
{
    static Random random;
    return random;
}

Random::Random() { seed((std::uint64_t{std::random_device{}()} << 32) | std::random_device{}()); }

void Random::seed(std::uint64_t seed)
{
    engine_.seed(seed);
    // Draws fed before a seed are dropped, so feed after seeding.
    fed_.clear();
}

void Random::feed(std::initializer_list<std::int64_t> draws) { fed_.insert(fed_.end(), draws); }

std::int64_t Random::range(std::int64_t low, std::int64_t high)
{
    // An empty range takes no fed draw.
    if (high <= low) return low;
    if (!fed_.empty()) {
        const std::int64_t draw = fed_.front();
        fed_.pop_front();
        if (draw < low || draw >= high) {
            throw std::out_of_range("fed draw " + std::to_string(draw) + " is not in " + std::to_string(low) + " to " +
                                    std::to_string(high - 1));
        }
        return draw;
    }
    // The standard distributions differ between libraries; one seed must give one world everywhere.
    const std::uint64_t span = static_cast<std::uint64_t>(high) - static_cast<std::uint64_t>(low);
    // The high 64 bits of the product scale the draw to the span: with a span of 6, an engine
    // value of 2^63 gives 3.
    const auto wide = static_cast<unsigned __int128>(engine_()) * span;
    return low + static_cast<std::int64_t>(wide >> 64);
}

float Random::value()
{
    if (!fed_.empty()) {
        const float draw = static_cast<float>(fed_.front()) / 1000.0F;
        fed_.pop_front();
        return draw;
    }
    // A float holds 24 bits exactly, so the top 24 are used; all ones give exactly 1.
    return static_cast<float>(engine_() >> 40) / static_cast<float>((1U << 24) - 1);
}

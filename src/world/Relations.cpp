#include "world/Relations.h"

#include "platform/Random.h"
#include "world/WorldData.h"

int Relations::startLevel(int first, int second)
{
    const PairLevel& pair = worldData().relations.at(first).at(second);
    if (pair.drawnUpTo == 0) return pair.level;
    return static_cast<int>(Random::source().range(pair.level, pair.drawnUpTo + 1));
}

/*
 * Reads a pair's level from the world tables, where `drawnUpTo` 0 marks a fixed one.
 */
#include "world/Relations.h"

#include "state/Functions.h"
#include "world/WorldData.h"

int Relations::startLevel(int first, int second)
{
    const PairLevel& pair = worldData().relations.at(first).at(second);
    if (pair.drawnUpTo == 0) return pair.level;
    return Functions::generateRandNum(pair.level, pair.drawnUpTo);
}

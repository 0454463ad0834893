#include "online/PlayedTurn.h"

#include "platform/DataFolder.h"

#include <iostream>
#include <map>
#include <sstream>

namespace {

/// What the disk has not taken, by player and world. It goes with the program.
std::map<std::pair<int, int>, PlayedTurn> unwritten;

std::filesystem::path fileOf(int playerID, int worldID)
{
    return dataFolder() / ("turn-" + std::to_string(playerID) + "-" + std::to_string(worldID));
}

/// The file has a value to a line, in this order.
template <class Turn, class Visit>
void values(Turn& turn, Visit visit)
{
    visit(turn.from.digest);
    visit(turn.from.gameTurnNumber);
    visit(turn.from.playerTurn);
    visit(turn.from.initiateTurn);
    visit(turn.playerSkips);
    visit(turn.playerTurn);
    visit(turn.gameTurnNumber);
    for (auto& status : turn.playerStatus) visit(status);
    visit(turn.payload);
}

}  // namespace

std::optional<PlayedTurn> PlayedTurn::kept(int playerID, int worldID)
try {
    if (const auto turn = unwritten.find({playerID, worldID}); turn != unwritten.end()) return turn->second;
    std::istringstream lines(readWholeFile(fileOf(playerID, worldID)).value_or(""));
    PlayedTurn turn{.playerID = playerID, .from = {.worldID = worldID}};
    values(turn, [&lines](auto& value) { lines >> value; });
    if (!lines || lines.eof()) return std::nullopt;  // a whole file ends its last line
    return turn;
} catch (const std::system_error& problem) {
    std::clog << problem.what() << '\n';
    return std::nullopt;
}

void PlayedTurn::keep() const
try {
    std::ostringstream lines;
    values(*this, [&lines](const auto& value) { lines << value << '\n'; });
    writeWholeFile(fileOf(playerID, from.worldID), lines.str());
    unwritten.erase({playerID, from.worldID});
} catch (const std::system_error& problem) {
    std::clog << problem.what() << '\n';
    unwritten[{playerID, from.worldID}] = *this;
}

void PlayedTurn::forget() const
{
    unwritten.erase({playerID, from.worldID});
    std::error_code ignored;  // one that stays is found to be out of date
    std::filesystem::remove(fileOf(playerID, from.worldID), ignored);
}

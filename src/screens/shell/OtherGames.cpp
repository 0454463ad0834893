#include "screens/shell/OtherGames.h"

#include "platform/Settings.h"
#include "screens/ScreenKinds.h"

#include <array>

void addOtherGames(RowList& list, const std::string& before)
{
    // In the order of their addresses, which are the settings CORVANTH_GAME_1 and so on.
    constexpr std::array kGames{"Corvanth", "Calderin", "Bresmoor", "Dovrane", "Ardvale", "Esklund", "Farrowen"};
    for (std::size_t game = 0; game < kGames.size(); ++game) {
        addLink(list, before + kGames[game], "download", setting("GAME_" + std::to_string(game + 1)));
    }
}

#include "screens/shell/OtherGames.h"

#include "platform/Machine.h"
#include "platform/Settings.h"

#include <array>

void addOtherGames(RowList& list, const std::string& before)
{
    // In the order of their addresses, which are the settings CORVANTH_GAME_1 and so on.
    constexpr std::array kGames{"Corvanth", "Calderin", "Bresmoor", "Dovrane", "Ardvale", "Esklund", "Farrowen"};
    for (std::size_t game = 0; game < kGames.size(); ++game) {
        const std::string address = setting("GAME_" + std::to_string(game + 1));
        if (!address.starts_with("https://")) continue;
        list.rows.push_back({.text = before + kGames[game], .icon = "download", .onPick = [address] {
                                 machine().device->openLink(address);
                             }});
    }
}

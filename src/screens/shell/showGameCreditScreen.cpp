/*
 * Fills a text page with the credits from an asset, followed by facts about the device that help
 * when a player reports a problem. refresh() builds all the rows anew from the asset, the device
 * and the player's id.
 */
#include "platform/Assets.h"
#include "platform/GameVersion.h"
#include "platform/Machine.h"
#include "screens/ScreenKinds.h"
#include "state/CV_Handler.h"

#include <sstream>

namespace {

const char* nameOf(Network network)
{
    switch (network) {
    case Network::None: return "not reachable";
    case Network::Mobile: return "reachable through the mobile data network";
    case Network::Local: return "reachable through a local network";
    }
    // Only a value outside the enumerators gets here. The switch has no default, so a compiler can
    // warn when a new Network lacks its text.
    return "";
}

/// Who made what, and what to tell when something does not work. It is in English everywhere.
class showGameCreditScreen : public TextPage {
    void refresh() override
    {
        title.text = "Credits";
        subtitle.text = "The world is on your table.";
        back.spoken = "GO back";

        // The later steps only append, so without this a second refresh would show everything
        // twice.
        paragraphs.rows.clear();
        std::istringstream credits(readAsset("credits.txt"));
        for (std::string line; std::getline(credits, line);) {
            // "# Music" becomes the strong row "Music", while "#Music" without the blank stays an
            // ordinary paragraph. Empty lines give no row.
            const bool heading = line.starts_with("# ");
            if (!line.empty()) paragraphs.rows.push_back({.text = heading ? line.substr(2) : line, .strong = heading});
        }

        const Device& device = *machine().device;
        const Screenful screen = device.screen();
        std::ostringstream density;
        // A stream writes a fractional density as 1.5, where std::to_string would give 1.500000.
        density << screen.density;
        paragraphs.rows.push_back({.text = "This device", .strong = true});
        paragraphs.rows.push_back({.text = "Game: Corvanth\nOperating System: " + device.system() +
                                           " - Game version: " + kGameVersion +
                                           " - PlayerID: " + std::to_string(CV_Handler::Instance->uID)});
        paragraphs.rows.push_back({.text = "Screen Metrics - ScreenHeight: " + std::to_string(screen.height) +
                                           ", ScreenWidth: " + std::to_string(screen.width)});
        paragraphs.rows.push_back({.text = "Screen Density: " + density.str()});
        paragraphs.rows.push_back({.text = "Screen Size: " + screen.mode()});
        paragraphs.rows.push_back({.text = std::string("Network Connectivity: ") + nameOf(device.network())});
    }

    void goBack() override { switchScreen(ScreenName::showGameStartScreen); }
};

const ScreenOf<showGameCreditScreen> known{ScreenName::showGameCreditScreen};

}  // namespace

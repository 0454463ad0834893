/*
 * Turns the table of links and the address of the instructions into icon rows. Each address is
 * looked up when the list is built, and a row is made only if that address passes isHttps, so an
 * unset link drops out without a gap.
 */
#include "screens/shell/CommunityLinks.h"

#include "localisation/Text.h"
#include "platform/Machine.h"
#include "platform/SafeAddress.h"
#include "platform/Settings.h"
#include "state/Functions.h"
#include "state/SaveManager.h"

#include <array>

namespace {

struct Link {
    const char* icon;
    const char* setting;
    Node spoken;
};
constexpr std::array kLinks{
    Link{"brand-facebook", "FACEBOOK", Node::give_like_title},
    Link{"brand-instagram", "INSTAGRAM", Node::give_instagram}, Link{"brand-twitter", "TWITTER", Node::give_twitter},
    Link{"brand-youtube", "YOUTUBE", Node::give_youtube}, Link{"brand-tiktok", "TIKTOK", Node::noText}};

void add(std::vector<Row>& links, const char* icon, const std::string& spoken, const std::string& address)
{
    if (!isHttps(address)) return;
    // The address is captured by copy, because the row is used after this call has ended.
    links.push_back({.icon = icon, .onPick = [address] { machine().device->openLink(address); }, .spoken = spoken});
}

}  // namespace

std::vector<Row> communityLinks(int showings)
{
    // With the default of 8, a login count of 7 gives an empty list and 8 gives the links.
    if (SaveManager::PlayerSettings().login < showings) return {};
    std::vector<Row> links;
    for (const Link& link : kLinks) {
        add(links, link.icon, link.spoken == Node::noText ? "Visit Our TikTok Channel" : shown(link.spoken),
            setting(link.setting));
    }
    add(links, "help-circle", shown(Node::information), Functions::gameInformationURL());
    return links;
}

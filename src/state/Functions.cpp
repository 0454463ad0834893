/*
 * Helpers used across the game: random whole numbers, texts for amounts, dates and lists, resets
 * of shared values, and two web addresses. The number formats read the static digitSeparator and
 * decimalSign, so changing either affects every later text. The resets and the referral link work
 * on CV_Handler::Instance, which has to be set before they are called.
 */
#include "state/Functions.h"

#include "platform/Random.h"
#include "platform/Settings.h"
#include "state/CV_Handler.h"
#include "state/Database.h"
#include "state/SaveManager.h"

#include <algorithm>
#include <cassert>
#include <cmath>
#include <cstdlib>
#include <limits>
#include <random>

namespace {

constexpr int kFirstYear = 2031;

}  // namespace

int Functions::generateRandNum(int numMin, int numMax)
{
    // The check disappears in builds that define NDEBUG, so callers have to keep the order
    // themselves.
    assert(numMin <= numMax && "the smaller bound comes first");
    // Adding 1 makes numMax itself a possible result. The sum is done in 64 bits because the
    // largest int plus 1 would overflow.
    return static_cast<int>(Random::source().range(numMin, std::int64_t{numMax} + 1));
}

int Functions::generateNum(int numMax, int numMin) { return generateRandNum(numMin, numMax); }

std::int64_t Functions::generateNumLong(std::int64_t numMax, std::int64_t numMin)
{
    constexpr auto kMost = std::numeric_limits<int>::max();
    // A bound fits if it survives the trip to int and back unchanged.
    const auto fits = [](std::int64_t bound) { return bound == static_cast<int>(bound); };
    // A lower bound that does not fit becomes 0 and an upper one the largest int. For a maximum of
    // 5000000000 and a minimum of 10, the draw is from 10 to 2147483647.
    return generateRandNum(fits(numMin) ? static_cast<int>(numMin) : 0,
                           fits(numMax) ? static_cast<int>(numMax) : kMost);
}

std::string Functions::digitSeparator = ",";
std::string Functions::decimalSign = ".";

std::string Functions::getFormatedAmount(int amount) { return getFormatedAmountLong(amount); }

std::string Functions::getFormatedAmountLong(std::int64_t amount)
{
    std::string text = std::to_string(amount);
    const std::ptrdiff_t first = amount < 0 ? 1 : 0;
    // Runs from right to left, so an insertion does not shift the places still to come. It stops
    // before the first digit: -123456 gets a separator at place 4 and becomes -123,456, and place
    // 1, right after the sign, gets none.
    for (std::ptrdiff_t place = std::ssize(text) - 3; place > first; place -= 3) text.insert(place, digitSeparator);
    return text;
}

std::string Functions::getFormatedTenths(int tenths)
{
    const int size = std::abs(tenths);
    // The sign is written separately because the whole part can be 0 and would lose it: -5 gives
    // -0.5.
    return (tenths < 0 ? "-" : "") + getFormatedAmount(size / 10) + decimalSign + std::to_string(size % 10);
}

std::string Functions::showGameDate(int turnsNumber)
{
    const int months = turnsNumber - 1;
    // Turn 12 gives 12/2031. Turn 14 is 13 months after the start, so the month is 13 % 12 + 1 = 2
    // and the year 2031 + 1, written 2/2032.
    return std::to_string(months % 12 + 1) + "/" + std::to_string(kFirstYear + months / 12);
}

std::string Functions::convertArrayToString2(const std::vector<std::string>& items)
{
    std::string text;
    for (const std::string& item : items) {
        // Compares addresses and not contents, so a later item equal to the first still gets its
        // comma: two items "a" give "a,a".
        if (&item != &items.front()) text += ',';
        text += item;
    }
    return text;
}

std::vector<std::string> Functions::convertStringToArray2(std::string_view text)
{
    std::vector<std::string> items;
    while (true) {
        const std::size_t comma = text.find(',');
        // Added before the test for the end, so the piece after the last comma is kept too. Empty
        // pieces count: "1,,3" gives three items, and an empty text gives one empty item, not an
        // empty list.
        items.emplace_back(text.substr(0, comma));
        if (comma == std::string_view::npos) return items;
        text.remove_prefix(comma + 1);
    }
}

void Functions::resetMultiplayerData()
{
    CV_Handler& game = *CV_Handler::Instance;
    game.selectedDifficultyDone = game.AIPlayersSelect = 0;
    game.playersPlaying = game.playerTurn = game.gameTurnNumber = game.gameTurnTime = 0;
    for (Seat& seat : game.seat) seat.countrySelect = seat.playerStatus = seat.playerScore = 0;
}

void Functions::resetCustomParameters()
{
    CV_Handler& game = *CV_Handler::Instance;
    std::fill(std::begin(game.custom), std::end(game.custom), 0);
    // An existing row is updated. Otherwise the table is emptied before the new row goes in, since
    // it may hold rows under other ids than the one getSandboxData looks for.
    if (game.db->getSandboxData()) {
        game.updateSandBoxInformation();
    } else {
        game.db->deleteSandbox();
        game.addSandBoxInformation();
    }
}

std::string Functions::AndroidIdRetriever()
{
    // A reference, so the digits appended below land directly in the profile.
    std::string& id = SaveManager::SaveData().deviceID;
    if (id.empty()) {
        // Not from the game's own chance, which a visit of the start screen must leave alone.
        std::random_device chance;
        // Sixteen hexadecimal digits, one per draw.
        for (int n = 0; n < 16; ++n) id += "0123456789abcdef"[chance() % 16];
    }
    return id;
}

namespace {

/// Languages that have instructions of their own, by the name of their page.
constexpr std::pair<int, const char*> kInstructions[] = {
    {2, "arb"},     {3, "heb"},        {4, "spa"},   {5, "tur"},       {6, "vit"},   {7, "rus"},
    {8, "ind"},     {9, "rom"},        {10, "fra"},  {11, "german"},   {12, "dut"},  {13, "ita"},
    {14, "por"},    {15, "chinese_s"}, {16, "ban"},  {17, "slovak"},   {18, "per"},  {19, "greek"},
    {20, "polish"}, {21, "chinese_t"}, {22, "urdu"}, {23, "georgian"}, {25, "serb"}, {28, "czech"},
    {35, "thai"},   {37, "hindi"}};

}  // namespace

std::string Functions::gameInformationURL()
{
    const int language = SaveManager::PlayerSettings().langID;
    const auto page = std::find_if(std::begin(kInstructions), std::end(kInstructions),
                                   [=](const auto& entry) { return entry.first == language; });
    // Languages without an entry, such as 24, get the English page; 5 leads to
    // instructions_mobile_tur.html.
    const char* name = page == std::end(kInstructions) ? "eng" : page->second;
    return setting("INSTRUCTIONS") + "instructions_mobile_" + name + ".html";
}

std::string Functions::buildReferralURL()
{
    const std::string home = setting("HOME_PAGE");
    const int uID = CV_Handler::Instance->uID;
    // Without a user id of at least 1 the plain home page is returned, and without a home page the
    // result stays empty instead of being a bare query.
    if (uID < 1 || home.empty()) return home;
    return home + "?utm_source=" + std::to_string(uID) + "&utm_campaign=referralInvite&gameID=1";
}

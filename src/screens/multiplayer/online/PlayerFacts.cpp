/*
 * Turns the record of an online player into labelled texts for lists and profiles. `tell` picks
 * the label and formats the value of a single fact; `factsOf` and `factLine` both go through it,
 * so a fact reads the same in a row of figures as in a line of text. `playerRow` builds on
 * `factsOf` with a fixed choice of facts. Nothing is kept between calls.
 */
#include "screens/multiplayer/online/PlayerFacts.h"

#include "localisation/Text.h"
#include "online/Labels.h"
#include "state/Functions.h"

namespace {

// A fact before it is made ready for the screen; the callers of `tell` still have to pass both
// parts through `shown`.
struct Told {
    Node label;
    Piece value;
};

Told amount(Node label, int value) { return {label, Functions::getFormatedAmount(value)}; }

// Below 2 hours a fixed text stands in place of a number, so 0 and 1 read the same; 2 is the first
// value to be counted.
std::string awayFor(int hours)
{
    return hours < 2 ? text(Node::MULTIPL30) : words({Functions::getFormatedAmount(hours), Node::MULTIPL31});
}

// Any other status, `kAsksThePlayer` included, gives `Node::none`.
Node friendship(int status)
{
    using namespace FriendStatus;
    return status == kFriends ? Node::GAMEUPDATE1349 : status == kRequested ? Node::GAMEUPDATE1348 : Node::none;
}

Told tell(const OnlinePlayer& player, Fact fact)
{
    switch (fact) {
    case Fact::ID: return {Node::MULTIPL190, player.playerID};
    case Fact::Wins: return amount(Node::MULTIPL191, player.playerWins);
    case Fact::Draws: return amount(Node::GAMEUPDATE1273, player.playerDraws);
    case Fact::Losses: return amount(Node::MULTIPL192, player.playerLosts);
    case Fact::Rank: return amount(Node::MULTIPL194, player.playerRank);
    case Fact::Skill: return {Node::GAMEUPDATE1347, Multiplayer::getSkills(player.playerScore)};
    case Fact::Reputation: return {Node::GAMEUPDATE1332, Multiplayer::getReputation(player.playerReputation)};
    case Fact::ReputationInPoints:
        return {Node::GAMEUPDATE1332, words({Multiplayer::getReputation(player.playerReputation), "(",
                                             Functions::getFormatedAmount(player.playerReputation), ")"})};
    case Fact::AwayFor: return {Node::GAMEUPDATE1330, awayFor(player.playerInLobby)};
    case Fact::Language: return {Node::leader_language, Language::getLanguageText(player.playerLanguage)};
    case Fact::Home: return {Node::MULTIPL202, Multiplayer::CountryTextOnline(player.playerFromCountry)};
    case Fact::Friends: return amount(Node::MULTIPL187, player.playerNumFriends);
    case Fact::Friendship: return {Node::GAMEUPDATE1331, friendship(player.playerAreFriends)};
    }
    // Each enumerator returns above, so only a value outside of `Fact` gets here.
    return {Node::noText, ""};
}

}  // namespace

std::vector<Figure> factsOf(const OnlinePlayer& player, std::initializer_list<Fact> facts)
{
    std::vector<Figure> figures;
    // The figures come out in the order of `facts`, which thus sets the order on the screen.
    for (const Fact fact : facts) {
        const auto [label, value] = tell(player, fact);
        figures.push_back({.value = shown(value), .label = shown(label)});
    }
    return figures;
}

std::string factLine(const OnlinePlayer& player, Fact fact)
{
    const auto [label, value] = tell(player, fact);
    return shown(labelled(label, value));
}

Row playerRow(const OnlinePlayer& player)
{
    using enum Fact;
    return {.id = player.playerID,
            .text = shown(typed(player.nickname)),
            .detail = shown(Multiplayer::CountryTextOnline(player.playerFromCountry)),
            .picture = Multiplayer::CountryLeaderImageOnline(player.playerFromCountry),
            .figures = factsOf(player, {Rank, Wins, Losses, Draws, Skill, Reputation, AwayFor, Friendship})};
}

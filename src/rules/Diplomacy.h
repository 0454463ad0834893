#pragma once

#include <string>

/// What countries do to each other short of war operations, and what it does to their relations. Only the operations on
/// relations with the whole world store rows; the others change those at hand.
namespace Diplomacy {

enum Action {
    kProposeCeaseFire = 1,
    kDeclareWar,
    kThreaten,
    kImproveRelations,
    kSignPeace,
    kSignAlliance,
    kCancelAlliance,
    kBreakPeace,
    kSourRelations,
    kSendMoney,
};

/// Answers to a proposal of a cease fire.
enum CeaseFire { kRefused, kAccepted, kAsked };  // a human is asked, and answers later

/// What an action costs in millions; money sent is not counted.
int price(int relationsOP);

/// The outcome of an action. Its names are those of the central state where the callers keep it.
struct Outcome {
    int RPlayerIDX;
    int MoneyX;
    int RPlayerIDY;
    int MoneyY;
    int opRelationsImprove = 0;  // levels that a gift won
    int opCeaseFireData = 0;
    int opThreatenData = 0;  // 1 when the threat worked
    int updateDB = 1;        // 0 when the two were at war already and no row is to be stored
    int ScoreX = 0;
};

/// An action of a player: pays for it and draws how it ends. Needs the rows of X and Y and the blockades at hand, and
/// leaves changed copies there for the caller to store. A human in a game of several people (`checkIfHumanAction`)
/// decides on a proposal later: then relations stay as they are.
Outcome PlayerUpdateDiplomacy(int rCountryIDX, int rMoneyX, int rScoreX, int sendingMoneyAmount, int rCountryIDY,
                              int rMoneyY, int relationsOP, bool checkIfHumanAction, int typeOfGamePlaying);

/// An action whose end is known, free of charge. `opCeaseFireData` is the answer: 1 accepts a cease fire, 0 any other
/// proposal. `opRelationsImprove` is what a gift wins when its own draw wins nothing. X's row is at hand as X with
/// `typeCheck` 1, else as T.
Outcome RelationsUpdate(int rCountryIDX, int rMoneyX, int rCountryIDY, int rMoneyY, int relationsOP,
                        int opRelationsImprove, int opCeaseFireData, int opThreatenData, int totalPrice,
                        bool checkIfHumanAction, int typeCheck);

/// The whole world thinks worse of an attacker, and the attacker of the world. The attacker's row is at hand as X
/// afterwards.
void lowerRelations(int attackingID, int decreaseBy);

/// The whole world thinks better of a country, by 3, 5 or 10 levels; the last ends no war. Its row is at hand as X
/// afterwards.
void quickImproveRelations(int targetID, int improveBy);

/// Sets how two countries stand to each other. The target's row is at hand as Y afterwards, the other one as Z.
void quickUpdateRelations(int countryIDGet, int targetIDGet, int changeTo);

std::string DiplomacyLevelText(int levelID);  // with the owner of a country that is owned
std::string DiplomacyTypeText(int levelID);

}  // namespace Diplomacy

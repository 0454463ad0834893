#pragma once

/// How the computer players act in this month, by the difficulty or the sandbox's values.
struct ComputerSettings {
    int vPlayerID;  ///< the country that they leave to the person who passed the turn

    // Shares of their money, in percent.
    int BudgetDefense, BudgetEconomy, BudgetResearch, BudgetRelations, BudgetSpies;

    // What they do to other countries: each is the highest roll of 1000 that leads to it.
    int RelationsChanceForWar;
    int RelationsChanceForThreaten;
    int RelationsChanceForImprove;
    int RelationsChanceForSignPeace;
    int RelationsChanceForSignAlliance;
    int RelationsChanceForCancelAlliance;
    int RelationsChanceForBreakPeace;
    int RelationsChanceForSourRelations;
    int RelationsChanceForSendMoney;
    int RelationsChanceForSendMilitaryAid;
    int RelationsChanceForMilitaryAssistance;
    int RelationsChanceForAskForHelp;
    int RelationsChanceForGiveIndependence;

    double ConqueredMoneyPerCivX;  ///< millions that each person of a conquered country brings in
};

#pragma once

#include "state/SharedArray.h"

/// A border row split by what stands there, each with one number per neighbour.
struct BorderSlot {
    int CID;              // 0 when the last load found no row
    IntArray BorderData;  // the stored row itself
    IntArray BorderCountryID, BTroopsCountry, BTanksCountry, BArtilleryCountry, BAPCCountry, BRobotsCountry;
};

/// What goes on between countries. Of each row there are the id and a copy to work on, which changes nothing until it
/// is stored.
struct OperationRows {
    int WOPPlayerID;
    IntArray WarCIDX;  // attacked this turn

    int SOPPlayerID;
    IntArray SpyCIDX;  // spied on this turn

    int RAPlayerID;
    IntArray relationsAID;  // diplomacy actions of this turn

    int ROPPlayerIDX;
    IntArray relationsCIDX;  // turns until lent forces come home

    int IPlayerIDX, IPlayerIDY;
    IntArray InvadeCountryIDX, InvadeCountryIDY;  // landings

    IntArray BlockadeData;  // the stored row itself
    IntArray BlockadeCountry;

    BorderSlot bordersX, bordersY;  // of the acting country and of its target

    int RZombies, totalZombiesCountries;
    IntArray zombiesData, zombiesID;

    // Rows that the steps of a turn and of a new game work on.
    IntArray WarBallisticCID;    // missiles fired at a country this turn
    IntArray CheckActivePlayer;  // 1 for a country in play
};

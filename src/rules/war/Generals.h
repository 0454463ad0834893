#pragma once

/// The generals, in the order in which the player chooses from them.
namespace Generals {
enum : int {
    kOkoro = 1,
    kNakai,
    kBrandt,
    kAdeyi,
    kQuispe,
    kLindqvist,
    kMwangi,
    kAzari,
    kKowal,
    kDorji,
    kHolm,
    kRiis,
    kFerrante,
    kDiallo,
    kCostas,
    kThuy,
    kCastell,
    kNovak,
    kMensah,
    kKeola,
    kSantoro,
    kBatbayar,
    kRourke,
    kLarsen,

    kGenerals = kLarsen,
};
}

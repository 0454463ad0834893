#pragma once

#include "localisation/Node.h"
#include "state/records/NewsRecords.h"

/// What a country asks a human player for, as its news row keeps it until the answer.
enum class Proposal { None, CeaseFire = 2, BetterRelations, Peace, Alliance };

/// Other rows may hold the same number for something else, so what was done decides as well.
inline Proposal proposalOf(const TblRelationsNews& news)
{
    constexpr struct {
        int RelationsOP;
        Proposal proposal;
    } kProposals[] = {
        {1, Proposal::CeaseFire}, {4, Proposal::BetterRelations}, {5, Proposal::Peace}, {6, Proposal::Alliance}};
    for (const auto& [RelationsOP, proposal] : kProposals) {
        if (news.RelationsOP == RelationsOP && news.RelationsData[1] == static_cast<int>(proposal)) return proposal;
    }
    return Proposal::None;
}

inline Node textOf(Proposal proposal)
{
    switch (proposal) {
    case Proposal::CeaseFire: return Node::relations_cease_fire;
    case Proposal::BetterRelations: return Node::relations_option3;
    case Proposal::Peace: return Node::relations_option4;
    case Proposal::Alliance: return Node::relations_option6;
    default: return Node::noText;
    }
}

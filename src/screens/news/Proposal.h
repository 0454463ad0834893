/*
 * Looks up the text for what a proposal asks; a value without a case of its own gives
 * Node::noText, so callers need no check beforehand.
 */
#pragma once

#include "localisation/Node.h"
#include "rules/Diplomacy.h"

/// What a country asks a person for.
inline Node textOf(Diplomacy::Proposal proposal)
{
    switch (proposal) {
    case Diplomacy::kCeaseFireProposed: return Node::relations_cease_fire;
    case Diplomacy::kBetterRelationsProposed: return Node::relations_option3;
    case Diplomacy::kPeaceProposed: return Node::relations_option4;
    case Diplomacy::kAllianceProposed: return Node::relations_option6;
    default: return Node::noText;
    }
}

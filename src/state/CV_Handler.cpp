/*
 * Creates the central state and clears it, wholly or in part.
 */
#include "state/CV_Handler.h"

#include "state/Database.h"

CV_Handler::CV_Handler() : CentralValues(), db(new Database) {}

CV_Handler* CV_Handler::create() { return new CV_Handler; }

void CV_Handler::reset() { static_cast<CentralValues&>(*this) = CentralValues(); }

void CV_Handler::forgetChoices()
{
    // Choices not named here fall back to their defaults.
    static_cast<PlayerChoices&>(*this) = {.technology = severalPeople() ? TechnologyChoice{} : technology};
}

#pragma once

/// The secret services.
namespace PassTurnSpyStart {

/// A computer player sends up to three missions to countries that it is on bad terms with.
void run(int country);

}  // namespace PassTurnSpyStart

#pragma once

/// The month of one country.
namespace PassTurnStart {

/// Does it still stand, what befalls it, how it grows and earns; then a computer player spends its money.
void run(int country);

}  // namespace PassTurnStart

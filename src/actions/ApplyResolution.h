#pragma once

/// Does to the target what a passed resolution demands. An arms embargo and a call for spies do nothing now: they are
/// heeded while they are in force. `person` has cast the first vote and is not asked for aid. Gives the millions of aid
/// or the number of new rebels, where there are such.
int applyResolution(int type, int target, int person);

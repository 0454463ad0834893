#pragma once

#include "state/Functions.h"

/// From 1 to the highest, each as likely as any other.
inline int roll(int highest) { return Functions::generateRandNum(1, highest); }

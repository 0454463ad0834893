#pragma once

#include "screens/Screens.h"

/// A screen as what it is, for the functions beside it that hand it something before they open it.
template <class T>
T& screenNamed(ScreenName name)
{
    return dynamic_cast<T&>(Screens::running().get(name));
}

#pragma once

#include "map/CountryShape.h"

#include <array>
#include <cstdint>
#include <string>
#include <string_view>

// The land's colours: each country's own, made calm, so that the map holds together and names can be read on it.

/// "#rrggbb"; anything else gives no colour at all, (0, 0, 0, 0).
Colour SetColorBasedOnHex(std::string_view HexColorCode);

/// The way back, for whoever shows colours of the map elsewhere.
std::string hexOf(const Colour& colour);

/// Red, green, blue and alpha from 0 to 255.
std::array<std::uint8_t, 4> bytesOf(const Colour& colour);

/// `dark` for the four strong colours that take light names.
Colour calmColour(const Colour& colour, bool dark);

/// The player's own lands stand out, in the same hue.
Colour brightColour(const Colour& colour);

/// Dark land takes light names.
bool isDark(const Colour& colour);

#include "map/MapColours.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdio>

namespace {

// OKLCH: lightness, chroma and hue as the eye judges them.
struct Tone {
    float lightness;
    float chroma;
    float hue;
};

float toLinear(float part) { return part <= 0.04045f ? part / 12.92f : std::pow((part + 0.055f) / 1.055f, 2.4f); }

float fromLinear(float part)
{
    part = std::clamp(part, 0.0f, 1.0f);
    return part <= 0.0031308f ? part * 12.92f : 1.055f * std::pow(part, 1 / 2.4f) - 0.055f;
}

Tone toneOf(const Colour& colour)
{
    const float r = toLinear(colour.red), g = toLinear(colour.green), b = toLinear(colour.blue);
    const float l = std::cbrt(0.4122214708f * r + 0.5363325363f * g + 0.0514459929f * b);
    const float m = std::cbrt(0.2119034982f * r + 0.6806995451f * g + 0.1073969566f * b);
    const float s = std::cbrt(0.0883024619f * r + 0.2817188376f * g + 0.6299787005f * b);
    const float a = 1.9779984951f * l - 2.4285922050f * m + 0.4505937099f * s;
    const float c = 0.0259040371f * l + 0.7827717662f * m - 0.8086757660f * s;
    return {0.2104542553f * l + 0.7936177850f * m - 0.0040720468f * s, std::hypot(a, c), std::atan2(c, a)};
}

Colour colourOf(const Tone& tone)
{
    const float a = tone.chroma * std::cos(tone.hue), b = tone.chroma * std::sin(tone.hue);
    const auto cube = [](float x) { return x * x * x; };
    const float l = cube(tone.lightness + 0.3963377774f * a + 0.2158037573f * b);
    const float m = cube(tone.lightness - 0.1055613458f * a - 0.0638541728f * b);
    const float s = cube(tone.lightness - 0.0894841775f * a - 1.2914855480f * b);
    return {fromLinear(4.0767416621f * l - 3.3077115913f * m + 0.2309699292f * s),
            fromLinear(-1.2684380046f * l + 2.6097574011f * m - 0.3413193965f * s),
            fromLinear(-0.0041960863f * l - 0.7034186147f * m + 1.7076147010f * s), 1};
}

}  // namespace

Colour SetColorBasedOnHex(std::string_view HexColorCode)
{
    unsigned value = 0;
    const char* end = HexColorCode.data() + HexColorCode.size();
    if (HexColorCode.size() != 7 || HexColorCode[0] != '#') return {};
    if (const auto [rest, error] = std::from_chars(HexColorCode.data() + 1, end, value, 16);
        error != std::errc{} || rest != end)
        return {};
    const auto part = [value](int shift) { return static_cast<float>(value >> shift & 0xff) / 255.0f; };
    return {part(16), part(8), part(0), 1};
}

std::array<std::uint8_t, 4> bytesOf(const Colour& colour)
{
    const auto byte = [](float part) { return static_cast<std::uint8_t>(std::lround(part * 255)); };
    return {byte(colour.red), byte(colour.green), byte(colour.blue), byte(colour.alpha)};
}

std::string hexOf(const Colour& colour)
{
    const auto bytes = bytesOf(colour);
    char text[8];
    std::snprintf(text, sizeof text, "#%02X%02X%02X", bytes[0], bytes[1], bytes[2]);
    return text;
}

Colour calmColour(const Colour& colour, bool dark)
{
    const Tone tone = toneOf(colour);
    if (dark) return colourOf({0.53f, std::min(0.095f, 0.55f * tone.chroma), tone.hue});
    return colourOf({0.62f + 0.17f * tone.lightness, std::min(0.08f, 0.6f * tone.chroma), tone.hue});
}

Colour brightColour(const Colour& colour) { return colourOf({0.80f, 0.12f, toneOf(colour).hue}); }

bool isDark(const Colour& colour) { return toneOf(colour).lightness < 0.58f; }

/*
 * Expands the screen list into a table of names and one of numbers, both indexed by the enum
 * value, and keeps one set of flags for each screen.
 */
#include "platform/ScreenNames.h"

#include <array>

namespace {

constexpr auto kScreens = static_cast<std::size_t>(ScreenName::Count);

// "None" fills index 0, which the list does not cover; without it each name would move one screen
// down.
constexpr std::array<std::string_view, kScreens> kNames{"None",
#define CORVANTH_NAME(name, number) #name,
                                                        CORVANTH_SCREENS(CORVANTH_NAME)
#undef CORVANTH_NAME
};

constexpr std::array<int, kScreens> kNumbers{0,
#define CORVANTH_NUMBER(name, number) number,
                                             CORVANTH_SCREENS(CORVANTH_NUMBER)
#undef CORVANTH_NUMBER
};

}  // namespace

std::string_view toString(ScreenName screen) { return kNames.at(static_cast<std::size_t>(screen)); }

int screenNumber(ScreenName screen) { return kNumbers.at(static_cast<std::size_t>(screen)); }

ScreenFlags& flagsOf(ScreenName screen)
{
    static std::array<ScreenFlags, kScreens> flags;
    return flags.at(static_cast<std::size_t>(screen));
}

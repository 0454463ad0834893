#pragma once

/// As players see it.
inline constexpr const char* kGameVersion = "4.9.7";

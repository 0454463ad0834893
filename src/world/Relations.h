#pragma once

/// How countries stand to each other before a game begins.
namespace Relations {

/// The start level of two countries, 2 cease fire to 10 alliance, the same from either side. Four pairs stand between
/// two levels and draw one at every call.
int startLevel(int first, int second);

}  // namespace Relations

#pragma once

/// Switches the spoken labels on or off. It says so itself: whoever needs them may not see it.
void switchScreenReader();

/// Whether one of its keys, A and F1, has gone down.
bool screenReaderKeyPressed();

#pragma once

/// Makes the shipped fonts known, so that all languages look the same on every machine.
void loadFonts();

#pragma once

/// Opens the form of a new world. Only the sandbox's values are chosen already, as they were last stored.
void setUpNewWorld();

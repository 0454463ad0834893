#pragma once

// Short ready-made messages between those who share the device. Whose turn it is reads and writes them.
void readMessages();
void writeMessageTo(int country);

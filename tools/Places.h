#pragma once

// What the build tells the programs alone: it writes them, and every source of a program sees them.
extern const char ORVO_ASSETS[];  // what lies under assets/
extern const char ORVO_FONTS[];   // the distribution's fonts, by file name
extern const bool ORVO_TOOLS;     // whether the game offers the developers' tools

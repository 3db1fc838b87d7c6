#pragma once

// The folders of the game's files, for the programs alone: the build writes them, and every source of a program sees them.
extern const char ORVO_ASSETS[];  // what lies under assets/
extern const char ORVO_FONTS[];   // the distribution's fonts, by file name

/*
 * Resets the settings to their defaults before loading, so that a repeated load doesn't build on
 * old values.
 */
#include "game/GameDatabase/Settings.h"

namespace Kelvane::Orvo {

void Settings::LoadSettings() {
    userSettingsData = {};
    userSettingsData.LoadSettings();
}

}  // namespace Kelvane::Orvo

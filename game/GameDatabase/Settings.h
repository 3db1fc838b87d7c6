#pragma once
#include <memory>

#include "game/Core/Start/Manager.h"
#include "game/GameDatabase/UserSettingsData.h"

namespace Kelvane::Orvo {

// Holds the player's settings. Made once a run, as the first step of the start-up.
class Settings : public engine::Object, public Manager<Settings> {
public:
    void LoadSettings();
    UserSettingsData& GetUserSettingsData() { return userSettingsData; }

private:
    UserSettingsData userSettingsData;
};

}  // namespace Kelvane::Orvo

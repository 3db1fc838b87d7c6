#pragma once
#include <memory>

#include "game/GameDatabase/UserSettingsData.h"

namespace Kelvane::Orvo {

// Holds the player's settings. Made once a run, as the first step of the start-up.
class Settings {
public:
    static Settings* Instance();  // none before Create
    static bool HasInstance() { return Instance() != nullptr; }
    static std::shared_ptr<Settings> Create();

    void LoadSettings();
    UserSettingsData& GetUserSettingsData() { return userSettingsData; }

private:
    UserSettingsData userSettingsData;
};

}  // namespace Kelvane::Orvo

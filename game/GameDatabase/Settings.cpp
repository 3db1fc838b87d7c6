#include "game/GameDatabase/Settings.h"

#include "engine/core/PerRun.h"

namespace Kelvane::Orvo {

static engine::PerRun<std::shared_ptr<Settings>> instance;

Settings* Settings::Instance() { return instance->get(); }

std::shared_ptr<Settings> Settings::Create() {
    instance = std::make_shared<Settings>();
    return *instance;
}

void Settings::LoadSettings() {
    userSettingsData = {};
    userSettingsData.LoadSettings();
}

}  // namespace Kelvane::Orvo

#pragma once
#include "game/Core/Start/Manager.h"
#include "game/GameDatabase/SegmentedSettingsConfig.h"

namespace Kelvane::Orvo {

// The settings that suit the device. What it answers never changes.
class SettingsProvider : public engine::Object, public Manager<SettingsProvider> {
public:
    static constexpr const char* SEGMENTED_SETTINGS_CONFIG_PATH = "SegmentedSettingsConfig";
    static constexpr const char* DEFAULT_SETTING = "Medium";  // for a device of no known kind

    // Reads the file that comes with the game. False, with an error line, when it is missing or broken; then all settings are empty.
    [[nodiscard]] bool Initialize();

    const SegmentSettings& GetDeviceSpecificSettings() const;
    const SegmentSettings& GetSettingsByName(std::string_view segmentName) const;  // or the default ones, with an error line
    const SegmentSettings& GetDefaultSettings() const { return loadedConfig.defaultSettings; }

private:
    SegmentedSettingsConfig loadedConfig;
};

}  // namespace Kelvane::Orvo

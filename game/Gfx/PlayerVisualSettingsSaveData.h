#pragma once
#include <string>

#include "game/Gfx/QualitySettingsTypes.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class QualitySettings;

// The player's choice of how much the pictures may cost.
struct PlayerVisualSettingsSaveData final : SaveData<Whose::Player, QualitySettings, PlayerVisualSettingsSaveData> {
    REFLECTED;
    QualityLevel qualityLevel{};

    std::string SAVE_PATH() const override;
    PlayerVisualSettingsSaveData& CompileSaveData(QualitySettings& settings);
};

}  // namespace Kelvane::Orvo

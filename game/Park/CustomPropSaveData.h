#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class CustomProp;

struct PropFireworkSaveData {
    REFLECTED;
    float emitStep = 0, totalSteps = 0;
    bool isParticlesColorCustomizable = false;
    int32_t saveStep = 0;                                                                 // how fast it fires
    std::vector<engine::Color> saveColors = std::vector<engine::Color>(3, {0, 0, 0, 0});  // of its emitters
    std::string id;                                                                       // of the entity, as a number
    std::vector<int32_t> excitementBonus;
};

// How the player set the fireworks of the park.
struct CustomPropSaveData final : SaveData<CustomProp, CustomPropSaveData> {
    REFLECTED;
    std::vector<PropFireworkSaveData> fireworkDataList;

    std::string SAVE_PATH() const override;
    bool IsPrivate() const override { return false; }
    CustomPropSaveData& CompileSaveData(CustomProp& prop);
};

}  // namespace Kelvane::Orvo

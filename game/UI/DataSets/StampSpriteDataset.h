/*
 * Pairs card rarities with the paths of their stamp pictures and offers one set of them for the
 * whole run.
 */
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

struct StampSpriteData {
    REFLECTED;
    CardRarityEnum cardRarity{};
    std::string spritePath;
    std::shared_ptr<engine::Picture> StampSprite() const;
};

// The picture of the stamp of each card rarity.
class StampSpriteDataset final : public engine::Asset {
public:
    REFLECTED;
    static constexpr const char* STAMP_SPRITE_DATASET_PATH = "DataSets/StampSpriteDataset";
    static const StampSpriteDataset& GetLoadedDataSet();
    // The entry lives in stampSpriteDataList, so the pointer must not be kept past a change of
    // that list.
    const StampSpriteData* GetStampSpriteData(CardRarityEnum cardRarity) const;  // or none

    std::vector<StampSpriteData> stampSpriteDataList;
};

}  // namespace Kelvane::Orvo

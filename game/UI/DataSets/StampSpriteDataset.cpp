/*
 * Finds the stamp picture of a card rarity. The data set is copied from the loaded asset once in a
 * run, and its entries keep paths from which the pictures are loaded on demand.
 */
#include "game/UI/DataSets/StampSpriteDataset.h"

#include "engine/render/Picture.h"
#include "engine/resources/DataAsset.h"
#include "game/UI/DataSets/LoadedDataSet.h"

namespace Kelvane::Orvo {

REFLECT(StampSpriteData, cardRarity, spritePath)
REFLECT_NAME(StampSpriteData, spritePath, "stampSprite")
REFLECT(StampSpriteDataset, stampSpriteDataList)

static const bool registered = engine::RegisterDataAsset<StampSpriteDataset>();
static engine::PerRun<std::shared_ptr<StampSpriteDataset>> loadedDataSet;

std::shared_ptr<engine::Picture> StampSpriteData::StampSprite() const { return engine::Assets::Load<engine::Picture>(spritePath); }

const StampSpriteDataset& StampSpriteDataset::GetLoadedDataSet() { return GetLoadedCopy(loadedDataSet, STAMP_SPRITE_DATASET_PATH); }

const StampSpriteData* StampSpriteDataset::GetStampSpriteData(CardRarityEnum cardRarity) const {
    // Searches from the front, so the first of two entries for a rarity counts; null comes with a
    // logged error.
    return FindEntry(stampSpriteDataList, &StampSpriteData::cardRarity, cardRarity,
                     "[StampSpriteDataset] - No StampSpriteData for cardRarity ");
}

}  // namespace Kelvane::Orvo

/*
 * Turns the list of seasons and picture paths into a map of loaded pictures, built anew at each
 * call.
 */
#include "game/UI/DataSets/SeasonalSpriteDataset.h"

#include "engine/render/Picture.h"
#include "engine/resources/DataAsset.h"

namespace Kelvane::Orvo {

REFLECT(SeasonalSpriteDataset::Item, season, sprite)
REFLECT(SeasonalSpriteDataset, dataset)
static const bool registered = engine::RegisterDataAsset<SeasonalSpriteDataset>();

std::map<FilterEnum, std::shared_ptr<engine::Picture>> SeasonalSpriteDataset::GetData() const {
    std::map<FilterEnum, std::shared_ptr<engine::Picture>> sprites;
    // emplace keeps the first picture of a season that is listed twice, though the second is
    // loaded as well.
    for (const Item& item : dataset) sprites.emplace(item.season, engine::Assets::Load<engine::Picture>(item.sprite));
    return sprites;
}

}  // namespace Kelvane::Orvo

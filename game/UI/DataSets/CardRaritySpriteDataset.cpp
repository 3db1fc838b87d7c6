/*
 * Turns the list of rarities and picture paths into a map, loading the pictures anew on each call.
 */
#include "game/UI/DataSets/CardRaritySpriteDataset.h"

#include "engine/render/Picture.h"
#include "engine/resources/DataAsset.h"

namespace Kelvane::Orvo {

REFLECT(CardRaritySpriteDataset::Item, rarity, sprite)
REFLECT(CardRaritySpriteDataset, dataset)
static const bool registered = engine::RegisterDataAsset<CardRaritySpriteDataset>();

std::map<CardRarityEnum, std::shared_ptr<engine::Picture>> CardRaritySpriteDataset::GetData() const {
    std::map<CardRarityEnum, std::shared_ptr<engine::Picture>> sprites;
    // The first entry of a rarity wins; the picture of a second one is loaded but dropped.
    for (const Item& item : dataset) sprites.emplace(item.rarity, engine::Assets::Load<engine::Picture>(item.sprite));
    return sprites;
}

}  // namespace Kelvane::Orvo

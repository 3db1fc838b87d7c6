/*
 * Shows the stamp of a rarity on the image it is given; a rarity without an entry leaves the image
 * as it is.
 */
#include "game/UI/DataSets/StampSpriteSwapper.h"

#include "game/UI/DataSets/StampSpriteDataset.h"

namespace Kelvane::Orvo {

REFLECT(StampSpriteSwapper, stampImageComponent)

void StampSpriteSwapper::UpdateSpriteBasedOnRarity(CardRarityEnum cardRarity) {
    const StampSpriteData* const data = StampSpriteDataset::GetLoadedDataSet().GetStampSpriteData(cardRarity);
    if (data && stampImageComponent) stampImageComponent->SetPicture(data->StampSprite());
}

}  // namespace Kelvane::Orvo

/*
 * Picks a flip sound by the card's rarity and plays it through SoundManager::Play, which does
 * nothing while there is no manager.
 */
#include "game/Sound/CardSounds.h"

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

void PlayCardSound(CardRarityEnum rarity) {
    switch (rarity) {
        case CardRarityEnum::Rare:
            return SoundManager::Play(&SoundBank::FlippedCardRare);
        case CardRarityEnum::Epic:
            return SoundManager::Play(&SoundBank::FlippedCardEpic);
        case CardRarityEnum::Legendary:
        case CardRarityEnum::Special:
            return SoundManager::Play(&SoundBank::FlippedCardLegendary);
        // Any rarity without a case of its own gets the common sound.
        default:
            SoundManager::Play(&SoundBank::FlippedCardCommon);
    }
}

}  // namespace Kelvane::Orvo

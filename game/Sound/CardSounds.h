#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

enum class CardRarityEnum : int32_t;

void PlayCardSound(CardRarityEnum rarity);  // one was bought: the rarer, the grander

}  // namespace Kelvane::Orvo

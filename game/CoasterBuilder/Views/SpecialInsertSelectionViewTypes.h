#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What the player chooses from.
enum class ViewCardType : int32_t { SPECIAL_INSERTS, TRAIN_MODIFIERS, STATION_MODIFIERS };

}  // namespace Kelvane::Orvo

#pragma once
#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

// One type of card that another type influences. A type has a row for each.
struct InfluencedCardTypesData {
    REFLECTED;
    CardTypeEnum cardType{}, Influences{};
};

}  // namespace Kelvane::Orvo

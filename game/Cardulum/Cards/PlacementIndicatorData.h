#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Simulation/InfluenceSystemTypes.h"

namespace Kelvane::Orvo {

enum class StatEnum : int32_t;

// What the text above an influenced entity tells.
enum class ToolTipTextTypeEnum : int32_t { None, Coverage, Decoration, Excitement, Revenue, Durability, CorporationCoins, NauseaReduction };

// What is shown while an entity of a card is being placed.
struct PlacementIndicatorData {
    REFLECTED;
    std::string identificationName;  // the card's
    int32_t id = 0;
    PlacementIndicatorTypeEnum placementIndicatorType{};
    ToolTipTextTypeEnum toolTipTextType{};
    StatEnum statToDisplay{};
    std::string icon;
    bool hasThemeOrSeasonBonus = false, hasAdditionalIncludes = false;
    CardTypeEnum cardType1{}, cardType2{}, cardType3{}, cardType4{};  // also influenced
};

}  // namespace Kelvane::Orvo

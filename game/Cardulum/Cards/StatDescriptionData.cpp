#include "game/Cardulum/Cards/StatDescriptionData.h"

#include "engine/core/Text.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/Start/SystemManager.h"

REFLECT(Kelvane::Orvo::BaseStatDescription, stat, name, sprite, description)
REFLECT(Kelvane::Orvo::StatDescriptionData, statKey, descriptionWaterPark, parameters, affectedCardID, statFormat, displayOrder,
        isShownByBricks, hasSeasonalDescription, hasValueDescription, hasNameDescription)
REFLECT_BASE(Kelvane::Orvo::StatDescriptionData, Kelvane::Orvo::BaseStatDescription)
REFLECT_ROW(Kelvane::Orvo::StatDescriptionData, .table = "StatDescription")
REFLECT(Kelvane::Orvo::SeasonalStatDescription, season)
REFLECT_BASE(Kelvane::Orvo::SeasonalStatDescription, Kelvane::Orvo::BaseStatDescription)
REFLECT_ROW(Kelvane::Orvo::SeasonalStatDescription, .table = "SeasonalStatDescription")
REFLECT(Kelvane::Orvo::ValueStatDescription, statValue)
REFLECT_BASE(Kelvane::Orvo::ValueStatDescription, Kelvane::Orvo::BaseStatDescription)
REFLECT_ROW(Kelvane::Orvo::ValueStatDescription, .table = "ValueStatDescription")
REFLECT(Kelvane::Orvo::NameStatDescription, identificationName)
REFLECT_BASE(Kelvane::Orvo::NameStatDescription, Kelvane::Orvo::BaseStatDescription)
REFLECT_ROW(Kelvane::Orvo::NameStatDescription, .table = "NameStatDescription")

namespace Kelvane::Orvo {

void StatDescriptionData::AfterRead() { parsedParameters = engine::Split(parameters, ","); }

const std::string& StatDescriptionData::GetDescription() const {
    return SystemManager::IsPlayingWaterPark() && !descriptionWaterPark.empty() ? descriptionWaterPark : description;
}

bool StatDescriptionData::ShouldStatDisplayZero(const BaseCardData* card, StatEnum stat) {
    if (stat == StatEnum::MaxLengthBonus) return dynamic_cast<const CoasterBaseSetData*>(card) != nullptr;
    if (stat != StatEnum::Nausea || !card) return false;
    switch (card->cardType) {
        case CardTypeEnum::Blueprint:
        case CardTypeEnum::BYO:
        case CardTypeEnum::FlatRide:
        case CardTypeEnum::Station:
            return true;
        default:
            return false;
    }
}

}  // namespace Kelvane::Orvo

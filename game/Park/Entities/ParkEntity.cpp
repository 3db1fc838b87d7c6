#include "game/Park/Entities/ParkEntity.h"

#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool ParkEntity::TryGetStatValue(StatEnum stat, int32_t& value) const {
    NOT_BUILT_YET("the stats of entities: the card's alone");
    value = 0;
    return card && card->TryGetStatValue(stat, card->GetLevel(), value);
}
bool ParkEntity::HasDurability() const { return card && card->HasStatValue(StatEnum::Durability); }
bool ParkEntity::Serves(CoverageTypeEnum type) const {
    if (!card) return false;
    const std::vector<CoverageTypeEnum> types = card->CoverageType();
    return std::ranges::count(types, type) > 0;
}
int32_t ParkEntity::CountPlaced(const BaseCardData&) {
    NOT_BUILT_YET("the entities of parks: none stands");
    return 0;
}
void ParkEntity::RefreshPlaced(const BaseCardData&) { NOT_BUILT_YET("what an upgrade changes in the park"); }
void ParkEntity::UpdateUnderbuildingWorldBlocks(const ParkEntity&, bool) { NOT_BUILT_YET("the tiles below entities"); }

}  // namespace Kelvane::Orvo

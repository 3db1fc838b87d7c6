#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Object.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Simulation/SimulationTypes.h"

namespace Kelvane::Orvo {

class ParkEntityConstruction;
struct BaseCardData;

// Something that stands in the park, made from a card.
class ParkEntity final : public engine::Object {
public:
    std::shared_ptr<BaseCardData> card;  // or none
    std::shared_ptr<ParkEntityConstruction> parkEntityConstruction;
    bool hasPathTextureBase = false;

    // The entity's own value, with all that its bricks and others change.
    bool TryGetStatValue(StatEnum stat, int32_t& value) const;
    bool HasDurability() const;
    // The services that the card counts for
    bool IsBathroom() const { return Serves(CoverageTypeEnum::Bathroom); }
    bool IsInfoBooth() const { return Serves(CoverageTypeEnum::Infobooth); }
    bool IsJanitor() const { return Serves(CoverageTypeEnum::Janitor); }
    bool IsMaintenance() const { return Serves(CoverageTypeEnum::Maintenance); }

    // Of the entities that stand in the open park and were made from a card
    static int32_t CountPlaced(const BaseCardData& card);
    static void RefreshPlaced(const BaseCardData& card);  // the card is better now

    // Lays the tiles below it: as paths, or as its card wants them.
    static void UpdateUnderbuildingWorldBlocks(const ParkEntity& entity, bool isApplyingCardValue);

private:
    bool Serves(CoverageTypeEnum type) const;
};

}  // namespace Kelvane::Orvo

#pragma once
#include "engine/core/DateTime.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Experts/ParkExpertTypes.h"

namespace Kelvane::Orvo {

// An expert to hire for a while. Times are minutes, by card level.
struct ParkExpert : BaseCardData {
    REFLECTED;
    static constexpr const char* STICKER_ICONS_RESOURCE_PATH = "Items/ParkExperts/Sticker/";

    ExpertIdEnum expertId{};
    std::string locTypeId;
    std::vector<int32_t> statModifierIds;  // -1 for none
    std::vector<int32_t> duration, cooldown, activationCost;
    int32_t effectDisplayPriority = 0;
    std::string effectDisplayColor;  // not used: see EffectDisplayColor

    int32_t ActivationCost() const;  // of an owned card whose level has one
    int32_t EffectDisplayPriority() const { return effectDisplayPriority; }
    static engine::Color EffectDisplayColor() { return {0, 1, 0, 1}; }
    const std::vector<int32_t>& GetStatModifierIds() const { return statModifierIds; }
    std::string GetStickerResourcePath() const;
    // The level at which the expert is hired for so long, give or take a minute.
    bool TryGetLevelBasedOnDuration(engine::TimeSpan hiringDuration, int32_t& level) const;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

}  // namespace Kelvane::Orvo

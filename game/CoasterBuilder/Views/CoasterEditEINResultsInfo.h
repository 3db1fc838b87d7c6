#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Object.h"
#include "game/CoasterBuilder/Track/TrackLayoutParameters.h"

namespace Kelvane::Orvo {

class ParkEntity;
enum class StatEnum : int32_t;

// What the ratings of a tested coaster are made of, beside those that it had before.
struct CoasterEditEINResultsInfo {
    struct Rating {
        int32_t baseSet = 0, specialInserts = 0, design = 0, legendary = 0;  // each what it adds
        int32_t total = 0;                                                   // as guests see it
        int32_t previous = 0;

        // How far it has come at each step of the results screen.
        int32_t GetBaseStepValue() const { return baseSet; }
        int32_t GetSpecialInsertStepValue() const { return baseSet + specialInserts; }
        int32_t GetDesignStepValue() const { return GetSpecialInsertStepValue() + design; }
        int32_t GetLegendaryStepValue() const { return GetDesignStepValue() + legendary; }
    };

    // `previous` of the three ratings is the caller's.
    CoasterEditEINResultsInfo(const ParkEntity& coaster, const TrackLayoutParameters& layout);
    static std::string NameOfRating(StatEnum stat, int32_t value);  // "High", in the player's language
    bool HasSpecialInserts() const { return specialInsertsCount > 0; }
    bool HasLegendaryModifiers() const { return excitement.legendary || intensity.legendary || nausea.legendary; }
    bool HasPreviousResults() const { return excitement.previous || intensity.previous || nausea.previous; }

    engine::Ref<const ParkEntity> coaster;
    TrackLayoutParameters layout;
    Rating excitement, intensity, nausea;
    int32_t specialInsertsCount = 0;
    int32_t coasterLength = 0, coasterMaxLength = 0;
    int32_t capacity = 0;
};

}  // namespace Kelvane::Orvo

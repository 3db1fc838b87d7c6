/*
 * Runs a stat's value through the park-wide bonuses of the active experts. The float version does
 * the work, and the integer version wraps it. The manager keeps no values of its own: experts and
 * their levels are asked for on each call, so a change among them shows at the next one.
 */
#include "game/Park/GlobalStatsManager.h"

#include <cmath>

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Park/ParkStartUp.h"

namespace Kelvane::Orvo {

// Registered during static initialization; the variable exists to carry the call.
static const bool made = ParkStartUp::Add(ParkStage::SceneLoaded, 25, Parks::All, [](ParkManager&) { GlobalStatsManager::Create(); });

// One after the other, each on what the one before has left.
float GlobalStatsManager::ApplyGlobalExpertModification(float statValue, StatEnum stat) const {
    const ExpertsManager* const experts = ExpertsManager::Instance();
    // Without an experts manager the value passes through unchanged.
    if (!experts) return statValue;
    // Bonuses compound in the order of the experts: two increases of 10 percent turn 100 into 110
    // and then 121.
    for (const auto& expert : experts->GetActiveExperts())
        for (const auto& modifier : ExpertsManager::GetExpertStatModifiers(*expert))
            if (modifier->isGlobalParkBonus && modifier->affectedStat == stat)
                statValue = ApplyModification(modifier->modificationType, statValue, modifier->GetModifier(expert->GetLevel()));
    return statValue;
}
int32_t GlobalStatsManager::ApplyGlobalExpertModification(int32_t statValue, StatEnum stat) const {
    // Converted once at the end, so fractions between two bonuses are kept.
    return engine::ToInteger<int32_t>(ApplyGlobalExpertModification(static_cast<float>(statValue), stat));
}

float GlobalStatsManager::ApplyModification(ModificationTypeEnum modificationType, float statValue, int32_t modificationValue) {
    const auto by = static_cast<float>(modificationValue);
    switch (modificationType) {
        case ModificationTypeEnum::Addition:
            return statValue + by;
        case ModificationTypeEnum::Subtraction:
            return statValue - by;
        case ModificationTypeEnum::Multiplication:
            return by * statValue;
        case ModificationTypeEnum::Division:
            // A zero divisor leaves the value as it is, whereas StatStates::ApplyModification
            // answers 0.
            return by == 0 ? statValue : statValue / by;
        case ModificationTypeEnum::IncreaseByPercentage:
            // Only the increase is rounded up: 12.5 with 10 percent gains 2, not 1.25, and becomes
            // 14.5.
            return statValue + std::ceil(by * statValue / 100);
        default:
            return statValue;
    }
}

}  // namespace Kelvane::Orvo

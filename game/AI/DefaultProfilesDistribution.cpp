#include "game/AI/DefaultProfilesDistribution.h"

#include "engine/core/Random.h"
#include "game/AI/PeepGenerationData.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Simulation/SimulationData.h"

namespace Kelvane::Orvo {

namespace {

// The row in whose share of the weights the roll lies. Beyond them all it is the last one that has a share; none only without any.
template <class Row, class Weight>
std::shared_ptr<const Row> Draw(float roll, Weight weightOf) {
    const TableRows<Row> rows = SystemManager::Instance()->GameDataProvider().template GetInstances<Row>();
    std::shared_ptr<const Row> drawn;
    float sum = 0;
    for (size_t i = 0; i < rows.size() && (!drawn || roll > sum); ++i) {
        const float weight = weightOf(rows[i]);
        if (weight <= 0) continue;
        sum += weight;
        drawn = rows.Row(i);
    }
    return drawn;
}

}  // namespace

PeepProfile DefaultProfilesDistribution::GetPeepGenerationData() {
    PeepProfile profile;
    engine::Random& random = engine::Random::Shared();
    if (const auto row = Draw<PeepGenerationProfileData>(100 * RandomNumberGenerator::Range(0.f, 1.f),
                                                         [](const PeepGenerationProfileData& r) { return r.profileWeight; }))
        profile.peepCategory = PeepCategory(row->profileValue);
    // The bonuses up to 1 are their own weights, and come to 1.2 together.
    if (const auto row = Draw<RidePriceRatioBonusData>(1.2f * random.FloatValueWithOne(), [](const RidePriceRatioBonusData& r) {
            return r.priceRatioBonus > 1 ? 0 : r.priceRatioBonus;
        }))
        profile.priceRatioTolerance = row->priceRatioBonus;
    if (const auto row = Draw<PeepGenerationFoodPreferenceData>(100 * random.FloatValueWithOne(),
                                                                [](const PeepGenerationFoodPreferenceData& r) { return r.foodPrefWeight; }))
        profile.foodPreference = row->foodPrefValue;
    return profile;
}

}  // namespace Kelvane::Orvo

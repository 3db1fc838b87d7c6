/*
 * Keeps a guest's three needs between -1 and 100 and ranks them by urgency, so that its behaviour
 * can ask which card types to look for first. Changes pass through SetNeedsToValues, which clamps
 * them and then ranks anew; the type getters only read that ranking.
 */
#include "game/AI/Needs.h"

#include <algorithm>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

Needs::Needs() {
    needsTable[static_cast<size_t>(NeedType::Fun)].relatedEntityTypes = {CardTypeEnum::BYO, CardTypeEnum::FlatRide, CardTypeEnum::Shop};
    needsTable[static_cast<size_t>(NeedType::Satiety)].relatedEntityTypes = {CardTypeEnum::Resto};
    needsTable[static_cast<size_t>(NeedType::Hygiene)].relatedEntityTypes = {CardTypeEnum::Utilities};
}

void Needs::SetNeedsToValues(const Values& values) {
    const auto set = [&](NeedType type, float value) {
        needsTable[static_cast<size_t>(type)].percentage = std::clamp(value, Need::MIN_NEED_VALUE, Need::MAX_NEED_VALUE);
    };
    set(NeedType::Fun, values.fun);
    set(NeedType::Hygiene, values.hygiene);
    set(NeedType::Satiety, values.satiety);
    UpdateMaxMinMiddleValues();
}

void Needs::AddValuesToNeeds(const Values& values) {
    SetNeedsToValues({.fun = Fun() + values.fun, .hygiene = Hygiene() + values.hygiene, .satiety = Satiety() + values.satiety});
}

// A weighted mean: fun 80, hygiene 50 and satiety 20 with weights 2, 1, 1 and a sum of 4 give
// 57.5. The divisor is at least 1, and the clamp hides that a need may stand at -1.
float Needs::GetSatisfaction() const {
    const auto weights = SimulationParameters::GetPeepSatisfactionWeightData();
    const float sum = Fun() * static_cast<float>(weights->funSatisfactionWeight) +
                      Hygiene() * static_cast<float>(weights->hygieneSatisfactionWeight) +
                      Satiety() * static_cast<float>(weights->satietySatisfactionWeight);
    return std::clamp(sum / static_cast<float>(std::max(1, weights->sumSatisfactionWeight)), 0.f, 100.f);
}

void Needs::UpdateMaxMinMiddleValues() {
    const auto thresholds = SimulationParameters::GetPeepNeedThresholdData();
    std::array order{NeedType::Fun, NeedType::Satiety, NeedType::Hygiene};
    // Stable, so equal needs keep the order fun, satiety, hygiene.
    std::stable_sort(order.begin(), order.end(), [this](NeedType a, NeedType b) { return Of(a).percentage < Of(b).percentage; });
    // With fun 80, satiety 60, hygiene 40 and both thresholds 30, hygiene first yields to satiety,
    // then satiety trades places with fun: fun, hygiene, satiety. The checks must run in this
    // order.
    if (order[0] == NeedType::Hygiene && Hygiene() >= thresholds->hygiene) std::swap(order[0], order[1]);
    if (order[0] == NeedType::Satiety && Satiety() >= thresholds->food)
        std::iter_swap(order.begin(), std::ranges::find(order, NeedType::Fun));
    minNeed = order[0], middleNeed = order[1], maxNeed = order[2];
}

}  // namespace Kelvane::Orvo

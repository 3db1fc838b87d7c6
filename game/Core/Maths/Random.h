#pragma once
#include <cstdint>
#include <functional>

#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/core/Random.h"

// Draws by weight.
namespace Kelvane::Orvo::Random {

// In 64 bits: the weights of many cards may add up to more than 32 hold.
template <class Collection, class WeightSelector>
int64_t GetTotalWeightOfElements(const Collection& collection, const WeightSelector& weightSelector) {
    int64_t total = 0;
    for (const auto& element : collection) total += std::invoke(weightSelector, element);
    return total;
}

// An element, each as likely as its share of all weights; the first one when all weights are 0. None, with an error line, when there is
// nothing to draw from. The answer points into the collection.
template <class Collection, class WeightSelector>
auto GetRandomWeightedElement(Collection& collection, const WeightSelector& weightSelector) -> decltype(&*std::begin(collection)) {
    const int64_t total = GetTotalWeightOfElements(collection, weightSelector);
    const auto drawn = engine::ToInteger<int64_t>(engine::Random::Shared().Value() * static_cast<double>(total));
    int64_t reached = 0;
    for (auto& element : collection) {
        reached += std::invoke(weightSelector, element);
        if (reached > drawn || total == 0) return &element;
    }
    engine::LogError("[Random] - Something went wrong in Weighted Random function");
    return nullptr;
}

}  // namespace Kelvane::Orvo::Random

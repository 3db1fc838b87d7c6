#pragma once
#include <algorithm>
#include <cstdint>

namespace Kelvane::Orvo {

// What the buildings of a park offer, beside the most that its cards allow.
struct ParkStatistics {
    // Of all that was placed
    float currentToiletCapacity = 0, currentRestoCapacity = 0, currentRideCapacity = 0, currentShopCapacity = 0;
    float maxToiletCapacity = 0, maxRestoCapacity = 0, maxRideCapacity = 0, maxShopCapacity = 0;
    // Only of what has a way to the entrance
    float currentRideFun = 0, currentShopFun = 0, currentFood = 0;
    float maxRideFun = 0, maxShopFun = 0, maxFood = 0;
    float currentNauseaTotal = 0, currentDegradeHygieneTotal = 0, currentImproveHygieneTotal = 0;
    int32_t nauseaAndHygieneCounter = 0;  // the buildings behind these three
    float currentDecorationBonus = 0;
    int32_t influenceableRideCount = 0;

    float GetCurrentParkCapacity() const {
        return currentToiletCapacity + currentRestoCapacity + currentRideCapacity + currentShopCapacity;
    }
    float GetParkMaxCapacity() const { return maxToiletCapacity + maxRestoCapacity + maxRideCapacity + maxShopCapacity; }
    float GetAverageNauseaAndHygiene() const {
        const float sum = currentNauseaTotal + currentDegradeHygieneTotal - currentImproveHygieneTotal;
        return nauseaAndHygieneCounter ? std::max(0.f, sum) / static_cast<float>(nauseaAndHygieneCounter) / 100 : 0;
    }
    float GetAverageDecorationValue() const {
        return influenceableRideCount ? currentDecorationBonus / static_cast<float>(influenceableRideCount) / 100 : 0;
    }
};

}  // namespace Kelvane::Orvo

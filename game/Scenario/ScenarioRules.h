#pragma once
#include <cstdint>
#include <map>

namespace Kelvane::Orvo {

enum class CardStatEnum : int32_t;
struct ScenarioData;

// What is different in a scenario's park. Its row names these twists, with a value for each.
struct ScenarioRules {
    static ScenarioRules Of(const ScenarioData& scenario);  // a name that is no twist is logged and changes nothing

    bool canBuildPaths = true, canChangeEntitiesPrice = true, forceFreeRides = false, unbreakableRides = false;
    int32_t limitedPathAmount = 0;            // path tiles that may be built; 0: as many as the player likes
    std::map<CardStatEnum, float> cardStats;  // factors on these stats of all cards, while the park is open
};

}  // namespace Kelvane::Orvo

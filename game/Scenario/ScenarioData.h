#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Player/RewardTypes.h"
#include "game/Scenario/ScenarioManagerTypes.h"

namespace Kelvane::Orvo {

// A scenario: its texts, park, cards and twists, and three goals with up to three criteria each.
struct ScenarioData {
    REFLECTED;
    bool isIn = false;
    std::string identificationName, locNameID, locDescID, locExtendedDescID, seasonal;
    int32_t duration = 0;
    std::string layout, startingCardSet;
    std::vector<std::string> twist;
    std::vector<float> twistValue;
    std::vector<std::string> completionReward, goal1Criteria, goal2Criteria, goal3Criteria;
    std::vector<int32_t> goal1Value, goal2Value, goal3Value, goal1SecondValue, goal2SecondValue, goal3SecondValue;
    std::vector<std::string> rewardGoal1, rewardGoal2, rewardGoal3;
};

// The park value of a medal, in millions.
struct ScenarioMedalsValue {
    REFLECTED;
    int32_t tiers = 0, parkValue = 0;
    static constexpr uint64_t ParkValueMultiplier = 1'000'000;
};

// The text of a goal's criterion.
struct ScenarioObjectiveLoc {
    REFLECTED;
    std::string criteria, locId;
};

// What a scenario's twist does to one type of card.
struct ScenarioCardTypeSpecificTwistData {
    REFLECTED;
    std::string scenarioIdentificationName;
    TwistEnum scenarioTwistEnum{};
    CardTypeEnum affectedCardType{};
    float twistValue = 0;
};

// The factor on a kind of scenario reward for VIPs.
struct ScenarioVIPRewardBonusData {
    REFLECTED;
    RewardTypeEnum type{};
    float bonus = 0;
};

}  // namespace Kelvane::Orvo

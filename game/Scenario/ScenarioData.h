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

    const std::vector<std::string>& GetGoalRewards(size_t goal) const {
        return goal == 0 ? rewardGoal1 : goal == 1 ? rewardGoal2 : rewardGoal3;
    }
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

// A part of a scenario's park on which nothing can be built, from one corner tile to the other, both inside, and the scenery that stands
// there: a model's name. ScenarioLandBlocker.cpp lays them when the park opens, tinted with its surroundings while the player builds.
struct ScenarioLandBlockerData {
    REFLECTED;
    std::string landBlockerName;
    int32_t bottomLeftXIndex = 0, bottomLeftYIndex = 0, topRightXIndex = 0, topRightYIndex = 0;
};

// What can be researched in a scenario's park: for tickets, or for coins where they are 0.
struct ScenarioResearchTable {
    REFLECTED;
    std::string title, image;  // a localization key and a picture's path
    int32_t coin = 0, ticket = 0;
    int32_t duration = 0;  // minutes
    std::string cardPackId;
};

// How many minutes of a research the subscription saves, and how many a video.
struct ScenarioResearchParam {
    REFLECTED;
    int32_t VIPTimeReduced = 0, skipTimeReduced = 0;
};

}  // namespace Kelvane::Orvo

#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Core/Start/FeatureTypes.h"
#include "game/Missions/MissionTypes.h"
#include "game/Player/Reward.h"

namespace Kelvane::Orvo {

// A mission as its designer wrote it. The corporations' challenge has rows of its own, with stars as their reward.
struct MissionTable {
    REFLECTED;
    std::string missionId;               // of rows that differ only by a number behind it, any may take over another one's saved mission
    int32_t minLevel = 0, maxLevel = 0;  // of the player; -1: no highest
    int32_t timer = 0;                   // in minutes, until another mission takes its place. Those of the tutorial stay
    int32_t completeCost = 0;            // in tickets; 0: money does not help
    std::string locId, icon;             // the picture's path
    ObjectiveEnum objective{};
    // The range of the target; its kind says of what, mostly steps, and what the second one means
    int32_t minObjective1 = 0, maxObjective1 = 0, minObjective2 = 0, maxObjective2 = 0;
    int32_t roundObjective = 0;                 // targets are multiples of it
    std::vector<std::string> customParameters;  // tags that a card must have to count; empty ones are passed over
    int32_t xp = 0, coin = 0, ticket = 0;
    std::string cardPackId;
    std::string setSpecific;         // the one card, type of cards or building that it is about: then the target is 1
    std::string nextMissionTrigger;  // of the tutorial: the mission that follows it
    bool isTutorial = false;
    FeatureEnum feature{};

    bool IsOpenTo(int32_t playerLevel) const;  // and its feature is on
    Reward GetReward() const;                  // as it stands here
};

// Scales the targets of an objective for one kind of cards.
struct MissionParamTable {
    REFLECTED;
    ObjectiveEnum objective{};
    std::string param;
    float objectiveRatio = 1;
};

// How many missions there are at a time: the smaller number until the player has the level or has finished the lesson.
struct MissionConfiguration {
    REFLECTED;
    int32_t disableTutorialMissionsAbovePlayerLevel = 0;
    int32_t activeMissionCountMin = 0, activeMissionCountMax = 0;
    int32_t increaseActiveMissionCountStartingAtTutoSequence = 0, increaseActiveMissionCountStartingAtPlayerLevel = 0;
};

}  // namespace Kelvane::Orvo

#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/core/Object.h"
#include "game/Core/Maths/Point.h"
#include "game/Scenario/ScenarioGoal.h"
#include "game/Scenario/ScenarioManagerTypes.h"
#include "game/Scenario/ScenarioRules.h"

namespace Kelvane::Orvo {

enum class LandmarkMarkerEnum : int32_t;
struct ScenarioData;

// One run through a scenario: since when it goes, the rules of its park, and how far its goals have come. ScenarioManager begins, saves and
// ends it; nobody else changes it.
class Scenario final : public engine::Object {
public:
    Scenario() = default;
    // The first `wonGoals` goals were won in an earlier run: they stay won, and pay nothing again.
    Scenario(ScenarioType scenario, std::shared_ptr<const ScenarioData> row, int32_t wonGoals);
    static std::vector<ScenarioGoal> MakeGoals(const ScenarioData& row, int32_t wonGoals);  // also to show a scenario that is not played

    ScenarioType id = ScenarioType::None;
    std::shared_ptr<const ScenarioData> data;
    std::string IdentificationName;  // by which its tables and saves are found
    ScenarioRules rules;
    ScenarioStatus status = ScenarioStatus::Idle;
    bool isNew = false;           // begun just now: its park begins with what it is about
    bool isEarlyClaimed = false;  // the player has ended it
    std::optional<engine::DateTime> startTime;
    std::vector<ScenarioGoal> goals;
    int32_t coinsGathered = 0;  // in its park, for the goals that ask for it

    Point GetLevelSize() const;                                            // of its park, in tiles
    int32_t LimitedPathAmount() const { return rules.limitedPathAmount; }  // 0 or less: no limit
    bool IsLandmarkAvailable(LandmarkMarkerEnum landmark) const;

    std::optional<engine::DateTime> EndTime() const;
    std::optional<double> DaysSinceStart() const;  // fractional days of game time; none before it
    int32_t CountWonGoals() const;                 // from the first one on, up to one that is still open

    // Looks at the open park. A goal is reached when all that it asks for holds and the one before it is reached; from then on it is looked
    // at no more. True when anything is new.
    bool MeasureGoals();
};

}  // namespace Kelvane::Orvo

#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"
#include "game/Scenario/ScenarioManagerTypes.h"

namespace Kelvane::Orvo {

class Scenario;
enum class LandmarkMarkerEnum : int32_t;

// Owns the scenarios: separate parks with goals and medals of their own.
class ScenarioManager final : public engine::Object, public Manager<ScenarioManager> {
public:
    std::shared_ptr<Scenario> currentScenario;  // or none
    void StartScenario(ScenarioType scenario);  // makes it the current one, and the account's active one
    // While a scenario is being played, or none.
    static std::shared_ptr<Scenario> GetPlayedScenario();
    static bool AreRidesUnbreakable();
    static void SetGatherCoinsAmountGoal(uint64_t /*collected*/) {}  // in the park and at its entrance, for the scenario's goal
    static bool CanBuildPaths();                                     // true outside a scenario
    static bool ValidatePathBuilding();                              // the same, and tells the player when not
    static bool IsCurrentScenarioCompleted();
    static bool CanChangeEntitiesPrice();                          // true outside a scenario
    static bool ForceFreeRides();                                  // false outside a scenario
    static bool IsLandmarkAvailable(LandmarkMarkerEnum landmark);  // what the played scenario has around its park; outside of one all are
    engine::CallbackList<> onScenarioEnded;  // its time is over, or all goals are reached: the park editor puts down what is in hand

    // The name of the scenario that is current, by which its tables and saves are found. Empty without one.
    static std::string GetCurrentScenarioIdentificationName();
};

}  // namespace Kelvane::Orvo

#pragma once
#include <memory>
#include <string>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"
#include "game/Scenario/ScenarioManagerTypes.h"

namespace Kelvane::Orvo {

class Scenario;

// Owns the scenarios: separate parks with goals and medals of their own.
class ScenarioManager final : public engine::Object, public Manager<ScenarioManager> {
public:
    std::shared_ptr<Scenario> currentScenario;  // or none
    void StartScenario(ScenarioType scenario);  // makes it the current one
    // While a scenario is being played, or none.
    static std::shared_ptr<Scenario> GetPlayedScenario();
    static bool AreRidesUnbreakable();

    // The name of the scenario that is current, by which its tables and saves are found. Empty without one.
    static std::string GetCurrentScenarioIdentificationName();
};

}  // namespace Kelvane::Orvo

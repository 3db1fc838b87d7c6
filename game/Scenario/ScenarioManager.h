#pragma once
#include <string>

#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Owns the scenarios: separate parks with goals and medals of their own.
class ScenarioManager final : public engine::Object {
public:
    // The name of the scenario that is current, by which its tables and saves are found. Empty without one.
    static std::string GetCurrentScenarioIdentificationName();
};

}  // namespace Kelvane::Orvo

#pragma once
#include "game/GameDatabase/PathTransformingProvider.h"

namespace Kelvane::Orvo {

// The tables that all scenarios share in place of the general ones.
class ScenarioCommonDataProvider final : public PathTransformingProvider {
public:
    ScenarioCommonDataProvider() : PathTransformingProvider([](std::string_view key) { return Join("JSONFilesScenario/Scenario", key); }) {}
};

// The tables of the scenario that is current when they are asked for.
class ScenarioSpecificDataProvider final : public PathTransformingProvider {
public:
    ScenarioSpecificDataProvider();
};

}  // namespace Kelvane::Orvo

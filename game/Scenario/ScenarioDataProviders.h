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

// The tables that the water park has in place of the general ones.
class WaterParkDataProvider final : public PathTransformingProvider {
public:
    WaterParkDataProvider() : PathTransformingProvider([](std::string_view key) { return Join("JSONFilesWP", key); }) {}
};

}  // namespace Kelvane::Orvo

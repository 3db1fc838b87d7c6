#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The parts of a park's loading that the bar adds up.
enum class LoadingBarStep : int32_t {
    SystemManagerInit,
    SystemInit,
    SceneLoading,
    EntityPreloadAsync,
    EntityPreloadFlush,
    ParkInit,
    EntityLoading,
    CoverageUpdateEntities,
    CoverageUpdateWorld,
    CoasterLoading
};

}  // namespace Kelvane::Orvo

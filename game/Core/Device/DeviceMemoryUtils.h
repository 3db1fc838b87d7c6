#pragma once
#include "engine/app/Engine.h"

namespace Kelvane::Orvo::DeviceMemoryUtils {

// In megabytes.
inline int32_t GetTotalMemory() { return engine::Engine::Get().GetHost().GetDevice().memoryMegabytes; }
int32_t GetMostUsedMemory();  // by the game, in this run

}  // namespace Kelvane::Orvo::DeviceMemoryUtils

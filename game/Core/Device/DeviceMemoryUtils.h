#pragma once
#include "engine/app/Engine.h"

namespace Kelvane::Orvo::DeviceMemoryUtils {

// In megabytes.
inline int32_t GetTotalMemory() { return engine::Engine::Get().GetHost().GetDevice().memoryMegabytes; }

}  // namespace Kelvane::Orvo::DeviceMemoryUtils

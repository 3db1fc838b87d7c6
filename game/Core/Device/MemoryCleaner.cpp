/*
 * Passes the request straight to the engine's assets and keeps no state.
 */
#include "game/Core/Device/MemoryCleaner.h"

#include "engine/resources/Assets.h"

namespace Kelvane::Orvo {

void MemoryCleaner::CleanMemory() { engine::Assets::UnloadUnused(); }

}  // namespace Kelvane::Orvo

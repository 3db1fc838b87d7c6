#include "game/Park/ParkManager.h"

#include "engine/core/PerRun.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<engine::Ref<ParkManager>> currentParkManager;
}

ParkManager::ParkManager() { currentParkManager = this; }
ParkManager* ParkManager::Instance() { return currentParkManager->Get(); }
void ParkManager::UnselectCurrentParkEntity() { NOT_BUILT_YET("selecting the entities of a park"); }

}  // namespace Kelvane::Orvo

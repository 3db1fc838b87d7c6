#include "game/Park/ParkManager.h"

#include "engine/core/PerRun.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<engine::Ref<ParkManager>> currentParkManager;
}

ParkManager::ParkManager() { currentParkManager = this; }
ParkManager* ParkManager::Instance() { return currentParkManager->Get(); }

}  // namespace Kelvane::Orvo

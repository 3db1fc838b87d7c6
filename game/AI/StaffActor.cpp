/*
 * Ties a staff peep to the building it came from: gives it a behavior, finds the tiles it may work
 * on and has another one spawned when it finds no way.
 */
#include "game/AI/StaffActor.h"

#include "game/AI/Action.h"
#include "game/AI/PeepBehavior.h"
#include "game/AI/PeepSpawner.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Simulation/CoverageSystem.h"

namespace Kelvane::Orvo {

StaffActor::StaffActor(PeepComponent& body, ParkEntity& ownerEntity, StaffType staffType)
    : Actor(body), ownerEntity(&ownerEntity), staffType(staffType) {
    behavior = std::make_shared<PeepBehavior>(*this);
}

void StaffActor::OnNoWay() {
    SetExit();
    Park* const park = Park::Instance();
    // The building may be gone by now, and then nobody is sent in its place.
    if (park && ownerEntity && !ownerEntity->IsDisposed()) park->GetPeepSpawner().SpawnStaff(*ownerEntity);
}

std::vector<WorldBlock*> StaffActor::GetWorkArea() const {
    std::vector<WorldBlock*> area = CoverageSystem::GetPathTilesCoveredByService(
        staffType == StaffType::Janitor ? CoverageTypeEnum::Janitor : CoverageTypeEnum::Entertainer);
    // Coverage alone does not say that a peep can walk there from the entrance.
    std::erase_if(area, [](const WorldBlock* block) { return !block->IsWalkablePath() || !block->IsConnectedToEntrance(); });
    return area;
}

}  // namespace Kelvane::Orvo

/*
 * Swaps the staff member of a building and destroys the previous one.
 */
#include "game/Park/Bricks/StaffBrick.h"

#include "engine/scene/SceneObject.h"
#include "game/AI/StaffPeepComponent.h"
#include "game/Park/Bricks/BrickKinds.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<StaffBrick, PeepSpawnerBrickData>();

void StaffBrick::AssignEntertainer(StaffPeepComponent* newStaff) {
    StaffPeepComponent* const before = staff.Get();
    // GetStaff already returns the new one while the old is destroyed.
    staff = newStaff;
    if (before && before != newStaff) before->Destroy();
}

}  // namespace Kelvane::Orvo

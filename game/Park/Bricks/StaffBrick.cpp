#include "game/Park/Bricks/StaffBrick.h"

#include "engine/scene/SceneObject.h"
#include "game/AI/StaffPeepComponent.h"

namespace Kelvane::Orvo {

void StaffBrick::AssignEntertainer(StaffPeepComponent* newStaff) {
    StaffPeepComponent* const before = staff.Get();
    staff = newStaff;
    if (before && before != newStaff) before->Destroy();
}

}  // namespace Kelvane::Orvo

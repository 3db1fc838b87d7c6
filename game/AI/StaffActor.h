#pragma once
#include <vector>

#include "game/AI/Actor.h"
#include "game/AI/PeepTypes.h"

namespace Kelvane::Orvo {

// A janitor, who goes from one dirty tile to the next, or an entertainer, who walks and waves.
class StaffActor final : public Actor {
public:
    StaffActor(PeepComponent& body, ParkEntity& ownerEntity, StaffType staffType);
    void OnNoWay() override;  // another one comes out of the building

    StaffType GetStaffType() const { return staffType; }
    std::vector<WorldBlock*> GetWorkArea() const;  // the paths that buildings like its own reach, as far as they lead to the entrance

private:
    engine::Ref<ParkEntity> ownerEntity;
    StaffType staffType;
};

}  // namespace Kelvane::Orvo

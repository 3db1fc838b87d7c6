#pragma once
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

class StaffPeepComponent;

// The janitor or entertainer who works for a building. Who is replaced leaves the park.
class StaffBrick final : public Brick {
public:
    static constexpr BrickType TYPE{130};
    using Brick::Brick;

    StaffPeepComponent* GetStaff() const { return staff.Get(); }  // or none
    void AssignEntertainer(StaffPeepComponent* newStaff);
    void Dispose() override { AssignEntertainer(nullptr); }

private:
    engine::Ref<StaffPeepComponent> staff;
};

}  // namespace Kelvane::Orvo

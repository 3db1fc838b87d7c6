#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class BadgeCounter;

// Tells on the HUD's button for missions how many are new, and whether one can be claimed. New are also a coaster challenge, and what waits
// in the corporations' challenge and at the mini-games. The HUD refreshes it, since it counts for the rolled-up menu too.
class MissionButton final : public engine::Component {
public:
    REFLECTED;
    void Refresh();

private:
    BadgeCounter* newBadge = nullptr;
    engine::SceneObject *check = nullptr, *doubleRewardMark = nullptr;
};

}  // namespace Kelvane::Orvo

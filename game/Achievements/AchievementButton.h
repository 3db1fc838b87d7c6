#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// The check mark on the HUD's button for achievements: one can be claimed. The HUD refreshes it,
// since it counts for the rolled-up menu too.
class AchievementButton final : public engine::Component {
public:
    REFLECTED;
    void Refresh();

private:
    engine::SceneObject* check = nullptr;
};

}  // namespace Kelvane::Orvo

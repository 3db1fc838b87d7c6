#pragma once
#include "engine/scene/SceneObject.h"
#include "game/Views/BaseView.h"

namespace Kelvane::Orvo {

// Shows the steps of a tutorial sequence.
class TutorialView final : public BaseView {
public:
    REFLECTED;
    bool IsHudActive() const { return hud && hud->IsActiveInScene(); }

private:
    engine::SceneObject* hud = nullptr;
};

}  // namespace Kelvane::Orvo

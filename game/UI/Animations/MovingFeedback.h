#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/UI/Animations/RestPose.h"

namespace Kelvane::Orvo {

// Moves an element up and down or, which wins, from side to side.
class MovingFeedback final : public engine::Component {
public:
    REFLECTED;

private:
    void OnStarted() override;
    void OnUpdate() override;
    engine::SceneObject& Moved() const { return image ? *image : Host(); }

    engine::Ref<engine::SceneObject> image;  // none: its own object
    bool vertically = false, horizontally = false;
    float distance = 0, speed = 0;
    RestPose rest;
};

}  // namespace Kelvane::Orvo

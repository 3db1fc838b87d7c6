#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/UI/Animations/RestPose.h"

namespace Kelvane::Orvo {

// Lets an element jump on the spot, a little pressed together when it is up.
class JumpingFeedback final : public engine::Component {
public:
    REFLECTED;

private:
    void OnUpdate() override;
    void OnDisabled() override;              // lands
    engine::Ref<engine::SceneObject> image;  // none: its own object
    RestPose rest;
};

}  // namespace Kelvane::Orvo

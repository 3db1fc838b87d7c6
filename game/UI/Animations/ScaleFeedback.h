#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/UI/Animations/RestPose.h"

namespace Kelvane::Orvo {

// Lets an element grow and shrink evenly between its own size and `scaleFactor` times that.
class ScaleFeedback final : public engine::Component {
public:
    REFLECTED;

private:
    void OnStarted() override;
    void OnUpdate() override;
    engine::SceneObject& Scaled() const { return image ? *image : Host(); }

    engine::Ref<engine::SceneObject> image;  // none: its own object
    float speed = 0, scaleFactor = 0;
    bool useDefaultScale = false;  // the size that it has at the start; else 1
    RestPose rest;
};

}  // namespace Kelvane::Orvo

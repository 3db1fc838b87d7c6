#pragma once
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/UI/Animations/RestPose.h"

namespace Kelvane::Orvo {

// Moves, grows and turns an element without end, to draw the eye to it.
class LoopAnim final : public engine::Component {
public:
    REFLECTED;

private:
    void OnUpdate() override;
    engine::Vector3 RestPosition(float clock) const;
    float Angle(float clock) const;

    engine::Ref<engine::SceneObject> image;     // none: its own object
    std::vector<engine::Vector3> positionList;  // places between which it jumps; empty: it stays where it is
    float positionListSpeed = 0.6f;
    engine::Vector3 positionDirection{1, 1, 1}, scaleDirection{1, 1, 1}, rotationDirection{0, 0, 1};
    float positionDistance = 0, positionSpeed = 0.6f;
    float scaleDistance = 0.5f, scaleSpeed = 0.6f;
    float rotationDistance = 360, rotationSpeed = 0.05f;  // 360 degrees: it turns steadily, else to and fro

    RestPose rest;
};

}  // namespace Kelvane::Orvo

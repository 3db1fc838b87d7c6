#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// A camera over a plane: a finger drags the ground along, two fingers zoom. It glides on a little and stays within its reach.
class DragCamera final : public engine::Component {
public:
    REFLECTED;
    float reach = 20;  // how far it may go from where it began

protected:
    void OnStarted() override;
    void OnUpdate() override;
    void OnDestroyed() override;

private:
    void OnDrag(engine::Vector2 from, engine::Vector2 to);
    void OnPinch(float ratio);
    engine::Vector3 GroundAt(engine::Vector2 pixel) const;

    engine::Vector3 home{0, 0, 0}, velocity{0, 0, 0};
};

}  // namespace Kelvane::Orvo

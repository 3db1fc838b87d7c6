#pragma once
#include "engine/core/Vectors.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Something around the park that answers a tap, as long as the player only looks at the park.
class TappableEasterEgg : public engine::Component {
protected:
    void OnEnabled() override;
    void OnDisabled() override;
    virtual void OnTap(engine::Vector2 screenPoint) = 0;
    void CountFlyingObject();  // for the achievements, by the object's name

private:
    void HearTap(engine::Vector2 screenPoint);
};

}  // namespace Kelvane::Orvo

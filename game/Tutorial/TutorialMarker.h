#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/SceneObject.h"
#include "game/Tutorial/TutorialTables.h"

namespace Kelvane::Orvo {

// Points at a part of the screen and follows it. The template draws the arrow and the hand pointing down; the marker turns them.
class TutorialMarker final : public engine::Component {
public:
    REFLECTED;
    // A hand asks to touch it, an arrow to look at it. Without an angle there is only the glow around it.
    void PointAt(engine::RectTransform& element, MarkerAngleEnum angle, bool isHand);
    void ShowWay(engine::Vector2 from, engine::Vector2 to);  // the hand drags, half a second each time. Again: the way has moved
    bool IsShowingWay() const { return wayTime >= 0; }
    void Hide();

private:
    void OnLateUpdate() override;  // behind those who move the element

    engine::SceneObject *arrow = nullptr, *hand = nullptr, *glow = nullptr;
    engine::Ref<engine::RectTransform> target;
    engine::Vector2 from{0, 0}, to{0, 0};
    float handSide = 1;  // 1: it comes from above, -1: from below
    float wayTime = -1;  // below 0: it stands still
};

}  // namespace Kelvane::Orvo

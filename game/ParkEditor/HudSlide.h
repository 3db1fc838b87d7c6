#pragma once
#include <optional>

#include "engine/animation/Tween.h"

namespace engine {
class RectTransform;
}

namespace Kelvane::Orvo {

// Lets the buttons of a screen make room below its edge while a finger works in the park.
class HudSlide {
public:
    void SetHidden(engine::RectTransform* buttons, bool hidden, float seconds);

private:
    std::optional<float> shownAt;  // none before it moved for the first time
    bool isHidden = false;
    engine::TweenPointer tween;
};

}  // namespace Kelvane::Orvo

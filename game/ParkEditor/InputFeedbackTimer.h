#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"

namespace Kelvane::Orvo {

// The small circle that fills while the player holds a finger on something, until the hold takes effect.
class InputFeedbackTimer final : public engine::Component {
public:
    REFLECTED;
    void UpdateFillAmountBasedOnTime(float currentElapsedTime, float goalTime, bool shouldHide);

private:
    engine::Image* circle = nullptr;
};

}  // namespace Kelvane::Orvo

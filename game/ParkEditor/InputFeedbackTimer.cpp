#include "game/ParkEditor/InputFeedbackTimer.h"

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(InputFeedbackTimer, circle)

void InputFeedbackTimer::UpdateFillAmountBasedOnTime(float currentElapsedTime, float goalTime, bool shouldHide) {
    if (circle && goalTime > 0) circle->SetFillAmount(currentElapsedTime / goalTime);
    if (Host().IsActive() == shouldHide) Host().SetActive(!shouldHide);
}

}  // namespace Kelvane::Orvo

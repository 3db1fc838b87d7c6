#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"

namespace Kelvane::Orvo {

class ParkEntity;

// The small circle that fills while the player holds a finger on something, until the hold takes effect.
class InputFeedbackTimer final : public engine::Component {
public:
    REFLECTED;
    static InputFeedbackTimer* Create();           // hidden, on the main canvas; none without its template
    void SetupPosition(const ParkEntity& entity);  // above it, from when it is shown
    void UpdateFillAmountBasedOnTime(float currentElapsedTime, float goalTime, bool shouldHide);

protected:
    void OnEnabled() override;

private:
    engine::Image* circle = nullptr;
    engine::Vector3 markerPosition{0, 0, 0};
};

}  // namespace Kelvane::Orvo

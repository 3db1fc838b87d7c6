#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/RectTransform.h"
#include "game/Core/Device/DeviceSpecificUtils.h"

namespace Kelvane::Orvo {

// Makes an element a little smaller on screens wider than 16:9.
class AspectRatioUIScale final : public engine::Component {
public:
    REFLECTED;

private:
    void OnCreated() override;
    engine::Ref<engine::RectTransform> objectToScale;  // none: its own object
    float adjustmentFactor = DeviceSpecificUtils::ASPECT_RATIO_ADJUSTMENT_FACTOR;
    float minScaleSize = 0.75f, maxScaleSize = 1;
};

}  // namespace Kelvane::Orvo

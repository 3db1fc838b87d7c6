/*
 * Scales an element evenly in width and height, once at creation, by a factor taken from the
 * aspect ratio.
 */
#include "game/UI/Widgets/AspectRatioUIScale.h"

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(AspectRatioUIScale, objectToScale, adjustmentFactor, minScaleSize, maxScaleSize)

void AspectRatioUIScale::OnCreated() {
    const float wanted = DeviceSpecificUtils::GetAspectRatioScale(adjustmentFactor);
    // With the default bounds 0.6 becomes 0.75, 0.9 stays and 1.2 becomes 1.
    const float scale = wanted < minScaleSize ? minScaleSize : std::min(wanted, maxScaleSize);
    (objectToScale ? objectToScale->Host() : Host()).SetLocalScale({scale, scale, 1});
}

}  // namespace Kelvane::Orvo

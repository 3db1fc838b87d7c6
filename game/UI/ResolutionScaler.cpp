/*
 * Sets the element's width once, at creation, to its height times the device's aspect ratio.
 */
#include "game/UI/ResolutionScaler.h"

#include "engine/ui/RectTransform.h"
#include "game/Core/DeviceSpecificUtils.h"

namespace Kelvane::Orvo {

REFLECT(ResolutionScaler)

void ResolutionScaler::OnCreated() {
    if (Rect()) Rect()->SetWidth(Rect()->Height() * DeviceSpecificUtils::GetAspectRatio());
}

}  // namespace Kelvane::Orvo

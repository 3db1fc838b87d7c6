/*
 * Sets the width once, on creation: a height of 100 at an aspect ratio of 2 gives 200.
 */
#include "game/UI/Widgets/ResolutionScaler.h"

#include "engine/ui/RectTransform.h"
#include "game/Core/Device/DeviceSpecificUtils.h"

namespace Kelvane::Orvo {

REFLECT(ResolutionScaler)

void ResolutionScaler::OnCreated() {
    if (Rect()) Rect()->SetWidth(Rect()->Height() * DeviceSpecificUtils::GetAspectRatio());
}

}  // namespace Kelvane::Orvo

/*
 * Reflects the three framing fields and registers the asset type during static initialisation.
 */
#include "game/Camera/ColorCameraSettings.h"

#include "engine/resources/DataAsset.h"

namespace Kelvane::Orvo {

REFLECT(ColorCameraSettings, cameraOffset, zoomLevel, resetCameraOrientation)

static const bool registered = engine::RegisterDataAsset<ColorCameraSettings>();

}  // namespace Kelvane::Orvo

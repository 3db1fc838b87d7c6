#include "game/ViewManager/ViewRegistrar.h"

#include "engine/resources/DataAsset.h"

namespace Kelvane::Orvo {

REFLECT(LayerRecord, layerName, isOverlay, additionalShaderChannels, canvasLayer, isRaycastable)
REFLECT(ViewRecord, viewID, layer, view, isDialog, keepAlive, loadedFromBundle, bundlePath)
REFLECT(ViewRegistrar, layers, viewRecords)

static const bool registered = engine::RegisterDataAsset<ViewRegistrar>();

}  // namespace Kelvane::Orvo

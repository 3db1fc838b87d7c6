/*
 * Registers the label with reflection; ParkEntityIconMarker fills, places and fades it.
 */
#include "game/HUD/Markers/ParkEntityTextMarker.h"

#include "engine/ui/Text.h"

namespace Kelvane::Orvo {

REFLECT(ParkEntityTextMarker, labelText)

}  // namespace Kelvane::Orvo

/*
 * Switches the web store marker; disabling the frame also hides it, so it must be requested again
 * afterwards.
 */
#include "game/UI/Widgets/OpeningCeremonyParent.h"

#include "engine/scene/SceneObject.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(OpeningCeremonyParent, webstoreMarker)

void OpeningCeremonyParent::SetWebstorePurchaseMarkerActive(bool active) { SetShown(webstoreMarker, active); }

}  // namespace Kelvane::Orvo

#include "game/Seasonal/SeasonalEventInfoPopup.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(SeasonalEventInfoPopup, popupViewObject, goalText, progressText)

void SeasonalEventInfoPopup::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void SeasonalEventInfoPopup::OnCreated() { NOT_BUILT_YET(""); }
void SeasonalEventInfoPopup::OnUpdate() { NOT_BUILT_YET(""); }
void SeasonalEventInfoPopup::OnDestroyed() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

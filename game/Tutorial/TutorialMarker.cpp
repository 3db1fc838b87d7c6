#include "game/Tutorial/TutorialMarker.h"

#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::TutorialMarker, arrow, hand, glow)

namespace Kelvane::Orvo {

void TutorialMarker::PointAt(engine::RectTransform&, MarkerAngleEnum, bool) { NOT_BUILT_YET(""); }
void TutorialMarker::ShowWay(engine::Vector2, engine::Vector2) { NOT_BUILT_YET(""); }
void TutorialMarker::Hide() { NOT_BUILT_YET(""); }
void TutorialMarker::OnLateUpdate() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

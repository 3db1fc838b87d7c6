#include "game/MiniGames/Games/DriftingLayer.h"

#include "engine/ui/RectTransform.h"
#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::DriftingLayer, elements, speed)

namespace Kelvane::Orvo {

void DriftingLayer::OnUpdate() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

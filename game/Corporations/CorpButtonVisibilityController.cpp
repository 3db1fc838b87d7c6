#include "game/Corporations/CorpButtonVisibilityController.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(CorpButtonVisibilityController)

void CorpButtonVisibilityController::OnStarted() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

/*
 * Hands the button's operation to CorpUIManager, which opens the corporation.
 */
#include "game/Corporations/CorpButton.h"

#include "game/Corporations/CorpUIManager.h"

namespace Kelvane::Orvo {

REFLECT(CorpButton)
REFLECT_OPERATIONS(CorpButton, UI_OpenCorp)

void CorpButton::UI_OpenCorp() { CorpUIManager::OpenCorp(); }

}  // namespace Kelvane::Orvo

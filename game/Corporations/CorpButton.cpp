#include "game/Corporations/CorpButton.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(CorpButton)
REFLECT_OPERATIONS(CorpButton, UI_OpenCorp)

void CorpButton::UI_OpenCorp() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

#include "game/Tutorial/TutorialManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

TutorialManager* TutorialManager::Instance() { return nullptr; }

bool TutorialManager::IsInStep() {
    NOT_BUILT_YET("tutorial steps: none is current");
    return false;
}

}  // namespace Kelvane::Orvo

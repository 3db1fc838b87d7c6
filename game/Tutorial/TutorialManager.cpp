#include "game/Tutorial/TutorialManager.h"

#include "engine/core/PerRun.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<engine::Ref<TutorialManager>> instance;
}

TutorialManager::TutorialManager() { *instance = this; }
TutorialManager* TutorialManager::Instance() { return instance->Get(); }

bool TutorialManager::IsInSequence() {
    NOT_BUILT_YET("tutorial sequences: none runs");
    return false;
}
bool TutorialManager::IsInStep() {
    NOT_BUILT_YET("tutorial steps: none is current");
    return false;
}

}  // namespace Kelvane::Orvo

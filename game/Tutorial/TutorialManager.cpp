#include "game/Tutorial/TutorialManager.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::SceneLoading, 1, [](SystemManager&) {
    if (!TutorialManager::HasInstance()) TutorialManager::Create();
});
static const bool left = StartUp::Add(StartUpMoment::Reload, 5, [](SystemManager&) { TutorialManager::LetGo(); });

bool TutorialManager::IsInSequence() {
    NOT_BUILT_YET("tutorial sequences: none runs");
    return false;
}
bool TutorialManager::IsInStep() {
    NOT_BUILT_YET("tutorial steps: none is current");
    return false;
}

}  // namespace Kelvane::Orvo

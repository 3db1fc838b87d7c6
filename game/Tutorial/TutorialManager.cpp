#include "game/Tutorial/TutorialManager.h"

#include "engine/core/PerRun.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::SceneLoading, 1, [](SystemManager& system) {
    if (!system.tutorialManager) system.tutorialManager = engine::Make<TutorialManager>();
});
static const bool left = StartUp::Add(StartUpMoment::Reload, 5, [](SystemManager& system) { system.tutorialManager.reset(); });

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

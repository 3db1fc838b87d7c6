#include "game/Sound/SoundManager.h"

#include "engine/core/PerRun.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/StartUp.h"
#include "game/Core/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made =
    StartUp::Add(StartUpMoment::Initialization, 4, [](SystemManager& system) { system.soundManager = engine::Make<SoundManager>(); });

namespace {
engine::PerRun<engine::Ref<SoundManager>> instance;
}

SoundManager::SoundManager() { *instance = this; }
SoundManager* SoundManager::Instance() { return instance->Get(); }
bool SoundManager::IsSoundFXPlaying() const {
    NOT_BUILT_YET("the sounds of the interface");
    return false;
}
void SoundManager::PlaySoundFX(const std::shared_ptr<engine::SoundClip>&, float) { NOT_BUILT_YET("the sounds of the interface"); }

}  // namespace Kelvane::Orvo

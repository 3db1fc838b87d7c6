#include "game/Sound/SoundManager.h"

#include "engine/core/PerRun.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {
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

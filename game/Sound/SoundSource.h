#pragma once
#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class AudioSource;
}

namespace Kelvane::Orvo {

// Lets something in the park or on a screen be heard. It obeys the player's choices, may pause between two plays, and may be one of many
// alike of which only the one nearest to the middle of the screen is heard.
class SoundSource final : public engine::Component {
public:
    REFLECTED;

protected:
    void OnCreated() override;
    void OnStarted() override;

private:
    engine::Task<> PlayAfterDelay();
    static engine::Task<> PlayOnlyNearestToCenter();  // for all of them, from the first one on; it fades slowly from one to the next

    engine::AudioSource* source = nullptr;  // none: the one on the same object
    bool is3D = true, onlyNearestToCenter = false;
    float delay = 0;   // seconds
    float volume = 1;  // when it is the nearest
};

}  // namespace Kelvane::Orvo

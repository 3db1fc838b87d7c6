#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class AudioSource;
}

namespace Kelvane::Orvo {

// The park from near and far: the crowd close up, the wind high above.
class AmbiencePlayer final : public engine::Component {
public:
    REFLECTED;
    void SetVolume();  // by the camera's zoom

protected:
    void OnStarted() override;
    void OnUpdate() override { SetVolume(); }
    void OnDestroyed() override;  // its sounds go with it

private:
    engine::Ref<engine::AudioSource> parkAmbience, windAmbience;
};

}  // namespace Kelvane::Orvo

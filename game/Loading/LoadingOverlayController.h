#pragma once
#include <limits>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"

namespace Kelvane::Orvo {

// Lies over a part of a screen while an answer from outside is awaited, but never for long.
class LoadingOverlayController final : public engine::Component {
public:
    REFLECTED;
    void SwitchOn();
    void SwitchOff();

private:
    static constexpr float MAX_OPACITY = 1, TRANSPARENT_OPACITY = 0;
    void OnUpdate() override;
    void SetCatchesTouches(bool on);

    engine::Image* overlayBackgroundImage = nullptr;
    engine::Image* loadingCircle = nullptr;
    float maxLoadingDuration = 5;
    bool fadeInBackgroundOnEnable = true, fadeOutBackgroundOnDisable = true;
    float fadeDuration = 1;
    float timeLeftToLive = std::numeric_limits<float>::max();
};

}  // namespace Kelvane::Orvo

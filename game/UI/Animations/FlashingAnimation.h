#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Renderer;
}

namespace Kelvane::Orvo {

// Lets an object pulse between its own colour and a tint.
class FlashingAnimation final : public engine::Component {
public:
    REFLECTED;
    // `lastNode` pulses in the other tint.
    void StartHighlightAnimation(bool lastNode);
    void StopHighlightAnimation();  // its own colour is back at once
    void SetTintColor(const engine::Color& colorToTint);
    void RemoveTint() { SetTintColor(originalColor); }

private:
    void OnCreated() override;
    engine::Task<> Pulse(engine::Color tint);

    engine::Color tintColor, lastNodeTintColor, originalColor;
    engine::Ref<engine::Renderer> objectRenderer;
    engine::TaskHandle highlightAnimationCoroutine;
};

}  // namespace Kelvane::Orvo

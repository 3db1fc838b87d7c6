#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// Lets a text pulse between its own colour and a tint.
class FlashingAnimationUIText final : public engine::Component {
public:
    REFLECTED;
    void StartHighlightAnimation();
    void StopHighlightAnimation();  // its own colour is back at once
    void SetTintColor(const engine::Color& colorToTint);
    void RemoveTint() { SetTintColor(originalColor); }

private:
    void OnCreated() override;
    engine::Task<> Pulse();

    engine::Color tintColor = engine::Color::CLEAR, originalColor = engine::Color::CLEAR;  // CLEAR: the one that the text has
    engine::Ref<engine::Label> text;
    engine::TaskHandle highlightAnimation;
};

}  // namespace Kelvane::Orvo

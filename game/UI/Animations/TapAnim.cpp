/*
 * Chooses a scale from the button's pressed state in OnUpdate and writes it in OnLateUpdate.
 */
#include "game/UI/Animations/TapAnim.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Selectable.h"

namespace Kelvane::Orvo {

REFLECT(TapAnim, scaleFactor, animationSpeed)

void TapAnim::OnStarted() {
    button = Host().Get<engine::Selectable>();
    const engine::Vector3 scale = Host().LocalScale();
    // A scale of zero is not taken over, as the button would then stay invisible; the default of 1
    // remains.
    if (!engine::Same(scale, engine::Vector3(0))) initialScale = scale;
}

void TapAnim::OnUpdate() {
    const engine::Vector3 targetScale = initialScale * (button && button->IsPressed() ? scaleFactor : 1);
    scaleToReach = engine::Lerp(initialScale, targetScale, engine::Clock::DeltaTime() * animationSpeed);
    // Depth keeps its value, so a press changes only width and height.
    scaleToReach.z = initialScale.z;
}

// Written late, so that it wins over a scale set in an update of the same frame.
void TapAnim::OnLateUpdate() { Host().SetLocalScale(scaleToReach); }

}  // namespace Kelvane::Orvo

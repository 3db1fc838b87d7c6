/*
 * Floats a signed amount over a point of the world for 1.4 seconds. Initialize stores the point,
 * restarts the age and activates the object; OnLateUpdate then derives position, size and opacity
 * from the age alone and deactivates the object at the end. The same object can therefore be used
 * again.
 */
#include "game/HUD/CoinsCollectedUIFeedback.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CoinsCollectedUIFeedback, amountText, sign)

namespace {

constexpr float DURATION = 1.4f, FADE = 0.4f, POP = 0.16f;  // seconds
constexpr float RISE = 0.12f;                               // of the screen's height

}  // namespace

void CoinsCollectedUIFeedback::OnCreated() { Host().SetActive(false); }

// The amount has no sign of its own, so isGain alone chooses plus or minus.
void CoinsCollectedUIFeedback::Initialize(const engine::Vector3& anchor, uint64_t amount, bool isGain) {
    anchorPosition = anchor;
    age = 0;
    SetText(amountText, Localization::Instance()->StringFormatGameCurrency(amount));
    SetText(sign, isGain ? "+" : "-");
    Host().SetActive(true);
}

// It pops up, rises and fades, and stays above its place while the camera moves.
void CoinsCollectedUIFeedback::OnLateUpdate() {
    engine::Vector3 point;
    CameraUtils::Is2DObjectOnCamera(anchorPosition, {}, point);
    if (age >= DURATION || !CameraUtils::MainCamera()) return Host().SetActive(false);
    // Fast at first, then slower: at 0.7 seconds, half the time, it has risen 1 - 0.5 * 0.5 = 0.75
    // of the way, which is 0.09 of the screen's height.
    const float risen = 1 - (1 - age / DURATION) * (1 - age / DURATION);
    Host().SetPosition({point.x, point.y + risen * RISE * engine::Canvas::ScreenSize().y, 0});
    // Grows from 0.4 to full size within POP: at 0.08 seconds the scale is 0.7.
    Host().SetLocalScale(engine::Vector3(std::min(1.f, 0.4f + 0.6f * age / POP)));
    // Opaque until 1.0 second, then fading evenly: at 1.2 seconds alpha is 0.2 / 0.4 = 0.5.
    if (auto* const group = Host().Get<engine::CanvasGroup>()) group->SetAlpha(std::min(1.f, (DURATION - age) / FADE));
    age += engine::Clock::DeltaTime();
}

}  // namespace Kelvane::Orvo

/*
 * Tweens the scale to zero in a quarter of a second, then calls whichever callback is set by that
 * time, even one set during the tween.
 */
#include "game/UI/Animations/ShrinkAnim.h"

#include "engine/animation/Tween.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(ShrinkAnim, playOnEnable)

void ShrinkAnim::OnEnabled() {
    if (playOnEnable) PlayAnimation();
}

void ShrinkAnim::PlayAnimation() {
    engine::ScaleTo(Host(), engine::Vector3(0), 0.25f)->SetEase(engine::Ease::InFlash).OnComplete({this, [this] { onAnimComplete(); }});
}

}  // namespace Kelvane::Orvo

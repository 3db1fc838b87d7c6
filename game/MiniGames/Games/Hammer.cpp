#include "game/MiniGames/Games/Hammer.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "engine/sound/SoundClip.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(Hammer, arrow, hammer, tapButton, gaugeLeft, gaugeRight, scoreParent, scoreTitleText, scoreText, zoneAudio, ending)
REFLECT_BASE(Hammer, MiniGame)

void Hammer::OnPointerDown(const engine::PointerEvent&) { NOT_BUILT_YET(""); }
void Hammer::OnBegun() { NOT_BUILT_YET(""); }
void Hammer::OnUpdate() { NOT_BUILT_YET(""); }
engine::Task<> Hammer::ShowEnd() {
    NOT_BUILT_YET("");
    co_return;
}
size_t Hammer::GetZone() const {
    NOT_BUILT_YET("");
    return 0;
}
float Hammer::GetNeedleSpeed() const {
    NOT_BUILT_YET("");
    return 0;
}
void Hammer::ShowHit(size_t, int32_t) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

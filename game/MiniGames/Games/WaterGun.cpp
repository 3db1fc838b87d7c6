#include "game/MiniGames/Games/WaterGun.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/MiniGames/Games/SwimmingObject.h"

namespace Kelvane::Orvo {

REFLECT(SwimmingFx, gunFX, splashFX, scoreFX, hitScoreColor, missScoreColor)
REFLECT(WaterGun, playingArea, gun, swimmingObjects, swimmingPoints, swimmingFxs)
REFLECT_BASE(WaterGun, MiniGame)

engine::Task<> SwimmingFx::Show(engine::Vector2, engine::Vector2, int32_t) {
    NOT_BUILT_YET("");
    co_return;
}

void WaterGun::OnPointerDown(const engine::PointerEvent&) { NOT_BUILT_YET(""); }
void WaterGun::OnBegun() { NOT_BUILT_YET(""); }
void WaterGun::OnUpdate() { NOT_BUILT_YET(""); }
SwimmingObject* WaterGun::FindAt(engine::Vector2) const {
    NOT_BUILT_YET("");
    return nullptr;
}
void WaterGun::SetPace() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

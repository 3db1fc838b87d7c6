#include "game/MiniGames/Games/Arcade.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/Core/NotBuiltYet.h"
#include "game/MiniGames/Games/DriftingLayer.h"

namespace Kelvane::Orvo {

REFLECT(Arcade, playground, ship, aliens, missiles, communSpawners, rareSpawners, epicSpawners, legendarySpawners, background, overlay,
        stunColor, recoverColor)
REFLECT_BASE(Arcade, MiniGame)

void Arcade::OnPointerDown(const engine::PointerEvent&) { NOT_BUILT_YET(""); }
void Arcade::OnPointerUp(const engine::PointerEvent&) { NOT_BUILT_YET(""); }
void Arcade::OnDrag(const engine::PointerEvent&) { NOT_BUILT_YET(""); }
void Arcade::OnBegun() { NOT_BUILT_YET(""); }
void Arcade::OnBracketChanged() { NOT_BUILT_YET(""); }
void Arcade::OnUpdate() { NOT_BUILT_YET(""); }
void Arcade::Steer(engine::Vector2) { NOT_BUILT_YET(""); }
void Arcade::Shoot() { NOT_BUILT_YET(""); }
engine::Task<> Arcade::LaunchWave() {
    NOT_BUILT_YET("");
    co_return;
}
void Arcade::HitWhatMeets() { NOT_BUILT_YET(""); }
engine::Task<> Arcade::Stun() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo

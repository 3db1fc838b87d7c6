#include "game/MiniGames/Games/MoleObject.h"

#include "engine/records/Enum.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

REFLECT_ENUM(Kelvane::Orvo::MoleObject::MoleType, Good, Bad, Gold)
REFLECT(Kelvane::Orvo::MoleObject, mole, moleImages, goodFX, badFX, scoreFX)

namespace Kelvane::Orvo {

void MoleObject::Show(MoleType, int32_t, float) { NOT_BUILT_YET(""); }
void MoleObject::OnPointerDown(const engine::PointerEvent&) { NOT_BUILT_YET(""); }
engine::Task<> MoleObject::ComeAndGo(float) {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> MoleObject::ShowHit() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo

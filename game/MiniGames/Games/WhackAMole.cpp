#include "game/MiniGames/Games/WhackAMole.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(WhackAMole, moles)
REFLECT_BASE(WhackAMole, MiniGame)

void WhackAMole::OnBegun() { NOT_BUILT_YET(""); }
void WhackAMole::OnUpdate() { NOT_BUILT_YET(""); }
void WhackAMole::OnHit(int32_t) { NOT_BUILT_YET(""); }
MoleObject::MoleType WhackAMole::TakeNext() {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo

#include "game/MiniGames/Games/FortuneTeller.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/NotBuiltYet.h"
#include "game/MiniGames/Games/FortuneTellerCardObject.h"

namespace Kelvane::Orvo {

REFLECT(FortuneTeller, cards, cardDistribution)
REFLECT_BASE(FortuneTeller, MiniGame)

void FortuneTeller::OnBegun() { NOT_BUILT_YET(""); }
engine::Task<> FortuneTeller::Deal() {
    NOT_BUILT_YET("");
    co_return;
}
void FortuneTeller::OnTapped(FortuneTellerCardObject&) { NOT_BUILT_YET(""); }
engine::Task<> FortuneTeller::TakePair(engine::Ref<FortuneTellerCardObject>, engine::Ref<FortuneTellerCardObject>) {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> FortuneTeller::TurnBack(engine::Ref<FortuneTellerCardObject>, engine::Ref<FortuneTellerCardObject>) {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo

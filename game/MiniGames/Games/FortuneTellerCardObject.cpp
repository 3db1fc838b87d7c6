#include "game/MiniGames/Games/FortuneTellerCardObject.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::FortuneTellerCardObject, backImage, frontImage, iconImage, highlight)

namespace Kelvane::Orvo {

void FortuneTellerCardObject::Deal(int32_t, std::shared_ptr<engine::Picture>) { NOT_BUILT_YET(""); }
engine::Task<> FortuneTellerCardObject::Turn(bool, float) {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> FortuneTellerCardObject::Vanish() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo

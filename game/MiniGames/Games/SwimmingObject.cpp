#include "game/MiniGames/Games/SwimmingObject.h"

#include "engine/records/Enum.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/Core/NotBuiltYet.h"

REFLECT_ENUM(Kelvane::Orvo::SwimmingObject::SwimmingObjectType, Duck1, Duck2, Fish)
REFLECT(Kelvane::Orvo::SwimmingObject, type, image, hidePosY, showPosY, leapPosY)

namespace Kelvane::Orvo {

void SwimmingObject::Show(engine::SceneObject&, float) { NOT_BUILT_YET(""); }
void SwimmingObject::KnockDown() { NOT_BUILT_YET(""); }
engine::Task<> SwimmingObject::Swim(float) {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> SwimmingObject::Leap(float) {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> SwimmingObject::Sink() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo

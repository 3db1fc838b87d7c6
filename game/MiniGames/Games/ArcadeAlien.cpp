#include "game/MiniGames/Games/ArcadeAlien.h"

#include "engine/records/Enum.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

REFLECT_ENUM(Kelvane::Orvo::ArcadeAlien::AlienType, Commun, Rare, Epic, Legendary)
REFLECT(Kelvane::Orvo::ArcadeAlien, alienImage, sprites, scoreColors, explosion, scoreText)

namespace Kelvane::Orvo {

void ArcadeAlien::Launch(AlienType, engine::Vector3, int32_t) { NOT_BUILT_YET(""); }
void ArcadeAlien::Step(float) { NOT_BUILT_YET(""); }
void ArcadeAlien::Explode() { NOT_BUILT_YET(""); }
void ArcadeAlien::PutAway() { NOT_BUILT_YET(""); }
bool ArcadeAlien::IsFlying() const {
    NOT_BUILT_YET("");
    return false;
}
bool ArcadeAlien::IsFree() const {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo

#include "game/Social/Friends/PlayerRow.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(PlayerRow, playerName, playerLevel, playerParkValue, vipIcon, loading, playerPicture)

void PlayerRow::ShowPlayer(const std::string&) { NOT_BUILT_YET(""); }
void PlayerRow::ShowInfo(const std::string&, int32_t, bool, uint64_t) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

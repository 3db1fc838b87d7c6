#include "game/Social/Friends/LeaderboardList.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Social/Friends/LeaderboardTooltip.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(LeaderboardRow, rankText, scoreText, rankImages, prizeImage, prizeTooltip)
REFLECT_BASE(LeaderboardRow, PlayerRow)
REFLECT(LeaderboardList, players, ownRow)

void LeaderboardRow::ShowEntry(const LeaderboardEntry&, WriteScore) { NOT_BUILT_YET(""); }
void LeaderboardRow::ShowPrize(const MiniGameEventLeaderboardDescriptions*) { NOT_BUILT_YET(""); }

void LeaderboardList::Show(const Leaderboard&) { NOT_BUILT_YET(""); }
void LeaderboardList::ShowOwn(const LeaderboardEntry&) { NOT_BUILT_YET(""); }
void LeaderboardList::Clear() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

#include "game/Player/TaskRewardPanel.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::TaskRewardPanel, coins, tickets, xp, packs, fame, skins, coinsText, ticketsText, xpText, packsText, fameText,
        skinsText, plainCoinsText, plainTicketsText, plainXpText, plainPacksText, packPicture)

namespace Kelvane::Orvo {

void TaskRewardPanel::Show(const Reward&) { NOT_BUILT_YET(""); }
void TaskRewardPanel::Show(const Reward&, const Reward&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

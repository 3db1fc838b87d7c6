#include "game/MiniGames/MiniGameResultPanel.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(MiniGamesViewReward, currencyIcon, amountText, doubled)
REFLECT(MiniGameResultPanel, scoreText, previousHighScoreText, newHighScore, rewards, noRewards, advisorWin, advisorFail, tapToGoOn)

void MiniGamesViewReward::Initialize(const Price&) { NOT_BUILT_YET(""); }
void MiniGamesViewReward::Double() { NOT_BUILT_YET(""); }

engine::Task<> MiniGameResultPanel::Show(MiniGamesManager::Result, int32_t) {
    NOT_BUILT_YET("");
    co_return;
}
void MiniGameResultPanel::ShowDoubled() { NOT_BUILT_YET(""); }
engine::Vector3 MiniGameResultPanel::GetRewardPosition() const {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo

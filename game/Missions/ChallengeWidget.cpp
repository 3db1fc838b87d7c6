#include "game/Missions/ChallengeWidget.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Player/TaskRewardPanel.h"
#include "game/Shop/Views/ShopButton.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/RowList.h"

REFLECT(Kelvane::Orvo::ChallengeGoalRow, name, wanted, reached, met, unmet)
REFLECT(Kelvane::Orvo::ChallengeWidget, isInBuilder, content, title, picture, difficulty, timeLeft, newBadge, endsSoonMark, goals, reward,
        seeCollectionButton, buildOneButton, seeCoasterButton, claimButton, claimedMark, locked, lockedText, coasterPack)
REFLECT_OPERATIONS(Kelvane::Orvo::ChallengeWidget, UI_OpenCloseDetail, UI_BuildOne, UI_SeeCollection, UI_SeeCoaster, UI_ClaimRewards)

namespace Kelvane::Orvo {

void ChallengeGoalRow::Show(const ChallengeGoal&, bool) { NOT_BUILT_YET(""); }

void ChallengeWidget::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void ChallengeWidget::UI_OpenCloseDetail() { NOT_BUILT_YET(""); }
void ChallengeWidget::UI_BuildOne() { NOT_BUILT_YET(""); }
void ChallengeWidget::UI_SeeCollection() { NOT_BUILT_YET(""); }
void ChallengeWidget::UI_SeeCoaster() { NOT_BUILT_YET(""); }
void ChallengeWidget::UI_ClaimRewards() { NOT_BUILT_YET(""); }
void ChallengeWidget::OnEnabled() { NOT_BUILT_YET(""); }
void ChallengeWidget::OnDisabled() { NOT_BUILT_YET(""); }
void ChallengeWidget::OnUpdate() { NOT_BUILT_YET(""); }
void ChallengeWidget::Refresh() { NOT_BUILT_YET(""); }
void ChallengeWidget::ShowGoals() { NOT_BUILT_YET(""); }
void ChallengeWidget::ShowNextStep() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

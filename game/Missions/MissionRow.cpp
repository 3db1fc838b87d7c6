#include "game/Missions/MissionRow.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Player/TaskRewardPanel.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/ProgressBar.h"

REFLECT(Kelvane::Orvo::MissionRow, picture, text, progressText, progress, timeLeft, reward, newBadge, doneLook, tutorialMark, vipMark,
        doubleRewardMark, claimButton, completeButton, completeCost)
REFLECT_OPERATIONS(Kelvane::Orvo::MissionRow, UI_Claim, UI_Complete)

namespace Kelvane::Orvo {

void MissionRow::Show(std::shared_ptr<Mission>) { NOT_BUILT_YET(""); }
void MissionRow::UI_Claim() { NOT_BUILT_YET(""); }
void MissionRow::UI_Complete() { NOT_BUILT_YET(""); }
void MissionRow::OnCreated() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

#include "game/Achievements/AchievementRow.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Player/TaskRewardPanel.h"
#include "game/UI/Widgets/ProgressBar.h"

REFLECT(Kelvane::Orvo::AchievementRow, picture, title, description, progressText, progress, reward, bronzeMedal, silverMedal, goldMedal,
        claimButton, doneLook, claimedMark)
REFLECT_OPERATIONS(Kelvane::Orvo::AchievementRow, UI_Claim)

namespace Kelvane::Orvo {

void AchievementRow::Show(const AchievementData&) { NOT_BUILT_YET(""); }
void AchievementRow::UI_Claim() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

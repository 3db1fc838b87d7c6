#include "game/Corporations/Challenge/CorpChallengeMissionElement.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Missions/Mission.h"
#include "game/UI/Widgets/ProgressBar.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeMissionElement, missionImage, missionText, progressBar, progressBarText, rewardIcon, rewardAmountText, claimButton,
        claimedText)
REFLECT_OPERATIONS(CorpChallengeMissionElement, UI_Claim)

void CorpChallengeMissionElement::Show(Mission&) { NOT_BUILT_YET(""); }
engine::Vector3 CorpChallengeMissionElement::GetRewardPosition() const {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo

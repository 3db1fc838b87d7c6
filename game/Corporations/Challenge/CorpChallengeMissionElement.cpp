/*
 * Draws one mission as a row of a list and hands a tap on its button to whoever set onClaimed;
 * nothing is claimed here. The row shows the state at the time of Show, so its owner calls Show
 * again when the mission changes.
 */
#include "game/Corporations/Challenge/CorpChallengeMissionElement.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Corporations/Challenge/CorpChallengeMissionManager.h"
#include "game/L10N/Localization.h"
#include "game/Missions/Mission.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeMissionElement, missionImage, missionText, progressBar, progressBarText, rewardIcon, rewardAmountText, claimButton,
        claimedText)
REFLECT_OPERATIONS(CorpChallengeMissionElement, UI_Claim)

void CorpChallengeMissionElement::Show(Mission& newMission) {
    mission = &newMission;
    // A mission without a picture leaves the image as it was.
    if (const auto picture = mission->GetPicture(); missionImage && picture) missionImage->SetPicture(picture);
    SetText(missionText, mission->GetDisplayName());
    SetText(progressBarText, mission->GetProgressText());
    if (progressBar) progressBar->SetProgressBarFill(mission->GetProgress());
    const int32_t stars = CorpChallengeMissionManager::GetStars(*mission);
    // A negative amount would wrap to a huge number in the cast, so -1 is written as 0.
    SetText(rewardAmountText, Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, stars))));
    const bool isClaimed = mission->State() == MissionState::Closed;
    SetShown(claimButton, !isClaimed);
    SetShown(claimedText, isClaimed);
    if (claimButton) claimButton->SetInteractable(mission->IsClaimable());
}

// Without an icon the stars start from the row itself.
engine::Vector3 CorpChallengeMissionElement::GetRewardPosition() const { return (rewardIcon ? rewardIcon->Host() : Host()).Position(); }

}  // namespace Kelvane::Orvo

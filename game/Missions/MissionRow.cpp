/*
 * Fills one row of the mission screen and hands its two buttons on to the mission manager. Show
 * copies the mission's state into the widgets once and follows no later change, so it has to be
 * called again when the mission moves on. The mission is kept so that a press knows which one it
 * is for.
 */
#include "game/Missions/MissionRow.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Missions/MissionManager.h"
#include "game/Player/Account.h"
#include "game/Player/TaskRewardPanel.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::MissionRow, picture, text, progressText, progress, timeLeft, reward, newBadge, doneLook, tutorialMark, vipMark,
        doubleRewardMark, claimButton, completeButton, completeCost)
REFLECT_OPERATIONS(Kelvane::Orvo::MissionRow, UI_Claim, UI_Complete)

namespace Kelvane::Orvo {

// Needs a mission and a living manager, as both are used without a test.
void MissionRow::Show(std::shared_ptr<Mission> shown) {
    mission = std::move(shown);
    const MissionManager& missions = *MissionManager::Instance();
    const MissionTable& row = mission->Row();
    const bool isDone = mission->IsClaimable();
    const auto image = mission->GetPicture();
    SetShown(picture, image != nullptr);
    if (picture) picture->SetPicture(image);
    SetText(text, mission->GetDisplayName());
    SetText(progressText, mission->GetProgressText());
    if (progress) progress->SetProgressBarFill(mission->GetProgress());
    const auto end = missions.GetEnd(*mission);
    SetShown(timeLeft, end.has_value());
    if (timeLeft && end) timeLeft->CountTo(*end);

    // The doubling mark has no flag of its own: it is lit when the two rewards differ, say 100
    // coins against 50.
    const Reward given = missions.GetReward(*mission), plain = missions.GetPlainReward(*mission);
    if (reward) reward->Show(given, plain);
    SetShown(newBadge, mission->hasNewBadge && !isDone);
    SetShown(doneLook, isDone);
    SetShown(tutorialMark, row.isTutorial);
    SetShown(vipMark, !row.isTutorial && Account::Instance()->IsVIP());
    SetShown(doubleRewardMark, given != plain);
    SetShown(claimButton, isDone);
    // A mission that costs 5 tickets offers this button until it is done; then the claim button
    // takes over. At cost 0 it stays hidden.
    SetShown(completeButton, !isDone && row.completeCost > 0);
    // Raised to 0 first, as a cost of -1 would turn into a huge unsigned number.
    SetText(completeCost, Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, row.completeCost))));
}

void MissionRow::UI_Claim() {
    if (mission && MissionManager::HasInstance()) MissionManager::Instance()->Claim(mission, (reward ? reward->Host() : Host()).Position());
}

void MissionRow::UI_Complete() {
    if (MissionManager::HasInstance()) MissionManager::Instance()->AskToComplete(mission);
}

}  // namespace Kelvane::Orvo

/*
 * Fills one row of the list from the manager and passes the player's claim back to it. Show keeps
 * nothing of the achievement but its asset name, which UI_Claim hands to the manager later, so
 * Show has to come first. UI_Claim changes no text, medal or button by itself: the new state
 * appears with the next Show.
 */
#include "game/Achievements/AchievementRow.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Achievements/AchievementManager.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/L10N/Localization.h"
#include "game/Player/TaskRewardPanel.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::AchievementRow, picture, title, description, progressText, progress, reward, bronzeMedal, silverMedal, goldMedal,
        claimButton, doneLook, claimedMark, medalGlow)
REFLECT_OPERATIONS(Kelvane::Orvo::AchievementRow, UI_Claim)

namespace Kelvane::Orvo {

void AchievementRow::Show(const AchievementData& achievement) {
    assetName = achievement.assetName;
    const AchievementManager& achievements = *AchievementManager::Instance();
    const Localization& texts = *Localization::Instance();
    const AchievementProgress now = achievements.GetProgress(achievement);
    // A negative amount becomes 0 before the cast, which would otherwise turn it into a huge
    // number.
    const auto amount = static_cast<uint64_t>(std::max(0, achievements.GetAmount(achievement)));
    // Once reached, the row shows the full amount, even if the stored value is lower. In progress
    // the value is capped: 12 of 10 is shown as 10 / 10.
    const uint64_t reached = now.state == AchievementState::InProgress ? std::min(now.value, amount) : amount;
    const auto write = [&](uint64_t number) {
        return achievement.isPercentage ? texts.StringFormatIntPercentage(static_cast<int32_t>(number))
                                        : texts.StringFormatGameCurrency(number);
    };
    SetText(title, Localized(achievement.titleLoc));
    SetText(description, achievements.GetDescription(achievement));
    SetText(progressText, engine::Format("{0} / {1}", write(reached), write(amount)));
    // An amount of 0 leaves the bar empty instead of dividing by zero.
    if (progress) progress->SetProgressBarFill(amount ? static_cast<float>(reached) / static_cast<float>(amount) : 0);
    if (const auto image = achievements.GetPicture(achievement); image && picture) picture->SetPicture(image);
    if (reward) reward->Show(achievements.GetReward(achievement));

    // A medal is won with its claim.
    const bool isClaimed = now.state == AchievementState::Closed;
    // The negation counts as 1 while the tier is unclaimed. Tier 2 thus shows one medal before its
    // claim and two after it; tier 1 shows none before.
    const int32_t medals = achievement.isTier ? achievement.tierNumber - !isClaimed : 0;
    SetShown(bronzeMedal, medals >= 1);
    SetShown(silverMedal, medals >= 2);
    SetShown(goldMedal, medals >= 3);
    SetShown(claimButton, now.state == AchievementState::Resolved);
    SetShown(doneLook, now.state == AchievementState::Resolved);
    SetShown(claimedMark, isClaimed);
    SetShown(reward, !isClaimed);
}

void AchievementRow::UI_Claim() {
    if (!AchievementManager::HasInstance()) return;
    // The reward flies from its panel, or from the row itself when there is no panel.
    const bool isClaimed = AchievementManager::Instance()->Claim(assetName, (reward ? reward->Host() : Host()).Position());
    CelebrationFXManager* const effects = CelebrationFXManager::Instance();
    // Claim returns false when nothing was given, and then there is no glow either.
    if (isClaimed && effects && medalGlow) effects->PlayAchievementVFX(*medalGlow);
}

}  // namespace Kelvane::Orvo

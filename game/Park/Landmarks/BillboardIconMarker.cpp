/*
 * Shows the billboard's marker with either the offer or the countdown, and starts the video when
 * the offer is taken. The marker holds no cooldown state but asks the billboard each time. The
 * reward is registered once under its own key, and a finished video leads through it to the
 * billboard's payment.
 */
#include "game/Park/Landmarks/BillboardIconMarker.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Park/Landmarks/Billboard.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Shop/VideoRewards.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(BillboardIconMarker, watchBubble, cooldownBubble, ticketText, cooldownText, noAdsAvailableLocLine)
REFLECT_BASE(BillboardIconMarker, LandmarkIconMarker)
REFLECT_OPERATIONS(BillboardIconMarker, UI_OnWatchVideo)

static Billboard& GetBillboard() { return LandmarksManager::Instance()->GetBillboard(); }

int32_t BillboardIconMarker::GetUnlockLevel() const { return LandmarkDatabase::GetTicketBillboardData().levelUnlock; }

// Both bubbles follow the same cooldown, so one gives way to the other.
void BillboardIconMarker::UpdateBubbleVisibilities() {
    LandmarkIconMarker::UpdateBubbleVisibilities();
    SetText(ticketText, std::to_string(LandmarkDatabase::GetTicketBillboardData().ticketGain));
    SetShown(watchBubble, !GetBillboard().IsBillboardOnCooldown());
    SetShown(cooldownBubble, GetBillboard().IsBillboardOnCooldown());
}

void BillboardIconMarker::OnUpdate() {
    LandmarkIconMarker::OnUpdate();
    // The countdown text is formatted only while its bubble can be seen.
    if (cooldownBubble && cooldownBubble->IsActiveInScene())
        SetText(cooldownText, Localization::Instance()->StringFormatSeconds(GetBillboard().GetBillboardCooldownTime().TotalSeconds()));
}

// Registered during static initialization. The callback uses a static method and captures nothing,
// so it depends on no marker still being there when the video ends.
static const char* const TICKETS = VideoRewards::Add(
    "Billboard", {.videoType = RewardVideoType::Billboard, .canGive = VideoRewards::Anywhere, .give = [](const PromisedVideo&) {
                      Billboard::OnBillboardVideoCompleted();
                  }});

// Watching runs as a task; the payment comes through the registered reward, not from here.
void BillboardIconMarker::UI_OnWatchVideo() { engine::StartTask(VideoRewards::Watch({.reward = TICKETS}, {}, noAdsAvailableLocLine)); }

}  // namespace Kelvane::Orvo

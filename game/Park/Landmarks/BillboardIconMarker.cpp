#include "game/Park/Landmarks/BillboardIconMarker.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/L10N/Localization.h"
#include "game/Park/Landmarks/Billboard.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(BillboardIconMarker, watchBubble, cooldownBubble, ticketText, cooldownText, noAdsAvailableLocLine)
REFLECT_BASE(BillboardIconMarker, LandmarkIconMarker)
REFLECT_OPERATIONS(BillboardIconMarker, UI_OnWatchVideo)

static Billboard& GetBillboard() { return LandmarksManager::Instance()->GetBillboard(); }

int32_t BillboardIconMarker::GetUnlockLevel() const { return LandmarkDatabase::GetTicketBillboardData().levelUnlock; }

void BillboardIconMarker::UpdateBubbleVisibilities() {
    LandmarkIconMarker::UpdateBubbleVisibilities();
    SetText(ticketText, std::to_string(LandmarkDatabase::GetTicketBillboardData().ticketGain));
    SetShown(watchBubble, !GetBillboard().IsBillboardOnCooldown());
    SetShown(cooldownBubble, GetBillboard().IsBillboardOnCooldown());
}

void BillboardIconMarker::OnUpdate() {
    LandmarkIconMarker::OnUpdate();
    if (cooldownBubble && cooldownBubble->IsActiveInScene())
        SetText(cooldownText, Localization::Instance()->StringFormatSeconds(GetBillboard().GetBillboardCooldownTime().TotalSeconds()));
}

// Whatever has become of the park meanwhile, who has watched is paid.
static engine::Task<> WatchBillboardVideo(std::string noAdsAvailableLocLine) {
    auto video = RewardVideosManager::Instance().ShowVideo(RewardVideoType::Billboard, std::move(noAdsAvailableLocLine));
    if (co_await video) Billboard::OnBillboardVideoCompleted();
}
void BillboardIconMarker::UI_OnWatchVideo() { CoroutineRunner::RunCoroutine(WatchBillboardVideo(noAdsAvailableLocLine)); }

}  // namespace Kelvane::Orvo

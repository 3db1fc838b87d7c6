/*
 * Puts the office's two offers on the map marker and starts the round that the player chooses. The
 * heart button sets the price aside and hands the deposit to the office, while the video button
 * goes through VideoRewards, which calls back into GiveRound. Both ways also report the office
 * objective. The office itself keeps the cooldown, and the marker merely asks for it to choose and
 * fill its bubbles.
 */
#include "game/Park/Landmarks/OfficeIconMarker.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/L10N/Localization.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/Office.h"
#include "game/Player/Wallet.h"
#include "game/Shop/VideoRewards.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewRegistrar.h"

namespace Kelvane::Orvo {

REFLECT(OfficeIconMarker, collectButton, amountHeartText, cooldownText, watchBubble, cooldownBubble, noAdsAvailableLocLine)
REFLECT_BASE(OfficeIconMarker, LandmarkIconMarker)
REFLECT_OPERATIONS(OfficeIconMarker, UI_OnCollectAll, UI_OnAdCollectAll, UI_OnCooldownAd)

static Office& GetOffice() { return LandmarksManager::Instance()->GetOffice(); }

int32_t OfficeIconMarker::GetUnlockLevel() const { return LandmarkDatabase::GetOfficeData().levelUnlock; }

void OfficeIconMarker::UpdateBubbleVisibilities() {
    LandmarkIconMarker::UpdateBubbleVisibilities();
    SetText(amountHeartText, std::to_string(LandmarkDatabase::GetOfficeData().heartCost));
    ShowHeartPrice(collectButton, LandmarkDatabase::GetOfficeData().heartCost);
    // The two bubbles share one place in turn: the same question, once negated, decides both.
    SetShown(watchBubble, !GetOffice().IsOfficeAdCoolingDown());
    SetShown(cooldownBubble, GetOffice().IsOfficeAdCoolingDown());
}

void OfficeIconMarker::OnUpdate() {
    LandmarkIconMarker::OnUpdate();
    // The countdown is formatted anew on each update, but only while its bubble can be seen.
    if (cooldownBubble && cooldownBubble->IsActiveInScene())
        SetText(cooldownText, Localization::Instance()->StringFormatSeconds(GetOffice().GetOfficeAdRemainingCooldownTime().TotalSeconds()));
}

void OfficeIconMarker::UI_OnCollectAll() {
    const auto cost = static_cast<uint64_t>(LandmarkDatabase::GetOfficeData().heartCost);
    // Asked before the wallet is touched, so a park with nothing to repair or collect costs no
    // hearts.
    if (!GetOffice().HasAnythingToDo())
        return GameWarningMessageView::ShowGameWarningLocalizedMessage("view__office_landmark__nothing_to_do",
                                                                       GameWarningMessageType::Normal);
    // The hearts are merely set aside here. The office calls Pay once the cash is in, which may be
    // some frames later, behind the curtain. An empty result means the price could not be covered.
    const std::shared_ptr<Deposit> payment = Wallet::Instance()->SetAside({{CurrencyTypeEnum::Heart, cost}});
    if (!payment)
        return GameWarningMessageView::ShowGameWarningLocalizedMessage("view__office_landmark__error_message",
                                                                       GameWarningMessageType::Error);
    CloseLandmarkBubble();
    GetOffice().StartOfficeCollect(payment);
    EventSystem::Dispatch<ObjectiveEnum::Office>();
}

// It takes over the whole screen.
static bool CanGiveRound(const PromisedVideo& video) {
    // Both must hold: the video still belongs to the current park, and no open view is marked as
    // building.
    return VideoRewards::IsInItsPark(video) && !ViewRegistrar::IsAnyOpen(&ViewRecord::building);
}
static void GiveRound(const PromisedVideo&) {
    // The objective is reported before the round starts, whereas the heart button reports it
    // afterwards.
    EventSystem::Dispatch<ObjectiveEnum::Office>();
    GetOffice().OnOfficeVideoCompleted();
}
// Registered once during static initialization, and with free functions, so giving the reward does
// not depend on a marker that may be gone when the video ends. UI_OnAdCollectAll names the reward
// by the returned key.
static const char* const ROUND =
    VideoRewards::Add("OfficeRound", {.videoType = RewardVideoType::Office, .canGive = CanGiveRound, .give = GiveRound});

void OfficeIconMarker::UI_OnAdCollectAll() { engine::StartTask(VideoRewards::Watch({.reward = ROUND}, {}, noAdsAvailableLocLine)); }
void OfficeIconMarker::UI_OnCooldownAd() {
    GameWarningMessageView::ShowGameWarningLocalizedMessage("view__seasonal_event__error__wait_timer", GameWarningMessageType::Normal);
}

}  // namespace Kelvane::Orvo

/*
 * Pays tickets for a finished video and puts the billboard on a cooldown whose length comes from
 * the landmark tables. The cooldown object holds the state; Load and GetRecord carry it from and
 * to the saved landmarks. Both its start and its end save the landmarks and then announce the
 * change.
 */
#include "game/Park/Landmarks/Billboard.h"

#include "engine/scene/SceneObject.h"
#include "game/Achievements/AchievementManagerTypes.h"
#include "game/Core/Events/EventSystem.h"
#include "game/HUD/CurrencyCelebrationData.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Entities/BillboardSaveData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarkIconMarker.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Wallet.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

static engine::TimeSpan GetRest() { return engine::TimeSpan::FromHours(LandmarkDatabase::GetTicketBillboardData().waitingTimer); }

void Billboard::Load(const BillboardData& record) {
    // The stored start counts only when the record says that the cooldown was running.
    cooldown.Restore(record.isBillboardOnCooldown ? record.billboardCooldownStartDateTime : "", GetRest());
}
BillboardData Billboard::GetRecord() const { return {cooldown.IsActive(), cooldown.GetSavedStart()}; }

bool Billboard::StartBillboardCooldown() {
    if (cooldown.IsActive()) return false;
    // Must come before the save, so that the saved state includes the new cooldown.
    cooldown.Start(GetRest());
    LandmarksManager::Instance()->SaveLandmarks();
    EventSystem::Dispatch<LandmarksEvents::OnBillboardCooldownStarted>();
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
    return true;
}
// Handed to the cooldown as its callback when the billboard is made.
void Billboard::StopBillboardCooldown() {
    LandmarksManager::Instance()->SaveLandmarks();
    EventSystem::Dispatch<LandmarksEvents::OnBillboardCooldownFinished>();
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
}

void Billboard::OnBillboardVideoCompleted() {
    // The cooldown needs the landmarks, but the payment below does not, so their absence skips
    // this step alone.
    if (LandmarksManager* const landmarks = LandmarksManager::Instance()) landmarks->GetBillboard().StartBillboardCooldown();
    Wallet& wallet = *Wallet::Instance();
    // Read before the payment, because the celebration is given the balance from before it.
    const uint64_t before = wallet.GetHardCurrency();
    // The wallet is told not to fire its usual change event; the celebration below presents the
    // gain.
    wallet.AddCurrencyOfType(CurrencyTypeEnum::Ticket, static_cast<uint64_t>(LandmarkDatabase::GetTicketBillboardData().ticketGain),
                             {.firesCurrencyChangedEvent = false});
    SoundManager::Play(&SoundBank::ClaimReward);
    const auto markers = LandmarksIconMarkerManager::Instance();
    // Without the marker manager or the marker, the celebration starts from the origin.
    const LandmarkIconMarker* const marker = markers ? markers->GetLandmarkIconMarker(LandmarkMarkerEnum::Billboard) : nullptr;
    if (MainHUDView* const hud = MainHUDView::Instance())
        hud->StartCurrencyCelebration({{CurrencyTypeEnum::Ticket, marker ? marker->Host().Position() : engine::Vector3{0, 0, 0}, before}});
    EventSystem::Dispatch<AchievementEvents::AchievementGoal>(AchievementGoalData{AchievementGoalEnum::UseBillboardLandmarkCount, 1});
}

}  // namespace Kelvane::Orvo

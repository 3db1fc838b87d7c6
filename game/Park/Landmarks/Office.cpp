/*
 * Runs the round that repairs the rides and gathers the park's coins, either behind a curtain or
 * at once. Both ways start with the same event, go through RepairAndCollect and end in
 * ShowHudButtons, which reports the total. Behind the curtain these two steps are callbacks, so
 * StartOfficeCollect returns before anything is collected. The lock in counters and
 * totalCollectedCash carry the state from one step to the next.
 */
#include "game/Park/Landmarks/Office.h"

#include "engine/render/Camera.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Gfx/CameraCoveringPlaneFXController.h"
#include "game/Gfx/QualitySettings.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/Markers/ParkMarkers.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/CollectorBoothBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/ParkEditor/EntitySelection.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {

static engine::TimeSpan GetRest() { return engine::TimeSpan::FromHours(LandmarkDatabase::GetOfficeData().adCooldownTimeInHours); }

// The length of the rest is read from the tables again here, as the record holds just the start.
void Office::Load(const std::string& adCooldownStart) { adCooldown.Restore(adCooldownStart, GetRest()); }

void Office::OnOfficeVideoCompleted() {
    // Must come before the save, so that the new start is there to be written.
    adCooldown.Start(GetRest());
    LandmarksManager::Instance()->SaveLandmarks();
    StartOfficeCollect();
}
// Handed to adCooldown as its callback when the office is constructed.
void Office::StopOfficeAdCooldown() {
    LandmarksManager::Instance()->SaveLandmarks();
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
}

bool Office::HasAnythingToDo() const {
    const Park* const park = Park::Instance();
    if (!park) return false;
    // Less than one whole coin counts as nothing, but a broken ride is enough even when every
    // register is empty.
    return park->GetParkEntrance().Cash() >= 1 || std::ranges::any_of(park->GetAllCollectableEntities(), [](const auto& building) {
               const auto* const breakable = building->template GetBrick<BreakableBrick>();
               const auto* const cashRegister = building->template GetBrick<CollectableBrick>();
               return (breakable && breakable->IsBroken()) || (cashRegister && cashRegister->Cash() >= 1);
           });
}

// ---- Collecting

// Without the curtain the same happens in the open.
void Office::StartOfficeCollect(const std::shared_ptr<Deposit>& payment) {
    EventSystem::Dispatch<LandmarksEvents::OnOfficeCollectAllStarted>();
    AnalyticsWrapper::SendEvent("officeLandmarkCollect",
                                {{"officePlayerLevel", Account::GetPlayerLevel()},
                                 {"officeHeartAmount", static_cast<int64_t>(Wallet::Instance()->GetHeartCurrency())}});
    // Taken before any coin is added and held until ShowHudButtons, otherwise the counters could
    // jump behind the curtain.
    counters.emplace();
    const auto curtain = engine::Assets::Load<engine::Template>(CURTAIN_PATH);
    engine::Camera* const camera = CameraUtils::MainCamera();
    // With no curtain or no camera there is no callback to wait for, so the whole round ends
    // within this call.
    if (!curtain || !camera) {
        RepairAndCollect(payment);
        return ShowHudButtons();
    }
    if (QualitySettings* const quality = QualitySettings::Instance()) quality->ForcePostProcessingOff();
    MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToEmptyView);
    ParkMarkers::Hide();
    EntitySelection::CloseInfoPanelView();
    auto& controller = *curtain->Instantiate(&camera->Host()).Get<CameraCoveringPlaneFXController>();
    // The lambda holds its own share of the payment, which keeps the deposit alive until the
    // camera is covered. Calling uncover comes last, so the player sees the park again when it is
    // already repaired.
    controller.OnCameraCoveredCallback = {this, [this, payment](const engine::Callback<>& uncover) {
                                              RepairAndCollect(payment);
                                              uncover();
                                          }};
    controller.OnAnimationDoneCallback = {this, &Office::ShowHudButtons};
}

void Office::RepairAndCollect(const std::shared_ptr<Deposit>& payment) {
    Park& park = *Park::Instance();
    // These repairs leave the park's change unannounced, and the one ParkChanged event at the end
    // stands for all of them.
    RepairAllEntitiesWithoutChangingPark(park);
    totalCollectedCash = CollectAllParkEntities(park);
    // A round earned by a video brings no deposit.
    if (payment) payment->Pay();
    park.RequestSave();
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
}
void Office::RepairAllEntitiesWithoutChangingPark(const Park& park) {
    for (const auto& ride : park.GetAllRides())
        if (auto* const breakable = ride->GetBrick<BreakableBrick>()) breakable->RepairWithoutChangingPark();
}
uint64_t Office::CollectAllParkEntities(const Park& park) {
    uint64_t sum = park.GetParkEntrance().CollectCash(false, true);
    for (const auto& entity : park.GetAllCollectableEntities())
        if (auto* const cashRegister = entity->GetBrick<CollectableBrick>()) sum += cashRegister->CollectCash(false, true);
    // Booths are only put to rest and add nothing to the sum.
    for (const auto& service : park.GetParkEntitiesByType(CardTypeEnum::Utilities))
        if (auto* const booth = service->GetBrick<CollectorBoothBrick>()) booth->Rest();
    return sum;
}

void Office::ShowHudButtons() {
    // Released before the coin counter is told to run, as it would otherwise still be held.
    counters.reset();
    if (QualitySettings* const quality = QualitySettings::Instance()) quality->EnablePostProcessing();
    MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToFullView);
    ParkMarkers::Show();
    // The wallet already contains the collected coins, so the counter starts below it: with 1500
    // coins of which 400 were collected, it runs from 1100 to 1500. Taking the smaller number
    // keeps the unsigned subtraction from wrapping: with 300 coins and 400 collected it starts at
    // 0.
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    if (MainHUDView* const hud = MainHUDView::Instance())
        hud->StartRefreshLerpCurrencyOfType(CurrencyTypeEnum::Coin, coins - std::min(coins, totalCollectedCash), coins, CountWait::None);
    EventSystem::Dispatch<LandmarksEvents::OnOfficeCollectAllFinished>(totalCollectedCash);
}

}  // namespace Kelvane::Orvo

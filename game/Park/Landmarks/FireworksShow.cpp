#include "game/Park/Landmarks/FireworksShow.h"

#include "engine/scene/SceneObject.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/HUD/CurrencyCelebrationData.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

static engine::TimeSpan GetRest() { return engine::TimeSpan::FromMinutes(LandmarkDatabase::GetFireworksShowData().cooldown); }

void FireworksShow::Load(const std::string& cooldownStart) { cooldown.Restore(cooldownStart, GetRest()); }

static void PayHearts() {
    Wallet& wallet = *Wallet::Instance();
    const uint64_t before = wallet.GetHeartCurrency();
    wallet.AddCurrencyOfType(
        CurrencyTypeEnum::Heart, static_cast<uint64_t>(LandmarkDatabase::GetFireworksShowData().heartDropCount),
        {.firesCurrencyChangedEvent = !Account::Instance()->GetRecord().hasReceivedFirstHeart});  // the first bring their counter
    SoundManager::Play(&SoundBank::HeartCollect);
    if (MainHUDView* const hud = MainHUDView::Instance())
        hud->StartCurrencyCelebration({{CurrencyTypeEnum::Heart, CameraUtils::ScreenCenter(), before}});
}

// Whatever has become of the park meanwhile, who has watched is paid.
static engine::Task<> WatchVideo() {
    auto video = RewardVideosManager::Instance().ShowVideo(RewardVideoType::FireworksShow);
    if (!co_await video) co_return;
    if (LandmarksManager* const landmarks = LandmarksManager::Instance())
        landmarks->GetFireworksShow().OnFireworksShowVideoCompleted();
    else
        PayHearts();
}
void FireworksShow::StartFireworksShow() { CoroutineRunner::RunCoroutine(WatchVideo()); }

// The shells burst high above the gate, where the usual view ends.
static void LookAtSkyAbove(const ParkEntrance& gate) {
    constexpr float BEHIND_GATE = 100, DISTANCE = 36;
    ParkCamera* const camera = CameraUtils::GetParkCamera();
    if (!camera) return;
    const engine::Vector3 place = gate.Host().Position();
    camera->SetRotation(0);
    camera->SetDestinationPosition({place.x, place.z + BEHIND_GATE});
    camera->SetZoomDistance(DISTANCE);
}

void FireworksShow::OnFireworksShowVideoCompleted() {
    if (!cooldown.IsActive()) cooldown.Start(GetRest());
    LandmarksManager::Instance()->SaveLandmarks();
    PayHearts();
    if (Park* const park = Park::Instance()) {
        LookAtSkyAbove(park->GetParkEntrance());
        park->GetParkEntrance().PlayFireworksShow();
        park->GetParkEntrance().UpdateSecondaryIconMarkers();
    }
}

void FireworksShow::StopFireworksShowCooldown() {
    LandmarksManager::Instance()->SaveLandmarks();
    if (Park* const park = Park::Instance()) park->GetParkEntrance().UpdateSecondaryIconMarkers();
}

}  // namespace Kelvane::Orvo

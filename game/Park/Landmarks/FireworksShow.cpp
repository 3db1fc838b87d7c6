/*
 * Runs the fireworks reward from the video to the show. StartFireworksShow only starts the video
 * task; the reward comes back through GiveShow, which either runs the whole show or, outside the
 * video's park, just pays the hearts. The whole show starts the cooldown, saves, pays, then turns
 * the camera and lights the gate. Only the start of the cooldown comes from the saved record,
 * while its length is read from LandmarkDatabase.
 */
#include "game/Park/Landmarks/FireworksShow.h"

#include "engine/scene/SceneObject.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/HUD/CurrencyCelebrationData.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Shop/VideoRewards.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

static engine::TimeSpan GetRest() { return engine::TimeSpan::FromMinutes(LandmarkDatabase::GetFireworksShowData().cooldown); }

void FireworksShow::Load(const std::string& cooldownStart) { cooldown.Restore(cooldownStart, GetRest()); }

// The balance is read before the hearts are added, because the celebration is handed the old
// amount: with 40 hearts and a drop of 5, the wallet gets to 45 and the HUD receives 40. Without a
// HUD the hearts are paid all the same.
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

// Where the show can't be seen, the hearts come without it.
static void GiveShow(const PromisedVideo& video) {
    if (VideoRewards::IsInItsPark(video))
        LandmarksManager::Instance()->GetFireworksShow().OnFireworksShowVideoCompleted();
    else
        PayHearts();
}
// Registered during static initialisation, so the key exists before StartFireworksShow can use it.
// The reward may be given anywhere, which is why GiveShow has to check the park itself.
static const char* const SHOW =
    VideoRewards::Add("Fireworks", {.videoType = RewardVideoType::FireworksShow, .canGive = VideoRewards::Anywhere, .give = GiveShow});
void FireworksShow::StartFireworksShow() { engine::StartTask(VideoRewards::Watch({.reward = SHOW})); }

// The shells burst high above the gate, where the usual view ends.
static void LookAtSkyAbove(const ParkEntrance& gate) {
    constexpr float BEHIND_GATE = 100, DISTANCE = 36;
    ParkCamera* const camera = CameraUtils::GetParkCamera();
    if (!camera) return;
    const engine::Vector3 place = gate.Host().Position();
    camera->SetRotation(0);
    // The destination lies on the ground plane, so world z becomes its second part: a gate at x
    // 10, z 20 gives (10, 120).
    camera->SetDestinationPosition({place.x, place.z + BEHIND_GATE});
    camera->SetZoomDistance(DISTANCE);
}

void FireworksShow::OnFireworksShowVideoCompleted() {
    // A video that ends during a running rest doesn't start that rest anew. The save comes after
    // this, so that the record holds the new start.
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

/*
 * Runs the gate of the park: it stands before the first row, gathers ticket cash in a till and
 * hands it to ParkEarnings when collected. InitializeParkEntrance comes first, since it would
 * overwrite a loaded price and date; a locator must be set before a new or saved state is
 * accepted. FinishParkEntranceLoading then starts the cash, and OnUpdate keeps it going through
 * AddCash. Cash and the fireworks call share one marker, and GetMarkerToShow falls back on what
 * that marker already shows, so the order of changes to it matters.
 */
#include "game/Park/ParkEntrance.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/scene/DestroyAfter.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/AtEnd.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/TimeManager.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkEntityIconMarker.h"
#include "game/Park/Landmarks/FireworksShow.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkEarnings.h"
#include "game/Park/ParkEntranceLocator.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkSaveData.h"
#include "game/Player/Account.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Simulation/PresimCalculator.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

REFLECT(ParkEntrance)

namespace {

constexpr float CASH_UPDATE_FREQUENCY = 3, FIREWORKS_SHOW_LENGTH_IN_SECONDS = 30, SECONDS_IN_THE_AIR = 4, HEARTS_VFX_PAUSE_IN_SECONDS = 7,
                FIREWORKS_HEARD_WITHIN = 100;
constexpr const char *FIREWORKS_TEMPLATE_PATH = "Effects/Firework", *HEARTS_TEMPLATE_PATH = "Effects/AppreciationHeartsFX";

// Null while there is no LandmarksManager; callers then leave the fireworks out.
FireworksShow* GetFireworksShow() {
    LandmarksManager* const landmarks = LandmarksManager::Instance();
    return landmarks ? &landmarks->GetFireworksShow() : nullptr;
}

}  // namespace

// ---- While the park opens

void ParkEntrance::InitializeParkEntrance(const std::shared_ptr<engine::Template>& collectAsset) {
    // Starting values, which stay for a new park. With the date set to now, the till of a new park
    // opens with no past to pay for.
    currentPrice = SimulationParameters::GetDefaultStartingPriceValue();
    lastCashCollectDateTime = TimeManager::Instance().GetDateTime();
    if (collectAsset) collectVFX = &collectAsset->Instantiate(&Host());
}

// The locator is stored first, because Place moves it along with the gate.
void ParkEntrance::SetLocator(ParkEntranceLocator& building) {
    locator = &building;
    Place();
}
// Before the first row, in the middle.
void ParkEntrance::Place() {
    const World* const world = World::Instance();
    // One tile further out than the offset: with an offset of 3 rows the depth is -10 * (3 + 1) =
    // -40.
    const float depth = static_cast<float>(-ParkConstants::PARK_TILE_SIZE * (world->WorldToLocalOffset().y + 1));
    Host().SetPosition({0, 0, depth});
    if (locator) locator->Host().SetPosition({0, 0, depth});
}

// False means that no locator has been set yet and nothing was moved.
bool ParkEntrance::InitializeParkEntranceForNewPark() {
    if (!locator) return false;
    Place();
    return true;
}

bool ParkEntrance::LoadParkEntranceState(const ParkEntranceSaveData& record) {
    if (!locator) return false;
    Place();
    // In a friend's park the gate is only placed; price, date and till keep their starting values.
    if (SystemManager::IsVisitingFriendPark()) return true;
    // Where the scenario fixes prices, the saved one is ignored and the default stays. A negative
    // price becomes 0.
    if (ScenarioManager::CanChangeEntitiesPrice()) currentPrice = std::max(0, record.currentPrice);
    if (!record.lastCashCollectDateTimeString.empty()) {
        lastCashCollectDateTime = JsonUtilityX::String2DateTime(record.lastCashCollectDateTimeString);
        const TimeManager& time = TimeManager::Instance();
        // A date that can't be read or lies in the future, as after a change of the clock, counts
        // as now.
        if (!lastCashCollectDateTime || time.IsDateTimeInTheFuture(lastCashCollectDateTime)) lastCashCollectDateTime = time.GetDateTime();
    }
    till = record.till;
    return true;
}

// The first cash is credited in a task, as it may have to wait for the simulation. The event
// registration is undone in Dispose.
void ParkEntrance::FinishParkEntranceLoading() {
    StartTask(AddCashOnLoad());
    UpdateSecondaryIconMarkers();
    EventSystem::Register<UIEvent>(this);
}
// The simulation must have found out how much fits in.
engine::Task<> ParkEntrance::AddCashOnLoad() {
    while (currentPrice > 0 && GetStorageAmount() <= 0) co_await engine::Seconds(1);
    // Reached at once when entry is free, since the wait is only for a gate that earns.
    AddCash();
}

void ParkEntrance::Dispose() {
    StopAllTasks();
    EventSystem::UnregisterFromAll(this);
    if (const auto markers = ParkEntitiesIconMarkerManager::Instance()) markers->RemoveParkEntranceIconMarker();
    SetEnabled(false);
}

// The time keeps adding up while the player is not in the park, so the first frame after entering
// credits cash without another wait.
void ParkEntrance::OnUpdate() {
    updateCountdown += engine::Clock::DeltaTime();
    if (updateCountdown <= CASH_UPDATE_FREQUENCY || !Park::IsCurrentlyInPark()) return;
    updateCountdown = 0;
    AddCash();
    const FireworksShow* const show = GetFireworksShow();
    const bool isOnCooldown = show && show->IsFireworksShowOnCooldown();
    // The exchange remembers the new state on every check, so the markers are refreshed just once,
    // when the cooldown has turned from running to over.
    if (std::exchange(wasFireworksShowOnCooldown, isOnCooldown) && !isOnCooldown) UpdateSecondaryIconMarkers();
}

// ---- Tickets

void ParkEntrance::SetCurrentPrice(int32_t newPrice) {
    if (newPrice < 0) return;
    // What has gathered so far is paid out before entry becomes free, because AddCash shows no
    // marker at a price of 0.
    if (newPrice == 0) CollectCash(true);
    // An unchanged price needs neither new crediting nor a save.
    if (std::exchange(currentPrice, newPrice) == newPrice) return;
    AddCash();
    Park::Instance()->RequestSave();
}

int32_t ParkEntrance::GetHourlyRevenue() const {
    const SimulationManager* const simulation = SimulationManager::Instance();
    if (!simulation) return 0;
    const MarketingCampaignsManager* const campaigns = MarketingCampaignsManager::Instance();
    const float peepsBoost = campaigns ? campaigns->GetCurrentPeepsBoost(true) : 0;
    const float seasonBoost = SeasonalManager::HasInstance() ? SeasonalManager::Instance()->GetCurrentSeasonalRevenueBoost() : 0;
    // Rounded down after all boosts: 100 peeps at a price of 4, with boosts of 0.5 and 0.25, give
    // 100 * 1.5 * 4 * 1.25 = 750.
    return engine::FloorToInteger<int32_t>(
        (static_cast<float>(simulation->GetPeepsInThePark()) * (1 + peepsBoost) * static_cast<float>(currentPrice) * (1 + seasonBoost)));
}

// ---- Cash

int64_t ParkEntrance::GetStorageAmount() const {
    // Zero also stands for a simulation that is missing or has no result yet, so callers must not
    // read it as a full gate.
    const SimulationManager* const simulation = SimulationManager::Instance();
    return simulation ? simulation->GetParkValues().parkEntranceStorage : 0;
}
float ParkEntrance::GetStorageAmountToCollect() const {
    const SimulationManager* const simulation = SimulationManager::Instance();
    return simulation ? simulation->GetParkValues().parkEntranceStorageToCollect : 0;
}
// Follows the marker rather than the cash alone: below the threshold, a Collect marker that is
// still showing keeps this true.
bool ParkEntrance::IsFilledToCollect() const {
    const ParkEntityMarker marker = GetMarkerToShow();
    return marker == ParkEntityMarker::Collect || marker == ParkEntityMarker::CollectFull;
}
engine::DateTime ParkEntrance::LastCashCollectDateTime() const {
    return lastCashCollectDateTime.value_or(TimeManager::Instance().GetDateTime());
}

// Needs a SimulationManager; AddCash makes sure of it by first asking for a storage above 0, which
// is never given without one.
Till::Flow ParkEntrance::GetFlow() const {
    const double perHour = static_cast<double>(SimulationManager::Instance()->GetPeepsInThePark()) * currentPrice;
    const MarketingCampaignsManager* const campaigns = MarketingCampaignsManager::Instance();
    const double boost = PresimCalculator::GetPeepBoost(), usual = boost - (campaigns ? campaigns->GetCurrentPeepsBoost(true) : 0);
    // The second rate leaves out the campaign's share: with 100 peeps, a price of 4, a boost of
    // 1.5 and 0.5 of it from the campaign, the rates are 400 and 400 * 1 / 1.5, about 267.
    return {perHour, perHour * usual / boost, static_cast<double>(GetStorageAmount())};
}

// Older records have the date of the last collection alone.
void ParkEntrance::AddCash() {
    if (GetStorageAmount() <= 0) return;  // the simulation has not run yet
    // A till that was never credited starts from the last collection, so the time since then is
    // not lost.
    if (!till.CreditedUntil()) till.Open(LastCashCollectDateTime(), GetFlow());
    till.Settle(GetFlow());
    if (currentPrice > 0) ShowMarker(GetMarkerToShow());
}

uint64_t ParkEntrance::CollectCash(bool playVFX, bool shouldDelayLerp) {
    // Handed over as a function, so that the till is emptied before anything is paid. The date
    // moves only if there was cash.
    const auto empty = [this] {
        const uint64_t cash = till.Take();
        if (cash > 0) lastCashCollectDateTime = TimeManager::Instance().GetDateTime();
        return cash;
    };
    const uint64_t amount = ParkEarnings::Collect({.sparks = playVFX, .isCountedLater = shouldDelayLerp}, empty);
    if (amount == 0) return 0;
    // Cleared first: UpdateSecondaryIconMarkers calls for the fireworks only when no marker is
    // showing, and the old Collect marker would otherwise be found again.
    ShowMarker(ParkEntityMarker::None);
    UpdateSecondaryIconMarkers();
    return amount;
}

// ---- Its look

void ParkEntrance::ShowMarker(ParkEntityMarker marker) const {
    if (const auto markers = ParkEntitiesIconMarkerManager::Instance()) markers->UpdateAndShowEntranceIconMarker(marker);
}
// With a storage of 1000 and a threshold of 250, cash of 1000 gives CollectFull and 300 gives
// Collect. At 100 the current marker stays, whatever it is.
ParkEntityMarker ParkEntrance::GetMarkerToShow() const {
    const int64_t storage = GetStorageAmount();
    const double cash = Cash();
    if (storage > 0 && cash >= static_cast<double>(storage)) return ParkEntityMarker::CollectFull;
    if (storage > 0 && cash >= GetStorageAmountToCollect()) return ParkEntityMarker::Collect;
    const auto markers = ParkEntitiesIconMarkerManager::Instance();
    const ParkEntityIconMarker* const marker = markers ? markers->GetEntranceIconMarker() : nullptr;
    return marker ? marker->CurrentMarker() : ParkEntityMarker::None;
}

// Cash comes first; the fireworks call when there is none.
void ParkEntrance::UpdateSecondaryIconMarkers() {
    const FireworksShow* const show = GetFireworksShow();
    if (!show) return;
    // Only two cases change anything: a fireworks call is taken away during the cooldown, and an
    // empty place gets one when all conditions hold. Cash markers are left alone.
    const ParkEntityMarker marker = GetMarkerToShow();
    if (marker == ParkEntityMarker::FireworksShow && show->IsFireworksShowOnCooldown())
        ShowMarker(ParkEntityMarker::None);
    else if (marker == ParkEntityMarker::None && !show->IsFireworksShowOnCooldown() &&
             Account::GetPlayerLevel() >= MarketingCampaignsManager::GetLevelToUnlockHeartCurrency() &&
             FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::Entrance_FireworksShow) &&
             RewardVideosManager::Instance().CanPlayVideos())
        ShowMarker(ParkEntityMarker::FireworksShow);
}
// A new level may be the one that unlocks hearts, and with them the fireworks call.
void ParkEntrance::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == UIEvent::AddLevelEvent) UpdateSecondaryIconMarkers();
}

// A call during a running show does nothing, so two shows never overlap.
void ParkEntrance::PlayFireworksShow() {
    if (!fireworksShow.IsRunning()) fireworksShow = StartTask(ShowFireworks());
}
// A battery on each tower and one behind the arch, with hearts for all who look up.
engine::Task<> ParkEntrance::ShowFireworks() {
    const auto battery = engine::Assets::Load<engine::Template>(FIREWORKS_TEMPLATE_PATH);
    const auto love = engine::Assets::Load<engine::Template>(HEARTS_TEMPLATE_PATH);
    // Without the battery there is no show at all; without the hearts it goes on and leaves them
    // out.
    if (!battery) co_return;
    std::vector<engine::Ref<engine::SceneObject>> fireworks;
    int32_t sound = 0;
    // Declared after the list and the sound it refers to, so both still exist when it cleans up at
    // the end of the coroutine.
    const AtEnd over{{this, [&fireworks, &sound] {
                          for (const auto& firework : fireworks)
                              if (firework) firework->Destroy();
                          if (SoundManager* const sounds = SoundManager::Instance()) sounds->StopLoopingSound3D(sound);
                      }}};
    for (const engine::Vector3& place : {engine::Vector3(-31, 36, 0), engine::Vector3(0, 30, 4), engine::Vector3(31, 36, 0)}) {
        fireworks.emplace_back(&battery->Instantiate(&Host()));
        fireworks.back()->SetLocalPosition(place);
    }
    if (SoundManager* const sounds = SoundManager::Instance())
        sound = sounds->PlayLoopingSound3D(sounds->SoundBank().LevelUpFireworks, Host().Position(), FIREWORKS_HEARD_WITHIN);
    // Hearts rise at 0, 7, 14, 21 and 28 seconds; the last wait is cut to 2, so the loop ends at
    // 30.
    for (float passed = 0; passed < FIREWORKS_SHOW_LENGTH_IN_SECONDS; passed += HEARTS_VFX_PAUSE_IN_SECONDS) {
        if (love) love->Instantiate(&Host()).SetLocalPosition({0, 31, -2});
        co_await engine::Seconds(std::min(HEARTS_VFX_PAUSE_IN_SECONDS, FIREWORKS_SHOW_LENGTH_IN_SECONDS - passed));
    }
    // Stopped but not yet destroyed: the objects must outlast the pause below, or the last rockets
    // would vanish in the air.
    for (const auto& firework : fireworks)
        if (firework) firework->Get<engine::ParticleSystem>()->Stop();
    co_await engine::Seconds(SECONDS_IN_THE_AIR);  // and there they still burst
}

// The sound plays even if no effect was given to InitializeParkEntrance.
void ParkEntrance::PlayCollectVFX() {
    SoundManager::Play(SystemManager::IsPlayingWaterPark() ? &SoundBank::FameCollect : &SoundBank::CoinsCollect);
    if (!collectVFX) return;
    if (auto* const particles = collectVFX->GetBelow<engine::ParticleSystem>()) particles->Play();
}
// Does nothing until a locator is set, as the building belongs to it and not to this object.
void ParkEntrance::TintParkEntranceBuilding(const engine::Color& colorToTint) {
    if (locator) locator->SetHighlight(colorToTint);
}
void ParkEntrance::RemoveParkEntranceBuildingTint() { TintParkEntranceBuilding(engine::Color::CLEAR); }
// Not remembered here: a locator that is set later doesn't get the state from an earlier call.
void ParkEntrance::SetNightLightState(bool areOn) {
    if (locator) locator->SetLightsOn(areOn);
}

}  // namespace Kelvane::Orvo

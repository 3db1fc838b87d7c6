#include "game/Simulation/MarketingCampaignsManager.h"

#include <algorithm>
#include <optional>

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Missions/MissionTypes.h"
#include "game/Notifications/NotificationData.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/LandmarksSaveData.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/SaveFileNames.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Shop/Shop.h"
#include "game/Shop/SpecialPacks.h"
#include "game/Simulation/MarketingCampaignSaveData.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

static engine::DateTime Now() { return TimeManager::Instance().GetDateTime(); }
static engine::TimeSpan TrainLength() { return engine::TimeSpan::FromHours(SimulationParameters::GetPeepTrainBoostValue()->boostDuration); }

static void SaveWithLandmarks() {
    if (LandmarksManager* const landmarks = LandmarksManager::Instance()) landmarks->SaveLandmarks();
}

static std::string GetParkContext() { return std::string(engine::NameOf(SystemManager::Instance()->CurrentGameStatus())); }

// The player is told when it is over, by the device's clock.
static void SendNoteOfEnd(const char* key, engine::TimeSpan length) {
    if (SystemManager::IsPlayingMainPark())
        EventSystem::Dispatch<NotificationEvent::Send>(
            NotificationData::Of(key, NotificationChannel::Event, TimeManager::GetDefaultTime() + length));
}

// ---- Its record

bool MarketingCampaignsManager::Load(LandmarksSaveData* landmarks) {
    if (!landmarks) return false;
    bool hasMoved = false;
    if (SaveManager::Instance()->DoesFileExist(FILENAME_MARKETING)) {
        MarketingCampaignSaveData old;
        hasMoved = MarketingCampaignSaveData::LoadSaveData(old);
        if (hasMoved) {
            landmarks->currentMarketingCampaign = old.currentMarketingCampaign;
            landmarks->marketingCampaignStartDateTime = old.marketingCampaignStartDateTime;
            landmarks->isTrainStationCampaignOn = old.isTrainStationCampaignOn;
            landmarks->trainStationStartDateTime = old.trainStationStartDateTime;
        }
        old.Delete();
    }
    // One without a start that can be read is none. A state may also come from a damaged file.
    const MarketingCampaignState state = landmarks->currentMarketingCampaign;
    campaign = train = {};
    if (GetCampaignTime(state) > 0) campaign.start = engine::ParseDate(landmarks->marketingCampaignStartDateTime);
    currentMarketingState = campaign.start ? state : MarketingCampaignState::None;
    campaign.length = engine::TimeSpan::FromMinutes(GetCampaignTime(currentMarketingState));
    if (landmarks->isTrainStationCampaignOn) train.start = engine::ParseDate(landmarks->trainStationStartDateTime);
    train.length = TrainLength();
    return hasMoved;
}

// ---- The campaign

int32_t MarketingCampaignsManager::GetCampaignTime(MarketingCampaignState state) {
    const auto table = SimulationParameters::GetMarketingBonusValue();
    switch (state) {
        case MarketingCampaignState::Free:
            return table->freeTimer;
        case MarketingCampaignState::Paid:
            return table->paidTimer;
        case MarketingCampaignState::Premium:
            return table->premiumTimer;
        default:
            return 0;
    }
}

bool MarketingCampaignsManager::StartMarketingCampaign(MarketingCampaignState state, std::optional<engine::DateTime> startingDate) {
    if (currentMarketingState != MarketingCampaignState::None || state == MarketingCampaignState::None) return false;
    currentMarketingState = state;
    campaign.start = startingDate.value_or(Now());
    campaign.length = engine::TimeSpan::FromMinutes(GetCampaignTime(state));
    SaveWithLandmarks();
    EventSystem::Dispatch<ObjectiveEnum::Marketing>();
    const bool isFree = state == MarketingCampaignState::Free;
    AnalyticsWrapper::SendEvent("marketingCampaign", {{"marketingType", isFree ? "VideoAdCampaign" : "TicketCampaign"},
                                                      {"marketingPlayerLevel", Account::GetPlayerLevel()},
                                                      {"marketingParkContext", GetParkContext()}});
    forceOpenPopup = true;
    EventSystem::Dispatch<CampaignBoostEvents::OnMarketingCampaignStateChanged>(state);
    SendNoteOfEnd("pushnotes__marketing", campaign.length);
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();  // more guests come
    return true;
}

void MarketingCampaignsManager::OnMarketingVideoCompleted() {
    StartMarketingCampaign(MarketingCampaignState::Free);
    ViewManager::Instance().RemoveView(View::OverlayLoadingView);
}

void MarketingCampaignsManager::StopCurrentMarketingCampaign() {
    if (!campaign.start) return;
    lastMarketingState = std::exchange(currentMarketingState, MarketingCampaignState::None);
    campaign.Stop();
    SaveWithLandmarks();
    EventSystem::Dispatch<CampaignBoostEvents::OnMarketingCampaignStateChanged>(MarketingCampaignState::None);
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
}

void MarketingCampaignsManager::Boost::Stop() {
    lastStart = start;
    lastEnd = *start + length;
    start.reset();
}

// A start in the future comes from a clock that was put right: it begins now.
engine::TimeSpan MarketingCampaignsManager::Boost::Remaining() {
    if (*start > Now()) start = Now();
    return *start + length - Now();
}

std::optional<engine::TimeSpan> MarketingCampaignsManager::GetNextMarketingCampaignTime() {
    if (!TimeManager::Instance().IsOnline()) return {};
    if (!campaign.start) return engine::TimeSpan();
    const engine::TimeSpan remaining = campaign.Remaining();
    if (remaining <= engine::TimeSpan()) StopCurrentMarketingCampaign();
    return remaining;
}

// ---- The guest train

bool MarketingCampaignsManager::StartTrainStationCampaign() {
    if (IsTrainStationSent()) return false;
    train.start = Now();
    train.length = TrainLength();
    SaveWithLandmarks();
    EventSystem::Dispatch<CampaignBoostEvents::OnTrainStationCampaignStarted>();
    EventSystem::Dispatch<ObjectiveEnum::PeepTrain>();
    AnalyticsWrapper::SendEvent("peepTrain", {{"trainPlayerLevel", Account::GetPlayerLevel()},
                                              {"trainRemainingHearts", static_cast<int64_t>(Wallet::Instance()->GetHeartCurrency())},
                                              {"trainParkContext", GetParkContext()}});
    SendNoteOfEnd("pushnotes__peep_train", train.length);
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
    return true;
}

void MarketingCampaignsManager::StopCurrentTrainStationCampaign() {
    if (!IsTrainStationSent()) return;
    train.Stop();
    SaveWithLandmarks();
    EventSystem::Dispatch<CampaignBoostEvents::OnTrainStationCampaignStopped>();
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
}

std::optional<engine::TimeSpan> MarketingCampaignsManager::GetNextTrainStationCampaignTime() {
    if (!TimeManager::Instance().IsOnline()) return {};
    if (!train.start) return engine::TimeSpan();
    const engine::TimeSpan remaining = train.Remaining();
    if (remaining <= engine::TimeSpan()) StopCurrentTrainStationCampaign();
    return remaining;
}

// ---- What they bring

float MarketingCampaignsManager::GetCurrentPeepsBoost(bool includeTrainStation) const {
    const auto table = SimulationParameters::GetMarketingBonusValue();
    float boost = includeTrainStation && IsTrainStationSent() ? SimulationParameters::GetPeepTrainBoostValue()->peepBoost : 0;
    if (currentMarketingState == MarketingCampaignState::Free) boost += table->freePeepBoost;
    if (currentMarketingState == MarketingCampaignState::Paid) boost += table->paidPeepBoost;
    if (currentMarketingState == MarketingCampaignState::Premium) boost += table->premiumPeepBoost;
    return boost;
}

float MarketingCampaignsManager::GetCoinsBoost(MarketingCampaignState state, bool includeTrainStation) const {
    const auto table = SimulationParameters::GetMarketingBonusValue();
    float boost = includeTrainStation && IsTrainStationSent() ? SimulationParameters::GetPeepTrainBoostValue()->coinBoost : 0;
    if (state == MarketingCampaignState::Free) boost += table->freeCoinBoost;
    if (state == MarketingCampaignState::Paid) boost += table->paidCoinBoost;
    if (state == MarketingCampaignState::Premium) boost += table->premiumCoinBoost;
    return boost;
}

// While one of them runs to the end, all of the time counts as boosted, by as much as each brings in its part. When both have ended, the
// longer one's time counts, and what the shorter one brought takes the place of the longer one's for its part.
BoostedCashFlow MarketingCampaignsManager::GetBoostedCashFlow(std::optional<engine::DateTime> lastCheckedTime, float actualCashFlow) const {
    if (!lastCheckedTime) return {};
    const engine::TimeSpan passed = std::max(engine::TimeSpan(), Now() - *lastCheckedTime);
    BoostedCashFlow flow{.timePassed = passed};
    if (passed == engine::TimeSpan()) return flow;

    // The part of the time until its end.
    const auto shareOf = [&](const Boost& boost) {
        const std::optional<engine::DateTime> end = boost.start ? *boost.start + boost.length : boost.lastEnd;
        return end ? static_cast<float>(std::clamp((*end - *lastCheckedTime).TotalMinutes() / passed.TotalMinutes(), 0.0, 1.0)) : 0;
    };
    const float campaignShare = shareOf(campaign), trainShare = shareOf(train);
    const float boosted = std::max(campaignShare, trainShare);
    if (boosted <= 0) return flow;
    const float campaignBoost = GetCoinsBoost(campaign.start ? currentMarketingState : lastMarketingState, false);
    const float trainBoost = SimulationParameters::GetPeepTrainBoostValue()->coinBoost;
    float sum = campaignBoost * campaignShare + trainBoost * trainShare;
    if (boosted < 1 && campaignShare != trainShare)
        sum -= campaignShare < trainShare ? trainBoost * campaignShare : campaignBoost * trainShare;
    flow.regularTimePercentage = 1 - boosted;
    flow.boostedTimePercentage = boosted;
    flow.boostedCashFlow = actualCashFlow * (1 + sum / boosted);
    return flow;
}

// ---- When the player gets them

int32_t MarketingCampaignsManager::GetLevelToUnlockMarketing() { return SimulationParameters::GetMarketingBonusValue()->levelUnlock; }
int32_t MarketingCampaignsManager::GetLevelToUnlockTrainStation() { return SimulationParameters::GetPeepTrainBoostValue()->levelUnlock; }
int32_t MarketingCampaignsManager::GetLevelToUnlockHeartCurrency() { return SimulationParameters::GetPeepTrainBoostValue()->heartUnlock; }

static bool IsNoCampaignRunning();

static void StartPremiumCampaign();

static const bool campaign = SpecialPacks::Add("Campaign_Premium", {.canGive = IsNoCampaignRunning, .give = StartPremiumCampaign});

static bool IsNoCampaignRunning() { return true; }

static void StartPremiumCampaign() {}

}  // namespace Kelvane::Orvo

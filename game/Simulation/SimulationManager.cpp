/*
 * Decides when the park's statistical model runs, carries out the run and hands on what it yields.
 * A request only marks a trigger; Update sees it and calls RunNow, which makes the run and starts
 * the wait for a second one. A run takes statistics, walks the buildings, works out the
 * satisfactions and then the guests, and replaces the kept results only once all of that has
 * succeeded. As buildings are filled with the guests of the run before, a changed number of guests
 * requests another run. The reminders at the end work from the registers of the buildings instead.
 */
#include "game/Simulation/SimulationManager.h"

#include <algorithm>
#include <array>
#include <set>
#include <stdexcept>

#include "engine/core/Numbers.h"
#include "game/AI/PeepGenerationData.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Runner.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Missions/MissionTypes.h"
#include "game/Notifications/NotificationTypes.h"
#include "game/Notifications/Reminders.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Park.h"
#include "game/Park/ParkStartUp.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationManagerSaveData.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/Social/SocialTypes.h"

namespace Kelvane::Orvo {

// The saved results are loaded right after creation, so that later stages already find the guests
// of the last session.
static const bool simulation = ParkStartUp::Add(
    ParkStage::Systems, 40, Parks::All,
    [](ParkManager&) { SimulationManager::Create(SystemManager::Instance()->GameDataProvider())->LoadSimulation(); },
    [] { SimulationManager::Instance()->Dispose(); });
static const bool caughtUp =
    ParkStartUp::Add(ParkStage::Entered, 0, Parks::Played, [](ParkManager&) { SimulationManager::Instance()->CatchUp(); });

static constexpr float SECONDS_UNTIL_SECOND_RUN = 120;

// ---- Its life

SimulationManager::SimulationManager(IGameDataProvider& provider) : presimCalculator(provider) {
    // Both registrations hold a pointer to this object, and Dispose has to take them back.
    EventSystem::Register<GameStateEvent>(this);
    Runner::Run({this, &SimulationManager::Update}, 0, Runner::ExecutionTime::Update);
}

void SimulationManager::LoadSimulation() {
    // Set even when there is no record, since a new park must be able to write its first one.
    isLoaded = true;
    const auto record = SimulationManagerSaveData::LoadSaveData(SystemManager::IsVisitingFriendPark());
    if (!record) return;
    parkValues.companyValue = record->GetParkValue();
    parkValues.totalValueMax = record->totalValueMax;
    parkValues.totalValueMin = record->totalValueMin;
    // The record keeps the guests as a float, and a fraction counts as a whole guest. The food
    // that lacks diversity is not restored and stays None until a run finds it.
    presimulationResults = {.peepGeneration = engine::CeilToInteger(record->peepsInTheParkFinalValue),
                            .parkCapacity = record->parkCapacity,
                            .foodSatisfaction = record->peepSatietySatisfactionFinalValue,
                            .funSatisfaction = record->peepFunSatisfactionFinalValue,
                            .hygieneSatisfaction = record->peepHygieneSatisfactionFinalValue,
                            .parkSatisfaction = record->peepSatisfactionFinalValue,
                            .revenuePerHourMax = record->revenuePerHourMax,
                            .revenuePerHourMin = record->revenuePerHourMin};
}

void SimulationManager::Dispose() {
    save.Finish();
    StopPresimBackgroundUpdate();
    EventSystem::UnregisterFromAll(this);
    Runner::Stop({this, &SimulationManager::Update}, Runner::ExecutionTime::Update);
}

void SimulationManager::WriteRecord() {
    // Writing before LoadSimulation would replace the player's record with empty values, so the
    // game is closed instead.
    if (!isLoaded) return SystemManager::Instance()->CloseGame("error_save_before_load", "SimulationManager:SaveSimulation");
    SimulationManagerSaveData::CreateSaveDataObject(*this)->Save();
}

// The counterpart of LoadSimulation: a value added here has to be read back there, or it is lost
// at the next start.
SimulationManagerSaveData& SimulationManagerSaveData::CompileSaveData(SimulationManager& simulation) {
    const PresimulationResults& results = simulation.GetPresimulationResults();
    const ParkValues& values = simulation.GetParkValues();
    parkValueUL = values.companyValue;
    parkCapacity = results.parkCapacity;
    peepSatisfactionFinalValue = results.parkSatisfaction;
    peepFunSatisfactionFinalValue = results.funSatisfaction;
    peepHygieneSatisfactionFinalValue = results.hygieneSatisfaction;
    peepSatietySatisfactionFinalValue = results.foodSatisfaction;
    peepsInTheParkFinalValue = static_cast<float>(results.peepGeneration);
    revenuePerHourMax = results.revenuePerHourMax;
    revenuePerHourMin = results.revenuePerHourMin;
    totalValueMax = values.totalValueMax;
    totalValueMin = values.totalValueMin;
    return *this;
}

// ---- When it runs

void SimulationManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::EntityLoadingFinished) isPaused = false;
    // While the park is being edited, neither a request nor the waiting second run may start a
    // calculation. Leaving the editor requests a new one.
    if (gameEvent == GameStateEvent::ParkEditorModeState) {
        isInParkEditorMode = true;
        StopPresimBackgroundUpdate();
    } else if (gameEvent == GameStateEvent::QuitParkEditorModeState) {
        isInParkEditorMode = false;
        StartSimulation();
    }
}

void SimulationManager::StartSimulation() {
    // Only marks the need, so several requests in a row can end in one run. A request made while
    // paused or editing is dropped, not kept for later.
    if (!isPaused && !isInParkEditorMode) delayedDirtyTrigger.SetDirty();
}

void SimulationManager::StopPresimBackgroundUpdate() { presimEnforcement.Stop(); }

// Much may have broken down or ended since the player left. The HUD, which opens after this, counts slowly from what it finds.
void SimulationManager::CatchUp() {
    if (const auto campaigns = MarketingCampaignsManager::Instance())  // to ask for the time that is left ends those that are over
        campaigns->GetNextMarketingCampaignTime(), campaigns->GetNextTrainStationCampaignTime();
    RunNow();
}

void SimulationManager::Update() {
    if (delayedDirtyTrigger.ShouldTrigger()) RunNow();
}

void SimulationManager::RunNow() {
    delayedDirtyTrigger.Clear();  // before the run, which may ask for another one
    DoRunSimulationProcess();
    // Ends the wait that an earlier run began, so that only one is pending and the time counts
    // from the latest run.
    presimEnforcement.Stop();
    presimEnforcement = engine::StartTask(EnforcePresim());
}

// Buildings are filled with the guests of the run before. Another one brings them up to date.
engine::Task<> SimulationManager::EnforcePresim() {
    co_await engine::Seconds(SECONDS_UNTIL_SECOND_RUN);
    // Calls the run itself and not RunNow, which would stop this very task and start the next
    // wait, over and over.
    DoRunSimulationProcess();
}

// ---- A run

void SimulationManager::DoRunSimulationProcess() {
    Park* const park = Park::Instance();
    if (!park || isPaused) return;
    if (!SystemManager::IsInCorpChallenge()) ComputeParkValuesAndTotalCapacity(*park);
    SocialPlatformsManager::Instance()->SavePlayerBasicInfo();
    // A park value of 1 is reported as 0.
    const uint64_t value = parkValues.currentParkValue == 1 ? 0 : parkValues.currentParkValue;
    EventSystem::Dispatch<ObjectiveEnum::ParkValue>(value);
    EventSystem::Dispatch<ParkEditorEvent::SimulationCalculationFinished>();

    // Remembered to be compared after the run, which may replace the results.
    const int32_t guests = GetPeepsInThePark();
    try {
        PresimulationCalculations(*park);
    } catch (const std::exception& fault) {  // a table lacks a row: the last results stay
        AnalyticsWrapper::SendGameError(GameErrorCode::Debug, std::string("Exception during PresimulationCalculations(): ") + fault.what());
    }
    TellOfGuests();
    // If 100 guests become 120, the buildings were filled with 100 and need another run. This
    // repeats until the number stays the same. After a fault the number is unchanged, so no run is
    // requested here.
    if (GetPeepsInThePark() != guests) delayedDirtyTrigger.SetDirty();  // the buildings were filled with those of the run before
    if (!SystemManager::IsInCorpChallenge()) SaveSimulation();
    EventSystem::Dispatch<ParkEditorEvent::PresimFinished>();
}

// At once, and also while no screen shows them.
void SimulationManager::TellOfGuests() const {
    // An empty park reports a satisfaction of 0, whatever the results say.
    const int32_t guests = std::max(0, GetPeepsInThePark()), satisfaction = guests > 0 ? GetPeepsSatisfaction() : 0;
    EventSystem::Dispatch<ObjectiveEnum::PeepCount>(guests);
    EventSystem::Dispatch<ObjectiveEnum::PeepSatisfaction>(satisfaction);
    if (satisfaction >= 90) EventSystem::Dispatch<PictureFrameUnlockEvents::PeepBubble>();
}

// The food that the fewest restaurants serve, when others have more than two of them more. Invalid: nobody serves it.
static FoodTypeEnum GetLackOfDiversityFoodType(const Park& park) {
    constexpr int32_t MAX_DIFFERENCE = 2;
    // Index 0 stands for the kind with the value 1, and All, which follows the last kind, is left
    // out. That is why 1 is added wherever an index turns into a kind.
    std::array<int32_t, static_cast<size_t>(FoodTypeEnum::All) - 1> servings{};  // from the first kind of food to the last
    for (const auto& entity : park.GetParkEntitiesByType(CardTypeEnum::Resto)) {
        const auto* const restaurant = dynamic_cast<const RestoData*>(entity->card.get());
        if (!restaurant || !entity->ConnectedToEntrance()) continue;
        // A restaurant for All serves every kind and so raises each count by one.
        for (size_t i = 0; i < servings.size(); ++i)
            if (restaurant->foodType == FoodTypeEnum::All || restaurant->foodType == static_cast<FoodTypeEnum>(i + 1)) ++servings[i];
    }
    const auto fewest = std::ranges::min_element(servings);
    if (*fewest == 0) return FoodTypeEnum::Invalid;
    // Were there three kinds with 5, 2 and 4 restaurants, the difference of 3 would name the
    // second kind. With 4, 2 and 3 it is 2, which still passes as None. Among equals the first is
    // named.
    return *std::ranges::max_element(servings) - *fewest <= MAX_DIFFERENCE ? FoodTypeEnum::None
                                                                           : static_cast<FoodTypeEnum>(fewest - servings.begin() + 1);
}

// The order matters: the sums of the price bonuses are reset before the buildings are walked and
// turned into means after it, and the park's satisfaction needs the three single ones.
void SimulationManager::PresimulationCalculations(Park& park) {
    PresimulationResults results;
    // One snapshot serves the whole run, so that all buildings are measured against the same park.
    // It is a new object each time, which leaves earlier snapshots as they were.
    statistics = std::make_shared<const ParkStatistics>(park.GetParkStatistics());
    const ParkStatistics& counted = *statistics;
    presimCalculator.ResetValuesForNewPresimCalculation();
    for (const auto& entity : park.GetParkEntities()) {
        BasicBrick* const brick = entity->GetBrick<BasicBrick>();
        if (!brick || !entity->card) continue;
        // Props and stations get no satisfaction or load here, yet their cash flow still counts in
        // the range below.
        if (const CardTypeEnum type = entity->card->cardType; type != CardTypeEnum::Prop && type != CardTypeEnum::Station) {
            brick->CalculateBuildingSatisfaction(presimCalculator.Parameters(), counted);
            presimCalculator.CalculatePeepLoad(*entity, *brick, counted, GetPeepsInThePark());
        }
        const float cashFlow = brick->GetSimulation().cashFlowPresimulation;
        results.revenuePerHourMax = std::max(results.revenuePerHourMax, cashFlow);
        // The minimum starts at -1 for none, so the first building sets it. Cash flows of 40, 10
        // and 25 end with a minimum of 10 and a maximum of 40.
        results.revenuePerHourMin = results.revenuePerHourMin < 0 ? cashFlow : std::min(results.revenuePerHourMin, cashFlow);
    }
    EventSystem::Dispatch<ObjectiveEnum::BuildingSatisfaction>();
    results.lackOfDiversityFoodType = GetLackOfDiversityFoodType(park);
    presimCalculator.SetupPriceBonuses(counted);

    if (parkValues.companyValue > 1 || (SystemManager::IsPlayingMainPark() && Account::GetPlayerLevel() > 1)) {
        presimCalculator.CalculateFoodSatisfaction(results, counted);
        presimCalculator.CalculateFunSatisfaction(results, counted);
        presimCalculator.CalculateHygieneSatisfaction(results, counted);
    } else {  // the first guests come for the idea
        results.foodSatisfaction = results.funSatisfaction = results.hygieneSatisfaction = 50;
    }
    EventSystem::Dispatch<ParkSimulationEvents::OnSatisfactionCalculated>();
    PresimCalculator::CalculateParkSatisfaction(results);
    const auto entrancePrice = GetEntrancePriceBonus();
    // Caught in DoRunSimulationProcess, like a missing row in the tables.
    if (!entrancePrice) throw std::out_of_range("no entrance price bonus");
    PresimCalculator::ComputePeepValues(results, counted, *entrancePrice);
    // Comes last on purpose: whatever throws above leaves the former results whole.
    presimulationResults = results;
}

// ---- What came out

int32_t SimulationManager::GetPeepsSatisfaction() {
    return Instance() ? engine::ToInteger(Instance()->presimulationResults.parkSatisfaction) : 0;
}

int32_t SimulationManager::RealParkCapacity() const {
    // A factor of 0 or less counts as 1, so that an unset one does not empty the park. With 1.5 a
    // capacity of 200 becomes 300.
    const float factor = SimulationParameters::Row<PeepGenerationData>()->notInRideFactor;
    return engine::RoundToInteger((factor > 0 ? factor : 1) * static_cast<float>(presimulationResults.parkCapacity));
}

// ---- Reminders: many registers are full, many rides may have broken down

namespace {

struct Moments {
    // Sorted, as MomentOf counts from the earliest, and with duplicates, as two buildings that
    // fill at the same moment are still two.
    std::multiset<engine::DateTime> full, broken;
};

Moments MomentsOfRides() {
    Moments moments;
    for (const auto& entity : Park::Instance()->GetParkEntities()) {
        const auto* const cashRegister = entity->GetBrick<CollectableBrick>();
        const auto fullAt = cashRegister ? cashRegister->StorageFullAt() : std::nullopt;
        // A building without such a moment counts for neither reminder, not even for the one about
        // breakdowns.
        if (!fullAt) continue;
        moments.full.insert(*fullAt);
        // The durability is counted in minutes from the moment the register is full: full at 10:00
        // with 90 minutes gives 11:30.
        if (int32_t minutes = 0; entity->HasDurability() && entity->TryGetStatValue(StatEnum::Durability, minutes))
            moments.broken.insert(*fullAt + engine::TimeSpan::FromMinutes(minutes));
    }
    return moments;
}

// When this share of them is reached.
std::optional<engine::DateTime> MomentOf(const std::multiset<engine::DateTime>& times, float share) {
    if (times.empty()) return {};
    // Of 8 moments a share of 0.5 picks index 4, the fifth earliest. A share of 1 would give 8 and
    // is held at 7, the last. The check for empty above keeps the upper bound from falling below
    // 0.
    const auto place = std::clamp<int64_t>(engine::ToInteger(share * static_cast<float>(times.size())), 0, std::ssize(times) - 1);
    return *std::next(times.begin(), place);
}

// The functions gather the moments anew at each call, so a reminder follows the state of the park
// at that time.
const bool reminders =
    Reminders::AddOfMainPark("pushnotes__storage", NotificationChannel::Park,
                             [] { return MomentOf(MomentsOfRides().full, SimulationParameters::GetPushNoteData()->pNFullRideTrigger); }) &&
    Reminders::AddOfMainPark("pushnotes__broken", NotificationChannel::Park,
                             [] { return MomentOf(MomentsOfRides().broken, SimulationParameters::GetPushNoteData()->pNBrokenTrigger); });

}  // namespace

}  // namespace Kelvane::Orvo

#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Core/Time/DelayedDirtyTrigger.h"
#include "game/SaveManager/LateSave.h"
#include "game/Simulation/ParkValues.h"
#include "game/Simulation/PresimCalculator.h"
#include "game/Simulation/PresimulationResults.h"

namespace Kelvane::Orvo {

class Park;
class PlayerBasicInfo;
struct CurrencyConverterData;
struct ParkStatistics;

// Runs the simulation of the open park when the player enters it and a second after its last change, each time once more two minutes later,
// and holds what came out. It raises ParkEditorEvent::PresimFinished after each run.
class SimulationManager final : public engine::Object, public Manager<SimulationManager, Lifetime::Park>, public IEventObserver {
public:
    explicit SimulationManager(IGameDataProvider& provider);
    void LoadSimulation();  // the results of the last time the park was open
    bool IsLoaded() const { return isLoaded; }
    void Dispose();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    void CatchUp();                     // at once: the player is back
    void StartSimulation();             // something that counts has changed; not heard while the park loads or is being edited
    void StopPresimBackgroundUpdate();  // no second run without a change
    void SaveSimulation() { save.Request(); }

    // ---- Guests
    const PresimulationResults& GetPresimulationResults() const { return presimulationResults; }  // of zeros before the first run
    int32_t GetPeepsInThePark() const { return presimulationResults.peepGeneration; }
    int32_t RealParkCapacity() const;  // with those who are in no ride
    // Satisfactions go from 0 to 100.
    static int32_t GetPeepsSatisfaction();
    float GetPeepsFunSatisfaction() const { return presimulationResults.funSatisfaction; }
    float GetPeepsFoodSatisfaction() const { return presimulationResults.foodSatisfaction; }
    float GetPeepsHygieneSatisfaction() const { return presimulationResults.hygieneSatisfaction; }
    const PresimParameters& Parameters() const { return presimCalculator.Parameters(); }
    // The share that an entity's kind had in the park at the last run, against its share in the largest possible one. -1 for kinds without
    // one, and before the first run.
    float GetCapacityRatioByType(const ParkEntity& entity) const;
    float GetQualityRatioByType(const ParkEntity& entity) const;

    // ---- Money (SimulationManagerValues.cpp)
    const ParkValues& GetParkValues() const { return parkValues; }
    // How guests find an entrance price, by its distance to the default one. None without a table.
    std::shared_ptr<const EntrancePriceBonusData> GetEntrancePriceBonus() const;  // the current one
    std::shared_ptr<const EntrancePriceBonusData> GetEntrancePriceBonus(int32_t price) const;
    EntrancePriceBonusTypeEnum GetEntrancePriceBonusStatus() const;
    EntrancePriceBonusTypeEnum GetEntrancePriceBonusStatus(int32_t price) const;
    static uint64_t GetTotalInstanceValue(const ParkEntity& entity);  // with its upgrades, in what the park's value is counted in
    void UpdateCompanyValue();                                        // a scenario has paid out
    // Adds up what the player's parks and medals are worth, and notes it for friends to see.
    static uint64_t ComputeCompanyValueAndUpdatePlayerInfo(PlayerBasicInfo& playerBasicInfo);
    static void CalculateScenarioMedalsValue(PlayerBasicInfo& playerBasicInfo);  // only the medals' part

private:
    void Update();
    void RunNow();
    void WriteRecord();  // never before the old one was read
    void DoRunSimulationProcess();
    void PresimulationCalculations(Park& park);
    void TellOfGuests() const;  // missions, achievements and the photo booth
    engine::Task<> EnforcePresim();

    void ComputeParkValuesAndTotalCapacity(Park& park);
    uint64_t ComputeParkValue(const Park& park, const CurrencyConverterData* currencyConverter);
    float CalculateDefaultParkEntrancePrice() const;
    int64_t CalculateParkEntranceStorage() const;

    PresimCalculator presimCalculator;
    PresimulationResults presimulationResults;
    std::shared_ptr<const ParkStatistics> statistics;  // of the last run, if any: counting them anew takes a while in a large park
    ParkValues parkValues;
    DelayedDirtyTrigger delayedDirtyTrigger{1};
    LateSave save{{this, &SimulationManager::WriteRecord}};
    engine::TaskHandle presimEnforcement;
    bool isPaused = true;  // until the park's entities are there
    bool isInParkEditorMode = false, isLoaded = false;
};

}  // namespace Kelvane::Orvo

#pragma once
#include <cstdint>

#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

struct ParkStatistics;
struct PresimParameters;

// What the last run of the simulation found out about a building.
struct BuildingSimulation {
    float peepsPerHourPresimulation = 0, cashFlowPresimulation = 0;  // an hour
    float cashFlowWithoutCampaigns = 0;                              // from the guests who would have come anyway
    float loadPresimulation = 0;                                     // guests at a time
    int32_t numRequestsPresimulation = 0;
};

// The guests in an entity, and its numbers in the simulation. Each entity has one.
class BasicBrick final : public Brick {
public:
    static constexpr BrickType TYPE{10};
    using Brick::Brick;

    // ---- Guests inside. They are counted when they decide to come.
    bool IsFull() const;  // also without a capacity
    void AddPeepToEntity();
    void RemovePeepFromEntity();
    int32_t PeepsInEntity() const { return peepsInEntity; }

    const BuildingSimulation& GetSimulation() const { return simulation; }
    void SetSimulation(const BuildingSimulation& numbers);
    bool PresimulationValueDirty() const { return presimulationValueDirty; }  // the price has changed since
    void SetPresimulationValueDirty() { presimulationValueDirty = true; }
    float GetRideLoad() const;               // a share of the capacity, with the guests that campaigns bring
    float GetCashFlowWithModifiers() const;  // an hour

    float AverageSatisfaction() const { return averageSatisfaction; }  // 0 to 100
    void CalculateBuildingSatisfaction(const PresimParameters& parameters, const ParkStatistics& statistics);

    std::optional<int32_t> FindStat(StatEnum stat, int32_t level) const override;
    void LoadDatafromSaveData(const ParkEntitySaveData& record) override;
    void WriteTo(ParkEntitySaveData& record) const override;

private:
    BuildingSimulation simulation;
    bool presimulationValueDirty = false;
    float averageSatisfaction = 0;
    void CountPeepsForSound();  // every tenth guest is heard
    int32_t peepsInEntity = 0, peepCounterForSound = 0;
};

}  // namespace Kelvane::Orvo

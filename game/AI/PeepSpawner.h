#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <numeric>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/scene/Component.h"
#include "game/AI/PeepTypes.h"
#include "game/Core/Events/IEventObserver.h"

namespace engine {
class Template;
}

namespace Kelvane::Orvo {

class DemoPeepVariations;
class ParkEntity;
class PeepComponent;
class WorldBlock;

// Keeps as many guests in sight as the simulation's number allows, and one member of staff for each building that has some.
class PeepSpawner final : public engine::Component, public IEventObserver {
public:
    // All guests go when the park's editor opens or the player leaves; a new crowd comes when it closes. Where a building comes,
    // they make way.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // ---- Guests
    void SpawnPeep(bool randomly);                            // somewhere on the paths, or at the entrance
    void SpawnPeepOfTrain(std::vector<engine::Vector3> way);  // to the entrance. He counts nowhere
    void SpawnInitialPeepsOnPark();     // the park opens, or its editor closes. From here on others follow by themselves
    void Despawn(PeepComponent& peep);  // it is about to go; another may take its place
    // Shows and moves all guests and staff, or hides and stops them.
    void ActivatePeeps(bool active);
    int32_t GetCurrentAmountOfVisualPeeps() const { return std::accumulate(amounts.begin(), amounts.end(), 0); }

    struct Distribution {
        int32_t kids = 0, teens = 0, adults = 0;
    };
    Distribution GetAmountOfPeepsDistribution() const;  // of all guests of the simulation, also those who are not shown

    struct Variation {
        std::shared_ptr<engine::Template> model;  // or none
        float peepHeight = 0;
    };
    Variation GetRandomPeepVariation(PeepAge age) const;

    // ---- Staff (PeepSpawnerStaff.cpp)
    // In place of the one before. A building that is cut off from the entrance has none. The building asks for it when its way changes.
    void SpawnStaff(ParkEntity& staffBuilding);

protected:
    void OnCreated() override;
    void OnUpdate() override;
    void OnDestroyed() override;

private:
    int32_t GetTargetVisualPeeps() const;         // within what the table and QualitySettings allow; on a visit to a friend half of that
    int32_t CalculateInitialPeepsInPark() const;  // none in an empty park, otherwise at least one
    const WorldBlock* PickSpawnTile() const;      // one of those spread over the paths
    void DespawnAllPeeps();
    void MakeWayFor(const ParkEntity& entity);
    // None when there is no model for it.
    std::shared_ptr<engine::Template> GetStaffModel(const ParkEntity& staffBuilding, StaffType staffType) const;

    // Of the guests who are not shown.
    static constexpr float AMOUNT_KIDS_DISPLAY_PERCENTAGE = 0.25f, AMOUNT_TEENS_DISPLAY_PERCENTAGE = 0.25f;

    std::shared_ptr<DemoPeepVariations> peepVariations;                // "DemoPeepVariations", in the water park "WaterParkPeepVariations"
    engine::Ref<engine::SceneObject> peepContainer, staffContainer;    // the second one for all who do not count as guests
    std::array<int32_t, static_cast<size_t>(PeepAge::MAX)> amounts{};  // of guests who are shown, by age
    float spawnTime = 0;                                               // until the next one comes
    bool isSpawning = false;
};

}  // namespace Kelvane::Orvo

#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Time/DelayedDirtyTrigger.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/Park/ParkStatisticsCalculator.h"
#include "game/SaveManager/LateSave.h"
#include "game/Simulation/SimulationTypes.h"

namespace engine {
struct Ray;
}

namespace Kelvane::Orvo {

class CameraTargetAnimationController;
class LightSystem;
class ParkAssetsConfiguration;
class ParkEntrance;
class ParkManager;
class PeepSpawner;
class PreloadRequest;
struct ParkSaveData;

using ParkEntityList = std::vector<std::shared_ptr<ParkEntity>>;

// The open park and all that stands in it. Its scene holds one.
class Park final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    static constexpr int32_t PARK_ENTITY_ID_UNASSIGNED = -1, PARK_ENTITY_ID_BOXED = 0;

    Park();
    static engine::Found<Park> Instance();  // from the scene's "created" until the park is cleaned; none outside a park
    static bool IsCurrentlyInPark();        // the player has entered it and has not left
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // ---- What stands here. ParkManager::AddParkEntity and its like change the tiles as well, and call these.
    void AddEntity(std::shared_ptr<ParkEntity> parkEntity, bool isNewEntity, bool fromSwap);
    void AddEntityFromSavedData(std::shared_ptr<ParkEntity> parkEntity) { AddEntity(std::move(parkEntity), false, false); }
    void RemoveEntity(ParkEntity& parkEntity, bool fromSwap, bool isFastRemoval);
    static int32_t GetNextParkEntityId();
    static void RegisterParkEntityId(int32_t parkEntityId);  // one from a save: it is never given again
    engine::SceneObject& GetEntitiesParent() const { return *entitiesParent; }

    // ---- Queries, the newest first. Lists are the caller's own: the park may change while they are walked.
    ParkEntityList GetParkEntities() const { return parkEntities; }
    int32_t GetTotalParkEntitiesAmount() const { return static_cast<int32_t>(parkEntities.size()); }
    ParkEntityList GetFilteredEntities(const std::function<bool(const ParkEntity&)>& shouldInclude) const;
    ParkEntityList GetParkEntitiesById(std::string_view identificationName) const;
    int32_t GetParkEntitiesCountById(std::string_view identificationName) const;
    bool HasPlacedItem(std::string_view identificationName) const { return GetParkEntitiesCountById(identificationName) > 0; }
    ParkEntityList GetParkEntitiesByType(CardTypeEnum type) const;
    int32_t GetParkEntitiesCountByType(CardTypeEnum type) const;
    ParkEntityList GetAllDecorations() const { return GetParkEntitiesByType(CardTypeEnum::Prop); }
    ParkEntityList GetAllFlatRides() const { return GetParkEntitiesByType(CardTypeEnum::FlatRide); }
    ParkEntityList GetAllBYOCoasters() const { return GetParkEntitiesByType(CardTypeEnum::BYO); }
    ParkEntityList GetAllRestos() const { return GetParkEntitiesByType(CardTypeEnum::Resto); }
    ParkEntityList GetAllRides() const;  // flat rides, then coasters
    int32_t GetAllRidesCount() const;
    ParkEntityList GetAllCollectableEntities() const;  // rides, restaurants, shops
    ParkEntityList GetEntities(CoverageTypeEnum coverageType) const;
    ParkEntity* GetFirstHitBy(const engine::Ray& ray) const;  // by its model: what is seen there; or none
    int32_t GetBathroomsCount() const { return static_cast<int32_t>(GetEntities(CoverageTypeEnum::Bathroom).size()); }
    // Those whose card is exactly a T, and of no class derived from it.
    template <class T>
    ParkEntityList GetAllEntitiesOfType() const {
        return GetFilteredEntities([](const auto& entity) {
            const auto* const card = entity.card.get();
            return card && typeid(*card) == typeid(T);
        });
    }
    std::shared_ptr<BaseCardData> GetQuintoraLegendaryData() const;  // the card of the first one that stands here, or none
    bool CanBuildOnPath() const;
    const ParkStatistics& GetParkStatistics();  // as of now
    void OnCardUpgrade();                       // of something that stands here: the park counts as changed in the next frame

    // ---- Saving
    void RequestSave();                         // two seconds after the last change; an open edit mode saves at once
    bool IsLoaded() const { return isLoaded; }  // never saved before
    // The record of the park that is being opened, or none for a new one.
    static std::shared_ptr<ParkSaveData> LoadSaveData(bool isFriendly);

    // A building whose card today's tables lack. It is saved with all others, and stands in its place again once they know it.
    void KeepUnknown(ParkEntitySaveData building);

    // Cards whose price the player set for all of their buildings at once.
    const std::vector<std::string>& CollectivePriceChangeEntitiesIds() const { return collectivePriceChangeEntitiesIds; }
    void SetCollectivePriceChangeEntitiesIds(std::vector<std::string> ids) { collectivePriceChangeEntitiesIds = std::move(ids); }
    void AddEntityIdToCollectivePriceChangeList(const std::string& identificationName);
    void RemoveEntityIdFromCollectivePriceChangeList(const std::string& identificationName);

    // ---- Its life
    static PreloadRequest GetPreloadingData();  // the looks of its guests
    void EnterPark();                           // begins with the flight of the camera, at whose end ParkEntered is raised
    void Dispose();
    ParkEntrance& GetParkEntrance() const { return *parkEntrance; }
    PeepSpawner& GetPeepSpawner() const { return *peepSpawner; }
    PeepSpawner* FindPeepSpawner() const { return peepSpawner.Get(); }  // none while the park opens
    void SetPeepSpawner(PeepSpawner& spawner);
    LightSystem& GetLightSystem() const { return *lightSystem; }
    static bool IsNightTime();  // false outside a park

    // ---- Its surroundings (ParkSurroundings.cpp)
    void LoadParkSurroundingsObjectsAndRenderers();               // again whenever something was added, as by a season
    void TintParkSurroundings(const engine::Color& colorToTint);  // while the player edits
    void RemoveParkSurroundingsTint();
    void SetMarketingPlaneVisibility(bool isVisible);
    void SetOtherModeStatus(bool isNormal);  // false while the coaster builder, the heat maps or the edit mode are open
    // A ceremony takes the whole screen: the park, its views and its light go, dialogs stay. Twice counts once.
    void PrepareToGoAwayFromPark();
    void GoToPark();

protected:
    void OnCreated() override;
    void OnStarted() override;
    void OnUpdate() override;
    void OnDestroyed() override;

private:
    friend class ParkManager;  // opens and saves it
    friend ParkSaveData;

    void SetAwayFromParkStatus(bool isAway);
    void OnCameraIntroAnimationCompleted();
    void PerformRetroactiveActions();
    engine::Task<> CheckCardInventoryConsistency();  // whoever has a building has its card
    void WriteCoasterTracks();
    engine::Task<> TellOfUpgrade();

    ParkEntityList parkEntities;
    std::vector<ParkEntitySaveData> unknownBuildings;
    std::vector<std::string> collectivePriceChangeEntitiesIds;
    ParkStatisticsCalculator parkStatisticsCalculator;
    bool isLoaded = false, isInPark = false, isAwayFromPark = false;
    DelayedDirtyTrigger delayedDirtyTrigger{2};
    uint64_t changes = 0;                                  // a save clears the trigger only when none has come since
    std::vector<engine::Ref<ParkEntity>> changedCoasters;  // whose tracks are to be written
    LateSave coasterSave;

    std::shared_ptr<ParkAssetsConfiguration> parkEntranceCollectAssets;
    engine::Ref<ParkEntrance> parkEntrance;
    engine::Ref<LightSystem> lightSystem;
    engine::Ref<CameraTargetAnimationController> cameraTargetAnimationController;
    engine::Ref<PeepSpawner> peepSpawner;
    engine::Ref<engine::SceneObject> entitiesParent, tutorialMarketingPlane;
    std::vector<engine::Ref<engine::SceneObject>> offOnOtherParkModes, disableWhenAwayFromPark, parkSurroundings, waterJets, propLights;
};

}  // namespace Kelvane::Orvo

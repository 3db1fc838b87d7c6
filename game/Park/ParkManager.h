#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Reply.h"
#include "engine/core/Task.h"
#include "engine/resources/Assets.h"
#include "game/Core/SceneManager.h"
#include "game/Core/Start/GameStatusEnum.h"
#include "game/Core/Start/Manager.h"
#include "game/Park/World/World.h"

namespace Kelvane::Orvo {

class InfluenceTilePool;
class PlayerBasicInfo;
struct BaseCardData;
struct ParkEntitySaveData;

// Opens a park, owns what belongs to it while it is open, saves it, and closes it again. There is one from LoadPark until the park was
// cleaned; the managers of Lifetime::Park live within that time.
class ParkManager final : public engine::Object, public Manager<ParkManager, Lifetime::Park> {
public:
    // ---- Opening. Refused while another park lives.
    // Sets the park's size and where the player is, then loads its scene.
    static void LoadPark(GameStatusEnum park);
    static void LoadPark(GameStatusEnum park, std::shared_ptr<const WorldSaveData> friendWorld);
    // An entity's model is missing. The player is told at once, or at the end of the opening for all of them.
    void ShowErrorLoadingResourceDialog();

    // ---- Making entities. `onParkEntityCreationDone` hears each once its model is there or is known to be missing. Until it is added, its
    // maker owns it.
    using CreationDone = engine::Callback<ParkEntity&>;
    static std::shared_ptr<ParkEntity> CreateParkEntity(std::shared_ptr<BaseCardData> card, CreationDone onParkEntityCreationDone);
    static std::shared_ptr<ParkEntity> LoadDataFromSaveData(const ParkEntitySaveData& record, std::shared_ptr<BaseCardData> card,
                                                            CreationDone onParkEntityCreationDone);

    // ---- What comes and goes. Each changes the tiles, the park's lists and the entity, and raises its event last: so it may be called inside a
    // handler and outside of one. The entity's own place and rotation say where.
    void AddParkEntity(std::shared_ptr<ParkEntity> parkEntity, bool fromSwap = false);
    void AddParkEntityFromSavedData(std::shared_ptr<ParkEntity> parkEntity);  // without events; all of these are started together
    void MoveParkEntity(ParkEntity& parkEntity);                              // it already is where it goes
    // Disposes it. Its record for the box and its refund are taken before.
    void RemoveParkEntity(ParkEntity& parkEntity, bool fromSwap = false, bool isFastRemoval = false);

    // ---- Saving
    // Queues the park's record and behind it the one of its ground, in this frame. Refused counts as failed.
    static void SavePark(engine::Reply<> reply = {});

    // ---- Leaving
    // Saves and uploads first, but never stays because of a failure.
    void GoToParkHub(bool saveBackup);
    void GoToParkHubWithoutSaving() { ActualGoToParkHub(false); }
    void ActualGoToParkHub(bool saveBackup);
    void OpenFriendlyPark(std::shared_ptr<const WorldSaveData> friendWorld);
    void GoBackFromVisit();
    // The only way out of a park. It raises ParkExited; behind the last observer all of the park goes, and then `next` runs: only there may
    // the game status change or a scene load. Without a park `next` runs at once. Who is heard then must outlive the park.
    static void CleanCurrentPark(engine::Callback<> next);

    // ---- The open park
    bool IsBigPark() const;
    bool IsPreviewPark() const;  // a friend's, a challenge's, or the look at the bigger park: never saved
    static Point ParkCenterPosition();
    static int32_t GetCurrentPeepCount();  // in the park, whether shown or not
    World* GetWorld() const { return worldObject.get(); }
    InfluenceTilePool& TilePool() const { return *tilePool; }
    void Destroy(engine::SceneObject& objectToDestroy) { sceneManager.Destroy(objectToDestroy); }  // it leaves its place at once
    static void UnselectCurrentParkEntity();
    void WriteValues(PlayerBasicInfo& player) const;  // what the park is worth, and the scores in its mini-games

    std::shared_ptr<World> worldObject;

private:
    // ParkManagerOpening.cpp: from the chosen place to the park that the player enters
    static void Begin(std::shared_ptr<const WorldSaveData> friendWorld);
    engine::Task<> Open(std::shared_ptr<const WorldSaveData> friendWorld);
    engine::Task<> LoadSystemsAndWorld(std::shared_ptr<const WorldSaveData> friendWorld);
    engine::Task<> InitializeParkManager(std::shared_ptr<const WorldSaveData> friendWorld);
    void LoadCollectivePriceChanges(const std::vector<std::string>& saved);
    void FinishOpening();
    engine::Task<> RunPreloadGameDatas();  // models are read beside it, in small portions

    void FurnishPaths();

    engine::Task<> SaveAndLeave(bool saveBackup);
    void CleanUp();

    std::shared_ptr<InfluenceTilePool> tilePool;
    SceneManager sceneManager;
    std::vector<std::shared_ptr<engine::AssetRequest>> preloaded;
    engine::TaskHandle opening, preloading;  // they go on by themselves, so who leaves stops them
    bool loadedParkEntities = false, errorLoadingParkEntity = false, isLeaving = false;
};

}  // namespace Kelvane::Orvo

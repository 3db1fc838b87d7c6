/*
 * Saves the open park, leads out of it and takes it apart. Each way out ends in CleanCurrentPark,
 * which raises ParkExited, lets CleanUp dismantle the park once the observers are through, and
 * only then runs the step that changes the status or loads the next place. GoToParkHub puts a save
 * in front of that, while visits go straight to the cleaning. The small queries at the end read
 * the world, the simulation and the spawner of the park that is open.
 */
#include "game/Park/ParkManager.h"

#include <utility>

#include "engine/scene/SceneWorld.h"
#include "game/AI/PeepSpawner.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Device/MemoryCleaner.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkSaveData.h"
#include "game/Park/ParkStartUp.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Park/World/WorldSaveData.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Simulation/InfluenceTilePool.h"
#include "game/Simulation/SimulationManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// ---- Saving

void ParkManager::SavePark(engine::Reply<> reply) {
    // With no park, or one that is never saved, the caller still hears success, so nobody waits
    // for a write that will not come.
    if (!HasInstance() || Instance()->IsPreviewPark()) return reply.Succeed();
    const engine::Ref<Park> park = Park::Instance();
    World* const world = World::Instance();
    // A park that is only half there would overwrite the good record, so the game closes before
    // anything is queued.
    if (!park || !park->IsLoaded() || !world->IsLoaded())
        return SystemManager::Instance()->CloseGame("error_save_before_load", "ParkManager:SavePark");
    // Both are queued now, the park first. Refused, they drop these callbacks, and the reply fails by itself.
    SystemManager* const system = SystemManager::Instance();  // it hears the outcome also when the park has gone
    // Both writes share one counter: the first success takes it from 2 to 1 and returns, the
    // second reaches 0 and answers. The number of changes is noted as the records are made. If the
    // player builds something meanwhile, the numbers differ and the dirty trigger stays set, so
    // that change still gets saved.
    const engine::Callback<> onWritten{system, [reply, park, saved = park->changes, toWrite = std::make_shared<int>(2)] {
                                           if (--*toWrite > 0) return;
                                           if (park && park->changes == saved) park->delayedDirtyTrigger.Clear();
                                           reply.Succeed();
                                       }};
    // Both writes may fail, but a reply can be answered once only. After one failure the counter
    // cannot reach 0, so no success follows it.
    const engine::Callback<> onFailed{system, [reply] {
                                          if (!reply.IsAnswered()) reply.Fail();
                                      }};
    ParkSaveData::CreateSaveDataObject(*park)->SavePark(onWritten, onFailed);
    WorldSaveData::CreateSaveDataObject(*world)->SaveWorld(onWritten, onFailed);
}

// ---- Leaving

void ParkManager::GoToParkHub(bool saveBackup) {
    // A second tap on the way out ends here. The flag is not set back, since this manager goes
    // with its park.
    if (std::exchange(isLeaving, true)) return;
    const Park* const park = Park::Instance();
    if (IsPreviewPark() || !park || !park->IsLoaded()) return ActualGoToParkHub(saveBackup);  // nothing is to be saved
    engine::StartTask(SaveAndLeave(saveBackup));
}

engine::Task<> ParkManager::SaveAndLeave(bool saveBackup) {
    {
        // The inner block bounds the overlay's life: it is gone before ActualGoToParkHub starts to
        // take the park apart.
        const LoadingOverlay overlay;
        const Coroutine<> saved([](auto done, auto failed) { SavePark({done, failed}); });
        co_await saved;
        if (saved.HasSucceeded()) {
            SaveManager::Instance()->WriteQueue();   // with the money and all else that changed last
            SaveManager::Instance()->UploadSaves();  // pauses between its parts, so nobody waits for it
        } else {
            DebugTools::LogError("Failed to save before going to Park Hub.");
        }
    }
    ActualGoToParkHub(saveBackup);
}

void ParkManager::ActualGoToParkHub(bool saveBackup) {
    EventSystem::Dispatch<ParkSwitchingEvents::GoingToParkHub>();
    if (saveBackup) SaveManager::Instance()->BackupGameSave();
    // Bound to the SystemManager, which outlives the park, since this runs when the park's own
    // managers have ended.
    CleanCurrentPark({SystemManager::Instance(), [] {
                          SystemManager::Instance()->SetCurrentGameStatus(GameStatusEnum::ParkHub);
                          engine::StartTask(SystemManager::Instance()->RunLoadScene());
                      }});
}

void ParkManager::OpenFriendlyPark(std::shared_ptr<const WorldSaveData> friendWorld) {
    CleanCurrentPark({SystemManager::Instance(), [friendWorld] { LoadPark(GameStatusEnum::FriendParkVisit, friendWorld); }});
}
void ParkManager::GoBackFromVisit() {
    CleanCurrentPark([] { LoadPark(GameStatusEnum::MainPark); });
}

void ParkManager::CleanCurrentPark(engine::Callback<> next) {
    if (!HasInstance()) return (void)next();
    // Holds the manager through the dispatch and through CleanUp, which ends the lifetime it
    // belongs to.
    const auto park = engine::Shared(&*Instance());
    if (Account* const account = Account::Instance()) account->SetLastSessionPlayed();
    const auto leave = [park, next] {
        // With two exits under way, the first to get here cleans. The second then finds no
        // manager, and its `next` runs at once, or finds a newly opened park and closes that
        // first.
        if (Instance() != park.get()) return CleanCurrentPark(next);  // another way out was faster: what has opened since goes too
        park->CleanUp();
        next();
    };
    EventSystem::Dispatch<GameStateEvent::ParkExited>(nullptr, {SystemManager::Instance(), leave});
}

// All observers have left the park. The status is still its own, so late saves find their folder.
void ParkManager::CleanUp() {
    // Both tasks would otherwise go on filling a park that is being dismantled.
    opening.Stop();
    preloading.Stop();
    SaveManager::Instance()->onWriteQueue();

    ModalPanelsManager::Instance()->LeavePark();
    ViewManager::Instance().RemoveAllViews();
    ViewManager::Instance().SetMainCanvasActive(true);  // a ceremony that hid it goes too

    // What stands on the ground goes before the ground: the editor and the park still find the
    // world when they are disposed.
    if (ParkEditor* const editor = ParkEditor::Instance()) editor->Dispose();
    if (Park* const park = Park::Instance()) park->Dispose();
    ParkStartUp::CloseAll();
    worldObject->Dispose();
    sceneManager.Dispose();
    // The scene stands until the next one has come. Nothing in it may ask for the managers that go now.
    const std::vector<engine::SceneObject*> surroundings = engine::SceneWorld::Get().ActiveScene().Roots();
    for (engine::SceneObject* const object : surroundings) object->SetActive(false);
    EndLifetime(Lifetime::Park);  // and with it this manager, which its caller still holds
    MemoryCleaner::CleanMemory();
}

// ---- The open park

bool ParkManager::IsBigPark() const { return worldObject->Size() == ParkConstants::LEVEL_SIZE_BIGGER; }
bool ParkManager::IsPreviewPark() const { return !SystemManager::IsIn(Parks::Own); }

int32_t ParkManager::GetCurrentPeepCount() {
    const SimulationManager* const simulation = SimulationManager::Instance();
    // A negative count from the simulation is taken as 0. The larger number wins below: 40
    // simulated and 55 walking give 55.
    const int32_t simulated = simulation ? std::max(0, simulation->GetPeepsInThePark()) : 0;
    const Park* const park = Park::Instance();
    const PeepSpawner* const spawner = park ? park->FindPeepSpawner() : nullptr;
    return spawner ? std::max(simulated, spawner->GetCurrentAmountOfVisualPeeps()) : simulated;
}

void ParkManager::UnselectCurrentParkEntity() {
    if (ParkEditor* const editor = ParkEditor::Instance()) editor->UnselectCurrentParkEntity();
}

void ParkManager::WriteValues(PlayerBasicInfo& player) const {
    if (IsPreviewPark()) return;
    if (SimulationManager::HasInstance()) SimulationManager::ComputeCompanyValueAndUpdatePlayerInfo(player);
    if (const auto games = MiniGamesManager::Instance()) player.MiniGamesScore = games->GetBestScores();
}

void ParkManager::ShowErrorLoadingResourceDialog() {
    // During the opening this only sets a flag, so ten missing models lead to one dialog, which
    // FinishOpening shows.
    if (!loadedParkEntities) return (void)(errorLoadingParkEntity = true);
    GameDialog::Notice("parkeditor__asset_loading_error__title", "parkeditor__asset_loading_error_message")->Show();
}

}  // namespace Kelvane::Orvo

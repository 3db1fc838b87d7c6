// From the chosen place to the park that the player enters.
#include <algorithm>
#include <optional>
#include <set>

#include "engine/models/Model.h"
#include "game/AI/PeepModels.h"
#include "game/AI/PeepSpawner.h"
#include "game/Analytics/AnalyticsTypes.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/CoasterBuilder/Track/CoasterDatabase.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Device/MemoryCleaner.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/PreloadRequest.h"
#include "game/Core/Start/ConnectionManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Gfx/QualitySettings.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/Loading/LoadingBar.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/MiniGames/MiniGamesDatabase.h"
#include "game/Park/BigParkConverter.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkDatabase.h"
#include "game/Park/ParkEntrance.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkSaveData.h"
#include "game/Park/ParkStartUp.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Park/World/WorldSaveData.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Settings/AdvertisingConsent.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Simulation/InfluenceTilePool.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ViewManager.h"
#include "game/ViewManager/ViewRegistrar.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char* PARK_ENTITY_TILES_TEMPLATE_PATH = "Environment/ParkEntity_Editing/ParkEntity_WhiteTile";

// The bigger park is for who has moved into it, or is looking at it or moving now. It stays, whatever is switched off since: a smaller grid
// would cut it.
bool OpensBigPark(GameStatusEnum park) {
    // The preview is big without a look at any save. Only the main park goes on from here: a move
    // in progress counts before its record is written, and otherwise the saved width decides. A
    // player without a save gets the default size.
    if (park == GameStatusEnum::BigParkPreview) return true;
    if (park != GameStatusEnum::MainPark) return false;
    if (BigParkConverter::Instance()->IsUpgradingParkDataToBiggerPark()) return true;
    const auto saved = ParkSaveData::LoadSaveData();
    return saved && saved->worldWidthSize == ParkConstants::LEVEL_SIZE_BIGGER.x;
}

// The tables differ between the kinds of parks, so they are read anew for each. What belongs to the player is the same in all.
const bool tables = ParkStartUp::Add(ParkStage::Systems, 5, Parks::All, [](ParkManager&) {
    IGameDataProvider &provider = SystemManager::Instance()->GameDataProvider(), &own = SystemManager::Instance()->StaticGameDataProvider();
    ParkDatabase::Initialize(provider);
    LandmarkDatabase::InitializeDatabase(provider);
    MiniGamesDatabase::InitializeDatabase(provider);
    CoasterDatabase::Create()->InitializeDatabase(provider);
    CardPack::LoadCardPackDatabase(own);
    PlayerLevel::LoadPlayerLevelDatabase(own);
});

// Most screens end the selection of a building.
void EndSelectionFor(int32_t viewID) {
    if (!ViewRegistrar::Is(viewID, &ViewRecord::besideSelection)) ParkManager::UnselectCurrentParkEntity();
}

}  // namespace

Point ParkManager::ParkCenterPosition() {
    // The target size is asked only for the main park and the preview. Opening a friend's park
    // does not set it, so it may still be that of the park played before.
    const bool isBig = SystemManager::IsIn(Parks::Main | Parks::Preview) &&
                       SystemManager::Instance()->GetTargetParkSize() == ParkConstants::LEVEL_SIZE_BIGGER;
    return isBig ? ParkConstants::MEGA_PARK_CENTER_POSITION : ParkConstants::DEFAULT_CENTER_POSITION;
}

void ParkManager::LoadPark(GameStatusEnum park) {
    if (HasInstance()) return DebugTools::LogError("ParkManager - a park is open already, the other one is not loaded");
    // Read where the main park's files are found, whatever was played before.
    SystemManager::Instance()->SetCurrentGameStatus(park);
    // Has to follow the status, because OpensBigPark reads the main park's save.
    const bool isBig = OpensBigPark(park);
    // Looking at the preview does not mark the player as owner of the bigger park.
    if (isBig && park == GameStatusEnum::MainPark) PlayerBasicInfo::Instance()->isPlayingBigPark = true;
    SystemManager::Instance()->SetTargetParkSize(isBig ? ParkConstants::LEVEL_SIZE_BIGGER : ParkConstants::LEVEL_SIZE_DEFAULT);
    Begin(nullptr);
}
void ParkManager::LoadPark(GameStatusEnum place, std::shared_ptr<const WorldSaveData> friendWorld) {
    if (HasInstance()) return DebugTools::LogError("ParkManager - a park is open already, the other one is not loaded");
    // No target size is chosen here: Begin takes the size from the friend's record, and falls back
    // to the target size only when there is none.
    SystemManager::Instance()->SetCurrentGameStatus(place);
    Begin(std::move(friendWorld));
}

void ParkManager::Begin(std::shared_ptr<const WorldSaveData> friendWorld) {
    // Comes before Create, since the manager itself belongs to this lifetime.
    BeginLifetime(Lifetime::Park);
    const auto park = Create();
    const Point size =
        friendWorld ? Point{friendWorld->worldWidthSize, friendWorld->worldHeightSize} : SystemManager::Instance()->GetTargetParkSize();
    park->tilePool = engine::Make<InfluenceTilePool>(PARK_ENTITY_TILES_TEMPLATE_PATH);
    park->worldObject = engine::Make<World>(size, ParkCenterPosition());
    park->worldObject->Create();
    // Bound to this manager, so that screens opened after the park has gone no longer reach it.
    ViewManager::Instance().onViewOpened.Add({park.get(), [](int32_t viewID) { EndSelectionFor(viewID); }});
    // Started last, because Open relies on the tile pool and the world made above. The handle lets
    // CleanUp stop an opening that is still under way.
    park->opening = engine::StartTask(park->Open(std::move(friendWorld)));
}

// Half an opening must neither be played nor saved.
engine::Task<> ParkManager::Open(std::shared_ptr<const WorldSaveData> friendWorld) {
    std::string failure;
    try {
        auto systems = LoadSystemsAndWorld(std::move(friendWorld));
        // An exception from any stage of the opening comes out at this co_await, and its text is
        // passed on with the closing of the game.
        co_await systems;
    } catch (const std::exception& reason) {
        failure = reason.what();
    }
    if (!failure.empty()) SystemManager::Instance()->CloseGame("error_load_problem", "ParkManager:" + failure);
}

engine::Task<> ParkManager::LoadSystemsAndWorld(std::shared_ptr<const WorldSaveData> friendWorld) {
    SystemManager& system = *SystemManager::Instance();
    std::optional<LoadingOverlay> overlay;  // until the loading screen comes
    // When the player comes from another place the loading screen may already be up, and then no
    // overlay is laid over it.
    if (!ViewManager::Instance().IsActiveView(View::InterstitialLoadingView)) overlay.emplace();
    auto connected = ConnectionManager::ObtainInternetConnectionOrClose("error_no_internet_connection");
    co_await connected;
    auto asked = AdvertisingConsent::Ask();  // as long as the player takes to answer
    co_await asked;

    // The scene of before still stands.
    auto systems = ParkStartUp::Run(ParkStage::Systems, *this);
    // The databases are filled in this stage, and both the preloading and the scene come after it.
    co_await systems;
    // Runs beside the loading of the scene. InitializeParkManager waits for its end before it
    // makes entities.
    preloading = engine::StartTask(RunPreloadGameDatas());
    if (SystemManager::IsPlayingMainPark()) EventSystem::Dispatch<GameEngagement::ParkLoaded>();
    LoadingBar::SetStepAsComplete(LoadingBarStep::SystemInit);
    overlay.reset();
    EventSystem::Dispatch<ConversionValuesEvents::FirstMapLoaded>();

    auto scene = system.RunLoadScene();
    co_await scene;
    // The end of the scene's loading is not taken as proof that the park has been created, so its
    // instance is waited for. Everything below may then use Park::Instance().
    auto stands = ParkStartUp::WaitFor("the park in its scene", [] { return Park::Instance() != nullptr; });
    co_await stands;
    EventSystem::Dispatch<LoadingEvents::PreparingPark>();
    // Both need the new scene, and are ready before the SceneLoaded steps run.
    sceneManager.Initialize();
    tilePool->Initialize();
    auto neighbours = ParkStartUp::Run(ParkStage::SceneLoaded, *this);
    co_await neighbours;
    auto park = InitializeParkManager(std::move(friendWorld));
    co_await park;
}

// From here on there are scene objects: first the ground, then all that stands on it.
engine::Task<> ParkManager::InitializeParkManager(std::shared_ptr<const WorldSaveData> tiles) {
    const bool isFriendly = SystemManager::IsVisitingFriendPark();
    // Null in every place but the preview, so it also decides below where the park's record and
    // the ground come from.
    const BigParkConverter* const preview = SystemManager::IsIn(Parks::Preview) ? BigParkConverter::Instance() : nullptr;
    const auto record = preview ? preview->GetParkSaveData() : Park::LoadSaveData(isFriendly);
    // Without a record this is a new park, and the opening goes on. A record that cannot be
    // compiled ends it: the condition awaited below never becomes true, so no later step runs and
    // isLoaded stays unset.
    if (record && !record->CompileLoadedData()) {
        SystemManager::Instance()->CloseGameWithTitleMessage("popup__newer_version__title", "park__newer_version__message");
        co_await engine::Until([] { return false; });  // as it never is loaded, it never is saved over
    }
    // Saved names are turned into the names of today before anything reads them.
    // RunPreloadGameDatas maps them in the same way, so both ask for the same models.
    if (record)
        for (ParkEntitySaveData& entity : record->parkEntitiesSaveData)
            entity.identificationName = CardDatabase::GetPrefabIdentificationName(entity.identificationName);
    if (!isFriendly) SaveManager::Instance()->ResetVisitingData();
    // A friend's ground came with the call. Otherwise it is the converter's for the preview, or
    // the one that was saved.
    if (!tiles) tiles = preview ? preview->GetWorldSaveData() : World::RetrieveSaveData(isFriendly);
    // Begin made the world before any record of this park had been compiled, so its size is
    // settled here, ahead of Initialize, which builds the ground.
    worldObject->RecalculateWorldSize(tiles.get(), record.get());
    auto ground = worldObject->Initialize(tiles);
    co_await ground;
    LoadingBar::SetStepAsComplete(LoadingBarStep::ParkInit);
    auto onGround = ParkStartUp::Run(ParkStage::WorldLoaded, *this);
    co_await onGround;

    // The building's locator reports to the entrance in its own update, some frames after the
    // scene has come. Until then both calls answer false and are tried again. The lambda holds the
    // record by value, so it lives as long as the waiting.
    auto entrance = ParkStartUp::WaitFor("the entrance's building", [record] {
        ParkEntrance& parkEntrance = Park::Instance()->GetParkEntrance();
        return record ? parkEntrance.LoadParkEntranceState(record->parkEntranceSaveData) : parkEntrance.InitializeParkEntranceForNewPark();
    });
    co_await entrance;
    if (record) LoadCollectivePriceChanges(record->collectivePriceChangeEntitiesIds);

    // Entities are made only when the models they need have been read.
    co_await engine::TaskEnd(preloading);
    if (ParkEditor* const editor = ParkEditor::Instance()) {
        // A new park passes an empty list and goes through the same loading.
        auto entities = editor->LoadParkEntities(record ? record->parkEntitiesSaveData : std::vector<ParkEntitySaveData>(), isFriendly);
        co_await entities;
    }
    // From here on a missing model is told at once and no longer gathered for the end.
    loadedParkEntities = true;
    if (ParkExpansionManager* const expansions = ParkExpansionManager::Instance()) expansions->CheckParkExpansionsOwnership();
    worldObject->PlacePathProps();  // not where guests go into a building
    LoadingBar::SetStepAsComplete(LoadingBarStep::EntityLoading);
    auto complete = ParkStartUp::Run(ParkStage::EntitiesLoaded, *this);  // influence among others
    co_await complete;
    FinishOpening();
}

// Older versions kept the main park's in the account.
void ParkManager::LoadCollectivePriceChanges(const std::vector<std::string>& saved) {
    Account& account = *Account::Instance();
    // If the account still lists three entities, the main park takes those three and the account's
    // list is cleared. At the next opening the list is empty, and the park's own record counts.
    // The clearing comes last, because the ids are read from the account's record.
    const bool isInAccount = SystemManager::IsPlayingMainPark() && !account.GetRecord().collectivePriceChangeEntitiesIds.empty();
    Park::Instance()->SetCollectivePriceChangeEntitiesIds(isInAccount ? account.GetRecord().collectivePriceChangeEntitiesIds : saved);
    if (isInAccount) account.ResetCollectivePriceChangeEntitiesIds();
}

// Baking models takes a while, so workers do it while the park's systems and its scene load. They are kept until all stand, and the first
// guests walk.
engine::Task<> ParkManager::RunPreloadGameDatas() {
    // Each request is kept in `preloaded`, which holds its model until FinishOpening lets go of
    // them all.
    const auto preload = [this](const std::string& model) { preloaded.push_back(engine::Assets::LoadInBackground<engine::Model>(model)); };
    const bool isFriendly = SystemManager::IsVisitingFriendPark();
    const auto record =
        SystemManager::IsIn(Parks::Preview) ? BigParkConverter::Instance()->GetParkSaveData() : Park::LoadSaveData(isFriendly);
    // The set drops duplicates: five equal rides lead to one request.
    if (record)
        for (const std::string& name : std::set<std::string>(record->identificationName.begin(), record->identificationName.end()))
            preload("Models/" + CardDatabase::GetPrefabIdentificationName(name));
    // Only the name up to the last dot is asked for, so "Tree_1.abc" would become "Models/Tree_1".
    for (const std::string& file : engine::Assets::List("Models"))  // what stands beyond the fence
        if (file.starts_with("Country_") || file.starts_with("Tree_") || file.starts_with("Landmark_"))
            preload("Models/" + file.substr(0, file.rfind('.')));

    PreloadRequest guests = Park::GetPreloadingData();
    // Started here and looked at once per frame, so the game keeps drawing while the guests' data
    // comes in.
    guests.LoadAsync();
    while (!guests.TryFlushing()) co_await engine::NextFrame();
    // Duplicates are dropped within each age group.
    if (const auto looks = guests.LoadNow<DemoPeepVariations>())
        for (const auto* const age : {&looks->peepKids, &looks->peepTeens, &looks->peepAdults})
            for (const std::string& model : std::set<std::string>(age->begin(), age->end())) preload(model);

    LoadingBar::StartStepProgress(LoadingBarStep::EntityPreloadAsync);
    // Walks over a copy, as the task is suspended between the requests and `preloaded` is a member
    // that others can change.
    const std::vector<std::shared_ptr<engine::AssetRequest>> requests = preloaded;
    for (size_t i = 0; i < requests.size(); ++i) {
        // With four requests the bar shows 0, 0.25, 0.5 and 0.75, and SetStepAsComplete adds the
        // rest. Without requests the loop is skipped, so nothing is divided by zero.
        LoadingBar::Progress(LoadingBarStep::EntityPreloadAsync, static_cast<float>(i) / static_cast<float>(requests.size()));
        co_await engine::WaitFor(requests[i]);
    }
    LoadingBar::SetStepAsComplete(LoadingBarStep::EntityPreloadAsync);
    LoadingBar::SetStepAsComplete(LoadingBarStep::EntityPreloadFlush);
}

// The last things that were made stand in their places only after a frame or two.
static engine::Task<> UncoverPark() {
    for (int frame = 0; frame < 3; ++frame) co_await engine::NextFrame();
    ViewManager::Instance().CloseIfOpen(View::InterstitialLoadingView);
}

// Runs in one go, without waiting. Observers hear of the finished loading first, then guests,
// cash, camera and music follow, and the first save comes only when all of that is in place. The
// player enters after it, still behind the loading screen.
void ParkManager::FinishOpening() {
    Park& park = *Park::Instance();
    EventSystem::Dispatch<GameStateEvent::ParkLoadingFinished>();
    EventSystem::Dispatch<LoadingEvents::ShouldShowTips>();
    if (const auto markers = ParkEntitiesIconMarkerManager::Instance()) markers->AddParkEntranceIconMarker();
    if (PeepSpawner* const spawner = park.FindPeepSpawner()) spawner->SpawnInitialPeepsOnPark();
    if (!SystemManager::IsVisitingFriendPark()) park.GetParkEntrance().FinishParkEntranceLoading();
    if (ParkCamera* const camera = CameraUtils::GetParkCamera()) camera->SetBB2D(worldObject->GetWorldBounds());
    if (SoundManager* const sounds = SoundManager::Instance())
        sounds->PlayBGMusic(SystemManager::Instance()->CurrentGameStatus(), SeasonalManager::Instance()->CurrentSeason());

    if (QualitySettings* const quality = QualitySettings::Instance())
        quality->EnableShadows(true);  // the last park may have been left in a mode without
    // Taken before SavePark queues new records, so the backup holds what was stored before this
    // opening wrote anything.
    SaveManager::Instance()->BackupGameSave();
    // Must be set before SavePark, which closes the game when the park does not count as loaded.
    park.isLoaded = true;
    SavePark();
    LoadingBar::CompleteProgress();
    // The requests go before the cleaning, so that models nobody uses can go with it.
    preloaded.clear();
    MemoryCleaner::CleanMemory();
    // Stands for all models found missing while the entities were loaded.
    if (errorLoadingParkEntity) ShowErrorLoadingResourceDialog();
    // The editor was needed until now, because it also loads the saved entities.
    if (SystemManager::IsInCorpChallenge() && ParkEditor::HasInstance()) {  // nothing is built there
        ParkEditor::Instance()->Dispose();
        ParkEditor::LetGo();
    }
    park.EnterPark();
    SystemManager::ResetBackFromVisitFlag();
    // Started by itself, so the opening can end while the last frames pass under the loading
    // screen.
    engine::StartTask(UncoverPark());
}

}  // namespace Kelvane::Orvo

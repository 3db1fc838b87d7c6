/*
 * Runs the park that is open: its entities, its entrance, its modes and its saving. A park makes
 * itself the instance when created, is entered through the camera intro, and gives up its place in
 * Dispose. Changes come in as events or through AddEntity and RemoveEntity and mostly mark the
 * park as dirty, and OnUpdate saves it after a delay. Coaster tracks are gathered in
 * changedCoasters and written apart from that. At the end of the file the park, its entrance and
 * its entities are turned into save records, one column for each property.
 */
#include "game/Park/Park.h"

#include <algorithm>
#include <utility>

#include "engine/core/PerRun.h"
#include "game/AI/PeepModels.h"
#include "game/AI/PeepSpawner.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Camera/CameraTargetAnimationController.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/PreloadRequest.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Gfx/DayNightCycleControllerTypes.h"
#include "game/Gfx/LightSystem.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Entities/KeptColumns.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"
#include "game/Park/ParkAssetsConfiguration.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkEntrance.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkSaveData.h"
#include "game/Park/ParkStartUp.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Player/CachedStatisticsInformation.h"
#include "game/Player/PlayerLevel.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Seasonal/SeasonalScenery.h"
#include "game/Simulation/ReachMap.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {

REFLECT(Park, parkEntranceCollectAssets, parkEntrance, lightSystem, cameraTargetAnimationController, tutorialMarketingPlane)

namespace {

constexpr float WAIT_BEFORE_CARD_CHECK_IN_SECONDS = 3;
constexpr int32_t ENTITIES_PER_FRAME = 8;

// Set in OnCreated and emptied in Dispose. A park that isn't held here does nothing in OnStarted
// and Dispose.
engine::PerRun<engine::Ref<Park>> openPark;
// The highest number given or registered so far, which must not fall or two entities could share
// one.
engine::PerRun<int32_t> lastParkEntityId;

}  // namespace

// ---- Its life

Park::Park() : coasterSave({this, &Park::WriteCoasterTracks}) {}

engine::Found<Park> Park::Instance() { return openPark->Get(); }
// True only from the end of the camera intro until the park is exited or disposed of, so not yet
// during EnterPark.
bool Park::IsCurrentlyInPark() { return Instance() && Instance()->isInPark; }

void Park::OnCreated() {
    if (!ParkManager::HasInstance()) return;  // it was left while its scene came
    openPark = this;
    EventSystem::Register<GameStateEvent, ParkEditorEvent, TerraformEditorEvent, NatureEvents, TutorialEvent>(this);
    // Changes that still wait for their delay are saved when the queue is about to be written, so
    // that they are not left out of it.
    SaveManager::Instance()->onWriteQueue.Add({this, [this] {
                                                   if (isLoaded && delayedDirtyTrigger.IsDirty()) ParkManager::SavePark();
                                               }});
    parkStatisticsCalculator.CalculateMaxCapacityValues();
    entitiesParent = &engine::SceneObject::Create("ParkEntities");
    const auto collectAsset =
        parkEntranceCollectAssets ? parkEntranceCollectAssets->GetData(SystemManager::Instance()->CurrentGameStatus()) : nullptr;
    // The asset may be null here, when none is set for the entrance.
    parkEntrance->InitializeParkEntrance(collectAsset);
    if (lightSystem) lightSystem->SetDayNightCycleMode(Account::GetPlayerLevel() >= ParkConstants::MinPlayerLevelForDayAndNightCycles);
}

void Park::OnStarted() {
    // Stops a park that gave up in OnCreated, as it never became the instance.
    if (Instance() != this) return;
    RemoveParkSurroundingsTint();
    SetMarketingPlaneVisibility(TutorialManager::IsSequenceCompleted(1008));
    // In the main park the surroundings come with the season.
    const engine::Callback<> collect{this, &Park::LoadParkSurroundingsObjectsAndRenderers};
    const bool isMainPark = SystemManager::IsPlayingMainPark();
    if (!isMainPark) collect();
    SeasonalScenery::Instance().LoadSeasonalPark(isMainPark ? collect : nullptr);
}

void Park::OnUpdate() {
    // Nothing is saved before isLoaded, since a park that is still being filled would be written
    // with entities missing.
    if (!isLoaded || !delayedDirtyTrigger.ShouldTrigger()) return;
    delayedDirtyTrigger.SetDirty();  // it is tried again in two seconds, unless the save clears it
    ParkManager::SavePark();
}

void Park::OnDestroyed() { Dispose(); }

PreloadRequest Park::GetPreloadingData() {
    return PreloadRequest::Of<DemoPeepVariations>(SystemManager::IsPlayingWaterPark() ? "Peeps/WaterParkPeepVariations"
                                                                                      : "Peeps/DemoPeepVariations");
}

// Only the first half of entering: the camera animation calls OnCameraIntroAnimationCompleted,
// which does the rest.
void Park::EnterPark() {
    EventSystem::Dispatch<GameStateEvent::ParkBeingEntered>();
    if (SystemManager::IsPlayingMainPark()) CachedStatisticsInformation::UpdateCachedValues();
    PlayerBasicInfo::Instance()->Save(true);
    cameraTargetAnimationController->SetSize(ParkManager::Instance()->IsBigPark());
    cameraTargetAnimationController->Enable({this, &Park::OnCameraIntroAnimationCompleted});
}

void Park::OnCameraIntroAnimationCompleted() {
    cameraTargetAnimationController->Disable();
    // Set before the entities and the observers are told, so that IsCurrentlyInPark already holds
    // in their handlers.
    isInPark = true;
    for (const auto& entity : GetParkEntities()) entity->ParkEntered();
    EventSystem::Dispatch<GameStateEvent::ParkEntered>();
    PerformRetroactiveActions();
    // A preview park must not give the player cards for what stands in it.
    if (!ParkManager::Instance()->IsPreviewPark()) StartTask(CheckCardInventoryConsistency());
}

// It is the oldest of the park's observers, so the entities, markers and the editor have entered the park before its screens open.
void Park::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (gameEvent == GameStateEvent::ParkEntered) {
        engine::StartTask(ParkStartUp::Run(ParkStage::Entered, *ParkManager::Instance()));
    } else if (gameEvent == GameStateEvent::CoasterBuildingState || gameEvent == GameStateEvent::HeatmapsState ||
               gameEvent == GameStateEvent::ParkEditorModeState) {
        SetOtherModeStatus(false);
    } else if (gameEvent == GameStateEvent::QuitCoasterBuildingState || gameEvent == GameStateEvent::QuitHeatmapsState ||
               gameEvent == GameStateEvent::QuitParkEditorModeState) {
        SetOtherModeStatus(true);
    } else if (gameEvent == NatureEvents::DayNightTimeChanged) {
        parkEntrance->SetNightLightState(IsNightTime());
    } else if (const auto* const lesson = gameEvent.Need<TutorialEvent::Tutorial, std::string>(data); lesson && *lesson == "Sequence1008") {
        SetMarketingPlaneVisibility(true);
    } else if (gameEvent == GameStateEvent::ParkExited) {
        isInPark = false;
        StopAllTasks();  // what it does beside the game
    } else if (gameEvent == TerraformEditorEvent::WorldChanged) {
        RequestSave();
    } else if (gameEvent == ParkEditorEvent::ParkChanged) {
        // The event carries an entity only when a coaster's track must be written too. Without
        // one, as from TellOfUpgrade, just the park is saved.
        if (ParkEntity* const coaster = gameEvent.Need<ParkEditorEvent::ParkChanged, ParkEntity>(data)) {
            changedCoasters.emplace_back(coaster);
            coasterSave.Request();
        }
        // In the editor each change is saved at once, and elsewhere it waits for the delay, which
        // gathers several changes into one save.
        if (isLoaded && ParkEditor::HasInstance() && ParkEditor::GetCurrentParkState() == ParkState::EditorMode)
            ParkManager::SavePark();
        else
            RequestSave();
        if (SimulationManager* const simulation = SimulationManager::Instance()) simulation->StartSimulation();
    } else if (gameEvent == GameStateEvent::InfluenceAndCoverageUpdated) {
        if (SimulationManager* const simulation = SimulationManager::Instance()) simulation->StartSimulation();
    }
}

// A second call returns at the first line, because the first one has emptied openPark.
void Park::Dispose() {
    if (Instance() != this) return;
    StopAllTasks();
    // Has to come before the entities are disposed of, because WriteCoasterTracks skips disposed
    // ones and their last changes would be lost.
    coasterSave.Finish();
    // From here on neither OnUpdate nor the write queue can save the park while it is being
    // emptied.
    isLoaded = isInPark = false;
    if (peepSpawner) peepSpawner->Host().Destroy();
    // The list is emptied before the loop. If an entity's disposal leads back to RemoveEntity,
    // that finds nothing, asks for no save and can't disturb the loop.
    for (const auto& entity : std::exchange(parkEntities, {})) entity->Dispose();
    parkEntrance->Dispose();
    EventSystem::UnregisterFromAll(this);
    // Comes last, so that Instance still finds this park while its entities and entrance are
    // disposed of.
    openPark = nullptr;
}

void Park::SetPeepSpawner(PeepSpawner& spawner) { peepSpawner = &spawner; }
// Without an open park or a light system it counts as day.
bool Park::IsNightTime() { return Instance() && Instance()->lightSystem && Instance()->lightSystem->IsNightTime(); }

// For saves from before levels paid fame, and from before there were levels above the last one.
void Park::PerformRetroactiveActions() {
    const AccountSaveData& account = Account::Instance()->GetRecord();
    if (!account.hasReceivedRetroactiveLevelRewardAquaCoins) PlayerLevel::GiveRetroactiveAquaCoinsRewards();
    // Applies just to a player on the last level below those added: if 101 is the first above the
    // maximum, the level must be 100.
    if (PlayerLevel::GetFirstLevelAboveMax() == Account::GetPlayerLevel() + 1 && !account.hasPerformedRetroactiveLevelUp)
        PlayerLevel::PerformRetroactiveLevelUp();
}

// Good enough for all that stand.
static bool OwnCardOf(const std::shared_ptr<BaseCardData>& card) {
    // A card that is already owned returns false, so a park in order causes no save and no event.
    if (!card || card->IsCardOwned() || !CardInventory::HasInstance()) return false;
    // A new card starts low and is raised until its first limit covers the number placed, or until
    // it can go no higher. With 5 placed and limits of 2, 4 and 6 on levels 1 to 3, it stops at
    // level 3.
    const auto owned = card->EnsureCardOwnership();
    while (!owned->IsMaxLevel() && owned->GetPlacingNumber() > owned->GetPlacingLimitations()[0]) owned->SetLevel(owned->Level() + 1);
    CardInventory::Instance()->SaveCardInventory();
    return true;
}
engine::Task<> Park::CheckCardInventoryConsistency() {
    co_await engine::Seconds(WAIT_BEFORE_CARD_CHECK_IN_SECONDS);
    // A copy, because entities may be added or removed during the waits below, which would upset a
    // loop by index over the park's own list.
    const ParkEntityList entities = GetParkEntities();
    bool hasChanged = false;
    for (size_t i = 0; i < entities.size(); ++i) {
        hasChanged |= OwnCardOf(entities[i]->card);
        // A built coaster also needs the cards of its parts. How many of each it uses doesn't
        // matter here.
        if (const auto coaster = std::dynamic_pointer_cast<BYOCoasterData>(entities[i]->card))
            for (const auto& [part, count] : coaster->recipe) hasChanged |= OwnCardOf(part);
        // Spreads the work over frames: with 20 entities it waits after the 8th and the 16th, and
        // so takes three frames.
        if (i % ENTITIES_PER_FRAME == ENTITIES_PER_FRAME - 1) co_await engine::NextFrame();
    }
    if (hasChanged) OnCardUpgrade();  // some may be better now
}

// ---- What stands here

int32_t Park::GetNextParkEntityId() { return ++*lastParkEntityId; }
// After 40 is registered the next new entity gets 41. A lower number changes nothing, so the order
// of loading doesn't matter.
void Park::RegisterParkEntityId(int32_t parkEntityId) { *lastParkEntityId = std::max(*lastParkEntityId, parkEntityId); }

// The tiles are ParkManager's, the number is given, and it starts and tells of it afterwards.
void Park::AddEntity(std::shared_ptr<ParkEntity> parkEntity, bool isNewEntity, bool /*fromSwap*/) {
    // Adding the same entity twice has no effect, so it can't be counted or saved twice.
    if (std::ranges::find(parkEntities, parkEntity) != parkEntities.end()) return;
    // Taken before the pointer is moved into the list, as parkEntity is empty afterwards.
    ParkEntity& added = *parkEntity;
    // New entities go to the front and loaded ones to the back, which keeps the loaded ones in the
    // order in which they are added.
    parkEntities.insert(isNewEntity ? parkEntities.begin() : parkEntities.end(), std::move(parkEntity));
    if (ReachMap* const map = ReachMap::Instance()) map->Add(added);
    // Loading is no change to the park, so only a new entity asks for a save.
    if (!isNewEntity) return;
    RequestSave();
}

void Park::RemoveEntity(ParkEntity& parkEntity, bool /*fromSwap*/, bool /*isFastRemoval*/) {
    // The list's pointer is gone after this line, so the caller must still hold the entity for the
    // reach map to be told of it. An entity that isn't in the list changes nothing.
    if (std::erase(parkEntities, engine::Shared(&parkEntity)) == 0) return;
    if (ReachMap* const map = ReachMap::Instance()) map->Remove(parkEntity);
    RequestSave();
}

ParkEntityList Park::GetFilteredEntities(const std::function<bool(const ParkEntity&)>& shouldInclude) const {
    ParkEntityList found;
    for (const auto& entity : parkEntities)
        if (shouldInclude(*entity)) found.push_back(entity);
    return found;
}
ParkEntityList Park::GetParkEntitiesById(std::string_view identificationName) const {
    return GetFilteredEntities(
        [&](const ParkEntity& entity) { return entity.card && entity.card->identificationName == identificationName; });
}
int32_t Park::GetParkEntitiesCountById(std::string_view identificationName) const {
    return static_cast<int32_t>(std::ranges::count_if(
        parkEntities, [&](const auto& entity) { return entity->card && entity->card->identificationName == identificationName; }));
}
ParkEntityList Park::GetParkEntitiesByType(CardTypeEnum type) const {
    return GetFilteredEntities([&](const ParkEntity& entity) { return entity.card && entity.card->cardType == type; });
}
int32_t Park::GetParkEntitiesCountByType(CardTypeEnum type) const {
    return static_cast<int32_t>(
        std::ranges::count_if(parkEntities, [&](const auto& entity) { return entity->card && entity->card->cardType == type; }));
}
ParkEntity* Park::GetFirstHitBy(const engine::Ray& ray) const {
    ParkEntity* first = nullptr;
    std::optional<float> nearest;
    for (const auto& entity : parkEntities) {
        const ParkEntityComponent* const looks = entity->GetComponent();
        const std::optional<float> hit = looks ? looks->HitBy(ray) : std::nullopt;
        // Hits at 12, 7 and 9 give the entity at 7, and of two equally near the earlier in the
        // list wins. Entities without a component can't be hit.
        if (hit && (!nearest || *hit < *nearest)) nearest = hit, first = entity.get();
    }
    return first;
}
ParkEntityList Park::GetAllRides() const {
    ParkEntityList rides = GetAllFlatRides();
    std::ranges::move(GetAllBYOCoasters(), std::back_inserter(rides));
    return rides;
}
int32_t Park::GetAllRidesCount() const {
    return GetParkEntitiesCountByType(CardTypeEnum::FlatRide) + GetParkEntitiesCountByType(CardTypeEnum::BYO);
}
ParkEntityList Park::GetAllCollectableEntities() const {
    ParkEntityList entities = GetAllRides();
    std::ranges::move(GetAllRestos(), std::back_inserter(entities));
    std::ranges::move(GetParkEntitiesByType(CardTypeEnum::Shop), std::back_inserter(entities));
    return entities;
}
ParkEntityList Park::GetEntities(CoverageTypeEnum coverageType) const {
    // A card can have several coverage types, and one match is enough.
    return GetFilteredEntities(
        [&](const ParkEntity& entity) { return entity.card && std::ranges::count(entity.card->CoverageType(), coverageType) > 0; });
}
std::shared_ptr<BaseCardData> Park::GetQuintoraLegendaryData() const {
    const ParkEntityList props = GetAllDecorations();
    const auto found = std::ranges::find_if(props, [](const auto& prop) { return ParkEntityIdentityHelper::IsQuintoraLegendary(*prop); });
    // Null when no such decoration stands here, so callers have to test it.
    return found == props.end() ? nullptr : (*found)->card;
}
bool Park::CanBuildOnPath() const { return ScenarioManager::CanBuildPaths(); }
// Everything is worked out anew on each call, so keep the result rather than asking in a loop. The
// reference is to the park's own record, which the next call overwrites.
const ParkStatistics& Park::GetParkStatistics() {
    parkStatisticsCalculator.RecalculateAllParkStatisticsValues(*this);
    return parkStatisticsCalculator.parkStatistics;
}

// ---- Saving

void Park::RequestSave() {
    ++changes;
    delayedDirtyTrigger.SetDirty();
}

// The event follows a frame later and names no coaster. HandleEvent then saves the park and starts
// the simulation again, but no track is written.
void Park::OnCardUpgrade() { StartTask(TellOfUpgrade()); }
engine::Task<> Park::TellOfUpgrade() {
    co_await engine::NextFrame();
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
}

// A coaster in the hand or in the builder is written when it is put down.
void Park::WriteCoasterTracks() {
    // The list is taken out and left empty first, so a coaster reported during the writing waits
    // for the next round. An entity that is gone by now gives null and is passed over.
    for (const auto& coaster : std::exchange(changedCoasters, {}))
        if (ParkEntity* const entity = coaster.Get(); entity && !entity->IsDisposed())
            CoasterSaveData::CreateSaveDataObject(*entity)->Save();
}

void Park::KeepUnknown(ParkEntitySaveData building) {
    // Registered although the building doesn't join the entities, so that no new entity gets its
    // number.
    RegisterParkEntityId(building.parkEntityId);
    // The offset is added once, here, because the position is later saved just as it stands.
    building.positionInGrid = building.positionInGrid + World::Instance()->WorldConvertOffset();
    unknownBuildings.push_back(std::move(building));
}

void Park::AddEntityIdToCollectivePriceChangeList(const std::string& identificationName) {
    // Each name is kept once, and a repeated one asks for no save.
    if (std::ranges::count(collectivePriceChangeEntitiesIds, identificationName)) return;
    collectivePriceChangeEntitiesIds.push_back(identificationName);
    RequestSave();
}
void Park::RemoveEntityIdFromCollectivePriceChangeList(const std::string& identificationName) {
    if (std::erase(collectivePriceChangeEntitiesIds, identificationName)) RequestSave();
}

// Challenges of corporations bring their own park.
std::shared_ptr<ParkSaveData> Park::LoadSaveData(bool isFriendly) {
    if (!SystemManager::IsInCorpChallenge()) return ParkSaveData::LoadSaveData(isFriendly);
    const auto text = CorpChallengeService::LoadParkFile("Park");
    const auto record = engine::Make<ParkSaveData>();
    // Null stands both for a file that isn't there and for one that can't be read.
    return text && record->FromJson(*text) ? record : nullptr;
}

ParkEntranceSaveData& ParkEntranceSaveData::CompileSaveData(ParkEntrance& entrance) {
    currentPrice = entrance.GetCurrentPrice();
    lastCashCollectDateTimeString = DateUtils::DateTimeToString(entrance.LastCashCollectDateTime());
    entrance.AddCash();
    // Read after AddCash, so that what it adds is in the saved sum.
    till = entrance.GetTill();
    return *this;
}

// What an entity lacks is marked in its columns, so that all stay equally long.
void ParkSaveData::Add(const ParkEntitySaveData& entity, bool isCollectable, bool isSimulated) {
    position.push_back(entity.positionInGrid);
    rotation.push_back(entity.rotation);
    identificationName.push_back(CardDatabase::GetPrefabIdentification(entity.identificationName));
    // The column gets an entry even without a price. If it were skipped, the prices of all later
    // entities would slip by one place.
    currentPrice.push_back(isCollectable ? entity.currentPrice : NOT_THERE);
    lastCashCollectDateTimeString.push_back(entity.lastCashCollectDateTimeString);
    lastHeartCollectDateTimeString.push_back(entity.lastHeartCollectDateTimeString);
    currencyGenerationTimeRemainingInSeconds.push_back(entity.currencyCollectTimeLeftInSeconds);
    lastCorpCoinCollectDateTimeString.push_back(entity.lastCorpCoinCollectDateTimeString);
    // Rounding is only for real values, and NOT_THERE is written exactly so that it can be
    // recognised.
    const auto simulated = [&](float value) { return isSimulated ? RoundForSaving(value) : NOT_THERE; };
    numRequestsPresimulation.push_back(isSimulated ? entity.numRequestsPresimulation : NOT_THERE);
    peepsPerHourPresimulation.push_back(simulated(entity.peepsPerHourPresimulation));
    cashFlowPresimulation.push_back(simulated(entity.cashFlowPresimulation));
    loadPresimulation.push_back(simulated(entity.loadPresimulation));
    avgSatisfaction.push_back(simulated(entity.avgSatisfaction));
    parkEntityIds.push_back(entity.parkEntityId);
    entityHasPathTextureBase.push_back(entity.hasPathTextureBase);
    entityIsOpen.push_back(entity.isOpen);
    // Place n in each column belongs to the same entity. A new column therefore needs one push in
    // each call, either above or through this helper.
    ForEachKeptColumn(*this, entity, [](auto& column, const auto& value) { column.push_back(value); });
}

// Meant for a fresh record: Add only appends, so compiling twice into the same one would list the
// entities twice.
ParkSaveData& ParkSaveData::CompileSaveData(Park& park) {
    dataVersion = CURRENT_DATA_VERSION;
    const Point size = World::Instance()->Size();
    worldWidthSize = size.x;
    worldHeightSize = size.y;
    for (const auto& entity : park.GetParkEntities()) {
        ParkEntitySaveData record;
        record.CompileSaveData(*entity);
        // Replaces the value from the entity's own record: an open ride that has no connection to
        // the entrance is saved as closed.
        record.isOpen = entity->ConnectedToEntrance() && entity->IsOpen();
        // The bricks decide which values exist: without a collectable brick there is no price, and
        // without a basic brick no simulated figures.
        Add(record, entity->HasBrick(CollectableBrick::TYPE), entity->HasBrick(BasicBrick::TYPE));
    }
    // Both flags are true so that these buildings keep the values they came with, where false
    // would write NOT_THERE over them.
    for (const ParkEntitySaveData& building : park.unknownBuildings) Add(building, true, true);
    parkEntranceSaveData.CompileSaveData(park.GetParkEntrance());
    collectivePriceChangeEntitiesIds = park.CollectivePriceChangeEntitiesIds();
    return *this;
}

}  // namespace Kelvane::Orvo

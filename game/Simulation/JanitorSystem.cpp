/*
 * Keeps the garbage on the park's paths in step with how much of them janitors cover. The system
 * is created once the world is loaded and initialized once the entities are, which brings up the
 * visual behaviour and catches up on the time since the last session. From then on that behaviour
 * reads the spawn rate and calls SpawnGarbage, while game events show or hide it and drop the
 * cached reach. The reach selects one modifier row, which drives spawning, cleaning and the
 * hygiene penalty. Saving is possible only between ParkEntered and ParkExited.
 */
#include "game/Simulation/JanitorSystem.h"

#include <algorithm>
#include <limits>
#include <unordered_set>

#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkStartUp.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Simulation/CoverageSystem.h"
#include "game/Simulation/JanitorSystemVisualBehaviour.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

static const bool janitors =
    ParkStartUp::Add(ParkStage::WorldLoaded, 30, Parks::All, [](ParkManager&) { JanitorSystem::Create(); });  // staff needs it
static const bool garbage =
    ParkStartUp::Add(ParkStage::EntitiesLoaded, 10, Parks::All, [](ParkManager&) { JanitorSystem::Instance()->Initialize(); });

namespace {

constexpr float SECONDS_IN_A_MINUTE = 60, NEVER = std::numeric_limits<float>::infinity();

// Zero or less means that it never happens: no running timer reaches infinity, and dividing by it
// in CountSince gives 0. A value of 0.5 minutes gives 30 seconds.
float ToSeconds(float minutes) { return minutes > 0 ? minutes * SECONDS_IN_A_MINUTE : NEVER; }

// How often something has happened meanwhile, at most as often as it can change anything.
int32_t CountSince(double minutes, float everySeconds, size_t most) {
    return std::min(engine::FloorToInteger<int32_t>(minutes * SECONDS_IN_A_MINUTE / everySeconds), static_cast<int32_t>(most));
}

// The list must not be empty; callers test that before each pick.
WorldBlock* PickTile(const std::vector<WorldBlock*>& tiles) {
    return tiles[static_cast<size_t>(RandomNumberGenerator::Range(0, static_cast<int32_t>(tiles.size())))];
}

std::optional<engine::DateTime> GetLastSession(const Account& account) {
    if (SystemManager::IsPlayingMainPark()) return account.GetDate(&AccountSaveData::lastMainParkSessionPlayed);
    if (SystemManager::IsPlayingScenario()) return account.GetDate(&AccountSaveData::lastScenarioSessionPlayed);
    return {};
}

}  // namespace

JanitorSystem::JanitorSystem() { EventSystem::Register<GameStateEvent, ParkEditorEvent>(this); }

void JanitorSystem::Initialize() {
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    // Once the behaviour exists, a second call does nothing. The early returns on a first call
    // leave systemEnabled false, so no garbage comes.
    if (janitorSystemVisualBehaviour || SystemManager::IsInCorpChallenge()) return;
    if (requirements && Account::GetPlayerLevel() < requirements->GetTrashLevelUnlock()) return;  // it begins with the next visit
    // In a friend's park the behaviour is still created, but the spawn rate stays infinite and no
    // time is caught up on.
    systemEnabled = !SystemManager::IsVisitingFriendPark();
    janitorSystemVisualBehaviour = &engine::SceneObject::Create("JanitorSystemVisualBehaviour").Add<JanitorSystemVisualBehaviour>();
    if (systemEnabled) SpawnInitialGarbage();
}

void JanitorSystem::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == ParkEditorEvent::ParkChanged) reach.reset();
    if (!gameEvent.Is<GameStateEvent>()) return;
    switch (gameEvent.As<GameStateEvent>()) {
        case GameStateEvent::InfluenceAndCoverageUpdated:
            reach.reset();
            break;
        case GameStateEvent::ParkEntered:
            // The permission has to come first, as SaveWorldData does nothing without it. This
            // save also covers what Initialize changed before the player came in.
            isAllowedToSaveWorld = true;
            if (systemEnabled) SaveWorldData();
            break;
        case GameStateEvent::ParkExited:
            isAllowedToSaveWorld = systemEnabled = false;
            SetGarbageVisible(false);
            break;
        case GameStateEvent::ParkEditorModeState:
            isInParkEditMode = true;
            SetGarbageVisible(false);
            break;
        case GameStateEvent::CoasterBuildingState:
        case GameStateEvent::HeatmapsState:
            SetGarbageVisible(false);
            break;
        case GameStateEvent::QuitParkEditorModeState:
            isInParkEditMode = false;
            SetGarbageVisible(true);
            break;
        // Leaving the coaster builder or the heat maps while the park editor is open must not
        // bring the garbage back.
        case GameStateEvent::NormalGameState:
        case GameStateEvent::QuitCoasterBuildingState:
        case GameStateEvent::QuitHeatmapsState:
            SetGarbageVisible(!isInParkEditMode);
            break;
        default:
            break;
    }
}

void JanitorSystem::SetGarbageVisible(bool isVisible) {
    if (janitorSystemVisualBehaviour) janitorSystemVisualBehaviour->SetEnabled(isVisible);
}

// ---- What janitors reach

const JanitorSystem::Reach& JanitorSystem::GetReach() const {
    if (reach) return *reach;
    reach = Reach{.coverage = CoverageSystem::GetCoverageForType(CoverageTypeEnum::Janitor)};
    const auto rows = SimulationParameters::GetJanitorModifierDatas();  // from the best coverage down
    // The last row whose factor still reaches the coverage wins. With factors 1, 0.5 and 0.25 and
    // a coverage of 0.4, the first two match and 0.25 does not, so the row with 0.5 is used. The
    // first row is taken regardless, which covers a coverage above its factor.
    for (size_t i = 0; i < rows.size(); ++i)
        if (i == 0 || rows[i].coverageFactor >= reach->coverage) reach->modifier = rows.Row(i);
    // An empty table gives default values, so the modifier is never null and callers can use it
    // without a test.
    if (!reach->modifier) reach->modifier = std::make_shared<const JanitorModifierData>();
    return *reach;
}

float JanitorSystem::GetCurrentGarbageSpawnRate() const { return systemEnabled ? ToSeconds(GetReach().modifier->spawnRate) : NEVER; }
float JanitorSystem::GetHygienePenaltyFromJanitorCoverage() const { return systemEnabled ? GetReach().modifier->janitorHygieneValue : 0; }
float JanitorSystem::GetJanitorPercentageVisualCleanliness() const { return systemEnabled ? GetReach().coverage : -1; }

// ---- Garbage comes and goes

void JanitorSystem::SpawnGarbage() {
    const World* const world = World::Instance();
    if (!systemEnabled || !world) return;
    std::vector<WorldBlock*> paths;
    for (const auto& [index, block] : world->GetPathFindingBlocks())
        if (block->IsWalkablePath() && !block->IsParkEntranceTile()) paths.push_back(block);  // the player may be taking it away
    if (!paths.empty() && PickTile(paths)->AddGarbage()) SaveWorldData();
}

void JanitorSystem::DispatchTrashCleaned(const engine::Vector3& position) {
    const World* const world = World::Instance();
    WorldBlock* const block = world ? world->GetBlockAtPosition(position) : nullptr;
    if (!block || block->IsClean()) return;
    block->CompletelyCleanUpGarbage();
    SaveWorldData();
}

// Catches up on the player's absence. A block goes into at most one list: those that janitors
// cover can only get cleaner here, the others only dirtier. Without an earlier date there is no
// span to measure, so only the date is set.
void JanitorSystem::SpawnInitialGarbage() {
    Account* const account = Account::Instance();
    const World* const world = World::Instance();
    if (!account || !world) return;
    const std::optional<engine::DateTime> lastSession = GetLastSession(*account);
    if (!lastSession) return account->SetLastSessionPlayed();
    // A clock that was set back would give a negative span, which counts as no time at all.
    const double minutes = std::max(0., TimeManager::GetDeltaTime(TimeManager::Instance().GetDateTime(), lastSession));

    std::unordered_set<const WorldBlock*> covered;
    for (const WorldBlock* const block : CoverageSystem::GetPathTilesCoveredByService(CoverageTypeEnum::Janitor)) covered.insert(block);
    std::vector<WorldBlock*> filling, dirty;
    for (const auto& [index, block] : world->GetPathFindingBlocks()) {
        if (covered.contains(block)) {
            if (!block->IsClean()) dirty.push_back(block);
        } else if (!block->IsParkEntranceTile() && block->GetGarbageLevel() < WorldBlock::MAX_GARBAGE_LEVEL) {
            filling.push_back(block);
        }
    }
    // With 9 tiles that can fill, a spawn rate of 2 minutes and an absence of 60, 30 pieces would
    // be due, but (9 + 1) / 2 allows only 5. Adding 1 lets a single tile still get something.
    const JanitorModifierData& modifier = *GetReach().modifier;
    // A night must not turn the park into a dump: at most every second tile gets something.
    for (int32_t n = CountSince(minutes, ToSeconds(modifier.spawnRate), (filling.size() + 1) / 2); n > 0 && !filling.empty(); --n) {
        WorldBlock* const block = PickTile(filling);
        block->AddGarbage();
        // A full tile leaves the list, so that later picks go to tiles with room.
        if (block->GetGarbageLevel() >= WorldBlock::MAX_GARBAGE_LEVEL) std::erase(filling, block);
    }
    const size_t mostToClean = dirty.size() * static_cast<size_t>(WorldBlock::MAX_GARBAGE_LEVEL);
    for (int32_t n = CountSince(minutes, ToSeconds(modifier.despawnRate), mostToClean); n > 0 && !dirty.empty(); --n) {
        WorldBlock* const block = PickTile(dirty);
        block->CleanUpGarbage();
        if (block->IsClean()) std::erase(dirty, block);
    }
}

void JanitorSystem::SaveWorldData() {
    if (!isAllowedToSaveWorld) return;
    if (Park* const park = Park::Instance()) park->RequestSave();
    if (Account* const account = Account::Instance()) account->SetLastSessionPlayed();
}

}  // namespace Kelvane::Orvo

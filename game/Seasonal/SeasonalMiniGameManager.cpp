/*
 * Runs the seasonal search from the saved record to the claimed pack and round again. FollowSeason
 * picks the table row of the current season, then restores the record or calls Begin, and Hide
 * puts entertainers on the tiles that ChoosePlaces found. A find arrives in OnFound, which counts
 * and pays, and calls Finish once the target is reached; ClaimReward then gives the pack and arms
 * the timer that leads back to Begin. The flags isActive and isClaimed carry the state, and rules
 * must be set before a search begins or a record is written.
 */
#include "game/Seasonal/SeasonalMiniGameManager.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/records/Enum.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Core/Containers/ListExtensions.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/Now.h"
#include "game/Core/Time/Timer.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/UIFeedbackView.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkStartUp.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Seasonal/SeasonalEntertainer.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Seasonal/SeasonalTypes.h"

namespace Kelvane::Orvo {

// The variable exists for its initialiser, which hooks the manager into the park's start and end.
// Load needs a standing world, because it may look for free tiles at once.
static const bool made = ParkStartUp::Add(
    ParkStage::Entered, 20, Parks::Main, [](ParkManager&) { SeasonalMiniGameManager::Create()->Load(); },
    [] { SeasonalMiniGameManager::Instance()->Dispose(); });

static FilterEnum CurrentSeason() {
    return SeasonalManager::HasInstance() ? SeasonalManager::Instance()->CurrentSeason() : FilterEnum::None;
}

template <class T>
static std::shared_ptr<const T> RowOf(FilterEnum season) {
    const auto rows = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<T>();
    for (size_t i = 0; i < rows.size(); ++i)
        if (rows[i].season == season) return rows.Row(i);
    return nullptr;
}

// An open manager answers from memory, since its record may still wait to be written. It checks
// rules first: without them both flags can be false, and GetState would report Found. Otherwise
// the record answers, and one from another season does not count.
bool SeasonalMiniGameManager::IsRewardWaiting() {
    if (const auto open = Instance()) return open->rules && open->GetState() == State::Found;
    const auto record = SeasonalMiniGameSaveData::LoadSaveData();
    return record && record->season == CurrentSeason() && !record->isMiniGameActive && !record->hasRewardBeenClaimed;
}

std::string SeasonalMiniGameManager::GetPeepThoughtIcon() {
    const auto open = Instance();
    const auto row = open && open->isActive ? RowOf<SeasonalMiniGamePeepThoughtData>(open->rules->season) : nullptr;
    return row ? row->peepBubbleIcon : std::string();
}

// ---- Its life

void SeasonalMiniGameManager::Load() {
    EventSystem::Register<SeasonalEvent, GameStateEvent, ParkEditorEvent>(this);
    FollowSeason();
}

void SeasonalMiniGameManager::Dispose() {
    EventSystem::UnregisterFromAll(this);
    save.Finish();
    timer.reset();
}

static void GivePack(const FindEntertainerMiniGameData& rules, std::optional<engine::Vector3> from = {}) {
    Reward reward;
    reward.AddCardPacks(rules.cardPackRewardID);
    reward.Give(RewardOrigin::Reward, from);
}

// A pending record is built from rules and entertainers, so it is written before the old search is
// cleared. The old timer must go too, or it could call Begin in the new season.
void SeasonalMiniGameManager::FollowSeason() {
    save.WriteNow();
    SendAway();
    timer.reset();
    isActive = false;
    const FilterEnum season = CurrentSeason();
    rules = RowOf<FindEntertainerMiniGameData>(season);
    const auto record = SeasonalMiniGameSaveData::LoadSaveData();
    // The pack that the player has earned in a season that is over comes by itself, as all of its rewards do.
    if (const bool isOld = record && record->season != season; isOld && !record->isMiniGameActive && !record->hasRewardBeenClaimed) {
        // Marked and saved before giving, so that a later call with the same record gives no
        // second pack. All this comes ahead of the check of rules, as the new season may have no
        // search.
        record->hasRewardBeenClaimed = true;
        record->Save();
        if (const auto earned = RowOf<FindEntertainerMiniGameData>(record->season)) GivePack(*earned);
    }
    if (!rules) return;
    if (!record || record->season != season) return Begin();

    score = record->numberOfEntertainersCollected;
    isActive = record->isMiniGameActive;
    isClaimed = record->hasRewardBeenClaimed;
    if (isActive) {
        Hide(record->spawnPositions);
        // Hide has just added the restored ones, so they are counted here. With 12 to spawn, 4
        // found and 6 restored, 2 more are placed; if the table now asks for fewer, the difference
        // can be negative and is taken as 0.
        const int32_t missing = rules->numberOfEntertainersToSpawn - score - static_cast<int32_t>(entertainers.size());
        return Hide(ChoosePlaces(std::max(0, missing)));  // there was no room for them before
    }
    nextStart = JsonUtilityX::String2DateTime(record->miniGameRestartTime)
                    .value_or(Now() + engine::TimeSpan::FromHours(rules->hoursUntilGameRestart));
    ArmTimer();
}

void SeasonalMiniGameManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == SeasonalEvent::SeasonUpdated) {
        // An update within the same season leaves its running search alone.
        if (CurrentSeason() != (rules ? rules->season : FilterEnum::None)) FollowSeason();
    } else if (gameEvent == GameStateEvent::CoasterBuildingState || gameEvent == GameStateEvent::HeatmapsState ||
               gameEvent == GameStateEvent::ParkEditorModeState) {
        SetSeen(false);
    } else if (gameEvent == GameStateEvent::QuitCoasterBuildingState || gameEvent == GameStateEvent::QuitHeatmapsState ||
               gameEvent == GameStateEvent::QuitParkEditorModeState) {
        SetSeen(true);
    } else if (gameEvent == ParkEditorEvent::EntityAdded || gameEvent == ParkEditorEvent::MovingParkEntityEnded ||
               gameEvent == ParkEditorEvent::PaintingPathEnded || gameEvent == ParkEditorEvent::PaintingFenceEnded) {
        MakeRoom();
    }
}

// ---- The search

SeasonalMiniGameManager::State SeasonalMiniGameManager::GetState() const {
    return isActive ? State::Searching : isClaimed ? State::Claimed : State::Found;
}

// While searching, this is the smaller of the table's maximum and what can still be reached. With
// a maximum of 10, 3 found and 5 hiding it is 8, so a search that found little room can still end;
// with 9 hiding it is 10. Afterwards it equals the score.
int32_t SeasonalMiniGameManager::GetTarget() const {
    return isActive ? std::min(rules->maximumMiniGameScore, score + static_cast<int32_t>(entertainers.size())) : score;
}

void SeasonalMiniGameManager::Begin() {
    score = 0;
    isActive = true;
    isClaimed = false;
    Hide(ChoosePlaces(rules->numberOfEntertainersToSpawn));
    save.Request();
    onChanged();
}

// It pays coins, but counts for no milestone: some ten are found a day, more than the missions that a season is made of.
void SeasonalMiniGameManager::OnFound(SeasonalEntertainer& entertainer) {
    // Read first, because the coin display needs the place after the object is destroyed.
    const engine::Vector3 place = entertainer.Host().Position();
    ++score;
    // Must leave the list before GetTarget counts it: the score has grown by one and the list
    // shrinks by one, so their sum stays the same.
    std::erase(entertainers, &entertainer);
    entertainer.Host().Destroy();
    const int32_t target = GetTarget();
    if (score >= target) Finish();
    const auto payment = SystemManager::Instance()->StaticGameDataProvider().GetInstance<FindMinigameEntertainerOnTapRewardData>();
    const uint64_t coins = payment->GetCoins(Account::GetPlayerLevel());
    save.Request();
    Reward reward;
    reward.Add(CurrencyTypeEnum::Coin, coins);
    reward.Give(RewardOrigin::OwnScreen);
    if (coins > 0) UIFeedbackView::AddCoinsCollectedUIElement(place, coins, true);
    EventSystem::Dispatch<SeasonalMiniGameEvent::EntertainerCollected>(std::to_string(score) + "/" + std::to_string(target));
    AnalyticsEvent::SendSeasonEvent("seasonalMinigameEntertainerFound");
    onChanged();
}

void SeasonalMiniGameManager::Finish() {
    isActive = false;
    // The wait counts from the last find, not from the claim. With 4 hours, a pack claimed after 1
    // hour leaves 3 to wait, and one claimed after 6 leaves none.
    nextStart = Now() + engine::TimeSpan::FromHours(rules->hoursUntilGameRestart);
    SendAway();  // more may hide than are to be found
    AnalyticsEvent::SendSeasonEvent("seasonalMinigameCompleted");
}

// A second call does nothing, because isClaimed is set before the pack is given. ArmTimer has to
// follow that as well, since it returns in any state but Claimed.
void SeasonalMiniGameManager::ClaimReward(engine::Vector3 from) {
    if (!rules || GetState() != State::Found) return;
    isClaimed = true;
    save.Request();
    GivePack(*rules, from);
    EventSystem::Dispatch<SeasonalMiniGameEvent::RewardClaimed>();
    AnalyticsEvent::SendSeasonEvent("seasonalMinigameRewardClaimed");
    ArmTimer();
    onChanged();
}

// Nobody hides anew before the pack was taken.
void SeasonalMiniGameManager::ArmTimer() {
    if (GetState() != State::Claimed) return;
    timer = Timer::CreateTimer(this, &SeasonalMiniGameManager::Begin, std::max(nextStart - Now(), engine::TimeSpan::ZERO));
    timer->StartGameplayTimer();
}

// ---- Where they hide

static bool IsFree(const WorldBlock* tile) { return tile && tile->CanPlaceEntity(); }

// Beside paths and buildings, where the player looks, and not in the far corner of a meadow. The gate's towers would cover the first rows.
static std::vector<engine::Vector3> FindHidingPlaces(bool isNearBuildings) {
    const World& world = *World::Instance();
    const auto isBuilt = [](const WorldBlock& tile) { return tile.HasParkEntity() || tile.IsWalkablePath(); };
    std::vector<engine::Vector3> places;
    constexpr int32_t BEHIND_GATE = 3;
    for (int32_t x = 0; x < world.Size().x; ++x)
        for (int32_t y = BEHIND_GATE; y < world.Size().y; ++y)
            if (IsFree(world.GetBlock({x, y})) && (!isNearBuildings || !world.GetWorldBlocks({x, y}, {1, 1}, 1, isBuilt).empty()))
                places.push_back(world.GetPositionFromBlockIndex({x, y}));
    return places;
}

// Picks greedily with a wide spacing and halves it until enough fit: 50, 25, 12.5 and so on, while
// it is above half a tile. A new pass drops the places of the one before and starts again. If even
// the last finds too few, the caller gets those.
std::vector<SpawnPosition> SeasonalMiniGameManager::ChoosePlaces(int32_t count) const {
    std::vector<engine::Vector3> candidates = FindHidingPlaces(true);
    if (candidates.size() < static_cast<size_t>(count)) candidates = FindHidingPlaces(false);
    // The scan yields tiles in grid order, and the loop below takes the first that fit.
    // Unshuffled, the chosen ones would gather towards one side of the park.
    ListExtensions::Shuffle(candidates);
    std::vector<SpawnPosition> chosen;
    for (float distance = 50; distance > ParkConstants::PARK_TILE_SIZE / 2; distance /= 2) {
        chosen.clear();
        for (const engine::Vector3& place : candidates) {
            if (static_cast<int32_t>(chosen.size()) >= count) return chosen;
            const auto isNear = [&](const engine::Vector3& other) { return glm::distance(place, other) <= distance; };
            // Keeps away from the new places and from those who hide already, including the one
            // that MakeRoom is about to move.
            if (std::ranges::any_of(chosen, isNear, &SpawnPosition::position) ||
                std::ranges::any_of(entertainers, [&](const auto& other) { return isNear(other->Host().Position()); }))
                continue;
            chosen.push_back({place, {0, static_cast<float>(engine::Random::Shared().Range(0, 360)), 0}});
        }
    }
    return chosen;
}

void SeasonalMiniGameManager::Hide(const std::vector<SpawnPosition>& places) {
    const std::string path = "Entertainers/" + std::string(engine::NameOf(rules->season));
    const auto looks = engine::Assets::Load<engine::Template>(path);
    if (!looks) return DebugTools::LogError("There is no entertainer \"{0}\"", path);
    for (const SpawnPosition& place : places) {
        engine::SceneObject& object = looks->Instantiate(place.position);
        object.SetEulerAngles(place.eulerAngles);
        auto* const entertainer = object.Get<SeasonalEntertainer>();
        entertainer->onFound.Add({this, &SeasonalMiniGameManager::OnFound});
        entertainers.push_back(entertainer);
    }
    // A saved place may have been built over since, so all are checked as soon as they stand. They
    // also take on isSeen, or they would show up while the player builds.
    MakeRoom();
    SetSeen(isSeen);
}

// Moves whoever stands on a tile that is no longer free, keeping the rotation. If there is no
// place left, the entertainer stays, and the next building event tries again.
void SeasonalMiniGameManager::MakeRoom() {
    for (const auto& entertainer : entertainers) {
        if (IsFree(World::Instance()->GetBlockAtPosition(entertainer->Host().Position()))) continue;
        const auto places = ChoosePlaces(1);
        if (places.empty()) continue;
        entertainer->Host().SetPosition(places.front().position);
        save.Request();
    }
}

void SeasonalMiniGameManager::SendAway() {
    for (const auto& entertainer : std::exchange(entertainers, {}))
        if (entertainer) entertainer->Host().Destroy();
}

void SeasonalMiniGameManager::SetSeen(bool on) {
    isSeen = on;
    for (const auto& entertainer : entertainers) entertainer->Host().SetActive(on);
}

void SeasonalMiniGameManager::WriteRecord() { SeasonalMiniGameSaveData::CreateSaveDataObject(*this)->Save(); }

}  // namespace Kelvane::Orvo

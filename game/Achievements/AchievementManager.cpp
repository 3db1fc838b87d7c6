/*
 * Turns events and measurements of the park into progress on achievements, hands out what is
 * claimed and answers what the list shows. Deeds pass through Count and park measurements mostly
 * go straight to SetValue, which moves an achievement from InProgress to Resolved; Claim moves it
 * on to Closed. Progress is kept by asset name, so each tier of a medal advances by itself, and
 * GetTiers puts the family together again. Changes of value or state request a save, and the check
 * mark is told anew whenever something becomes claimable or is claimed.
 */
#include "game/Achievements/AchievementManager.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Achievements/AchievementSaveData.h"
#include "game/Achievements/AchievementsView.h"
#include "game/Achievements/ParkFeats.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Missions/Objective.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"
#include "game/Player/TaskNotice.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

using Goal = AchievementGoalEnum;

// The initializer runs for its side effect: it adds the manager's start and stop to those of the
// main park.
static const bool registered = ParkStartUp::Add(
    ParkStage::Systems, 20, Parks::Main,
    [](ParkManager&) { AchievementManager::Create()->Load(SystemManager::Instance()->StaticGameDataProvider()); },
    [] { AchievementManager::Instance()->Dispose(); });

void AchievementManager::Load(IGameDataProvider& provider) {
    achievements = provider.GetNonNullInstances<AchievementData>();
    // Read before the events are registered, so that no deed is counted on empty progress and then
    // overwritten by the record.
    if (const auto record = AchievementSaveData::LoadSaveData()) ReadRecord(*record);
    EventSystem::Register<AchievementEvents, ObjectiveEnum, ParkEditorEvent, GameStateEvent>(this);
}

void AchievementManager::Dispose() {
    // Unregistered first, so that no event can change progress once the save is finished.
    EventSystem::UnregisterFromAll(this);
    save.Finish();
}

void AchievementManager::ReadRecord(const AchievementSaveData& record) {
    // The lists in the record run in parallel: entry i of each belongs to the same achievement, so
    // they must be equally long. The old format keeps its numbers in value, where they must be
    // converted, the newer one in values.
    const bool isOld = record.IsUsingOldSaveFormat();
    for (size_t i = 0; i < record.achievementsId.size(); ++i)
        progress[record.achievementsId[i]] = {.value = isOld ? engine::ToInteger<uint64_t>(record.value[i]) : record.values[i],
                                              .state = record.state[i],
                                              .startTime = record.startTime[i]};
    rewards = record.rewards;
    flyingObjectsTapped = record.flyingObjectsTapped;
    coasterBlueprintTypePlaced = record.coasterBlueprintTypePlaced;
    coasterBlueprintPlaced = record.coasterBlueprintPlaced;
}

void AchievementManager::WriteRecord() { AchievementSaveData::CreateSaveDataObject(*this)->Save(); }

// What missions count too is told once, for both.
static Goal GoalOf(ObjectiveEnum deed) {
    switch (deed) {
        case ObjectiveEnum::ParkValue:
            return Goal::ParkValue;
        case ObjectiveEnum::PeepCount:
            return Goal::PeepCount;
        case ObjectiveEnum::GatherCoins:
            return Goal::GatherCoins;
        case ObjectiveEnum::SpendCoins:
            return Goal::SpendCoins;
        case ObjectiveEnum::Tap:
            return Goal::PeepBubble;
        // Count ignores None, so other objectives have no effect here.
        default:
            return Goal::None;
    }
}

void AchievementManager::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (const auto step = ObjectiveStep::Of(gameEvent, data)) return Count(GoalOf(step->event), step->amount);
    if (const auto* const done = gameEvent.Need<AchievementEvents::AchievementGoal>(data)) Count(done->goal, done->amount);
    if (gameEvent == GameStateEvent::ParkEntered) {
        GiveMissingStatues();
        TellOfClaimable();
    }
    if (gameEvent == ParkEditorEvent::PresimFinished || gameEvent == GameStateEvent::ParkEntered ||
        gameEvent == GameStateEvent::QuitColorVariationState)
        MeasurePark();
}

// ---- Progress

void AchievementManager::MeasurePark() {
    // Needs a loaded park. The feats are gathered once and then asked for each achievement; those
    // without a measured value are skipped.
    const ParkFeats feats = ParkFeats::Of(*Park::Instance());
    for (const AchievementData& achievement : achievements)
        if (const auto value = feats.GetValue(achievement)) SetValue(achievement, *value);
    // Clamped before the cast, since -1 would turn into the largest 64-bit number and reach any
    // amount.
    Count(Goal::LaunchedScenarioCount, static_cast<uint64_t>(std::max(0, ScenarioManager::GetCompletedScenarioCount())));
}

void AchievementManager::Count(Goal goal, uint64_t amount) {
    if (goal == Goal::None) return;
    // These goals report their whole standing, the others what was added. With 40 stored, 15 more
    // GatherCoins make 55, while a PeepCount of 15 replaces the 40, so a total can also go down.
    constexpr Goal TOTALS[]{Goal::ParkValue,    Goal::PeepCount,        Goal::FriendsCount,    Goal::LaunchedScenarioCount,
                            Goal::UseBlueprint, Goal::UseAllBlueprints, Goal::UseTypeBlueprint};
    const bool isTotal = std::ranges::find(TOTALS, goal) != std::end(TOTALS);
    for (const AchievementData& achievement : achievements)
        if (achievement.achievementGoal == goal) SetValue(achievement, isTotal ? amount : GetProgress(achievement).value + amount);
}

void AchievementManager::SetValue(const AchievementData& achievement, uint64_t value) {
    const AchievementProgress before = GetProgress(achievement);
    // A negative amount counts as 0, which any value reaches.
    const bool isReached = value >= static_cast<uint64_t>(std::max(0, GetAmount(achievement)));
    // Before the unlock level nothing is stored, so deeds counted by then do not add up for later.
    // An unchanged value is skipped unless it now suffices: with 8 stored and the amount fallen
    // from 10 to 8, the achievement is still resolved.
    if (!achievement.IsActive() || Account::GetPlayerLevel() < achievement.levelUnlock || before.state != AchievementState::InProgress ||
        (before.value == value && !isReached))
        return;
    AchievementProgress& now = progress[achievement.assetName];
    now.value = value;
    save.Request();
    if (!isReached) return;
    // Set before anything is told, so that listeners and TellOfClaimable find it claimable, and a
    // further SetValue stops at the check for InProgress.
    now.state = AchievementState::Resolved;
    rewards.Reach(achievement.assetName, GetReward(achievement));
    TaskNoticeBubble::Tell({.id = achievement.assetName,
                            .title = Localized(achievement.titleLoc),
                            .text = GetDescription(achievement),
                            .picture = GetPicture(achievement),
                            .reward = GetReward(achievement),
                            .sound = &SoundBank::AchievementNotif,
                            .onTapped = {this, [filter = achievement.filter] { AchievementsView::Open(filter); }}});
    EventSystem::Dispatch<AchievementEvents::AchievementBubble>(achievement);
    TellOfClaimable();
}

// An achievement without an entry gets default progress, and asking does not create one.
AchievementProgress AchievementManager::GetProgress(const AchievementData& achievement) const {
    const auto found = progress.find(achievement.assetName);
    return found == progress.end() ? AchievementProgress() : found->second;
}

// The pointer leads into the list of achievements, so it must not outlive a new Load.
const AchievementData* AchievementManager::GetAchievementData(std::string_view assetName) const {
    const auto found = std::ranges::find(achievements, assetName, &AchievementData::assetName);
    return found == achievements.end() ? nullptr : &*found;
}

// Where ParkFeats knows the size of the whole, that replaces the row's amount: a row with 20 and a
// whole of 24 asks for 24.
int32_t AchievementManager::GetAmount(const AchievementData& achievement) const {
    return ParkFeats::GetWhole(achievement.achievementGoal).value_or(achievement.amount);
}

std::shared_ptr<BaseCardData> AchievementManager::GetStatue(const AchievementData& achievement) const {
    return CardInventory::GetCardOfAchievementUnlock(achievement.assetName);
}

// A place for the value has the amount before it. One alone is for the value, where the row has one.
std::string AchievementManager::GetDescription(const AchievementData& achievement) const {
    const Localization& texts = *Localization::Instance();
    const std::string text = Localized(achievement.objectiveLoc);
    const auto write = [&](int32_t number) { return texts.StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, number))); };
    const std::string amount = write(GetAmount(achievement)), value = write(achievement.value);
    // With amount 3 and value 50, a text with both places gets 3 and 50, one with {0} alone gets
    // 50. If the value is 0, that place gets the 3.
    if (text.find("{1}") != text.npos) return engine::Format(text, amount, value);
    return engine::Format(text, achievement.value != 0 ? value : amount);
}

std::shared_ptr<engine::Picture> AchievementManager::GetPicture(const AchievementData& achievement) const {
    if (const auto statue = GetStatue(achievement)) return statue->GetImage();
    constexpr const char* MEDALS[]{"MedalNone", "MedalBronze", "MedalSilver", "MedalGold"};
    // The clamp keeps the index inside the four names, so a tier of 5 shows the gold medal.
    return engine::Assets::Load<engine::Picture>(std::string("UI/Pictures/") + MEDALS[std::clamp(achievement.tierNumber, 0, 3)]);
}

Reward AchievementManager::GetReward(const AchievementData& achievement) const {
    // A reward already promised goes before the row, so later changes to the table do not alter
    // it.
    if (const auto promised = rewards.Of(achievement.assetName)) return *promised;
    Reward reward;
    reward.Add(CurrencyTypeEnum::Ticket, achievement.ticketReward);
    // Packs stand in for a missing statue. The statue is not part of the reward, as Claim gives it
    // separately.
    if (!GetStatue(achievement)) reward.AddCardPacks(achievement.packID);
    return reward;
}

std::vector<const AchievementData*> AchievementManager::GetTiers(const AchievementData& achievement) const {
    if (!achievement.isTier || achievement.assetName.size() < 2) return {&achievement};
    std::vector<const AchievementData*> tiers;
    // For example, "Coaster2" has the stem "Coaster" and yields those of Coaster1, Coaster2 and
    // Coaster3 that exist. The rising order matters to GetShown and IsAtLastTier.
    const std::string stem = achievement.assetName.substr(0, achievement.assetName.size() - 1);
    for (const char tier : {'1', '2', '3'})
        if (const AchievementData* const one = GetAchievementData(stem + tier)) tiers.push_back(one);
    return tiers;
}

std::vector<const AchievementData*> AchievementManager::GetShown(AchievementFilterEnum filter) const {
    std::vector<const AchievementData*> shown;
    for (const AchievementData& achievement : achievements) {
        const AchievementData* current = &achievement;
        // The first tier stands for its whole family, so higher ones are skipped here and reached
        // through GetTiers.
        if (achievement.filter != filter || achievement.tierNumber > 1) continue;
        for (const AchievementData* const tier : GetTiers(achievement)) {
            current = tier;
            // Stops at the first tier not yet claimed: with tier 1 Closed and tier 2 Resolved,
            // tier 2 is shown. When all are Closed, the last one stays.
            if (GetProgress(*tier).state != AchievementState::Closed) break;
        }
        if (current->IsActive() && (current->visible || GetProgress(*current).state != AchievementState::InProgress))
            shown.push_back(current);
    }
    std::ranges::stable_partition(shown, &AchievementData::isTier);
    return shown;
}

// Counts list entries, not tiers: if tiers 1 and 2 are both Resolved, this gives 1, and still 1
// after tier 1 is claimed and tier 2 takes its place.
int32_t AchievementManager::GetClaimableCount(AchievementFilterEnum filter) const {
    const auto isClaimable = [&](const AchievementData* one) { return GetProgress(*one).state == AchievementState::Resolved; };
    return static_cast<int32_t>(std::ranges::count_if(GetShown(filter), isClaimable));
}

// Looks at all active achievements, including tiers that wait behind another and are not in the
// list.
bool AchievementManager::HasClaimable() const {
    return std::ranges::any_of(achievements,
                               [&](const auto& one) { return one.IsActive() && GetProgress(one).state == AchievementState::Resolved; });
}

void AchievementManager::TellOfClaimable() { EventSystem::Dispatch<AchievementEvents::AchievementCheckMark>(HasClaimable()); }

// ---- Claims

bool AchievementManager::Claim(const std::string& assetName, const engine::Vector3& from) {
    const AchievementData* const achievement = GetAchievementData(assetName);
    // A second tap on the same achievement ends here, since the first has closed it.
    if (!achievement || GetProgress(*achievement).state != AchievementState::Resolved) return false;
    // Fetched before Take, after which the promised reward can no longer be counted on.
    const Reward reward = GetReward(*achievement);
    rewards.Take(assetName);
    progress[assetName].state = AchievementState::Closed;
    save.Request();
    TaskNoticeBubble::Forget(assetName);
    SoundManager::Play(&SoundBank::ClaimReward);
    if (const auto statue = GetStatue(*achievement)) GiveStatue(statue, achievement->tierNumber > 1);
    reward.Give(RewardOrigin::Reward, from);
    AnalyticsWrapper::SendEvent("achievementComplete",
                                {{"achievementID", assetName}, {"achievementPlayerLevel", Account::GetPlayerLevel()}});
    TellOfClaimable();
    return true;
}

// Who has a lower tier's statue gets a better one, and sees it as an upgrade.
void AchievementManager::GiveStatue(const std::shared_ptr<BaseCardData>& statue, bool hasLowerTiers) {
    const auto pack = engine::Make<CardPack>();
    pack->identificationName = "achievement";
    pack->AddCard(statue, 1);
    // Opened before the ceremonies below, because the upgrade looks up the statue among the owned
    // cards.
    pack->OpenPack(false, *CardInventory::Instance());
    const AchievementData* const achievement = GetAchievementData(statue->achievementUnlock);
    // Without lower tiers or without a known achievement the list is empty, so the loop body can
    // rely on achievement.
    for (const AchievementData* const tier : hasLowerTiers&& achievement ? GetTiers(*achievement) : std::vector<const AchievementData*>())
        if (const auto other = GetStatue(*tier); other && tier->tierNumber < achievement->tierNumber)
            EventSystem::Dispatch<ParkEditorEvent::SwapEntity>(SwapEntityData{other, statue});
    if (hasLowerTiers)
        CardInventory::StartUpgradeCardCeremony(CardInventory::Instance()->GetOwnedCardById(statue->identificationName));
    else
        CardInventory::StartOpenPackCeremony(pack, {.answersTouch = true});
}

// Makes up for claimed achievements whose statue the player does not own. Owned statues are
// skipped, so it can run at each entry to the park.
void AchievementManager::GiveMissingStatues() {
    for (const AchievementData& achievement : achievements)
        if (const auto statue = GetProgress(achievement).state == AchievementState::Closed ? GetStatue(achievement) : nullptr;
            statue && !statue->IsCardOwned())
            statue->EnsureCardOwnership();
}

// ---- For cards

bool AchievementManager::IsAtLastTier(const std::string& name) {
    const AchievementManager* const manager = Instance();
    const AchievementData* const achievement = manager ? manager->GetAchievementData(name) : nullptr;
    if (!achievement) return true;
    // Tiers come in rising order, so this ends as the highest whose statue is owned. Owning 1 and
    // 2 makes the answer true for tier 2 only; owning none makes it true for the first tier. Names
    // that belong to no achievement give true.
    const AchievementData* best = nullptr;
    for (const AchievementData* const tier : manager->GetTiers(*achievement))
        if (const auto statue = manager->GetStatue(*tier); statue && statue->IsCardOwned()) best = tier;
    return best ? best == achievement : achievement->tierNumber <= 1;
}

bool AchievementManager::IsVisible(const std::string& name) {
    const AchievementData* const achievement = HasInstance() ? Instance()->GetAchievementData(name) : nullptr;
    // A name that belongs to no achievement, or a missing manager, counts as visible.
    return !achievement || achievement->visible || Instance()->GetProgress(*achievement).state != AchievementState::InProgress;
}

// ---- First times

static bool AddOnce(std::vector<std::string>& list, std::string_view name) {
    // The result tells whether the name is new, which lets a caller react to the first time alone.
    if (std::ranges::find(list, name) != list.end()) return false;
    list.emplace_back(name);
    return true;
}

// Without a manager the answer is false, as for a name already known.
bool AchievementManager::AddFlyingObjectNames(const std::string& name) {
    return HasInstance() && AddOnce(Instance()->flyingObjectsTapped, name);
}

void AchievementManager::UpdateBlueprintAchievementsLists(const std::string& blueprintId, CoasterTypeEnum type) {
    AchievementManager* const manager = Instance();
    if (!manager) return;
    AddOnce(manager->coasterBlueprintPlaced, blueprintId);
    AddOnce(manager->coasterBlueprintTypePlaced, engine::NameOf(type));
    // The lengths of the lists are passed as totals, so placing the same blueprint again adds
    // nothing. Two different blueprints of one coaster type give 2 for the first two goals and 1
    // for the type.
    manager->Count(Goal::UseBlueprint, manager->coasterBlueprintPlaced.size());
    manager->Count(Goal::UseAllBlueprints, manager->coasterBlueprintPlaced.size());
    manager->Count(Goal::UseTypeBlueprint, manager->coasterBlueprintTypePlaced.size());
}

}  // namespace Kelvane::Orvo

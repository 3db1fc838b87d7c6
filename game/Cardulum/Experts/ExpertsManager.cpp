/*
 * Runs the experts that can be hired in the main park: their slots, contracts, rests and effect on
 * the park's entities. A hire is paid, fills a slot and sets TerminationDate; WatchDates then
 * compares dates once a second, ends contracts and tells of changed states. That one date is both
 * the end of the work and the start of the rest, and GetState works out the state from it and the
 * slots. The modifiers of working experts can reach the entities only after those have been
 * loaded. Changes to slots and dates request a save, and Load reads the record back.
 */
#include "game/Cardulum/Experts/ExpertsManager.h"

#include <algorithm>
#include <utility>

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventoryTypes.h"
#include "game/Cardulum/Cards/ConditionProvider.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Cardulum/Experts/ParkExpertsSaveData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/TimeManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/SaveFields.h"
#include "game/Shop/RewardVideosManager.h"

namespace Kelvane::Orvo {

// Adds itself during static initialization, so the manager comes and goes with the main park and
// no other code has to create it.
static const bool made = ParkStartUp::Add(
    ParkStage::SceneLoaded, 20, Parks::Main,
    [](ParkManager&) { ExpertsManager::Create()->Load(SystemManager::Instance()->GameDataProviderNoFallback()); },
    [] { ExpertsManager::Instance()->Dispose(); });

namespace {

// The result of the lookup isn't looked at: where it writes nothing, the 0 stays, and for Cooldown
// that means no rest at all.
int32_t MinutesOf(const ParkExpert& card, StatEnum stat, int32_t level) {
    int32_t minutes = 0;
    card.TryGetStatValue(stat, level, minutes);
    return minutes;
}

void Report(const char* event, const ParkExpert& card) {
    AnalyticsWrapper::SendEvent(
        event, {{"expertID", static_cast<int32_t>(card.expertId)}, {"expertRarity", card.cardRarity}, {"expertLevel", card.GetLevel()}});
}

}  // namespace

// ---- Its life

ExpertsManager::ExpertsManager() { EventSystem::Register<GameStateEvent, CardDatabaseEvent, CardInventoryEvent>(this); }

void ExpertsManager::Load(IGameDataProvider& provider) {
    // A slot that costs nothing is open from the start and the others wait to be bought. The
    // record, read further down, may overrule this.
    for (const ParkExpertSlotData& row : provider.GetNonNullInstances<ParkExpertSlotData>())
        slots.push_back({row, row.UnlockingCostAmount == 0 ? SlotState::Available : SlotState::Locked, ExpertIdEnum::None});
    if (const auto row = provider.GetInstance<ParkExpertConfiguration>()) configuration = *row;
    if (const auto row = provider.GetInstance<ParkExpertAd>()) parkExpertAd = *row;
    // The id is what slots and record refer to an expert by, so a card without one is left out.
    for (const auto& card : CardDatabase::Catalogue().parkExperts)
        if (card->expertId != ExpertIdEnum::None) experts.push_back({card, {}, {}, ExpertState::Idle});
    // Has to follow the lists above, because the record is matched against them: experts by id,
    // slots by their index.
    if (auto saved = ParkExpertsSaveData::LoadSaveData()) ReadRecord(std::move(saved));
    engine::StartTask(WatchDates());
}

void ExpertsManager::Dispose() {
    save.Finish();
    EventSystem::UnregisterFromAll(this);
}

bool ExpertsManager::IsEnabled() {
    FeatureStateManager& features = FeatureStateManager::Instance();
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    // All of this must hold: a manager, the feature switched on, and a player of at least the
    // required level. As long as there are no requirements to ask, the answer is no.
    return HasInstance() && features.IsFeatureActive(FeatureEnum::ParkExperts) && requirements &&
           Account::GetPlayerLevel() >= requirements->GetParkExpertsPlayerLevelRequirementUnlock();
}

// ---- What there is

const Expert* ExpertsManager::GetExpertFromId(ExpertIdEnum id) const {
    // The pointer leads into the experts vector, which grows when cards are added, so it shouldn't
    // be kept beyond the current step.
    const auto expert = std::ranges::find(experts, id, [](const Expert& e) { return e.ExpertCard->expertId; });
    return expert == experts.end() ? nullptr : &*expert;
}
std::shared_ptr<ParkExpert> ExpertsManager::GetExpertCardFromId(ExpertIdEnum id) const {
    const Expert* const expert = GetExpertFromId(id);
    return expert ? expert->ExpertCard : nullptr;
}
int32_t ExpertsManager::GetActiveSlotsCount() const {
    return static_cast<int32_t>(std::ranges::count(slots, SlotState::Active, &ParkExpertSlot::State));
}
// Gives the index of the last slot before the first locked one: with slots 0 to 2 open and 3
// locked it is 3 - 1 = 2. If the very first is locked, max keeps the result at 0.
int32_t ExpertsManager::GetUnlockedSlotsCount() const {
    const auto locked = std::ranges::find(slots, SlotState::Locked, &ParkExpertSlot::State);
    return std::max(static_cast<int32_t>(locked - slots.begin()) - 1, 0);
}
int32_t ExpertsManager::GetAcquiredExpertsCount() const {
    return static_cast<int32_t>(std::ranges::count_if(experts, [](const Expert& e) { return e.ExpertCard->IsCardOwned(); }));
}
bool ExpertsManager::HasAvailableSlot() const {
    return std::ranges::find(slots, SlotState::Available, &ParkExpertSlot::State) != slots.end();
}
// Asks GetState instead of the stored State, which can lag behind until the next round of
// WatchDates.
bool ExpertsManager::IsExpertAvailable(ExpertIdEnum id) const {
    const Expert* const expert = GetExpertFromId(id);
    return expert && expert->ExpertCard->IsCardOwned() && GetState(*expert, TimeManager::Instance().GetDateTime()) == ExpertState::Idle;
}

std::vector<std::shared_ptr<ParkExpert>> ExpertsManager::GetActiveExperts() const {
    std::vector<std::shared_ptr<ParkExpert>> active;
    for (const ParkExpertSlot& slot : slots)
        if (const auto card = slot.HasActiveExpert() ? GetExpertCardFromId(slot.ExpertId) : nullptr) active.push_back(card);
    return active;
}

std::vector<std::shared_ptr<const ModifierStat>> ExpertsManager::GetExpertStatModifiers(const ParkExpert& card) {
    std::vector<std::shared_ptr<const ModifierStat>> modifiers;
    for (const int32_t id : card.GetStatModifierIds()) {
        std::shared_ptr<const ModifierStat> modifier;
        // The id for no modifier and ids that the database doesn't know are passed over, so the
        // list has entries only for modifiers that were found.
        if (id != ModifierStat::MODIFIER_ID_NO_MODIFIER && CardDatabase::Instance()->TryGetModifier(id, modifier))
            modifiers.push_back(modifier);
    }
    return modifiers;
}

// The higher state comes first. Among equals, two slots with known experts go by whose contract
// ends sooner, and the rest by their place in the design.
bool ExpertsManager::CompareSlot(const ParkExpertSlot& a, const ParkExpertSlot& b) const {
    if (a.State != b.State) return a.State > b.State;
    const Expert *const first = GetExpertFromId(a.ExpertId), *const second = GetExpertFromId(b.ExpertId);
    if (first && second) return first->TerminationDate < second->TerminationDate;
    return a.DesignSlot.DisplayIndex < b.DesignSlot.DisplayIndex;
}

// ---- Time

engine::TimeSpan ExpertsManager::GetFullCooldownDuration(const Expert& expert) {
    return engine::TimeSpan::FromMinutes(MinutesOf(*expert.ExpertCard, StatEnum::Cooldown, expert.ExpertCard->GetLevel()));
}
engine::TimeSpan ExpertsManager::GetActivityTimeLeft(const Expert& expert, engine::DateTime currentTime) {
    return expert.TerminationDate - currentTime;
}
// The full rest less the time since the contract ended: of 60 minutes, 20 minutes after the end,
// 40 are left, and after 90 minutes it is -30. While the contract still runs the result is longer
// than the full rest, so it means something only afterwards.
engine::TimeSpan ExpertsManager::GetCooldownLeft(const Expert& expert, engine::DateTime currentTime) {
    return GetFullCooldownDuration(expert) - (currentTime - expert.TerminationDate);
}

ExpertState ExpertsManager::GetState(const Expert& expert, engine::DateTime currentTime) const {
    const bool isAtWork = std::ranges::any_of(
        slots, [&](const ParkExpertSlot& slot) { return slot.HasActiveExpert() && slot.ExpertId == expert.ExpertCard->expertId; });
    // The slot decides before any date does: an expert whose time is up stays Active until
    // EndContract has emptied the slot.
    if (isAtWork) return ExpertState::Active;
    // The default date stands for no rest to wait for, either because the expert was never hired
    // or because TryToWakeUp has cleared it.
    const bool wasHired = expert.TerminationDate != engine::DateTime();
    return wasHired && GetCooldownLeft(expert, currentTime) > engine::TimeSpan::ZERO ? ExpertState::Cooldown : ExpertState::Idle;
}

Price ExpertsManager::GetExpertWakeupCost(const Expert& expert, engine::DateTime currentTime) const {
    // Hours are cut to whole ones and one is added, so 1.5 hours left are paid as 2 and 20 minutes
    // as 1. A rest that is over would be negative, which must not reach the unsigned type, hence
    // the max.
    const auto hours = static_cast<uint64_t>(std::max(GetCooldownLeft(expert, currentTime).TotalHours(), 0.0));
    return {configuration.WakeUpCostPerHourCurrency, configuration.WakeUpCostPerHourAmount * (hours + 1)};
}

// The slot must hold a known expert. The date is passed in because the two callers differ: a
// contract that ran out keeps its planned end, even if that passed while the game was closed, and
// a cancelled one ends now.
void ExpertsManager::EndContract(ParkExpertSlot& slot, engine::DateTime terminationDate) {
    // Searched before the slot is cleared, since its id is what leads to the expert.
    const auto expert = std::ranges::find(experts, slot.ExpertId, [](const Expert& e) { return e.ExpertCard->expertId; });
    slot.State = SlotState::Available;
    slot.ExpertId = ExpertIdEnum::None;
    expert->TerminationDate = terminationDate;  // the rest begins
    save.Request();
    // Slot and date are already changed here, so listeners to the event that ask for the state no
    // longer find the expert at work. The stored State is left for WatchDates, which then notices
    // the change and tells of it.
    ChangeEntities(expert->ExpertCard, false);
    EventSystem::Dispatch<ParkExpertsEventsEnum::ExpertRemoved>(expert->ExpertCard);
}

// Nothing else keeps time: dates read back from a file, moved by an upgrade or passed while the game was closed need no care of their own.
engine::Task<> ExpertsManager::WatchDates() {
    while (true) {
        const engine::DateTime now = TimeManager::Instance().GetDateTime();
        // Contracts come before states, so one that has run out is seen as a rest in the same
        // round. If the rest is over too, say 60 minutes long after an end 90 minutes ago, the
        // expert goes straight from Active to Idle.
        for (ParkExpertSlot& slot : slots)
            if (const Expert* const expert = slot.State == SlotState::Active ? GetExpertFromId(slot.ExpertId) : nullptr;
                expert && expert->TerminationDate <= now)
                EndContract(slot, expert->TerminationDate);
        for (Expert& expert : experts) {
            const ExpertState state = GetState(expert, now);
            // Stores the new state and compares the old one, so the event goes out once for each
            // change and not every second.
            if (std::exchange(expert.State, state) == state) continue;
            // Reached when the rest has run out as well as after a paid wake-up, so both are
            // reported from this one place.
            if (state == ExpertState::Idle) Report("parkExpertWakeup", *expert.ExpertCard);
            EventSystem::Dispatch<ParkExpertsEventsEnum::ExpertStateChanged>(expert.ExpertCard);
        }
        co_await engine::RealSeconds(1);
    }
}

// ---- What the player does

ParkExpertSlot* ExpertsManager::FindAvailableSlot() {
    // Takes the free slot with the lowest DisplayIndex, which needn't be the first in the list.
    ParkExpertSlot* found = nullptr;
    for (ParkExpertSlot& slot : slots)
        if (slot.State == SlotState::Available && (!found || slot.DesignSlot.DisplayIndex < found->DesignSlot.DisplayIndex)) found = &slot;
    return found;
}

bool ExpertsManager::TryToHire(ExpertIdEnum id) {
    ParkExpertSlot* const slot = FindAvailableSlot();
    const auto expert = std::ranges::find(experts, id, [](const Expert& e) { return e.ExpertCard->expertId; });
    // Whatever could refuse the hire is checked before any money is asked for, including, below,
    // that the card has a duration at its level.
    if (!slot || expert == experts.end() || !IsExpertAvailable(id)) return false;
    const std::shared_ptr<ParkExpert> card = expert->ExpertCard;
    const auto price = static_cast<uint64_t>(card->ActivationCost());
    int32_t minutes = 0;
    if (!card->TryGetStatValue(StatEnum::Duration, card->GetLevel(), minutes)) return false;
    // The changes stand in the callback, so that they go together with the payment. Modifiers,
    // event and reports wait until Buy has said yes.
    const bool isHired = Wallet::Instance()->Buy({{CurrencyTypeEnum::Ticket, price}}, [&] {
        expert->HiringDate = TimeManager::Instance().GetDateTime();
        expert->TerminationDate = expert->HiringDate + engine::TimeSpan::FromMinutes(minutes);
        // Set here as well, so that WatchDates sees no change and ExpertHired isn't followed by a
        // second event for the same step. OnCardUpgraded relies on it too.
        expert->State = ExpertState::Active;
        slot->State = SlotState::Active;
        slot->ExpertId = id;
        save.Request();
    });
    if (!isHired) return false;
    // Entities get their modifiers first, so whoever hears of the hire meets values that already
    // include them.
    ChangeEntities(card, true);

    EventSystem::Dispatch<ParkExpertsEventsEnum::ExpertHired>(card);  // influence and coverage follow
    // The slot is Active by now, so the number includes this hire.
    card->DispatchMissionEvent(ObjectiveEnum::HireParkExpert, static_cast<uint64_t>(GetActiveSlotsCount()));
    Report("parkExpertHired", *card);
    return true;
}

bool ExpertsManager::TryToUnHire(ExpertIdEnum id) {
    const auto slot = std::ranges::find_if(slots, [id](const ParkExpertSlot& s) { return s.HasActiveExpert() && s.ExpertId == id; });
    if (slot == slots.end()) return false;
    EndContract(*slot, TimeManager::Instance().GetDateTime());
    // Uses the id that was passed in, as EndContract has just set the slot's own to None.
    Report("parkExpertContractCancelled", *GetExpertCardFromId(id));
    return true;
}

bool ExpertsManager::TryToWakeUp(ExpertIdEnum id) {
    const auto expert = std::ranges::find(experts, id, [](const Expert& e) { return e.ExpertCard->expertId; });
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    if (expert == experts.end() || GetState(*expert, now) != ExpertState::Cooldown) return false;
    // The price is worked out for the same moment as the state above, so the rest can't end
    // between check and price.
    return Wallet::Instance()->Buy({GetExpertWakeupCost(*expert, now)}, [&] {
        // State is deliberately not touched: were it set to Idle here, WatchDates would find no
        // difference and send neither report nor event.
        expert->HiringDate = expert->TerminationDate = {};  // the next look at the dates tells of it
        save.Request();
    });
}

bool ExpertsManager::TryUnlockSlot(const ParkExpertSlot& slot) {
    // Searched by address, which turns the caller's const reference into the manager's own slot.
    // It therefore has to come from the manager's list; a copy isn't found and gives false.
    const auto own = std::ranges::find(slots, &slot, [](const ParkExpertSlot& s) { return &s; });
    if (own == slots.end() || own->State != SlotState::Locked) return false;
    const ParkExpertSlotData& design = own->DesignSlot;
    const bool isUnlocked = Wallet::Instance()->Buy({{design.UnlockingCostCurrency, design.UnlockingCostAmount}}, [&] {
        own->State = SlotState::Available;
        save.Request();
    });
    if (!isUnlocked) return false;
    AnalyticsWrapper::SendEvent("parkExpertSlotPurchased", {{"expertSlotNumber", GetUnlockedSlotsCount()}});
    return true;
}

// At work, the contract becomes as long as if it had begun with this level. How long a rest takes follows from the level anyway.
void ExpertsManager::OnCardUpgraded(const std::shared_ptr<ParkExpert>& card) {
    const auto expert = std::ranges::find(experts, card, &Expert::ExpertCard);
    int32_t before = 0, now = 0;
    // The card already has its new level here, so the one before is level - 1. With 120 minutes
    // before and 180 now, a contract from 10:00 that would end at 12:00 runs until 13:00. If
    // either duration is missing, the end stays as it was.
    if (expert != experts.end() && expert->State == ExpertState::Active &&
        card->TryGetStatValue(StatEnum::Duration, card->GetLevel() - 1, before) &&
        card->TryGetStatValue(StatEnum::Duration, card->GetLevel(), now)) {
        expert->TerminationDate += engine::TimeSpan::FromMinutes(now - before);
        save.Request();
    }
    Report("parkExpertUpgraded", *card);
    EventSystem::Dispatch<ParkExpertsEventsEnum::ExpertUpgraded>(card);
}

void ExpertsManager::ChangeEntities(const std::shared_ptr<ParkExpert>& card, bool isAtWork) {
    // Before the entities are loaded there is nothing to change; HandleEvent makes up for it for
    // all who are at work by then.
    if (!areEntitiesLoaded) return;
    for (const auto& entity : Park::Instance()->GetParkEntities()) {
        if (isAtWork)
            Install(card, *entity);
        else
            entity->RemoveStatModifiersOf(*card);
    }
}

void ExpertsManager::Install(const std::shared_ptr<ParkExpert>& card, ParkEntity& entity) {
    const ConditionProvider& conditions = *ConditionProvider::Instance();
    for (const auto& modifier : GetExpertStatModifiers(*card)) {
        // Checked for each modifier on its own, so an entity may get some of an expert's modifiers
        // and not others.
        if (!Condition::AreConditionsMet(entity, conditions.GetConditions(modifier->andConditionIds),
                                         conditions.GetConditions(modifier->orConditionIds)))
            continue;
        const auto level = [owner = engine::Ref<ParkExpert>(card)] { return owner->GetLevel(); };  // an upgrade acts at once
        entity.AddStatModifier(
            engine::Make<StatModifier>(modifier, card, level, ParkExpert::EffectDisplayColor(), card->EffectDisplayPriority()));
    }
}

// ---- The pack for a video

engine::TimeSpan ExpertsManager::GetRemainingAdPackCooldown(engine::DateTime currentTime) const {
    // What is left of the wait since the last pack: of 240 minutes, 60 minutes after the claim,
    // 180 remain. At zero or below the next one may be watched.
    return engine::TimeSpan::FromMinutes(parkExpertAd.cooldownInMinutes) - (currentTime - lastAdClaimTime);
}
bool ExpertsManager::CanWatchParkExpertsAd(engine::DateTime currentTime) const {
    return RewardVideosManager::Instance().CanPlayVideos() && GetRemainingAdPackCooldown(currentTime) <= engine::TimeSpan::ZERO;
}
void ExpertsManager::GiveAdRewardPack() {
    // The wait begins before the pack is handed out, so anything that asks meanwhile already finds
    // it taken.
    lastAdClaimTime = TimeManager::Instance().GetDateTime();
    save.Request();
    Reward{.cardPacks = {parkExpertAd.rewardPackID}}.Give(RewardOrigin::Reward, CameraUtils::ScreenCenter());
}

// ---- Events

void ExpertsManager::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    // Cards can join the database after Load; those that are experts are appended as newcomers
    // with no contract.
    if (const auto* const added = gameEvent.Need<CardDatabaseEvent::CardsAdded>(data))
        for (const auto& card : *added)
            if (const auto expert = std::dynamic_pointer_cast<ParkExpert>(card)) experts.push_back({expert});
    if (gameEvent == CardInventoryEvent::CardUpgraded)
        if (auto* const expert = data.As<ParkExpert>()) OnCardUpgraded(engine::Shared(expert));
    if (gameEvent != GameStateEvent::EntityLoadingFinished) return;
    // Must be set before the loop, because ChangeEntities returns at once without it. The loop
    // brings in the experts whose contracts came from the record.
    areEntitiesLoaded = true;
    for (const auto& card : GetActiveExperts()) ChangeEntities(card, true);
}

// Gives an entity that is created later what the working experts have already given to the others.
// During loading it does nothing, or the loop in HandleEvent would install the same modifiers a
// second time.
void ExpertsManager::EntityCreationSignaled(ParkEntity& entity) {
    if (!areEntitiesLoaded) return;
    for (const auto& card : GetActiveExperts()) Install(card, entity);
}

// ---- The record

void ExpertsManager::WriteRecord() { ParkExpertsSaveData::CreateSaveDataObject(*this)->Save(); }

// A contract that has ended meanwhile leaves its slot empty at the first look at the dates.
void ExpertsManager::ReadRecord(std::shared_ptr<const ParkExpertsSaveData> saved) {
    record = std::move(saved);
    // The columns run side by side, one entry per expert or slot. A date that can't be read
    // becomes the default one, which GetState takes for no rest.
    const auto dateOf = [](const std::vector<std::string>& column, size_t i) {
        return engine::ParseDate(EntryOf(column, i)).value_or(engine::DateTime());
    };
    lastAdClaimTime = engine::ParseDate(record->LastAdClaimTime).value_or(lastAdClaimTime);
    for (size_t i = 0; i < record->ExpertIds.size(); ++i) {
        const auto expert = std::ranges::find(experts, record->ExpertIds[i], [](const Expert& e) { return e.ExpertCard->expertId; });
        if (expert != experts.end()) expert->TerminationDate = dateOf(record->ExpertTerminationDates, i);
    }
    // The number of slots may differ from that in the record. Slots beyond the record keep the
    // state that Load gave them, and further entries in the record are ignored.
    for (size_t i = 0; i < std::min(slots.size(), record->SlotIsLocked.size()); ++i) {
        ParkExpertSlot& slot = slots[i];
        slot.State = record->SlotIsLocked[i] ? SlotState::Locked : SlotState::Available;
        const auto expert =
            std::ranges::find(experts, EntryOf(record->SlotExpertIds, i), [](const Expert& e) { return e.ExpertCard->expertId; });
        // An expert works in one slot at most: if an earlier slot has already taken this one, or
        // the id is unknown, the slot stays free.
        if (slot.State == SlotState::Locked || expert == experts.end() || expert->State == ExpertState::Active) continue;
        expert->HiringDate = dateOf(record->SlotHiringDates, i);
        // The end of the contract was set by the loop over the experts above; only the beginning
        // is recorded with the slot.
        expert->State = ExpertState::Active;
        slot.State = SlotState::Active;
        slot.ExpertId = expert->ExpertCard->expertId;
    }
}

}  // namespace Kelvane::Orvo

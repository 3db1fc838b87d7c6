// What a guest thinks, and whether it is time for it.
#include <algorithm>

#include "engine/core/Random.h"
#include "game/AI/GuestActor.h"
#include "game/AI/PeepThoughtData.h"
#include "game/AI/PeepsThoughtsDisplayManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalMiniGameManager.h"
#include "game/Simulation/CoverageSystem.h"
#include "game/Simulation/JanitorSystem.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

namespace {

// Identification names of cards, used to look up both the unlock level and the inventory, so they
// must match the card data exactly.
constexpr const char *UTILITIES_INFORMATION = "Utilities_Information", *UTILITIES_MAINTENANCE = "Utilities_Maintenance",
                     *UTILITIES_JANITOR = "Utilities_Janitor", *UTILITIES_ENTERTAINER_PANDA = "Utilities_Entertainer_Panda";
// Marks a coverage, cleanliness or ratio that has no usable value. It must be ruled out before a
// lower bound is tested, as -1 would otherwise count as a very low result. Comparing with == works
// because -1 has an exact float form.
constexpr float INVALID_RESULT = -1;

// Compares the player's level with the card's unlock level; reaching that level is enough.
bool HasLevelFor(const char* cardId) {
    const auto card = CardDatabase::GetCardByIdentificationName(cardId);
    // A card that the database does not know sets no level, so it does not hold the thought back
    // here.
    return !card || Account::GetPlayerLevel() >= card->levelUnlock;
}

// Guests comment on a service only if the player could provide it: the level is reached and the
// card is in the inventory. Without an inventory the answer is no.
bool CanBuild(const char* cardId) {
    const CardInventory* const inventory = CardInventory::Instance();
    return inventory && HasLevelFor(cardId) && inventory->Contains(cardId);
}

// The satisfaction of the whole park with what the guest lacks, from 0 to 1.
float GetParkSatisfaction(ThoughtType type) {
    const SimulationManager* const simulation = SimulationManager::Instance();
    // 1 stands for a fully satisfied park. Callers look for values below a bound, so with bounds
    // up to 1 a missing simulation or a kind without a need raises no complaint.
    if (!simulation) return 1;
    switch (type) {
        case ThoughtType::DecidedToLeaveParkLowFun:
        case ThoughtType::ReachedCriticalConditionFun:
            // The simulation counts up to 100 while the bounds in the tables run from 0 to 1, so a
            // satisfaction of 40 becomes 0.4.
            return simulation->GetPeepsFunSatisfaction() / 100;
        case ThoughtType::DecidedToLeaveParkLowHygiene:
        case ThoughtType::ReachedCriticalConditionHygiene:
            return simulation->GetPeepsHygieneSatisfaction() / 100;
        case ThoughtType::DecidedToLeaveParkLowFood:
        case ThoughtType::ReachedCriticalConditionFood:
            return simulation->GetPeepsFoodSatisfaction() / 100;
        default:
            return 1;
    }
}

}  // namespace

// The common last gate for most selectors: it passes the kind through if its bubble may come now,
// and otherwise turns it into None. Callers can therefore return its result directly. Guests in a
// friend's park get None for every kind.
ThoughtType PeepsThoughtsDisplayManager::WhenTimeHasCome(ThoughtType type) const {
    const bool isTime = type != ThoughtType::None && !SystemManager::IsVisitingFriendPark() && parameters.ShouldFlagBubble(type);
    return isTime ? type : ThoughtType::None;
}

// ---- Coming and going

ThoughtType PeepsThoughtsDisplayManager::GetParkEntranceThought() const {
    const SimulationManager* const simulation = SimulationManager::Instance();
    if (!simulation || SystemManager::IsVisitingFriendPark()) return ThoughtType::None;
    const EntrancePriceBonusTypeEnum price = simulation->GetEntrancePriceBonusStatus();
    if (price == EntrancePriceBonusTypeEnum::VeryCheap) return WhenTimeHasCome(ThoughtType::ParkEntranceVeryCheap);
    if (price == EntrancePriceBonusTypeEnum::VeryExpensive) return WhenTimeHasCome(ThoughtType::ParkEntranceVeryExpensive);
    return ThoughtType::None;
}

// Uses the train's own check instead of WhenTimeHasCome, so the rule about friends' parks has to
// be repeated here.
ThoughtType PeepsThoughtsDisplayManager::GetPeepTrainTriggerThought() {
    return !SystemManager::IsVisitingFriendPark() && parameters.ShouldFlagPeepTrainBubble() ? ThoughtType::ExitTrainStation
                                                                                            : ThoughtType::None;
}

ThoughtType PeepsThoughtsDisplayManager::GetLeavingThought(PeepSatisfactionState satisfaction) const {
    // The timing is asked for the general kind DecidedToLeavePark, not for the one returned below.
    // All four moods thus share one wait, and a neutral guest leaving can hold back a happy one.
    if (WhenTimeHasCome(ThoughtType::DecidedToLeavePark) == ThoughtType::None) return ThoughtType::None;
    switch (satisfaction) {
        case PeepSatisfactionState::Neutral:
            return ThoughtType::DecidedToLeaveParkNeutral;
        case PeepSatisfactionState::SlightlyHappy:
            return ThoughtType::DecidedToLeaveParkSlightlyHappy;
        case PeepSatisfactionState::VeryHappy:
            return ThoughtType::DecidedToLeaveParkVeryHappy;
        case PeepSatisfactionState::Euphoric:
            return ThoughtType::DecidedToLeaveParkEuphoric;
        // Other states have no leaving thought here; the low needs have kinds of their own, which
        // CheckPresimSatisfactionThresholds can judge.
        default:
            return ThoughtType::None;
    }
}

// True if the park as a whole is short of what the guest lacks. With a bound of 0.5, a park
// satisfaction of 0.4 passes and 0.5 does not, so one unlucky guest in a well-kept park is no
// reason for a complaint.
bool PeepsThoughtsDisplayManager::CheckPresimSatisfactionThresholds(ThoughtType type) const {
    return SimulationParameters::Row<PBTriggersLeaveZero>()->leaveZeroCheckTresholdMax > GetParkSatisfaction(type);
}

// ---- After a use: experts and mini-games

PeepThoughtEventArgs PeepsThoughtsDisplayManager::GetParkExpertThought(const std::vector<std::shared_ptr<ParkExpert>>& activeExperts) {
    // One expert bubble at a time. This comes before the exchange below, so a newly hired expert
    // is not used up while another bubble is still open.
    if (IsDisplaying(ThoughtType::ParkExpert)) return {};
    // A new expert goes before all others and is cleared in the same step, so this priority holds
    // for a single call. The caller has to use the returned thought, or the expert's turn is lost.
    if (lastHiredExpert) return {.type = ThoughtType::ParkExpert, .cardThoughtAbout = std::exchange(lastHiredExpert, nullptr)};
    std::vector<std::shared_ptr<const ParkExpert>> unheard;
    for (const auto& expert : activeExperts)
        if (std::ranges::find(interactedParkExpertThought, expert) == interactedParkExpertThought.end()) unheard.push_back(expert);
    if (unheard.empty()) return {};
    // The draw needs at least one candidate, hence the return for an empty list above. The size
    // serves as the upper end of the range for an index.
    const auto at = static_cast<size_t>(engine::Random::Shared().Range(0, static_cast<int32_t>(unheard.size())));
    return {.type = ThoughtType::ParkExpert, .cardThoughtAbout = unheard[at]};
}

ThoughtType PeepsThoughtsDisplayManager::GetSeasonalMiniGameThought() const {
    // The thought is held back once it has been displayed and also while its bubble is still open.
    // An empty icon name holds it back too, as the bubble would have nothing to show.
    const bool isNew = !hasDisplayedSeasonalMiniGameThought && !IsDisplaying(ThoughtType::EntertainerMiniGame);
    return isNew && !SeasonalMiniGameManager::GetPeepThoughtIcon().empty() ? ThoughtType::EntertainerMiniGame : ThoughtType::None;
}

// ---- What it notices

ThoughtType PeepsThoughtsDisplayManager::GetJanitorDirtyTriggerThought() const { return WhenTimeHasCome(ThoughtType::JanitorDirtyTrigger); }

static bool IsWellDecorated(const ParkEntity& entity) {
    const float decoration = static_cast<float>(entity.GetStatValue(StatEnum::DecorationInfluence));
    // The trigger is a fraction while the stat counts in hundredths: a trigger of 0.5 asks for a
    // decoration of at least 50, and exactly 50 is enough.
    return decoration >= SimulationParameters::Row<PBTriggersDecoration>()->decoratedValueTrigger * 100;
}

bool PeepsThoughtsDisplayManager::ShouldNoticeDecoration(const ParkEntity& entity) const {
    return !SystemManager::IsVisitingFriendPark() && IsWellDecorated(entity);
}

// Gives the entertainer's entity and not a kind of thought, so the caller knows whom the guest
// noticed. In a friend's park, or when the guest stands on no block, it is null.
ParkEntity* PeepsThoughtsDisplayManager::ShouldNoticeEntertainer(const GuestActor& guest) const {
    const WorldBlock* const here = SystemManager::IsVisitingFriendPark() ? nullptr : guest.GetAwareness().GetCurrentBlock();
    return here ? CoverageSystem::GetFirstParkEntityCoveringBlock(CoverageTypeEnum::Entertainer, *here) : nullptr;
}

// ---- How it feels

bool PeepsThoughtsDisplayManager::ShouldPeepDisplayMidLifeMoodThought(int32_t visits) const {
    const auto triggers = SimulationParameters::Row<PBTriggersMidLife>();
    // The window is closed at both ends: with a trigger of 10 and a random of 2, guests with 8 to
    // 12 visits pass. The visits are compared first, so the timing is asked only for guests within
    // the window.
    return std::abs(visits - triggers->midLifeTrigger) <= triggers->midLifeRandom &&
           WhenTimeHasCome(ThoughtType::ReachedMidLife) != ThoughtType::None;
}

// Picks the mood without asking for the time. ShouldPeepDisplayMidLifeMoodThought does that, under
// the kind ReachedMidLife.
ThoughtType PeepsThoughtsDisplayManager::GetMoodThought(PeepSatisfactionState satisfaction) const {
    if (SystemManager::IsVisitingFriendPark()) return ThoughtType::None;
    switch (satisfaction) {
        case PeepSatisfactionState::Neutral:
            return ThoughtType::ReachedNeutral;
        case PeepSatisfactionState::SlightlyHappy:
            return ThoughtType::ReachedSlightlyHappy;
        case PeepSatisfactionState::VeryHappy:
            return ThoughtType::ReachedVeryHappy;
        case PeepSatisfactionState::Euphoric:
            return ThoughtType::ReachedEuphoric;
        default:
            return ThoughtType::None;
    }
}

// Takes the needs in the order fun, hygiene, food and returns the first that passes all three
// tests: the guest's own gauge is at Emergency, the park's satisfaction is below the bound, and
// the time has come. A need whose bubble still has to wait does not block the next one.
ThoughtType PeepsThoughtsDisplayManager::GetCriticalConditionThought(const GuestActor& guest) const {
    const float bound = SimulationParameters::Row<PBTriggersCritical>()->criticalCheckTresholdMax;
    for (const auto& [need, type] : {std::pair{guest.needs.Fun(), ThoughtType::ReachedCriticalConditionFun},
                                     {guest.needs.Hygiene(), ThoughtType::ReachedCriticalConditionHygiene},
                                     {guest.needs.Satiety(), ThoughtType::ReachedCriticalConditionFood}})
        if (SimulationParameters::GetPeepNeedGaugeIndex(need / 100) == PeepNeedState::Emergency && GetParkSatisfaction(type) < bound &&
            WhenTimeHasCome(type) != ThoughtType::None)
            return type;
    return ThoughtType::None;
}

// ---- The services of the park

ThoughtType PeepsThoughtsDisplayManager::GetInfoBoothCoverageThought() const {
    if (!CanBuild(UTILITIES_INFORMATION)) return ThoughtType::None;
    const auto triggers = SimulationParameters::Row<PBTriggersCoverage>();
    const float coverage = CoverageSystem::GetCoverageForType(CoverageTypeEnum::Infobooth);
    // Coverage between the two bounds gives no thought, as does coverage exactly at the upper
    // bound if the lower one is smaller.
    if (coverage > triggers->infoBoothCoverageHighTrigger) return WhenTimeHasCome(ThoughtType::InfoBoothCoverageHigh);
    return coverage <= triggers->infoBoothCoverageLowTrigger ? WhenTimeHasCome(ThoughtType::InfoBoothCoverageLow) : ThoughtType::None;
}

ThoughtType PeepsThoughtsDisplayManager::GetEntertainerBoothCoverage() const {
    const CardInventory* const inventory = CardInventory::Instance();
    // Owning any entertainer item will do, so CanBuild with its single card is not used; the
    // panda's card only supplies the level.
    if (!inventory || !HasLevelFor(UTILITIES_ENTERTAINER_PANDA) || !inventory->IsOwningEntertainerItem()) return ThoughtType::None;
    const auto triggers = SimulationParameters::Row<PBTriggersCoverage>();
    const float coverage = CoverageSystem::GetCoverageForType(CoverageTypeEnum::Entertainer);
    if (coverage > triggers->entertainerBoothCoverageHighTrigger) return WhenTimeHasCome(ThoughtType::EntertainerCoverageHigh);
    return coverage <= triggers->entertainerBoothCoverageLowTrigger ? WhenTimeHasCome(ThoughtType::EntertainerCoverageLow)
                                                                    : ThoughtType::None;
}

ThoughtType PeepsThoughtsDisplayManager::GetMechanicBoothCoverage() const {
    if (!CanBuild(UTILITIES_MAINTENANCE)) return ThoughtType::None;
    const auto triggers = SimulationParameters::Row<PBTriggersCoverage>();
    const float coverage = CoverageSystem::GetCoverageForType(CoverageTypeEnum::Maintenance);
    // Has to come before the bounds, since -1 would fall under the lower one and be reported as
    // low coverage.
    if (coverage == INVALID_RESULT) return ThoughtType::None;
    if (coverage >= triggers->mechaBoothCoverageHighTrigger) return WhenTimeHasCome(ThoughtType::MechanicBoothCoverageHigh);
    return coverage <= triggers->mechaBoothCoverageLowTrigger ? WhenTimeHasCome(ThoughtType::MechanicBoothCoverageLow) : ThoughtType::None;
}

ThoughtType PeepsThoughtsDisplayManager::GetJanitorBoothCoverage() const {
    const JanitorSystem* const janitors = JanitorSystem::Instance();
    if (!janitors || !CanBuild(UTILITIES_JANITOR)) return ThoughtType::None;
    const auto triggers = SimulationParameters::Row<PBTriggersCoverage>();
    const float cleanliness = janitors->GetJanitorPercentageVisualCleanliness();
    if (cleanliness == INVALID_RESULT) return ThoughtType::None;
    // Both bounds belong to their thoughts: with 20 and 80, a cleanliness of 80 is praised, 20 is
    // criticised, and 50 gives nothing.
    if (cleanliness >= triggers->janitorBoothCoverageHighTrigger) return WhenTimeHasCome(ThoughtType::JanitorCoverageHigh);
    return cleanliness <= triggers->janitorBoothCoverageLowTrigger ? WhenTimeHasCome(ThoughtType::JanitorCoverageLow) : ThoughtType::None;
}

// ---- What the park has too little of

ThoughtType PeepsThoughtsDisplayManager::GetBuildingCapacityThought(const ParkEntity& entity) const {
    const float ratio = SimulationManager::Instance()->GetCapacityRatioByType(entity);
    // The trigger is in percent and the ratio a fraction. With a trigger of 50, a ratio of 0.25
    // becomes 25 and goes on, while 0.5 becomes 50 and is enough. Without the first test, -1 would
    // become -100 and look like a severe lack.
    if (ratio == INVALID_RESULT || SimulationParameters::Row<PBTriggersCapacity>()->capacityRatioValueTrigger <= ratio * 100)
        return ThoughtType::None;
    // An entity without a card is treated as type None and ends in the default branch.
    switch (entity.card ? entity.card->cardType : CardTypeEnum::None) {
        case CardTypeEnum::BYO:
        case CardTypeEnum::FlatRide:
            return WhenTimeHasCome(ThoughtType::NotEnoughRide);
        case CardTypeEnum::Utilities:
            return WhenTimeHasCome(ThoughtType::NotEnoughToilet);
        case CardTypeEnum::Resto:
            return WhenTimeHasCome(ThoughtType::NotEnoughResto);
        default:
            return ThoughtType::None;
    }
}

ThoughtType PeepsThoughtsDisplayManager::GetBuildingQualityThought(const ParkEntity& entity) const {
    const float ratio = SimulationManager::Instance()->GetQualityRatioByType(entity);
    // Works like the capacity test: a ratio that reaches the trigger is good enough, and an
    // invalid one gives no thought.
    if (ratio == INVALID_RESULT || SimulationParameters::Row<PBTriggersQuality>()->qualityRatioValueTrigger <= ratio * 100)
        return ThoughtType::None;
    switch (entity.card ? entity.card->cardType : CardTypeEnum::None) {
        case CardTypeEnum::BYO:
        case CardTypeEnum::FlatRide:
            return WhenTimeHasCome(ThoughtType::BadRideQuality);
        case CardTypeEnum::Resto:
            return WhenTimeHasCome(ThoughtType::BadFoodQuality);
        default:
            return ThoughtType::None;
    }
}

ThoughtType PeepsThoughtsDisplayManager::GetFoodDiversityThought(FoodTypeEnum lackOfDiversityFoodType) const {
    switch (lackOfDiversityFoodType) {
        case FoodTypeEnum::Asian:
            return WhenTimeHasCome(ThoughtType::NotEnoughAsian);
        case FoodTypeEnum::FastFood:
            return WhenTimeHasCome(ThoughtType::NotEnoughFastFood);
        case FoodTypeEnum::Healthy:
            return WhenTimeHasCome(ThoughtType::NotEnoughHealthy);
        case FoodTypeEnum::Italian:
            return WhenTimeHasCome(ThoughtType::NotEnoughItalian);
        case FoodTypeEnum::Mexican:
            return WhenTimeHasCome(ThoughtType::NotEnoughMexican);
        case FoodTypeEnum::Sweets:
            return WhenTimeHasCome(ThoughtType::NotEnoughSweets);
        default:
            return ThoughtType::None;
    }
}

// ---- Before its bubble comes

bool PeepsThoughtsDisplayManager::ShouldDisplayThoughtAboutParkEntity(ThoughtType type, const ParkEntity& entity) const {
    if (SystemManager::IsVisitingFriendPark()) return false;
    if (type == ThoughtType::CannotRideFullRide) {
        const auto* const brick = entity.GetBrick<BasicBrick>();
        // The load may have dropped since the guest thought of it, and below this bound the ride
        // no longer counts as full. An entity without this brick has no load to compare and goes
        // on to the timing.
        if (brick && brick->GetRideLoad() < SimulationParameters::Row<PBTriggersRideFull>()->fullRidelCheckTresholdMax) return false;
    }
    if (type == ThoughtType::CannotRideNotConnected && entity.ConnectedToEntrance()) return false;
    if (type == ThoughtType::DecorationFeedback && !IsWellDecorated(entity)) return false;
    // Asked last, after the checks of whether the thought still fits the entity.
    return parameters.ShouldFlagBubble(type);
}

}  // namespace Kelvane::Orvo

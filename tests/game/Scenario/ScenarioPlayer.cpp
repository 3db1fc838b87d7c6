/*
 * Makes one round of decisions for a running scenario each time Look is called: research first,
 * then buildings for the goal in progress, and the general economy last. An unmet criterion
 * becomes a test on cards, and that same test picks what to build and protects what already serves
 * the wish when room is made. The economy is also handed a check that keeps the limits of the last
 * goal. All this reads the current scenario, so one must be running.
 */
#include "tests/game/Scenario/ScenarioPlayer.h"

#include <cfloat>
#include <set>

#include "engine/core/Text.h"
#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Scenario/ScenarioResearchManager.h"
#include "game/Simulation/SimulationManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr int MOST_AT_ONCE = 5;

// Only hashes are compared. A misspelt name matches nothing, and WishFor then falls through to its
// rules about guests.
bool Is(const GoalCriteria& criterion, std::string_view name) { return criterion.criteriaHash == engine::TextHash(name); }

void Research() {
    ScenarioResearchManager& research = *ScenarioResearchManager::Instance();
    if (research.IsReady()) research.GiveReward();
    CardCeremonies::Instance().Clear();
    // An end that is still set means that research is running, and a second one can't start beside
    // it.
    if (research.GetEnd()) return;
    for (size_t i = research.GetOffers().size(); i-- > 0;) {  // the slow ones bring most
        const ScenarioResearchTable& offer = research.GetOffers()[i];
        // Takes only what costs no tickets and less than a quarter of the coins: with 100,000
        // coins, 24,999 passes and 25,000 doesn't. Research comes last in the condition because it
        // starts the offer; if it refuses, the next one is tried.
        if (offer.ticket == 0 && static_cast<uint64_t>(offer.coin) * 4 < Wallet::Instance()->GetSoftCurrency() && research.Research(i))
            return;
    }
}

PretendPlayer::Test OfType(CardTypeEnum type) {
    return [type](const BaseCardData& card) { return card.cardType == type; };
}
PretendPlayer::Test WishFor(const GoalCriteria& criterion) {
    for (const char* const name : {"PropCount", "BuildingCount", "RideAndDecoration", "AverageDecoration"})
        if (Is(criterion, name)) return OfType(CardTypeEnum::Prop);
    if (Is(criterion, "RidesCount")) return OfType(CardTypeEnum::FlatRide);
    if (Is(criterion, "RestoAndSatisfaction")) return OfType(CardTypeEnum::Resto);
    if (Is(criterion, "CoasterWithExcitement") || Is(criterion, "CoasterLessLength")) return OfType(CardTypeEnum::BYO);
    if (Is(criterion, "RideLessNausea"))
        return [most = criterion.secondGoal](const BaseCardData& card) {
            int32_t nausea = 0;
            return card.cardType == CardTypeEnum::FlatRide && card.TryGetStatValue(StatEnum::Nausea, card.GetLevel(), nausea) &&
                   nausea < most;
        };
    // All else comes with guests, and those with what they need.
    const PresimulationResults& guests = SimulationManager::Instance()->GetPresimulationResults();
    constexpr float CONTENT = 70;
    // With food at 75 and hygiene at 72 the guests have what they need, and another ride brings
    // more of them. A goal for satisfaction itself skips this and always helps the lowest of the
    // three.
    if (!Is(criterion, "Satisfaction") && std::min(guests.foodSatisfaction, guests.hygieneSatisfaction) > CONTENT)
        return OfType(CardTypeEnum::FlatRide);
    // Equal values go to rides first, then to food. With fun 60, food 55 and hygiene 50 it is the
    // toilet.
    if (guests.funSatisfaction <= std::min(guests.foodSatisfaction, guests.hygieneSatisfaction)) return OfType(CardTypeEnum::FlatRide);
    if (guests.foodSatisfaction <= guests.hygieneSatisfaction) return OfType(CardTypeEnum::Resto);
    return [](const BaseCardData& card) { return card.identificationName == "Utilities_Toilets"; };
}
// Goals that allow only so much count for all that is built.
bool MayBuild(const BaseCardData& card) {
    const Scenario& run = *ScenarioManager::Instance()->currentScenario;
    // Only the last goal is looked at, and the first limit that applies to the card decides. The
    // list of goals must not be empty.
    for (const GoalCriteria& criterion : run.goals.back().listOfGoalCriteria) {
        // Stops 10 short of the limit: with a goal of 60, food is built only while the progress is
        // below 50.
        if (Is(criterion, "FoodMax") && card.cardType == CardTypeEnum::Resto) return criterion.goalProgress < criterion.goal - 10;
        // Under this limit props are refused altogether; other cards pass while the park has fewer
        // entities than the goal allows.
        if (Is(criterion, "BuildingMaxCount"))
            return card.cardType != CardTypeEnum::Prop && Park::Instance()->GetTotalParkEntitiesAmount() < criterion.goal;
    }
    return true;
}

// What earns least on its ground goes, for something that is needed more.
bool MakeRoom(const PretendPlayer::Test& wish) {
    static const std::set<CardTypeEnum> KEPT{CardTypeEnum::BYO, CardTypeEnum::Resto, CardTypeEnum::Utilities, CardTypeEnum::Station};
    std::shared_ptr<ParkEntity> worst;
    double least = DBL_MAX;
    for (const auto& entity : Park::Instance()->GetParkEntities()) {
        const Point size = entity->GetCurrentSizing();
        const auto* const till = entity->GetBrick<CollectableBrick>();
        // Leaves alone what covers fewer than 4 tiles, what the wish itself asks for, and the
        // kinds in KEPT.
        if (size.x * size.y < 4 || wish(*entity->card) || KEPT.contains(entity->card->cardType)) continue;
        // Revenue for each tile: 120 an hour on 3 by 2 is 20, and 90 on 2 by 2 is 22.5, so the
        // first would go. Without a till it is 0, which goes before anything that earns.
        const double worth = (till ? till->GetHourlyRevenue() : 0) / (size.x * size.y);
        if (worth < least) worst = entity, least = worth;
    }
    // Removed after the loop, so that the list isn't changed while it is walked.
    if (worst) ParkManager::Instance()->RemoveParkEntity(*worst, false, true);
    return worst != nullptr;
}

}  // namespace

void ScenarioPlayer::Look() {
    Research();
    economy.mayBuild = &MayBuild;
    const Scenario& run = *ScenarioManager::Instance()->currentScenario;
    const auto goal = std::ranges::find(run.goals, ScenarioGoalStatus::InProgress, &ScenarioGoal::goalStatus);
    // With no goal in progress the economy isn't asked either, and nothing more is built.
    if (goal == run.goals.end()) return;
    for (const GoalCriteria& criterion : goal->listOfGoalCriteria)
        for (int i = 0; i < MOST_AT_ONCE && !criterion.IsMet(); ++i)
            if (const auto wish = WishFor(criterion); !economy.BuildOneOf(wish) && !(economy.HasForSale(wish) && MakeRoom(wish))) break;
    economy.Look();
}

}  // namespace Kelvane::Orvo

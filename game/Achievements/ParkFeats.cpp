/*
 * Measures the park once and answers from that for any number of achievements. Of walks the
 * entities and rides and gathers names, amounts, decoration values and open coasters; GetValue
 * then picks or counts what one achievement asks for, without walking the park again. GetWhole is
 * independent of this and takes totals from the card database. The feats point to the coasters'
 * bricks, so use them while those coasters still exist and take new ones after the park changes.
 */
#include "game/Achievements/ParkFeats.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/records/Enum.h"
#include "game/Achievements/AchievementData.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Gfx/ColorCustomizableComponent.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/Simulation/CoverageSystem.h"
#include "game/Simulation/SimulationManager.h"

namespace Kelvane::Orvo {

using Goal = AchievementGoalEnum;

ParkFeats ParkFeats::Of(const Park& park) {
    ParkFeats feats;
    for (const auto& entity : park.GetParkEntities()) {
        const BaseCardData* const card = entity->card.get();
        if (!card) continue;
        // Counted before the exclusion below, so customized entities count even if their card is
        // left out of the kinds. The component is asked for its colors just when the visuals are
        // loaded.
        feats.amounts[Goal::ColoredBuilding] += entity->VisualsLoaded() && entity->GetComponent()->Colors().IsEntityCustomized();
        // Also ahead of the exclusion. A closed coaster takes no part in the coaster goals, though
        // its type can still count among the kinds.
        if (const auto* const coaster = entity->GetBrick<CoasterBrick>(); coaster && entity->IsOpen())
            feats.openCoasters.push_back(coaster);
        if (CardDatabase::IsExcludedFromCounting(*card) || card->subCategory == SubCategoryEnum::Compound) continue;
        const std::string& name = card->identificationName;
        // Kinds are gathered by name, not by number built: three of the same item add one.
        feats.kinds[Goal::EveryItems].insert(name);
        if (card->cardType == CardTypeEnum::FlatRide && card->filter == FilterEnum::Junior)
            feats.kinds[Goal::EveryJuniorRides].insert(name);
        if (card->cardType == CardTypeEnum::FlatRide && card->filter == FilterEnum::Family)
            feats.kinds[Goal::EveryFamilyRides].insert(name);
        if (card->cardType == CardTypeEnum::FlatRide && card->filter == FilterEnum::Thrill)
            feats.kinds[Goal::EveryThrillRides].insert(name);
        if (card->cardType == CardTypeEnum::Prop && card->filter == FilterEnum::Flag) feats.kinds[Goal::Quintora].insert(name);
        // Goes by the type's name and not the card's, so two different coasters of one type count
        // once.
        if (entity->IsCoaster()) feats.kinds[Goal::EveryCoasterType].emplace(engine::NameOf(card->GetCoasterType()));
        if (card->cardType == CardTypeEnum::Resto) feats.kinds[Goal::EveryFoodType].emplace(engine::NameOf(card->GetFoodType()));
    }
    for (const auto& ride : park.GetAllRides()) {
        // A ride without this brick cannot be broken but still counts among the rides, which keeps
        // UpInSmoke from being reached while it stands.
        const auto* const brick = ride->GetBrick<BreakableBrick>();
        // Kept as single values, because each achievement brings its own threshold to compare them
        // with.
        feats.decorations.push_back(ride->GetStatValue(StatEnum::DecorationInfluence));
        feats.brokenRides += brick && brick->IsBroken();
        ++feats.rides;
    }
    // Turns a coverage into whole percent: 0.25 becomes 25. Anything negative is raised to 0
    // first, as the result is unsigned.
    const auto share = [](CoverageTypeEnum service) {  // below 0 while it is locked
        return engine::ToInteger<uint64_t>(std::max(0.0f, 100 * CoverageSystem::GetWorldCoverageForType(service)));
    };
    feats.amounts[Goal::InfoBoothCount] = share(CoverageTypeEnum::Infobooth);
    feats.amounts[Goal::JanitorCount] = share(CoverageTypeEnum::Janitor);
    feats.amounts[Goal::MechanicalCount] = share(CoverageTypeEnum::Maintenance);
    feats.amounts[Goal::BathroomsCount] = static_cast<uint64_t>(park.GetBathroomsCount());
    // In an empty park satisfaction counts as 0, whatever the simulation reports for it.
    const bool hasGuests = SimulationManager::Instance()->GetPeepsInThePark() > 0;
    feats.amounts[Goal::PeepSatisfaction] = hasGuests ? static_cast<uint64_t>(std::max(0, SimulationManager::GetPeepsSatisfaction())) : 0;
    return feats;
}

// Coasters of which the measured number reaches the achievement's own.
uint64_t ParkFeats::CountCoasters(Goal goal, int32_t value) const {
    // The thresholds are inclusive: a length equal to the value is enough. MoreAirTimeThenDrops
    // ignores the value and compares the coaster with itself, where equal times do not suffice.
    const auto reaches = [&](const CoasterBrick* coaster) {
        switch (goal) {
            case Goal::CoasterLength:
                return coaster->GetCoasterLength() >= value;
            case Goal::CoasterHeight:
                return coaster->GetCoasterHeight() >= value;
            case Goal::CoasterSpeed:
                return coaster->GetCoasterSpeed() >= value;
            case Goal::CoasterExcitement:
                return coaster->GetRatings().excitement >= value;
            case Goal::CoasterIntensity:
                return coaster->GetRatings().intensity >= value;
            case Goal::CoasterNausea:
                return coaster->GetRatings().nausea >= value;
            case Goal::MoreAirTimeThenDrops:
                return coaster->GetCoasterAirTime() > coaster->GetCoasterDropTime();
            default:
                return false;
        }
    };
    return static_cast<uint64_t>(std::ranges::count_if(openCoasters, reaches));
}

// Returns nothing for a goal that the park does not show by itself, such as SpendCoins. That
// differs from 0, which is a measurement: the park was looked at and has none.
std::optional<uint64_t> ParkFeats::GetValue(const AchievementData& achievement) const {
    const Goal goal = achievement.achievementGoal;
    // One such coaster is enough, whatever amount the row has.
    const auto whole = [&](bool isReached) { return isReached ? static_cast<uint64_t>(std::max(1, achievement.amount)) : 0; };
    switch (goal) {
        case Goal::EveryItems:
        case Goal::EveryJuniorRides:
        case Goal::EveryFamilyRides:
        case Goal::EveryThrillRides:
        case Goal::EveryCoasterType:
        case Goal::EveryFoodType:
        case Goal::Quintora:
            // A kind that was never met has no entry, and at() would throw for it, hence the
            // check.
            return kinds.contains(goal) ? kinds.at(goal).size() : 0;
        case Goal::ColoredBuilding:
        case Goal::InfoBoothCount:
        case Goal::JanitorCount:
        case Goal::MechanicalCount:
        case Goal::BathroomsCount:
        case Goal::PeepSatisfaction:
            return amounts.contains(goal) ? amounts.at(goal) : 0;
        case Goal::DecoValue:
            // Here value is the decoration that a ride needs, and the result is the number of
            // rides that have it: with 10, 40 and 60 and a value of 40 it is 2.
            return static_cast<uint64_t>(std::ranges::count_if(decorations, [&](int32_t value) { return value >= achievement.value; }));
        case Goal::CoasterLength:
        case Goal::CoasterHeight:
        case Goal::CoasterSpeed:
        case Goal::CoasterExcitement:
        case Goal::CoasterIntensity:
        case Goal::CoasterNausea:
        case Goal::MoreAirTimeThenDrops:
            // With an amount of 5, one fitting coaster gives 5 and none gives 0. An amount of 0
            // still gives 1, so that reached and not reached stay distinct.
            return whole(CountCoasters(goal, achievement.value) > 0);
        case Goal::InvertedSpecialInsert: {
            // The best single inverted coaster counts, not the sum: two with 2 and 5 inserts give
            // 5. Without any it is 0.
            int32_t most = 0;
            for (const CoasterBrick* const coaster : openCoasters)
                if (coaster->baseCoasterData->GetCoasterType() == CoasterTypeEnum::Inverted)
                    most = std::max(most, coaster->GetNumberOfSpecialInserts());
            return static_cast<uint64_t>(most);
        }
        case Goal::UpInSmoke:
            // Every ride must be broken, and value is the least number of rides. With a value of
            // 3, three broken rides out of three reach it; two out of two do not, nor do three out
            // of four. The first condition keeps out an empty park, where 0 broken of 0 rides
            // would match.
            return whole(rides > 0 && rides >= achievement.value && brokenRides == rides);
        default:
            return std::nullopt;
    }
}

// The total that exists in the game for goals about having everything, so it follows the card
// database. The goals differ from those of GetValue: UseAllBlueprints has a total here but no
// measurement there, and Quintora is measured there but has no total here.
std::optional<int32_t> ParkFeats::GetWhole(Goal goal) {
    switch (goal) {
        case Goal::EveryItems:
            return CardDatabase::GetRegularPlaceableItemsCount();
        case Goal::EveryJuniorRides:
            return CardDatabase::GetRideCountByType(FilterEnum::Junior);
        case Goal::EveryFamilyRides:
            return CardDatabase::GetRideCountByType(FilterEnum::Family);
        case Goal::EveryThrillRides:
            return CardDatabase::GetRideCountByType(FilterEnum::Thrill);
        case Goal::EveryCoasterType:
            return CardDatabase::GetCoasterCount();
        case Goal::UseAllBlueprints:
            return CardDatabase::GetPremadeBlueprintCount();
        default:
            // Nothing, rather than 0, tells the caller that the goal has no such total.
            return std::nullopt;
    }
}

}  // namespace Kelvane::Orvo

/*
 * Keeps the time of the last bubble for each kind of thought and tells whether the next may come.
 * GetInterval reads the waiting time from the simulation tables, HasPassed compares it with the
 * clock, and ShouldFlagBubble adds the player's level for some complaints. Asking does not restart
 * an interval: that takes a call of SetLastFlaggedBubbleTime, which stores related thoughts under
 * one shared kind. The train bubble has a random interval of its own.
 */
#include "game/AI/PeepsThoughtsParameters.h"

#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "game/AI/PeepThoughtData.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Player/Account.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

static constexpr int32_t COMPLAINTS_PLAYER_LEVEL = 11;  // before it nobody is choosy

// In seconds; 0 for what is never held back.
static int32_t GetInterval(ThoughtType type) {
    // The row type is deduced from the member pointer, so naming a column also picks its table.
    const auto of = []<class Row>(int32_t Row::*interval) { return *SimulationParameters::Row<Row>().*interval; };
    switch (type) {
        // Stands for all leaving thoughts, whose time is stored under this kind; asked for one of
        // the others, such as DecidedToLeaveParkLowFun, this function gives 0. ReachedMidLife does
        // the same for the moods.
        case ThoughtType::DecidedToLeavePark:
            return of(&PBTriggerEndLifeCount::endLifeCountTrigger);
        case ThoughtType::ReachedMidLife:
            return of(&PBTriggersMidLife::midLifeCountTrigger);
        case ThoughtType::CannotRideFullRide:
            return of(&PBTriggersRideFull::fullRideTrigger);
        case ThoughtType::CannotRideNotConnected:
            return of(&PBTriggersRideCantReach::cantReachRideTrigger);
        case ThoughtType::CannotRideBroken:
            return of(&PBTriggerBroken::brokenTrigger);
        case ThoughtType::CannotRideTooExpensive:
            return of(&PBTriggersRidePrice::tooExpensiveRideTrigger);
        case ThoughtType::FoundGoodDeal:
            return of(&PBTriggersRidePrice::veryCheapRideTrigger);
        case ThoughtType::DecorationFeedback:
            return of(&PBTriggersDecoration::decoratedCounterTrigger);
        case ThoughtType::FavoriteRideFeedback:
            return of(&PBTriggersFavorite::favoriteRideCounterTrigger);
        case ThoughtType::FavoriteFoodFeedback:
            return of(&PBTriggersFavorite::favoriteFoodCounterTrigger);
        case ThoughtType::ParkEntranceVeryCheap:
            return of(&PBTriggersEntrance::entranceVeryCheapTrigger);
        case ThoughtType::ParkEntranceVeryExpensive:
            return of(&PBTriggersEntrance::entranceVeryExpensiveTrigger);
        case ThoughtType::InfoBoothCoverageLow:
        case ThoughtType::InfoBoothCoverageHigh:
            return of(&PBTriggersCoverage::infoBoothCoverageCountTrigger);
        case ThoughtType::MechanicBoothCoverageLow:
        case ThoughtType::MechanicBoothCoverageHigh:
            return of(&PBTriggersCoverage::mechaBoothCoverageCountTrigger);
        case ThoughtType::JanitorCoverageLow:
        case ThoughtType::JanitorCoverageHigh:
            return of(&PBTriggersCoverage::janitorBoothCoverageCountTrigger);
        case ThoughtType::JanitorDirtyTrigger:
            return of(&PBTriggerDirty::dirtyCountTrigger);
        case ThoughtType::EntertainerCoverageLow:
        case ThoughtType::EntertainerCoverageHigh:
            return of(&PBTriggersCoverage::entertainerBoothCoverageCountTrigger);
        case ThoughtType::EntertainerFeedback:
            return of(&PBTriggerEntertainerCount::entertainerCountTrigger);
        case ThoughtType::NotEnoughResto:
        case ThoughtType::NotEnoughRide:
        case ThoughtType::NotEnoughToilet:
            return of(&PBTriggersCapacity::capacityRatioTrigger);
        case ThoughtType::BadFoodQuality:
        case ThoughtType::BadRideQuality:
            return of(&PBTriggersQuality::qualityRatioTrigger);
        case ThoughtType::NotEnoughFastFood:
        case ThoughtType::NotEnoughSweets:
        case ThoughtType::NotEnoughHealthy:
        case ThoughtType::NotEnoughItalian:
        case ThoughtType::NotEnoughAsian:
        case ThoughtType::NotEnoughMexican:
            return of(&PBTriggersRestoBalance::restoBalanceRatioTrigger);
        // ExitTrainStation ends up here too, as its changing interval is kept in
        // currentPeepTrainTrigger.
        default:
            return 0;
    }
}

PeepsThoughtsParameters::PeepsThoughtsParameters() {
    const int32_t spread = SimulationParameters::Row<PBParameters>()->fillAtStartMaxValue;
    // Times before zero count as waiting already done, and the random spread keeps the kinds from
    // all coming due together. With a stored -40 and an interval of 60, the thought may come when
    // the clock reads 20.
    for (float& time : lastFlaggedBubbleTime) time = static_cast<float>(-RandomNumberGenerator::Range(0, spread));
    // Has to follow the loop, which would otherwise overwrite this fixed start with a random one.
    lastFlaggedBubbleTime[static_cast<size_t>(ThoughtType::ReachedMidLife)] =
        static_cast<float>(-SimulationParameters::Row<PBTriggersMidLife>()->midLifeCounterStart);
}

bool PeepsThoughtsParameters::HasPassed(ThoughtType type, int32_t seconds) const {
    // Returns before the array is read, so a kind without an interval, None included, is not
    // looked up.
    if (seconds < 1) return true;
    // Rounded to whole seconds: 59.6 seconds already satisfy an interval of 60.
    return engine::Round(engine::Clock::Time() - lastFlaggedBubbleTime[static_cast<size_t>(type)]) >= static_cast<float>(seconds);
}

bool PeepsThoughtsParameters::ShouldFlagBubble(ThoughtType type) const {
    // Relies on the order of the enum. The range covers bad quality and missing kinds of food, but
    // not NotEnoughResto, NotEnoughRide and NotEnoughToilet, which come before it. At level 10
    // these complaints are refused whatever the clock says; from 11 on the interval decides.
    const bool isChoosy = type >= ThoughtType::BadFoodQuality && type <= ThoughtType::NotEnoughMexican;
    return !(isChoosy && Account::GetPlayerLevel() < COMPLAINTS_PLAYER_LEVEL) && HasPassed(type, GetInterval(type));
}

void PeepsThoughtsParameters::SetLastFlaggedBubbleTime(ThoughtType type) {
    if (type == ThoughtType::None) return;
    // Thoughts of one family share a clock: a guest leaving for low fun also holds back the next
    // one leaving for low hygiene, and ReachedEuphoric holds back the next mid-life mood. The
    // critical conditions lie between the two ranges and keep their own times.
    if (type <= ThoughtType::DecidedToLeaveParkNeutral) type = ThoughtType::DecidedToLeavePark;
    if (type >= ThoughtType::ReachedMidLife && type <= ThoughtType::ReachedNeutral) type = ThoughtType::ReachedMidLife;
    lastFlaggedBubbleTime[static_cast<size_t>(type)] = engine::Clock::Time();
}

bool PeepsThoughtsParameters::ShouldFlagPeepTrainBubble() {
    const auto triggers = SimulationParameters::Row<PBTriggersPeepTrain>();
    // Draws around the table's value: a trigger of 60 with a random part of 15 gives something
    // between 45 and 75 seconds.
    const auto draw = [&] {
        return engine::Random::Shared().Range(triggers->peepTrainTrigger - triggers->peepTrainRandom,
                                              triggers->peepTrainTrigger + triggers->peepTrainRandom);
    };
    // 0 means not drawn yet, so the first call draws; after that the same interval holds until it
    // has passed.
    if (currentPeepTrainTrigger == 0) currentPeepTrainTrigger = draw();
    if (!HasPassed(ThoughtType::ExitTrainStation, currentPeepTrainTrigger)) return false;
    // A yes uses up the interval and draws the next, so ask only when a bubble is really wanted.
    // The time itself is not set here: until ExitTrainStation is recorded, the new interval still
    // counts from the old time.
    currentPeepTrainTrigger = draw();
    return true;
}

}  // namespace Kelvane::Orvo

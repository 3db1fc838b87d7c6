/*
 * Turns a challenge row and a coaster into a list of goals, each with the wanted text, the reached
 * text and whether it is met. Of first settles whether the coaster can be measured, then goes
 * through the row in a fixed order; AddBounds and AddAmount drop what the row doesn't ask for and
 * append the rest. The result is a snapshot and has to be built again once the coaster changes.
 * Without a measured coaster the goals are still listed, with nothing reached and none met.
 */
#include "game/Missions/ChallengeResult.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/Missions/ChallengeTables.h"
#include "game/Notifications/NotificationData.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Park.h"

namespace Kelvane::Orvo {

// 2.5 is written as it is, 40 without a point.
static std::string Write(float number) { return engine::ToText(number); }

// Equal ends collapse into one number: 3 and 3 give "3", 2 and 4 give "2-4".
static std::string Range(float low, float high) { return low == high ? Write(low) : Write(low) + "-" + Write(high); }

// A bound of 0 is none. What is measured counts in whole numbers, as it is shown.
static void AddBounds(ChallengeResult& result, const char* name, float min, float max, float lowest, float highest) {
    if (min <= 0 && max <= 0) return;
    // Only the measured values are rounded, the bounds stay as they are: against a minimum of 2.5
    // a reading of 2.4 becomes 2 and fails, while 2.6 becomes 3 and passes.
    lowest = engine::Round(lowest), highest = engine::Round(highest);
    const char* const kind = min > 0 && max > 0 ? "" : min > 0 ? "min_" : "max_";
    ChallengeGoal goal{.name = Localized(std::string("view__stats__name__coaster_result__") + kind + name),
                       .wanted = min > 0 && max > 0 ? Range(min, max) : Write(std::max(min, max))};
    if (result.isMeasured) {
        // With a single bound, the row shows the reading that this bound is held against. For a
        // minimum height of 20 and a lap between 5 and 40 it shows 5, and the goal is not met,
        // although the top is far above 20.
        goal.reached = min > 0 && max > 0 ? Range(lowest, highest) : Write(min > 0 ? lowest : highest);
        goal.isMet = (min <= 0 || lowest >= min) && (max <= 0 || highest <= max);
    }
    result.goals.push_back(std::move(goal));
}

// The two modifiers come through here as well: a bool turns into a wanted 1 against a reached 0 or
// 1. More than the wanted amount also meets the goal.
static void AddAmount(ChallengeResult& result, const std::string& name, int32_t wanted, int32_t reached) {
    if (wanted <= 0) return;
    ChallengeGoal goal{.name = name, .wanted = engine::ToText(wanted)};
    if (result.isMeasured) goal.reached = engine::ToText(reached), goal.isMet = reached >= wanted;
    result.goals.push_back(std::move(goal));
}

// Special pieces count once per placement, but a station or train gives at most 1, so a row must
// not ask for more than one of those.
static int32_t CountPart(const CoasterBrick& coaster, const BaseCardData& card) {
    if (const auto* const piece = dynamic_cast<const CoasterSpecialInsertData*>(&card))
        return coaster.GetSpecialInsertPlacingNumber(*piece);
    return card.identificationName == coaster.GetCurrentStationID() || card.identificationName == coaster.GetCurrentTrainID();
}

ChallengeResult ChallengeResult::Of(const ChallengeTable& c, const CoasterBrick* coaster) {
    ChallengeResult result;
    result.isOfType = coaster && (c.coasterType == CoasterTypeEnum::None || coaster->baseCoasterData->GetCoasterType() == c.coasterType);
    // isOfType is false without a coaster, which keeps the null pointer from being followed here.
    // A coaster of exactly the maximum length still counts.
    result.isMeasured = result.isOfType && coaster->GetLayout().completed && coaster->GetCoasterLength() <= coaster->MaxLength();
    // The empty layout and ratings only fill the calls below when nothing was measured; AddBounds
    // then ignores them and leaves the reached text empty.
    const TrackLayoutParameters layout = result.isMeasured ? coaster->GetLayout() : TrackLayoutParameters();
    const CoasterRatings ratings = result.isMeasured ? coaster->GetRatings() : CoasterRatings();
    const auto add = [&](const char* name, auto min, auto max, auto lowest, auto highest) {
        AddBounds(result, name, static_cast<float>(min), static_cast<float>(max), static_cast<float>(lowest), static_cast<float>(highest));
    };
    const auto addOne = [&](const char* name, auto min, auto max, auto measured) { add(name, min, max, measured, measured); };
    // Calls the getter only on a measured coaster, because the pointer may be null otherwise.
    const auto ask = [&](auto question) { return result.isMeasured ? (coaster->*question)() : 0; };

    // This goal has no reached text. isMeasured already implies the right type, so it serves as
    // the verdict.
    if (c.coasterType != CoasterTypeEnum::None)
        result.goals.push_back({.name = Localized("view__stats__name__coaster_result__coaster_type"),
                                .wanted = Localization::Instance()->GetLocalizedStringFromEnum<CoasterTypeToLocKey>(c.coasterType),
                                .isMet = result.isMeasured});
    addOne("inversion_count", c.minInversionCount, c.maxInversionCount, ask(&CoasterBrick::GetNumberOfInversions));
    addOne("drop_count", c.minDropCount, c.maxDropCount, layout.drops);
    addOne("air_time_count", c.minAirTimeCount, c.maxAirTimeCount, layout.airTime);
    const auto speed = &TrackLayoutParameters::ToKilometresPerHour;
    // Speeds are converted before the comparison, so the bounds in the table are in kilometres per
    // hour.
    add("speed", c.minSpeed, c.maxSpeed, speed(layout.minSpeed), speed(layout.maxSpeed));
    addOne("average_speed", c.minAverageSpeed, c.maxAverageSpeed, speed(layout.averageSpeed));
    add("height", c.minHeight, c.maxHeight, layout.minHeight, layout.maxHeight);
    addOne("average_height", c.minAverageHeight, c.maxAverageHeight, layout.averageHeight);
    add("banking", c.minBank, c.maxBank, layout.minBanking, layout.maxBanking);
    addOne("average_banking", c.minAverageBank, c.maxAverageBank, layout.averageBanking);
    addOne("length", c.minLength, c.maxLength, layout.length);
    addOne("duration", c.minDuration, c.maxDuration, layout.duration);
    addOne("excitement", c.minE, c.maxE, ratings.excitement);
    addOne("intensity", c.minI, c.maxI, ratings.intensity);
    addOne("nausea", c.minN, c.maxN, ratings.nausea);
    addOne("peep_capacity", c.minCapacity, c.maxCapacity, ask(&CoasterBrick::MaxCapacity));
    addOne("insert_count", c.minInsertCount, c.maxInsertCount, ask(&CoasterBrick::GetNumberOfSpecialInserts));
    AddAmount(result, Localized("view__stats__name__coaster_result__station_modifier"), c.stationModifier,
              coaster && coaster->HasStationModifier());
    AddAmount(result, Localized("view__stats__name__coaster_result__train_modifier"), c.trainModifier,
              coaster && coaster->HasTrainModifier());
    for (size_t i = 0; i < c.requiredSpecialId.size(); ++i) {
        if (c.requiredSpecialId[i].empty()) continue;
        const auto card = CardDatabase::GetCardByIdentificationName(c.requiredSpecialId[i]);
        // An id without a card is shown as it stands and counts 0, so its goal stays unmet. An
        // amount of 0 drops the goal even if an id is set.
        AddAmount(result, card ? Localized(card->locNameId) : c.requiredSpecialId[i], c.requiredSpecialAmount[i],
                  coaster && card ? CountPart(*coaster, *card) : 0);
    }
    return result;
}

int32_t ChallengeResult::CountMet() const { return static_cast<int32_t>(std::ranges::count_if(goals, &ChallengeGoal::isMet)); }

// isMeasured has to be asked first: with no goals in the list all_of is true, and so it would be
// for a row that asks for nothing.
bool ChallengeResult::IsMet() const { return isMeasured && std::ranges::all_of(goals, &ChallengeGoal::isMet); }

}  // namespace Kelvane::Orvo

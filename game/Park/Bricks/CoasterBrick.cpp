/*
 * Turns a measured lap and the cards built into a coaster into its ratings, storage, capacity and
 * number of trains. ComputeLayoutDependantStats keeps the lap and scores it against the limits of
 * the coaster type; UpdateBonusStats then adds the special pieces and the coaster's own card and
 * caches the sums that FindStat hands out. Another station or train feeds the same sums, so
 * changing one adds them up anew. Trains stay in the order they were added, and a task lets them
 * go one by one. A saved coaster needs its record first, then its track, then AllowSavedLength.
 */
#include "game/Park/Bricks/CoasterBrick.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/spline/Spline.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/CoasterBuilder/Track/CoasterDatabase.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/CoasterBuilder/Track/Train.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/HierarchyBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Entities/ParkEntitySaveData.h"

namespace Kelvane::Orvo {

// The call is made while static objects are initialised, which is what registers the kind; the
// bool only gives it a place to stand.
static const bool kind = BrickKinds::Add<CoasterBrick>();

// The base takes the pointer first and the member moves from it afterwards, since bases are
// initialised before members. The card must be a BaseCoasterData: for another kind the cast gives
// null, and UpdateBonusStats reads through it at once.
CoasterBrick::CoasterBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card)
    : Brick(entity, card), baseCoasterData(std::dynamic_pointer_cast<BaseCoasterData>(std::move(card))) {
    // Storage and capacity don't wait for a lap, so they are filled in here already.
    UpdateBonusStats();
}

// The task works on this brick's own members, so it must not outlive the brick.
void CoasterBrick::Dispose() { trainUnpausing.Stop(); }

// This is the station on the coaster's own card, also while a modifier stands in its place.
// GetCurrentStationID is the one that heeds the modifier.
const CoasterStationData* CoasterBrick::GetCoasterStationData() const { return baseCoasterData->station.get(); }
int32_t CoasterBrick::CurrentLength() const { return Entity().IsOpen() && track ? track->Length() : 0; }
// The larger of what the stat gives today and what AllowSavedLength granted. With a stat of 800
// and a saved open track of 950 the result is 950; once the stat reaches 1000 it is 1000.
int32_t CoasterBrick::MaxLength() const { return std::max(Entity().GetStatValue(StatEnum::MaxLength), allowedLength); }
void CoasterBrick::LoadDatafromSaveData(const ParkEntitySaveData& record) { wasOpen = record.isOpen; }
void CoasterBrick::TakenFromBox() { wasOpen = Entity().IsOpen(); }
// Call it after wasOpen was set and, for a coaster that was open, after the track was assigned,
// because its length is read here. For a closed one the allowance is 0 and the stat alone counts.
void CoasterBrick::AllowSavedLength() { allowedLength = wasOpen ? track->Length() : 0; }
int32_t CoasterBrick::GetNodesCount() const { return track ? track->PointCount() : 0; }

// The answers come from the cached sums, so the level passed in plays no part. An empty result
// means that this brick doesn't know the stat, which is not the same as a stat of 0.
std::optional<int32_t> CoasterBrick::FindStat(StatEnum stat, int32_t) const {
    switch (stat) {
        case StatEnum::Excitement:
            return total.excitement;
        case StatEnum::Intensity:
            return total.intensity;
        case StatEnum::Nausea:
            return total.nausea;
        case StatEnum::MaxCapacity:
            return maxCapacity;
        case StatEnum::Storage:
            return storage;
        default:
            return {};
    }
}

int32_t CoasterBrick::GetCoasterMaxDrawingLength(CoasterTypeEnum coasterType) {
    // These four types may be drawn three times as long as the others.
    const bool isTransport = coasterType == CoasterTypeEnum::Monorail || coasterType == CoasterTypeEnum::SafariTour ||
                             coasterType == CoasterTypeEnum::SpeedExpress || coasterType == CoasterTypeEnum::OldWestTransit;
    return isTransport ? 6000 : 2000;
}

FilterEnum CoasterBrick::GetCoasterTypeFromEntity(const ParkEntity& coasterEntity) {
    // The two enums are matched by the names of their members, so a filter must be spelled like
    // its coaster type to be found. Renaming one side alone turns the result into None.
    return engine::FindMember<FilterEnum>(engine::NameOf(coasterEntity.card->GetCoasterType())).value_or(FilterEnum::None);
}

// ---- Ratings

namespace {

enum class Level { Under, On, Over };
template <class Number>
Level Compare(Number value, Number target, Number threshold) {
    // The band includes both its ends: with a target of 40 and a threshold of 5, 35 and 45 are
    // still On, 34 is Under and 46 is Over. One Number is deduced from all three arguments, so
    // they must share a type, which is why Rate casts the inversions to float.
    return value < target - threshold ? Level::Under : value > target + threshold ? Level::Over : Level::On;
}

// The points of one rating for all that a lap was measured by.
int32_t Rate(const TrackLayoutParameters& lap, const CoasterLimitationData& aim, const CoasterSimulationEINValuesData& row) {
    const auto pick = [](Level level, int32_t under, int32_t on, int32_t over) {
        return level == Level::Under ? under : level == Level::Over ? over : on;
    };
    // The height is scaled down and made whole before it is compared: an average of 130 counts as
    // 13.
    const int32_t height = engine::RoundToInteger<int32_t>(lap.averageHeight / 10);
    // Eight measures each add one of their three values from the row, and none weighs more than
    // its values make it. Rows of 2, 5 and 1 for a measure add 5 when the lap is within its band.
    return pick(Compare(lap.length, aim.targetLength, aim.lengthThreshold), row.underAverageLength, row.onAverageLength,
                row.overAverageLength) +
           pick(Compare(lap.airTime, aim.targetAirTime, aim.airTimeThreshold), row.underAverageAirTime, row.onAverageAirTime,
                row.overAverageAirTime) +
           pick(Compare(lap.drops, aim.targetDrop, aim.dropThreshold), row.underAverageDrop, row.onAverageDrop, row.overAverageDrop) +
           pick(Compare(static_cast<float>(lap.inversions), aim.targetInversion, aim.inversionThreshold), row.underAverageInversion,
                row.onAverageInversion, row.overAverageInversion) +
           pick(Compare(lap.averageBanking, aim.targetBank, aim.bankThreshold), row.underAverageBank, row.onAverageBank,
                row.overAverageBank) +
           pick(Compare(height, aim.targetHeight, aim.heightThreshold), row.underAverageHeight, row.onAverageHeight,
                row.overAverageHeight) +
           pick(Compare(lap.averageSpeed, aim.targetSpeed, aim.speedThreshold), row.underAverageSpeed, row.onAverageSpeed,
                row.overAverageSpeed) +
           pick(Compare(lap.duration, aim.targetDuration, aim.durationThreshold), row.underAverageDuration, row.onAverageDuration,
                row.overAverageDuration);
}

}  // namespace

// An unfinished lap is stored too, but it earns no layout bonus, and UpdateBonusStats then leaves
// all ratings at 0.
void CoasterBrick::ComputeLayoutDependantStats(const TrackLayoutParameters& lap) {
    layout = lap;
    layoutBonus = {};
    const CoasterDatabase& database = *CoasterDatabase::Instance();
    if (lap.completed) {
        const CoasterLimitationData& aim = database.GetLimits(baseCoasterData->coasterType);
        // The rows of the database are taken by position: the first rates excitement, the second
        // intensity, the third nausea. Rows beyond these are passed over, and a missing row leaves
        // its rating at 0.
        int32_t* const ratings[] = {&layoutBonus.excitement, &layoutBonus.intensity, &layoutBonus.nausea};
        size_t i = 0;
        for (const CoasterSimulationEINValuesData& row : database.coasterEINValues)
            if (i < std::size(ratings)) *ratings[i++] = Rate(lap, aim, row);
        // One train may run on any finished lap, however short. Each further one needs its share
        // of the length: with 100 of track, a distance of 30 and at most 4 trains, 2 need 60 and 3
        // need 90, but 4 would need 120, so the count is 3.
        totalNumberOfTrains = 1;
        for (int32_t trains = 2; trains <= aim.maximumNumberTrains; ++trains)
            if (lap.length >= aim.minDistanceBetweenTrains * static_cast<float>(trains)) ++totalNumberOfTrains;
    }
    // This must come last, as the totals are built from the layout and the bonus set above.
    UpdateBonusStats();
}

// Everything is summed from the start each time, so calling it again never counts a card twice.
void CoasterBrick::UpdateBonusStats() {
    specialInsertBonus = {};
    if (track)
        for (const SpecialtyPiece& piece : track->Pieces()) {
            specialInsertBonus.excitement += CoasterPartStat(piece.Card(), StatEnum::Excitement);
            specialInsertBonus.intensity += CoasterPartStat(piece.Card(), StatEnum::Intensity);
            specialInsertBonus.nausea += CoasterPartStat(piece.Card(), StatEnum::Nausea);
        }
    total = {};
    // Only nausea is held at 0 or above; a poor layout can push excitement and intensity below it.
    if (layout.completed)
        total = {layoutBonus.excitement + specialInsertBonus.excitement + baseCoasterData->excitementTotal,
                 layoutBonus.intensity + specialInsertBonus.intensity + baseCoasterData->intensityTotal,
                 std::max(0, layoutBonus.nausea + specialInsertBonus.nausea + baseCoasterData->nauseaTotal)};
    // These two stand apart from the lap, so they hold for an unfinished track as well.
    storage = baseCoasterData->storageTotal + CoasterPartStat(stationModifier, StatEnum::StorageBonus);
    maxCapacity = baseCoasterData->maxCapacityTotal + CoasterPartStat(trainModifier, StatEnum::MaxCapacityBonus);
}

// Length and speed are rounded up, so 812.2 shows as 813, while height and air time go to the
// nearest whole number.
int32_t CoasterBrick::GetCoasterLength() const { return engine::CeilToInteger(layout.length); }
int32_t CoasterBrick::GetCoasterSpeed() const {
    return engine::CeilToInteger(TrackLayoutParameters::ToKilometresPerHour(layout.averageSpeed));
}
int32_t CoasterBrick::GetCoasterHeight() const { return engine::RoundToInteger(layout.maxHeight); }
int32_t CoasterBrick::GetCoasterAirTime() const { return engine::RoundToInteger(layout.airTime); }
int32_t CoasterBrick::GetCoasterDropTime() const { return layout.drops; }

// ---- Special pieces

int32_t CoasterBrick::GetNumberOfSpecialInserts() const { return track ? static_cast<int32_t>(track->Pieces().size()) : 0; }
// This is what the last lap measured, whereas the special inserts are counted on the track as it
// stands now.
int32_t CoasterBrick::GetNumberOfInversions() const { return layout.inversions; }
int32_t CoasterBrick::GetSpecialInsertPlacingNumber(const CoasterSpecialInsertData& insert) const {
    if (!track) return 0;
    // Pieces are compared by their identification name, so separate data objects of the same
    // insert count together.
    return static_cast<int32_t>(std::ranges::count_if(
        track->Pieces(), [&](const SpecialtyPiece& piece) { return piece.data.identificationName == insert.identificationName; }));
}

// ---- Its station and trains

void CoasterBrick::ShowStation() {
    if (ParkEntityComponent* const looks = Entity().GetComponent()) looks->ApplySkin(Entity().GetAppliedSkin().id);
}

void CoasterBrick::TellOfPart(const BaseCardData& part) const {
    // Parts that cost nothing to place don't count towards a mission.
    if (part.GetPlacingCost(false) != 0) part.DispatchMissionEvent(ObjectiveEnum::Place, 1);
}

bool CoasterBrick::ChangeStationModifier(const std::shared_ptr<BaseCardData>& stationData) {
    const auto modifier = std::dynamic_pointer_cast<CoasterStationModifierData>(stationData);
    // A failed cast alone can't tell "take it off" from "wrong kind of card". Null or a plain
    // station takes the modifier off; any other card that is no modifier is turned down and
    // changes nothing.
    const bool takesOff = !stationData || std::dynamic_pointer_cast<CoasterStationData>(stationData);
    if (modifier == stationModifier || (!modifier && !takesOff)) return false;
    stationModifier = modifier;
    UpdateBonusStats();
    ShowStation();
    if (modifier) TellOfPart(*modifier);
    return true;
}

bool CoasterBrick::ChangeTrainModifier(const std::shared_ptr<BaseCardData>& trainData) {
    const auto modifier = std::dynamic_pointer_cast<CoasterTrainModifierData>(trainData);
    const bool takesOff = !trainData || std::dynamic_pointer_cast<CoasterTrainData>(trainData);
    if (modifier == trainModifier || (!modifier && !takesOff)) return false;
    // Couple has to run before the sums, because the capacity is read from the train modifier it
    // sets.
    Couple(modifier);
    UpdateBonusStats();
    if (modifier) TellOfPart(*modifier);
    return true;
}

// Loading sends no mission event and doesn't add up the stats; the next UpdateBonusStats takes the
// part in, for example at the end of ComputeLayoutDependantStats.
void CoasterBrick::LoadStationModifier(const std::string& identificationName) {
    const auto modifier =
        std::dynamic_pointer_cast<CoasterStationModifierData>(CardDatabase::GetCardByIdentificationName(identificationName));
    if (std::exchange(stationModifier, modifier) != modifier) ShowStation();
}
void CoasterBrick::LoadTrainModifier(const std::string& identificationName) {
    Couple(std::dynamic_pointer_cast<CoasterTrainModifierData>(CardDatabase::GetCardByIdentificationName(identificationName)));
}
// The train brings what is on its card besides the seats.
void CoasterBrick::Couple(std::shared_ptr<CoasterTrainModifierData> train) {
    auto* const carrier = Entity().GetBrick<HierarchyBrick>();
    // The old card must be uninstalled while trainModifier still points to it; the next line lets
    // go of it.
    if (carrier && trainModifier) carrier->UninstallCard(trainModifier);
    trainModifier = std::move(train);
    if (carrier && trainModifier) carrier->InstallCard(trainModifier);
}

static bool IsLegendary(const BaseCardData* card) { return card && card->cardRarity == CardRarityEnum::Legendary; }
bool CoasterBrick::HasLegendaryStationModifier() const { return IsLegendary(stationModifier.get()); }
bool CoasterBrick::HasLegendaryTrainModifier() const { return IsLegendary(trainModifier.get()); }

// The modifier goes before the coaster's own part, and with neither the name is empty.
static std::string IdOf(const BaseCardData* modifier, const BaseCardData* own) {
    return modifier ? modifier->identificationName : own ? own->identificationName : "";
}
std::string CoasterBrick::GetCurrentStationID() const { return IdOf(stationModifier.get(), baseCoasterData->station.get()); }
std::string CoasterBrick::GetCurrentTrainID() const { return IdOf(trainModifier.get(), baseCoasterData->train.get()); }

void CoasterBrick::AddCoasterTrain(Train& train) { trains.emplace_back(&train); }
// The first train added is the main one. The result can be null even when the list isn't empty, if
// that train is gone.
Train* CoasterBrick::GetMainTrain() const { return trains.empty() ? nullptr : trains.front().Get(); }

void CoasterBrick::DeleteCoasterTrains() {
    // The task walks the list by index, so it is stopped before the trains go.
    trainUnpausing.Stop();
    for (const engine::Ref<Train>& train : trains)
        if (train) train->Host().Destroy();
    trains.clear();
}

void CoasterBrick::SetTrainPaused(bool isPaused, bool forceEnableTrain) {
    if (!isPaused && trainUnpausing.IsRunning()) return;  // begun anew, it would let the later trains wait while the first goes on
    trainUnpausing.Stop();
    // Pausing takes hold of all trains at once, but letting them go is spread over time by the
    // task.
    if (!isPaused) return (void)(trainUnpausing = engine::StartTask(UnpauseTrains()));
    for (const engine::Ref<Train>& train : trains)
        if (train) train->SetPaused(true, forceEnableTrain && train.Get() == GetMainTrain());
}

engine::Task<> CoasterBrick::UnpauseTrains() {
    for (size_t i = 0; i < trains.size(); ++i) {
        if (trains[i]) trains[i]->SetPaused(false);
        // With a lap of 60 seconds and room for 3 trains, they start 20 seconds apart. The wait
        // also follows the last train, so the task still counts as running for that long.
        co_await engine::Seconds(layout.duration / static_cast<float>(totalNumberOfTrains));
    }
}

}  // namespace Kelvane::Orvo

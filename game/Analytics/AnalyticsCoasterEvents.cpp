// What is reported of coasters.
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/CoasterBuilder/Track/SpecialtyPiece.h"
#include "game/CoasterBuilder/Views/CoasterEditEINResultsInfo.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Missions/ChallengeManager.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {
namespace {

// Adds the park context and the coaster's type behind the keys the caller gave, so those come
// first in the event. Both are written by index, so a caller's value under the same key is
// replaced. SystemManager and the coaster's baseCoasterData must be there by now.
AnalyticsPayload Describe(const CoasterBrick& coaster, AnalyticsPayload payload = {}) {
    payload["coasterParkContext"] = SystemManager::Instance()->CurrentGameStatus();
    payload["coasterType"] = coaster.baseCoasterData->identificationName;
    return payload;
}
// Puts the number of nodes before what Describe adds. It is read from the brick at the moment of
// the call, so around an edit it depends on when the caller reports.
AnalyticsPayload DescribeWithNodes(const CoasterBrick& coaster, AnalyticsPayload payload = {}) {
    payload["coasterNodesCount"] = coaster.GetNodesCount();
    return Describe(coaster, std::move(payload));
}

// Writes into the caller's payload rather than returning one. The stats are read from the entity
// now, not taken from an earlier measurement.
void AddRatings(const ParkEntity& coaster, AnalyticsPayload& payload) {
    payload["coasterIntensity"] = coaster.GetStatValue(StatEnum::Intensity);
    payload["coasterExcitement"] = coaster.GetStatValue(StatEnum::Excitement);
    payload["coasterNausea"] = coaster.GetStatValue(StatEnum::Nausea);
}
// The layout is a parameter because its callers have it from different places:
// CoasterEditorCompleted asks the brick, CoasterEditorValidateEdit takes it from the edit's
// results.
void AddLayout(const TrackLayoutParameters& layout, AnalyticsPayload& payload) {
    payload["coasterAvgHeight"] = layout.averageHeight;
    payload["coasterAvgSpeed"] = layout.averageSpeed;
    payload["coasterAvgBanking"] = layout.averageBanking;
    payload["coasterInversionsCount"] = layout.inversions;
}

}  // namespace

// Joins three sources: the brick for train, station and nodes, its entity for the ratings, and
// ChallengeManager for the challenge.
void AnalyticsEvent::CoasterEditorStartEdit(const CoasterBrick& coasterBrick) {
    AnalyticsPayload payload = DescribeWithNodes(
        coasterBrick, {{"coasterTrainID", coasterBrick.GetCurrentTrainID()}, {"coasterStationID", coasterBrick.GetCurrentStationID()}});
    AddRatings(coasterBrick.Entity(), payload);
    const ChallengeManager* const challenges = ChallengeManager::Instance();
    // A manager without a current challenge id counts as no challenge. Both keys are still sent
    // then, with the text None, so the event has the same keys either way.
    const bool hasChallenge = challenges && !challenges->CurrentChallengeId().empty();
    payload["coasterChallengeStatus"] = hasChallenge ? engine::ToText(challenges->State()) : "None";
    payload["coasterChallengeID"] = hasChallenge ? challenges->CurrentChallengeId() : "None";
    AnalyticsWrapper::SendEvent("coasterEditorStartEdit", std::move(payload));
}
// Starts from the entity, which has the ratings, and gets nodes, inserts and layout from its
// brick. An entity without a CoasterBrick sends no event.
void AnalyticsEvent::CoasterEditorCompleted(const ParkEntity& coasterEntity) {
    const auto* const brick = coasterEntity.GetBrick<CoasterBrick>();
    if (!brick) return;
    AnalyticsPayload payload = DescribeWithNodes(*brick, {{"numberOfSpecialInsert", brick->GetNumberOfSpecialInserts()}});
    AddRatings(coasterEntity, payload);
    AddLayout(brick->GetLayout(), payload);
    AnalyticsWrapper::SendEvent("coasterCompleted", std::move(payload));
}
// Sends old and new ratings under different keys: the previous ones come from the results, the
// present ones from the entity. With intensity.previous 40 and a present stat of 55,
// coasterPreviousIntensity is 40 and coasterIntensity 55. The entity must hold its new ratings
// before this is called, or the two would not differ.
void AnalyticsEvent::CoasterEditorValidateEdit(const CoasterEditEINResultsInfo& coasterStats) {
    // The results must be those of an entity with a CoasterBrick, for the brick is used at once.
    const CoasterBrick& brick = *coasterStats.coaster->GetBrick<CoasterBrick>();
    AnalyticsPayload payload = DescribeWithNodes(brick, {{"coasterPreviousIntensity", coasterStats.intensity.previous},
                                                         {"coasterPreviousExcitement", coasterStats.excitement.previous},
                                                         {"coasterPreviousNausea", coasterStats.nausea.previous},
                                                         {"numberOfSpecialInsert", coasterStats.specialInsertsCount}});
    AddRatings(*coasterStats.coaster, payload);
    AddLayout(coasterStats.layout, payload);
    AnalyticsWrapper::SendEvent("coasterEditorValidateEdit", std::move(payload));
}

// The index goes out as given. The node count beside it lets a reader tell index 3 of 5 from index
// 3 of 50.
void AnalyticsEvent::CoasterEditorNodeSelected(const CoasterBrick& coasterBrick, int32_t nodeIndex) {
    AnalyticsWrapper::SendEvent("coasterEditorNodeSelected", DescribeWithNodes(coasterBrick, {{"coasterNodeIndex", nodeIndex}}));
}
// No count from before the edit is sent, so coasterNodesCount includes the node only if this is
// called before it is taken out.
void AnalyticsEvent::CoasterEditorRemoveNode(const CoasterBrick& coasterBrick, int32_t nodeIndex) {
    AnalyticsWrapper::SendEvent("coasterEditorRemoveNode", DescribeWithNodes(coasterBrick, {{"coasterNodeIndex", nodeIndex}}));
}
// Carries two counts: the caller's from before the edit and the brick's own at this moment. Called
// after one of 12 nodes is gone, it tells 12 and 11.
void AnalyticsEvent::CoasterEditorRemoveLastNode(const CoasterBrick& coasterBrick, int32_t previousNodesCount, std::string_view nodeID) {
    AnalyticsWrapper::SendEvent(
        "coasterEditorRemoveLastNode",
        DescribeWithNodes(coasterBrick, {{"coasterNodesCountBeforeEdit", previousNodesCount}, {"coasterNodeID", nodeID}}));
}
// Uses Describe and not DescribeWithNodes, so the only count sent is the one the caller noted
// before the deletion.
void AnalyticsEvent::CoasterEditorDeleteTracks(const CoasterBrick& coasterBrick, int32_t nodesCountBeforeEdit) {
    AnalyticsWrapper::SendEvent("coasterEditorDeleteTracks",
                                Describe(coasterBrick, {{"coasterNodesCountBeforeEdit", nodesCountBeforeEdit}}));
}

void AnalyticsEvent::CoasterEditorAddSpecialButtonClicked(const CoasterBrick& coasterBrick) {
    AnalyticsWrapper::SendEvent("coasterEditorAddSpecialButtonClicked", DescribeWithNodes(coasterBrick));
}
// Index and id are both read from the piece, so it must have its start index by the time this is
// called.
void AnalyticsEvent::CoasterEditorAddSpecialConfirmed(const CoasterBrick& coasterBrick, const SpecialtyPiece& specialtyPiece) {
    AnalyticsWrapper::SendEvent("coasterEditorAddSpecialConfirmed",
                                DescribeWithNodes(coasterBrick, {{"coasterNodeIndex", specialtyPiece.StartIndex()},
                                                                 {"coasterSpecialInsertID", specialtyPiece.data.identificationName}}));
}
// The piece is read here, so it must still exist: report the removal before destroying it. The
// caller gives the earlier count, as the brick only knows its present one.
void AnalyticsEvent::CoasterEditorRemoveSpecial(const CoasterBrick& coasterBrick, const SpecialtyPiece& specialtyPiece,
                                                int32_t nodesCountBeforeEdit) {
    AnalyticsWrapper::SendEvent("coasterEditorRemoveSpecial",
                                DescribeWithNodes(coasterBrick, {{"coasterNodeIndex", specialtyPiece.StartIndex()},
                                                                 {"coasterSpecialInsertID", specialtyPiece.data.identificationName},
                                                                 {"coasterNodesCountBeforeEdit", nodesCountBeforeEdit}}));
}

void AnalyticsEvent::CoasterEditorChangeTrainButtonClicked(const CoasterBrick& coasterBrick) {
    AnalyticsWrapper::SendEvent("coasterEditorChangeTrainButtonClicked",
                                Describe(coasterBrick, {{"coasterTrainID", coasterBrick.GetCurrentTrainID()}}));
}
// The new id is read from the brick, so call this once the brick has the new train, or both keys
// tell the same id. The old id must be kept by the caller in text that the change leaves alone;
// the payload copies it.
void AnalyticsEvent::CoasterEditorChangeTrainConfirmed(const CoasterBrick& coasterBrick, std::string_view previousTrainID) {
    AnalyticsWrapper::SendEvent(
        "coasterEditorChangeTrainConfirmed",
        Describe(coasterBrick, {{"coasterTrainID", coasterBrick.GetCurrentTrainID()}, {"previousCoasterTrainID", previousTrainID}}));
}
void AnalyticsEvent::CoasterEditorChangeStationButtonClicked(const CoasterBrick& coasterBrick) {
    AnalyticsWrapper::SendEvent("coasterEditorChangeStationButtonClicked",
                                Describe(coasterBrick, {{"coasterStationID", coasterBrick.GetCurrentStationID()}}));
}
// Needs the same order as the train: the brick gets its new station first, then this is called
// with the id from before. Going from A to B tells coasterStationID B and previousCoasterStationID
// A.
void AnalyticsEvent::CoasterEditorChangeStationConfirmed(const CoasterBrick& coasterBrick, std::string_view previousStationID) {
    AnalyticsWrapper::SendEvent("coasterEditorChangeStationConfirmed",
                                Describe(coasterBrick, {{"coasterStationID", coasterBrick.GetCurrentStationID()},
                                                        {"previousCoasterStationID", previousStationID}}));
}

}  // namespace Kelvane::Orvo

/*
 * Checks the track editor by rules instead of fixed results. A seeded player makes random edits
 * through the editor, and after each one the whole track is measured against the limits, the
 * station, its own bends and the land. Once the undo list is full everything is undone and must
 * equal the state at the start of the round, number for number; the edited state is then put back
 * and the next round goes on from it. A second test tries a loop and a removal on the nodes of a
 * plain oval, restoring it in between.
 */
#include "game/CoasterBuilder/Editor/TrackEditor.h"

#include <random>

#include "engine/core/Numbers.h"
#include "engine/spline/Spline.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "tests/game/CoasterBuilder/CoasterTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::Vector3;

// All that building can change, to the last digit.
std::vector<float> NumbersOf(const CoasterTrack::State& state) {
    // Flags, kinds and indices become floats too, so that two states can be compared as plain
    // vectors. A point or piece too many shows as a difference in length.
    std::vector<float> numbers{static_cast<float>(state.isClosed)};
    const auto add = [&](const Vector3& v) { numbers.insert(numbers.end(), {v.x, v.y, v.z}); };
    for (const engine::SplinePoint& point : state.points) {
        add(point.position);
        add(point.normal);
        numbers.push_back(static_cast<float>(KindOf(point)));
    }
    for (const SpecialtyPiece& piece : state.pieces.Pieces()) {
        add(piece.data.orientation);
        numbers.insert(numbers.end(),
                       {static_cast<float>(piece.StartIndex()), static_cast<float>(piece.data.isMirrored), piece.data.manualRotation});
    }
    return numbers;
}

// A player who has no plan, but fingers.
class Scribbler {
public:
    // Keeps the special pieces made for this type of coaster; the list may stay empty. The same
    // seed gives the same edits with the same standard library, as the distributions may differ
    // between libraries.
    Scribbler(TrackEditor& editor, unsigned seed) : editor(editor), random(seed) {
        for (const auto& card : CardDatabase::Catalogue().coasterSpecialInsertDatabase)
            if (card->coasterType == editor.Limits().coasterType) cards.push_back(card);
    }

    std::string Scribble() {
        // Sixteen equally likely numbers weigh the edits: four of them (12 to 15) drag a
        // selection, three pull the end to a random place, two try a special piece and the others
        // have one each.
        switch (Number(0, 15)) {
            case 0:
                editor.CancelNodeSelection();
                return "select nothing";
            case 1:
                editor.RemoveNode();
                return "remove";
            case 2:
                editor.UndoLastAction();
                return "undo";
            case 3:
                editor.ToggleInfluenceType();
                return "reach";
            case 4:
                // The second number is drawn only for tracks that may not rise, which are then
                // flattened about half the time and mirrored otherwise.
                if (editor.Limits().OnlyFalls() && Number(0, 1)) return editor.FlattenTrack(), "flatten";
                return editor.MirrorTrack() ? "mirror the track" : "no room to mirror the track";
            case 5:
            case 6:
                Select();
                // A piece needs a selected node other than the first. The text comes back either
                // way, so the log names the attempt and not its success.
                if (!cards.empty() && editor.ControlSuperNode() && editor.GetNodeSelectionContext() != NodeSelectionContext::firstNode)
                    editor.AddSpecialInsert(cards[static_cast<size_t>(Number(0, static_cast<int>(cards.size()) - 1))]);
                return "special piece";
            case 7:
                if (editor.SpecialtyPieceUnderEdition()) editor.MirrorSpecialPiece();
                return "mirror";
            case 8:
                // Pulls the end to the station, which gives the track a chance to close.
                return DragEnd(editor.Track().Points().front().position);
            case 9:
            case 10:
            case 11:
                // The selection merely supplies a starting place, up to 90 away on each axis;
                // DragEnd then selects the end itself. Select returns a place in any case, so it
                // can be dereferenced.
                return DragEnd(*Select() + Vector3(Number(-90, 90), 0, Number(-90, 90)));
            default:
                return Drag(static_cast<NodeEditionType>(Number(1, 3)));
        }
    }

private:
    float Share() { return std::uniform_real_distribution<float>(-1, 1)(random); }
    int Number(int least, int most) { return std::uniform_int_distribution(least, most)(random); }

    std::optional<Vector3> Select() {
        const std::vector<SpecialtyPiece>& pieces = editor.Track().Pieces();
        // If there are pieces, one time in three one of them is chosen. Otherwise random indices
        // are tried up to 20 times, and as the upper bound is included, the index just past the
        // last point is offered as well.
        if (!pieces.empty() && Number(0, 2) == 0)
            editor.SelectSpecialtyPiece(pieces[static_cast<size_t>(Number(0, static_cast<int>(pieces.size()) - 1))]);
        else
            for (int tries = 0; tries < 20 && !editor.SelectNode(Number(0, editor.Track().PointCount())); ++tries) {
            }
        // After 20 misses the end of the track is taken, and if that gives no place either, the
        // origin is returned.
        if (!editor.SelectedPlace()) editor.SelectLastSuperNode();
        return editor.SelectedPlace() ? editor.SelectedPlace() : Vector3(0);
    }
    std::string DragEnd(Vector3 place) {
        editor.SelectLastSuperNode();
        // The last super node may not be selectable, and without it there is no place to start
        // from.
        if (!editor.ControlSuperNode()) return "no end";
        editor.StartEdition(NodeEditionType::NodePosition);
        const Vector3 begin = *editor.SelectedPlace();
        for (int i = 1; i <= 8; ++i) editor.CoasterEditorDrag(engine::Lerp(begin, place, static_cast<float>(i) / 8));
        editor.FinishEdition();
        return "drag the end";
    }
    std::string Drag(NodeEditionType type) {
        Select();
        editor.StartEdition(type);
        // One direction is drawn for the whole drag and repeated one to ten times, so a node is
        // asked to move by at most 90 along an axis.
        const Vector3 way(Share() * 9, Share() * 9, Share() * 9);
        for (int i = Number(1, 10); i > 0; --i) {
            if (type == NodeEditionType::NodePosition) editor.MoveSelection({way.x, 0, way.z});
            if (type == NodeEditionType::NodeHeight) editor.ChangeTrackHeight(way.y);
            // A node banks the track, while a selected piece is turned instead. The cast gives
            // both branches the type void, as the conditional operator needs here.
            if (type == NodeEditionType::NodeAngle)
                editor.ControlSuperNode() ? (void)editor.BankTrack(way.x) : editor.ChangeSpecialInsertRotation(way.x);
        }
        editor.FinishEdition();
        return std::string(type == NodeEditionType::NodePosition ? "move"
                           : type == NodeEditionType::NodeHeight ? "raise"
                                                                 : "turn") +
               (editor.SpecialtyPieceUnderEdition() ? " a piece" : " a node");
    }

    TrackEditor& editor;
    std::vector<std::shared_ptr<CoasterSpecialInsertData>> cards;
    std::mt19937 random;
};

class TrackEditorTest : public CoasterTest, public testing::WithParamInterface<std::pair<const char*, unsigned>> {
protected:
    // What no edit may touch, and where the track may be.
    static std::string FaultOf(const CoasterTrack::State& start) {
        // Returns the first fault as text, or an empty string if none is found. The state's own
        // check comes first, since what follows relies on its points.
        const CoasterTrack::State state = Track().Track().GetState();
        const TrackLimits& limits = Track().Limits();
        if (const std::string fault = state.FindFault(); !fault.empty()) return fault;
        for (size_t i = 0; i < CoasterTrack::NON_EDITABLE_NODES_INDEX; ++i)
            if (state.points[i].position != start.points[i].position) return "the station has moved";
        for (size_t i = CoasterTrack::NON_EDITABLE_NODES_INDEX; i < state.points.size(); ++i) {
            const float height = state.points[i].position.y;
            // Compares each point with the one before it, beginning two behind the fixed ones. The
            // tolerance forgives rounding: after a height of 10, 10.005 passes and 10.02 does not.
            if (limits.OnlyFalls() && i > CoasterTrack::NON_EDITABLE_NODES_INDEX + 1 && height > state.points[i - 1].position.y + 0.01f)
                return "water runs uphill at point " + engine::ToText(i);
            if (height < limits.minTrackHeight - 0.01f || height > limits.maxTrackHeight + 0.01f)
                return "point " + engine::ToText(i) + " is too high or too low: " + engine::ToText(height);
        }
        if (Track().Track().Length() > limits.maxDrawingLength) return "it is too long";
        return FaultOnItsWay(state);
    }
    static std::string FaultOnItsWay(const CoasterTrack::State& state) {
        const engine::Spline& curve = Track().Track().Curve();
        // The station is the stretch from point 0 to point 3, and ahead is its direction with
        // length 1.
        const Vector3 gate = state.points[0].position, station = state.points[3].position - gate, ahead = engine::Normalized(station);
        // Starts where the station ends and looks every 0.5 along the curve. Stops 2 before the
        // end, because the bend check needs a sample that far ahead.
        for (float way = curve.AtPoint(3).distance; way + 2 < curve.Length(); way += 0.5f) {
            const engine::SplineSample at = curve.At(way);
            // Splits the way from the gate into a part along the station and a part beside it. If
            // the station runs along z and is 40 long, a point at (5, 3, 20) from the gate has a
            // share of 0.5 and lies 5 aside, which is a fault below a height of 25.
            const Vector3 from = at.position - gate, aside = from - ahead * glm::dot(from, ahead);
            const float share = glm::dot(from, ahead) / glm::length(station);
            const auto is = [&](const char* fault) { return "after " + engine::ToText(way) + " it " + fault; };
            if (engine::AngleBetween(at.direction, curve.At(way + 2).direction) > 90) return is("turns back on itself");
            // A tenth at either end is let off, since the track has to leave and enter the station
            // there.
            if (share > 0.1f && share < 0.9f && std::hypot(aside.x, aside.z) < 9 && at.position.y < 25)
                return is("runs through the station");
            const WorldBlock* const tile = World::Instance()->GetBlockAtPosition(at.position);
            if (!tile || tile->IsLocked()) return is("runs over others' land");
        }
        return "";
    }
};

// The coaster, and the seed.
INSTANTIATE_TEST_SUITE_P(All, TrackEditorTest,
                         testing::Values(std::pair("Metallic_BYO", 1u), std::pair("Wooden_BYO", 209u), std::pair("Aquatube_BYO", 5u)),
                         [](const auto& info) { return std::string(info.param.first, std::string_view(info.param.first).find('_')); });

TEST_P(TrackEditorTest, FiveHundredRandomEditsLeaveATrackSoundAndAreAllTakenBack) {
    const std::string card = GetParam().first;
    OpenPark();
    // This coaster is built in the water park, which is reached through the hub.
    if (card == "Aquatube_BYO") {
        GoToHub();
        OpenFromHub(GameStatusEnum::WaterPark);
    }
    AllowErrors();
    LookAt({32, 20});
    OpenBuilder(card);
    CoasterTrack& track = *Coaster().track;
    const CoasterTrack::State start = track.GetState();
    // SEED in the environment replaces the seed of all three coasters, to repeat a run or try
    // another. Text that is no number counts as 0.
    const char* const seed = getenv("SEED");
    Scribbler player(Track(), seed ? static_cast<unsigned>(atoi(seed)) : GetParam().second);
    std::vector<float> roundStart = NumbersOf(start);
    std::string edits;
    size_t most = 0, pieces = 0;
    for (int i = 0; i < 500; ++i) {
        edits += "\n" + engine::ToText(i) + " " + player.Scribble();
        // Checked after each edit, so the test stops at the one that did the damage, and the log
        // lists all that led to it.
        ASSERT_EQ(FaultOf(start), "") << edits;
        most = std::max(most, track.Points().size());
        pieces = std::max(pieces, track.Pieces().size());
        // A round ends as soon as the undo list is full, as later edits could push the oldest out
        // and the way back to the round's start would be lost. The last edit ends its round too,
        // however short.
        if (Track().GetNumberOfActions() < UndoManager::MAX_ACTIONS && i < 499) continue;
        // As many as are kept. What was undone is put back, and the next round begins there.
        const CoasterTrack::State last = track.GetState();
        while (Track().GetNumberOfActions()) Track().UndoLastAction();
        // Must match exactly, without tolerance: undoing restores a state and does not merely come
        // near it.
        ASSERT_EQ(NumbersOf(track.GetState()), roundStart) << edits;
        track.SetState(last);
        roundStart = NumbersOf(last);
    }
    // Shows that the edits really built something: a track that stayed short or had no pieces
    // would pass the checks above too easily.
    EXPECT_GT(most, 30u);
    EXPECT_TRUE(pieces > 1 || card == "Aquatube_BYO") << "there are none for it";
}

// On a plain oval, from behind the first node to before the last.
TEST_F(CoasterTest, SpecialPiecesFindRoomAndNodesCanGoNearlyEverywhere) {
    OpenPark();
    LookAt({32, 20});
    OpenBuilder("Metallic_BYO");
    LayTrack();
    // Kept to be put back after each attempt, so that all nodes are tried on the same track.
    const CoasterTrack::State oval = Track().Track().GetState();
    const auto loop = CardDatabase::GetSpecialtyPieceData("Metallic_Loop");
    int32_t nodes = 0, loops = 0, removed = 0;
    for (int32_t node = CoasterTrack::NON_EDITABLE_NODES_INDEX + 2; node + 1 < static_cast<int32_t>(oval.points.size()); ++node) {
        // Indices that cannot be selected as a node are passed over and not counted.
        if (!Track().SelectNode(node)) continue;
        ++nodes;
        loops += Track().AddSpecialInsert(loop);
        Coaster().track->SetState(oval);
        // Selected again on the restored oval, since the loop has changed the track in the
        // meantime.
        Track().SelectNode(node);
        // Read before the removal, while the node is still there.
        removed += Track().GetNodeSelectionContext() == NodeSelectionContext::removableNode;
        Track().RemoveNode();
        EXPECT_LT(Track().Track().PointCount(), static_cast<int32_t>(oval.points.size())) << node;
        Coaster().track->SetState(oval);
    }
    // Without this lower bound the two comparisons below would also hold if no node could be
    // selected, with 0 on both sides.
    EXPECT_GT(nodes, 8);
    EXPECT_EQ(loops, nodes);
    EXPECT_EQ(removed, nodes);
}

}  // namespace
}  // namespace Kelvane::Orvo

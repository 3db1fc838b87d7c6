#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/spline/SplinePoint.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/CoasterBuilder/Track/SpecialtyPiecesContainer.h"

namespace engine {
class Spline;
}

namespace Kelvane::Orvo {

class TrackMeshCombiner;
struct BlueprintCoasterData;

// What a point of a track is for. Its colour says so, in all files too.
enum class TrackPointKind : int32_t {
    Node,            // the player's own, with a post below it
    Vertebra,        // between two of those; it finds its place by itself
    Special,         // of a special piece
    SpecialSelector  // the one by which a special piece is taken
};
TrackPointKind KindOf(const engine::SplinePoint& point);
inline bool IsOfPiece(TrackPointKind kind) { return kind == TrackPointKind::Special || kind == TrackPointKind::SpecialSelector; }
void SetKind(engine::SplinePoint& point, TrackPointKind kind);

// The track of one coaster: a curve and the special pieces in it. It sits on the track's own object, beside the curve and what shows it,
// and moves with the coaster. Places are those in the world, nodes are told by the index of their point.
class CoasterTrack final : public engine::Component {
public:
    REFLECTED;
    static CoasterTrack& Create(engine::SceneObject& parent, CoasterTypeEnum coasterType);  // without points
    static constexpr int32_t NON_EDITABLE_NODES_INDEX = 4;                                  // so many points belong to the station

    // All that building can change. Setting a former state undoes what came after it.
    struct State {
        std::vector<engine::SplinePoint> points;  // of a closed track, the last is the first once more
        SpecialtyPiecesContainer pieces;
        bool isClosed = false;

        // Whether it can be built on. Empty: yes; else the first thing that is wrong.
        std::string FindFault() const;
        // Old files, and pieces that the game knows no more, may break the order of the points.
        // What belongs to no piece becomes the player's.
        void Mend();
    };
    State GetState() const;
    void SetState(const State& state);

    // None: the track is the player's own. Until one on trial is accepted or taken back, the coaster's file keeps the track before it.
    std::shared_ptr<BlueprintCoasterData> blueprintOnTrial;

    engine::Spline& Curve() const { return *curve; }
    TrackMeshCombiner& Meshes() const { return *meshes; }
    SpecialtyPiecesContainer& Container() { return pieces; }
    const std::vector<SpecialtyPiece>& Pieces() const { return pieces.Pieces(); }

    const std::vector<engine::SplinePoint>& Points() const;  // until the next change
    int32_t PointCount() const { return static_cast<int32_t>(Points().size()); }
    TrackPointKind KindAt(int32_t point) const { return KindOf(Points().at(static_cast<size_t>(point))); }
    bool IsClosed() const;
    int32_t Length() const;                                                                   // rounded up, as all limits count it
    bool IsFinished(int32_t maxLength) const { return IsClosed() && Length() <= maxLength; }  // so that guests may ride

private:
    engine::Spline* curve = nullptr;  // both on the same object
    TrackMeshCombiner* meshes = nullptr;
    SpecialtyPiecesContainer pieces;
};

}  // namespace Kelvane::Orvo

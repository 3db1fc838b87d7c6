#pragma once
#include <cstdint>

#include "engine/core/Vectors.h"
#include "game/CoasterBuilder/Editor/CoasterEditorTypes.h"
#include "game/CoasterBuilder/Editor/TrackLimits.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"

namespace Kelvane::Orvo {

// The node that the player has selected, and the nodes beside it, which may follow half as far. It keeps the stretches around it neither
// too long nor too short.
class CoasterSuperNode {
public:
    CoasterSuperNode(CoasterTrack& track, const TrackLimits& limits, int32_t mainNodeIndex, InfluenceType influenceType);
    static bool IsEditableNode(int32_t index) { return index >= CoasterTrack::NON_EDITABLE_NODES_INDEX; }
    // Where a node may stand that is dropped there: nine places to a tile.
    static engine::Vector3 SnapToCoasterGrid(const CoasterTrack& track, const engine::Vector3& place);

    int32_t MainNodeIndex() const { return mainNodeIndex; }  // moves along when nodes come and go before it
    engine::Vector3 Position() const;
    float TwistAngle() const;  // its banking
    void ReassignSuperNode(int32_t index) { mainNodeIndex = index; }

    // False: not done, since it would come too near to the station or a piece, or onto others' land.
    bool Move(const engine::Vector3& direction);
    NodeHeightChangeResult ChangeHeight(float heightToChange);
    int32_t Rotate(float degrees);                                                      // -1 or 1 at the limit of its banking
    void SnapNodes();                                                                   // into the middle of their part of a tile
    void AddNodesFromLayout(float minDistanceFromNode, bool checkLow, bool checkHigh);  // on stretches longer than that

    InfluenceType influenceType;

private:
    struct HeightBand {
        float min = 0, max = 0;
    };
    int32_t Beside(int32_t index, int32_t way) const;  // the next that is no vertebra
    int32_t Neighbor(int32_t way) const;               // that follows it, or -1
    HeightBand HeightsOf(int32_t index) const;         // between which it may stand
    void MoveNode(int32_t index, const engine::Vector3& distance);
    bool Twist(int32_t index, float degrees);  // false: it can't lean further
    bool KeepDistance(int32_t way, const engine::Vector3& movement);
    void FillStretch(int32_t way, float distance);

    engine::Ref<CoasterTrack> track;
    TrackLimits limits;
    int32_t mainNodeIndex;
};

}  // namespace Kelvane::Orvo

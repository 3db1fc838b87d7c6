#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Vectors.h"
#include "game/CoasterBuilder/Editor/CoasterEditorTypes.h"
#include "game/CoasterBuilder/Editor/TrackLimits.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"

namespace Kelvane::Orvo {

// The node that the player has selected, and the nodes beside it, which may follow half as far. It keeps the stretches around it neither too
// long nor too short.
class CoasterSuperNode {
public:
    CoasterSuperNode(CoasterTrack& track, const TrackLimits& limits, int32_t mainNodeIndex, InfluenceType influenceType);
    static bool IsEditableNode(int32_t index) { return index >= CoasterTrack::NON_EDITABLE_NODES_INDEX; }

    int32_t MainNodeIndex() const { return mainNodeIndex; }  // moves along when nodes come and go before it
    engine::Vector3 Position() const;
    float TwistAngle() const;  // its banking
    void ReassignSuperNode(int32_t index);

    // False: not done, since it would come too near to the station or a piece, or onto others' land.
    bool Move(const engine::Vector3& direction);
    NodeHeightChangeResult ChangeHeight(float heightToChange);
    int32_t Rotate(float degrees);                                                      // -1 or 1 at the limit of its banking
    void SnapNodes();                                                                   // into the middle of their tiles
    void AddNodesFromLayout(float minDistanceFromNode, bool checkLow, bool checkHigh);  // on stretches longer than that

    InfluenceType influenceType;

private:
    // A node that is to be added or removed.
    struct MovingNodesAroundParam {
        engine::SplinePoint newPoint;
        bool adding = false;
        int32_t pointIndex = 0;
        bool lower = false;  // before the main node
    };
    struct HeightBand {
        float min = 0, max = 0;
    };
    void MapNodes();  // finds its neighbours and between which heights each may stand
    bool CanMove(const engine::Vector3& previousPosition) const;
    bool VerifySeparationBetweenMainNodeAndNeighbors(const engine::Vector3& previousPosition);
    void ApplyTrackModification(const std::vector<MovingNodesAroundParam>& changes);

    engine::Ref<CoasterTrack> track;
    TrackLimits limits;
    int32_t mainNodeIndex, neighborLow = -1, neighborHigh = -1;  // -1: a special piece or the station is there
    HeightBand mainBand, lowBand, highBand;
};

}  // namespace Kelvane::Orvo

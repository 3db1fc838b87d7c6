#pragma once
#include <cstdint>

#include "engine/spline/SplinePoint.h"

namespace engine {
class Spline;
}

namespace Kelvane::Orvo {

class CoasterTrack;
class SpecialtyPiece;
class SpecialtyPiecesContainer;

// What is done with single nodes of a track, and asked about them.
namespace CoasterTools {

// The special pieces behind it move along.
void InsertNode(CoasterTrack& track, int32_t index, const engine::SplinePoint& newPoint);
void RemoveNode(CoasterTrack& track, int32_t index);  // not one of the station's

// Between two points that are no vertebrae, with at most one between them. Longer than `distance`, the stretch gets nodes and vertebrae,
// which take turns; two pieces have a node between them. Tells how many came.
int32_t FillStretch(CoasterTrack& track, int32_t low, int32_t high, float distance);

const SpecialtyPiece* GetSpecialtyPieceContainingIndex(int32_t index, const SpecialtyPiecesContainer& pieces);  // or none
int32_t FindIndexOutSpecialtyPieces(int32_t index, const SpecialtyPiecesContainer& pieces, bool backward);      // -1 or the end at the ends

engine::Vector3 ComputeTangentVectorInNode(const engine::Spline& curve, int32_t index);
// How far a track that runs along `forward` leans to a side with this normal, in degrees.
float ComputeAngleOfPoint(const engine::Vector3& currentNormal, const engine::Vector3& forward);
bool VerifyIfPointsDistanceIsBelowMin(const engine::Spline& curve, int32_t pointA, int32_t pointB, float lengthMin);
bool VerifyIfPointsDistanceIsBelowMin(const engine::Spline& curve, int32_t pointA, int32_t pointB, float verticalLength,
                                      float lateralLength);

}  // namespace CoasterTools

}  // namespace Kelvane::Orvo

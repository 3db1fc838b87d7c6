#pragma once
#include "engine/core/Vectors.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

class ParkEntity;

// From places in the open park's world to tiles and back. The height of a place is ignored, and 0 in the answers.
namespace ParkUtils {

Point WorldToLocalOffset();  // the tile at the world's origin
Point CalculateGridPoint(const engine::Vector3& position);
Point CalculateGridPoint(const ParkEntity& entity);  // its lowest tile, from where it is in the hand and not from where it was put down
engine::Vector3 CalculatePosition(Point gridPosition, Point size);     // the centre of that many tiles
engine::Vector3 GetPositionOnWorld(Point bottomLeft, Point topRight);  // the middle of a rectangle of tiles

}  // namespace ParkUtils

}  // namespace Kelvane::Orvo

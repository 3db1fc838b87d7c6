/*
 * Reads a special piece from its JSON file and makes spline points of its parallel lists. The
 * folder depends on the kind of park being played, so one name can lead to two different files.
 * The list of positions sets the number of points.
 */
#include "game/CoasterBuilder/Track/SpecialtyPiecePoints.h"

#include <algorithm>

#include "engine/resources/Assets.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

REFLECT(SpecialtyPiecePoints, points_position, points_tanget, points_tangent2, points_normal, points_color, points_size, points_type,
        isClosed, filename, name, description, type)

std::shared_ptr<const SpecialtyPiecePoints> SpecialtyPiecePoints::Load(const std::string& name) {
    const std::string folder = SystemManager::IsPlayingWaterPark() ? "CoasterWater" : "Coaster";
    const auto text = engine::Assets::ReadFile(folder + "/SpecialtyPieces/" + name + ".json");
    const auto points = std::make_shared<SpecialtyPiecePoints>();
    // Null for a file that is missing, can't be read or has no positions. SpecialtyPiece relies on
    // this when it takes the first point without asking.
    return text && engine::ReadRecord(*text, *points) && !points->points_position.empty() ? points : nullptr;
}

std::vector<engine::SplinePoint> SpecialtyPiecePoints::GetSplinePoints(bool inverted) const {
    std::vector<engine::SplinePoint> points;
    // The other lists may be shorter than that of the positions: with 5 positions and 3 sizes, the
    // last two points get size 1.
    const auto at = [](const auto& list, size_t i, auto otherwise) { return i < list.size() ? list[i] : otherwise; };
    for (size_t i = 0; i < points_position.size(); ++i)
        points.push_back({.type = static_cast<engine::SplinePointType>(at(points_type, i, 0)),
                          .position = points_position[i],
                          .color = at(points_color, i, engine::Color::WHITE),
                          .normal = engine::Normalized(at(points_normal, i, engine::UP)),
                          .size = at(points_size, i, 1.f),
                          .tangent = at(points_tanget, i, engine::Vector3(0)),
                          .tangent2 = at(points_tangent2, i, engine::Vector3(0))});
    // Only the order changes; each point keeps its own values.
    if (inverted) std::ranges::reverse(points);
    return points;
}

}  // namespace Kelvane::Orvo

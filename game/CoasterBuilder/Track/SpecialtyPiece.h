#pragma once
#include <memory>
#include <vector>

#include "game/CoasterBuilder/Editor/CoasterEditorTypes.h"
#include "game/CoasterBuilder/Track/SpecialtyPiecePoints.h"
#include "game/CoasterBuilder/Track/SpecialtyPieceTypes.h"

namespace engine {
class Spline;
}

namespace Kelvane::Orvo {

struct CoasterSpecialInsertData;

// A special piece in a track, such as a loop: a stretch of points that moves as one.
class SpecialtyPiece {
public:
    SpecialtyPiece() = default;
    explicit SpecialtyPiece(SpecialtyPieceData data) : data(std::move(data)) {}
    bool LoadPointsFromFile(std::shared_ptr<CoasterSpecialInsertData> card);  // false: its file is missing

    SpecialtyPieceData data;
    const std::shared_ptr<CoasterSpecialInsertData>& Card() const { return card; }  // none: the game knows it no more
    bool HasPoints() const { return points != nullptr; }
    int32_t StartIndex() const { return data.index; }
    int32_t EndIndex() const { return data.index + (points ? static_cast<int32_t>(points->points_position.size()) - 1 : 0); }

    // As they lie in a track that runs along `orientation` at that place, lifted or lowered to stay between the two heights.
    std::vector<engine::SplinePoint> GetSplinePointsOffsettedToPositionAndOrientation(engine::Vector3 position, engine::Vector3 orientation,
                                                                                      float minHeightAllowed, float maxHeightAllowed);
    engine::Vector3 GetPositionOfPointSelectedAsHandle(const engine::Spline& curve) const;
    engine::Vector3 GetOrientation(const engine::Spline& curve) const;  // where its record has none, as the track runs there

    // ---- Each changes its points in the curve.
    void SetPosition(const engine::Vector3& position, engine::Spline& curve);  // of its handle
    bool Move(const engine::Vector3& distance, engine::Spline& curve);         // false: the player does not own that land
    NodeHeightChangeResult ChangeHeight(float heightToChange, float minHeightAllowed, float maxHeightAllowed, engine::Spline& curve);
    void Rotate(float degrees, engine::Spline& curve);
    void MirrorPiece(engine::Spline& curve);

private:
    std::shared_ptr<CoasterSpecialInsertData> card;
    std::shared_ptr<const SpecialtyPiecePoints> points;
};

}  // namespace Kelvane::Orvo

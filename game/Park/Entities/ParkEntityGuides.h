#pragma once
#include <array>
#include <cstdint>
#include <vector>

#include "engine/animation/Tween.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Simulation/GroundMarks.h"

namespace Kelvane::Orvo {

enum class TileColor : int32_t;
struct PlacementGrid;

// How the tiles of a grid are marked by their state. None marks nothing.
struct TileStateColors {
    TileColor free{}, blocked{}, safe{};
};

// What the player sees around an entity and on it while it is selected, placed or painted: marks on its tiles, arrows, a frame around its
// range, a pulse or a tint.
class ParkEntityGuides final : public engine::Component {
public:
    REFLECTED;

    // ---- Marks on the ground: on the tiles that it needs, with those around a coaster's station, and on those that it serves.
    void PlaceOrUpdateTiles(const PlacementGrid& available, const PlacementGrid& coasterSafe, const TileStateColors& colors);
    void ReleaseMovingTiles();

    // ---- Four arrows around it
    void CreateMovingArrows();
    void DestroyMovingArrows();
    void CreateColorMovingArrows();  // while it is painted
    void DestroyColorMovingArrows();

    // ---- The frame, cut off at the park's edges. An entity without a range has none.
    void ShowAreaOfInfluence(bool isSelectedEntity, const engine::Color& color, float altitudeOffset = 0);
    void HideInfluence();

    // ---- On the model
    void StartHighlightAnimation();
    void StopHighlightAnimation();
    void StartRedCoasterTrackHighlightAnimation();
    void StopRedCoasterTrackHighlightAnimation();
    void Tint(const engine::Color& color, float level = 0);  // 0: as bright as it is
    void RemoveTint();

protected:
    void OnDestroyed() override;  // the marks go back to their pool

private:
    using Arrows = std::array<engine::Ref<engine::SceneObject>, 4>;
    void Mark(const PlacementGrid& grid, const TileStateColors& colors);
    void CreateArrows(Arrows& arrows, bool turnWithIt, const engine::Color& color);
    static void DestroyArrows(Arrows& arrows);

    GroundMarks marks;
    Arrows movingArrows, colorMovingArrows;
    engine::Ref<engine::SceneObject> areaOfEffect;
    engine::TweenPointer highlightAnimation, redTrackAnimation;
};

}  // namespace Kelvane::Orvo

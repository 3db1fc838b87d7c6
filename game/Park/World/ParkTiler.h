#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <optional>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/render/Material.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Park/World/UVTilePattern.h"

namespace Kelvane::Orvo {

class ParkEntity;

// Knows how tiles look: which piece of the ground's picture fits between which neighbours. It also holds the one material of all tiles, whose
// grids and tints follow what the player is doing.
class ParkTiler final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    static constexpr int32_t NUMBER_OF_TEXTURE_VARIATION = 3, NUMBER_OF_DIFFERENT_PATTERNS = 47;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    const UVTilePattern& GetGrassUV() const;
    // `patternNumber` has a bit for each neighbour that the path joins, NorthWest the highest. Below a building the path shows whether guests
    // can reach it.
    const UVTilePattern& GetUVTilePattern(uint8_t patternNumber, const ParkEntity* entityOnTile, int32_t variation) const;

    const std::shared_ptr<engine::Material>& ParkTileMaterial() const { return parkTileMaterial; }
    void SetParkTileMaterial(std::shared_ptr<engine::Material> material);  // a season's; none: its own
    engine::CallbackList<> OnParkTileMaterialChanged;

protected:
    void OnCreated() override;
    void OnDestroyed() override;

private:
    struct TileMaterial {
        float toggle = 1;  // 0 shows the colour alone
        engine::Color color{1, 1, 1, 1};
        float grid = 0, blueprintGrid = 0, heatmapGrid = 0, editMode = 0;
    };
    void SetTileMaterial(const TileMaterial& values);

    // The cells of the picture, from the template
    int32_t numberOfCells = 8;
    int32_t grassIndex = 0, singleIndex = 0, straightEndIndex = 0, straightIndex = 0, xShape2IntersectionIndex = 0, cornerIndex = 0,
            tShapeIntersectionIndex = 0, cornerFullIndex = 0, xShape3IntersectionIndex = 0, xshape4IntersectionIndex = 0,
            tShapeFull01RIndex = 0, tshapeFull01LIndex = 0, straightFullIndex = 0, tshapeFull02Index = 0, xShape1IntersectionIndex = 0,
            fullIndex = 0, underBuildingSingleIndex = 0, underBuildingFullIndex = 0, underBuildingCornerFullIndex = 0,
            underBuildingStraightFullIndex = 0, disconnectedSingleIndex = 0, disconnectedFullIndex = 0, disconnectedCornerFullIndex = 0,
            disconnectedStraightFullIndex = 0;
    std::shared_ptr<engine::Material> defaultParkTileMaterial, parkTileMaterial;

    using Patterns = std::array<UVTilePattern, NUMBER_OF_DIFFERENT_PATTERNS>;
    UVTilePattern grass;
    std::array<Patterns, NUMBER_OF_TEXTURE_VARIATION> pathUVs;
    std::array<std::optional<UVTilePattern>, NUMBER_OF_DIFFERENT_PATTERNS> underBuildingPathUVs, disconnectedPathUVs;
    TileMaterial shown;
    bool isInParkEditorMode = false;
};

}  // namespace Kelvane::Orvo

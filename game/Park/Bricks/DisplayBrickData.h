#pragma once
#include <span>

#include "game/Park/Bricks/BrickData.h"

namespace Kelvane::Orvo {

// The tiles that an area of effect marks.
enum class AreaOfEffectTypeEnum : int32_t { None, Grid, GridWithPaths };

// What an entity shows while it is selected.
struct DisplayBrickData : BrickData {
    REFLECTED;
    virtual std::span<const int32_t> DisplayBrickIds() const { return {}; }  // the records that it is made of
};

// The value of a stat above the entity.
struct SelfTooltipDisplayBrickData : DisplayBrickData {
    REFLECTED;
    std::string placementIndicatorIconPath;
    StatEnum statToDisplay{};
};

// The value of an influence above each entity that it reaches.
struct InfluenceTooltipDisplayBrickData : DisplayBrickData {
    REFLECTED;
    int32_t influenceBrickId = 0;
    std::string placementIndicatorIconPath;
};

// A tint on each entity that an influence reaches.
struct InfluenceHighlightDisplayBrickData : DisplayBrickData {
    REFLECTED;
    int32_t influenceBrickId = 0;
};

// The tiles in range of a stat.
struct AreaOfEffectDisplayBrickData : DisplayBrickData {
    REFLECTED;
    AreaOfEffectTypeEnum areaOfEffectType{};
    StatEnum statToDisplay{};
};

// Several displays at once.
struct CompositeDisplayBrickData : DisplayBrickData {
    REFLECTED;
    std::vector<int32_t> displayBrickIds;
    std::vector<std::shared_ptr<BrickData>> displayBricks;  // found by their ids
    std::span<const int32_t> DisplayBrickIds() const override { return displayBrickIds; }
    void Initialize(const CardDatabase& cardDatabase) override;
};

// Several displays in turns: a button leads to the next one.
struct DisplayTogglingBrickData : DisplayBrickData {
    REFLECTED;
    struct DisplayToggleData {
        std::shared_ptr<BrickData> displayBrick;
        std::string toggleButtonImagePath;
    };
    std::vector<int32_t> displayBrickIds;
    std::vector<std::string> toggleButtonImagePaths;  // one for each id
    std::vector<DisplayToggleData> displayBricks;     // found by their ids
    std::span<const int32_t> DisplayBrickIds() const override { return displayBrickIds; }
    void Initialize(const CardDatabase& cardDatabase) override;
};

// A row that stands for several records. Decompose registers them and, under the row's own id, a composite of them; the row itself is not
// registered. The influence bricks must be registered before.
struct IDecomposableBrickData : BrickData {
    virtual void Decompose(CardDatabase& cardDatabase) const = 0;
};

// All that an influence with a range shows.
struct InfluenceAndCoverageDisplayBrickData : IDecomposableBrickData {
    REFLECTED;
    int32_t influenceBrickId = 0;
    std::string selfPlacementIndicatorIconPath;
    StatEnum selfPlacementIndicatorStatToDisplay{};
    std::string influencePlacementIndicatorIconPath;
    bool highlightInfluencedEntities = false;
    AreaOfEffectTypeEnum areaOfEffectType{};
    StatEnum areaOfEffectStat{};
    void Decompose(CardDatabase& cardDatabase) const override;
};

// What a service for paths shows.
struct CoverageDisplayBrickData : IDecomposableBrickData {
    REFLECTED;
    std::string selfPlacementIndicatorIconPath;
    StatEnum selfPlacementIndicatorStatToDisplay{};
    bool showPathCoverage = false;
    void Decompose(CardDatabase& cardDatabase) const override;
};

// What an influence shows.
struct InfluenceDisplayBrickData : IDecomposableBrickData {
    REFLECTED;
    int32_t influenceBrickId = 0;
    std::string influencePlacementIndicatorIconPath;
    bool highlightInfluencedEntities = false, showAreaOfEffect = false;
    void Decompose(CardDatabase& cardDatabase) const override;
};

}  // namespace Kelvane::Orvo

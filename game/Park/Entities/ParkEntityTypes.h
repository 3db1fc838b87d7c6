#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What an entity tells those who observe it alone. Members from 100 on are told apart by name only.
enum class EntityEvent : int32_t {
    EntityRemoved = 3,  // data: the ParkEntity
    EntityAdded = 100,  // data: the ParkEntity
    EntityMoved = 101,  // data: the ParkEntity
    EntityPositionCancelled = 102,
    EntityPositionChanged = 103,  // data: the ParkEntity
    ModifierAdded = 104,          // data: EntityStatModifierEventParameters
    ModifierRemoved = 105,        // data: EntityStatModifierEventParameters
    Selected = 106,
    SubCardInstalled = 107,    // data: the card
    SubCardUninstalled = 108,  // data: the card
    Unselected = 109,
};

// The places for an entity's behaviours, one for each kind.
enum class BrickType : int32_t {
    None,
    BasicBrick,
    CoasterBrick,
    CollectableBrick,
    DecoratedBrick,
    CollectorBoothBrick,
    JukeboxBrick,
    BreakableBrick,
    SecurityGuardBrick,
    HeartGeneratingPropBrick,
    InfluenceBrick,
    BathroomBrick,
    DragonEntertainerBrick,
    StaffBrick,
    InfoBoothBrick,
    RideableBrick,
    GiantWheelBrick,
    RevenueBoostBrick,
    PropBrick,
    MaintenanceBrick,
    NauseaReductionBrick,
    RestoBrick,
    FlatBrick,
    ShopBrick,
    RealInfluenceBrick,
    RealCoasterBrick,
    RealCoverageBrick,
    TimerBrick,
    SelfTooltipDisplayBrick,
    InfluenceTooltipDisplayBrick,
    InfluenceHighlightDisplayBrick,
    AreaOfEffectDisplayBrick,
    CompositeDisplayBrick,
    DisplayTogglingBrick,
    HierarchyBrick,
    BrickTypeCount
};

// The kinds of behaviours that designers describe in tables.
enum class BrickTypeEnum : int32_t {
    None,
    Influence,
    StatProvider,
    SimulationCoverage,
    Coaster,
    Coverage,
    PeepSpawner,
    DisplaySelfTooltip,
    DisplayInfluenceTooltip,
    DisplayInfluenceHighlight,
    DisplayAreaOfEffect,
    DisplayComposite,
    DisplayToggle,
    Hierarchy
};

}  // namespace Kelvane::Orvo

#include "game/Park/Entities/ParkEntityTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::EntityEvent, EntityRemoved, EntityAdded, EntityMoved, EntityPositionCancelled, EntityPositionChanged,
             ModifierAdded, ModifierRemoved, Selected, SubCardInstalled, SubCardUninstalled, Unselected)
REFLECT_ENUM(Kelvane::Orvo::BrickType, None, BasicBrick, CoasterBrick, CollectableBrick, DecoratedBrick, CollectorBoothBrick, JukeboxBrick,
             BreakableBrick, SecurityGuardBrick, HeartGeneratingPropBrick, InfluenceBrick, BathroomBrick, DragonEntertainerBrick,
             StaffBrick, InfoBoothBrick, RideableBrick, GiantWheelBrick, RevenueBoostBrick, PropBrick, MaintenanceBrick,
             NauseaReductionBrick, RestoBrick, FlatBrick, ShopBrick, RealInfluenceBrick, RealCoasterBrick, RealCoverageBrick, TimerBrick,
             SelfTooltipDisplayBrick, InfluenceTooltipDisplayBrick, InfluenceHighlightDisplayBrick, AreaOfEffectDisplayBrick,
             CompositeDisplayBrick, DisplayTogglingBrick, HierarchyBrick, BrickTypeCount)
REFLECT_ENUM(Kelvane::Orvo::BrickTypeEnum, None, Influence, StatProvider, SimulationCoverage, Coaster, Coverage, PeepSpawner,
             DisplaySelfTooltip, DisplayInfluenceTooltip, DisplayInfluenceHighlight, DisplayAreaOfEffect, DisplayComposite, DisplayToggle,
             Hierarchy)

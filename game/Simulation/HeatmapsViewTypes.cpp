/*
 * Lists the heat map kinds for the engine's reflection, in the order of the enum.
 */
#include "game/Simulation/HeatmapsViewTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::HeatmapType, Satisfaction, Revenue, Load, Value, DecorationValue, None)

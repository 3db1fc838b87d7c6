/*
 * Registers the ten loading steps by name with the engine's reflection, in enum order.
 */
#include "game/Loading/LoadingBarTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::LoadingBarStep, SystemManagerInit, SystemInit, SceneLoading, EntityPreloadAsync, EntityPreloadFlush, ParkInit,
             EntityLoading, CoverageUpdateEntities, CoverageUpdateWorld, CoasterLoading)

/*
 * Names the enumerators for the engine's records, in the same order as their declarations.
 */
#include "game/Core/Device/PlatformTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::DevicePlatformEnum, None, All, Android, IOS)
REFLECT_ENUM(Kelvane::Orvo::SelectedEnvironment, Dev, Testing, Staging, Release)
REFLECT_ENUM(Kelvane::Orvo::PlayerStatistic, DevPlayer, None)

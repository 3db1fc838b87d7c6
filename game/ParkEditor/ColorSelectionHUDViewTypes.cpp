/*
 * Registers the value names of three colour selection enums for reflection; the names match the
 * enumerators.
 */
#include "game/ParkEditor/ColorSelectionHUDViewTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::ColorSelectionViewCommand, InitializeView, UpdateViewUI)
REFLECT_ENUM(Kelvane::Orvo::EntityColorParts, Main, Secondary, Detail, None)
REFLECT_ENUM(Kelvane::Orvo::CoasterColorPartFilters, Track, Train, Station, Post, None)

/*
 * Gives reflection the values of the two enums by name.
 */
#include "game/UI/UIDatasetTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::ButtonTypeEnum, None, StandardGreen)
REFLECT_ENUM(Kelvane::Orvo::FontNameEnum, None, MuseoSansRounded)

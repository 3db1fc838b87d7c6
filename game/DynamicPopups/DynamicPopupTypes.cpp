#include "game/DynamicPopups/DynamicPopupTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::DynamicPopupEvent, OnViewClosed)

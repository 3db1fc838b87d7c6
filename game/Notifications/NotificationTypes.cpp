/*
 * Registers the value names of both notification enums for reflection.
 */
#include "game/Notifications/NotificationTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::NotificationEvent, ChangeChannelState)
REFLECT_ENUM(Kelvane::Orvo::NotificationChannel, Event, Park, Social, Scenario)

/*
 * Registers the values of both enums by name, in the order of their declarations.
 */
#include "game/Shop/QuelmIAPManagerTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::WebStoreEvent, AvailabilityUpdated, IsRestoringPurchases, IsDoneRestoringPurchases, ErrorHandled)
REFLECT_ENUM(Kelvane::Orvo::StoreType, AppleAppStore, GooglePlayStore, XsollaWebStore, FromAd)

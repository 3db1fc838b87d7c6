/*
 * Names the rule's fields for reflection; the constant DEFAULT_COUNTRY is left out.
 */
#include "game/Backend/PlatformAccessRule.h"

REFLECT(Kelvane::Orvo::PlatformAccessRule, countryCode, isPurchaseAllowedForIOS, isPurchaseAllowedForAndroid, isBannerAccessibleForIOS,
        isBannerAccessibleForAndroid)

/*
 * Makes the rows for a season's banner and icon readable from tables.
 */
#include "game/Seasonal/SeasonShorcutDisplayData.h"

REFLECT(Kelvane::Orvo::SeasonShorcutDisplayData, season, showBanner, bannerTextStringID, seasonIconPath)
REFLECT_ROW(Kelvane::Orvo::SeasonShorcutDisplayData)

#include "tests/game/ViewManager/GalleryViews.h"

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo::Gallery {

REFLECT(BadgeCounter, badge, badgeText)
REFLECT(UnlockableSlot, cardObject, plusIcon, button, slotImage, lockIcon, currencyCostImage, costPrice)
REFLECT(StatsBar, statName, statValue, backgroundImage, statIcon, infinityIcon)
REFLECT(InfoPanelStatsPanel, title, bars, qualityPriceStatBar, loadStatBar, hourlyRevenueStatBar, durationStatBar, averageSpeedStatBar,
        averageBankingStatBar, dropCountStatBar, airTimeCountStatBar, inversionCountStatBar, averageHighStatBar, coverageStatsBar)

}  // namespace Kelvane::Orvo::Gallery

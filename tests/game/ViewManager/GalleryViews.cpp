#include "tests/game/ViewManager/GalleryViews.h"

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo::Gallery {

REFLECT(BadgeCounter, badge, badgeText)
REFLECT(CategoryButton, nameLabel, image, unselected, selected, redBadge)
REFLECT(BuildMenuCardUI, gauge, bar, amount, cardName, parkEntityIcon, levelGroup, level, placingLimitationLabel, lockImage, LvlXReq, back,
        miniUpgradeIcon, greenCheckmark, costGroup, cost, costIcon)
REFLECT(UnlockableSlot, cardObject, plusIcon, button, slotImage, lockIcon, currencyCostImage, costPrice)
REFLECT(ParkEntitySelectionView, categoryButtons, subCategoryButtons, filterButtons, cardScroll, cardTemplate, backButton, closeButton,
        upgradeFilterToggle)
REFLECT(StatsBar, statName, statValue, backgroundImage, statIcon, infinityIcon)
REFLECT(InfoPanelStatsPanel, title, bars, qualityPriceStatBar, loadStatBar, hourlyRevenueStatBar, durationStatBar, averageSpeedStatBar,
        averageBankingStatBar, dropCountStatBar, airTimeCountStatBar, inversionCountStatBar, averageHighStatBar, coverageStatsBar)
REFLECT(ShowTextOnButtonClick, buttonToAffect)
REFLECT(StatItem, icon, nameLabel, valueLabel, infiniteValueIcon, backGround, upgradeGainLabel, upgradeGainBackGround)
REFLECT(ParkEntityInfoView, bigCard, bigCardStatsUI, buildLabel, cost, costIcon, maxCountLabel, topBackBig, rarityLabel, rarityText,
        cardTypeLabel, cardTypeText, description, infoButton, upgradeGroup, upgradeCost, maxLevel, upgradeCostIcon, upgradeButton,
        stampsUpgradeCostText, ownedStampsDisplay, xpAdd, xpAddBack, buildButton, stats, closeButton, commonStampsText, rareStampsText,
        epicStampsText)

}  // namespace Kelvane::Orvo::Gallery

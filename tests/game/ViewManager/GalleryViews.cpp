#include "tests/game/ViewManager/GalleryViews.h"

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo::Gallery {

REFLECT(PlayerLevel, levelText, ring)
REFLECT(MainHudInfoBar, icon, displayValue, button, greenArrow, redArrow)
REFLECT(BadgeCounter, badge, badgeText)
REFLECT(MainHudTopUIBars, playerLevel, settingsButton, settingsRedBadgeText, horizontalLayoutGroup, parkValueInfoBar, peepsInfoBar,
        happinessInfoBar, softResourcesInfoBar, hardResourcesInfoBar, heartResourcesInfoBar, fameResourcesInfoBar,
        corpChallengeResourcesInfoBar, softResourcesAddButton, hardResourcesAddButton, fameResourcesAddButton, heartResourcesAddButton,
        corpChallengeResourcesAddButton)
REFLECT(MainHudBottomIcons, buildMenuButton, terraformButton, parkHubButton, corpChatButton, collapsibleMenu, corpChallengeCurrencyBar,
        corpChallengeInfoBar)
REFLECT(MainHudCenterIcons, dailyRewardButton, shopButton, seasonInfoShortcutButton, collapsibleMenu, marketingButton,
        corpChallengeMarketingButton, dailyLoginButton, parkExpertsButton, scenarioGoalsButton, scenarioResearchButton, waterParkAdButton,
        corpParkAdButton, corpChallengeRewardsButton)
REFLECT(MainHUDView, iconButtons, buildMenuRedBadge, parkExpertRedBadge, corpChallengeRewardsRedBadge, topUIBars, bottomIcons, centerIcons,
        topLeftAlignmentGroup, topRightAlignmentGroup)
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

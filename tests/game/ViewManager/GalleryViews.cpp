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
REFLECT(ParkEntitySelectionView, categoryButtons, subCategoryButtons, filterButtons, cardScroll, cardTemplate, backButton, closeButton,
        upgradeFilterToggle)
REFLECT(StatsBar, statName, statValue, backgroundImage, statIcon, infinityIcon)
REFLECT(InfoPanelCollectableEntities, levelText, headerText, upgradeButton, headerBackground, detailedStatsPanelAnchor,
        parkExpertIconButton, parkExpertIcon, priceTuningButton, priceTuningPanel, messageText, moneyBarGroup, moneyBarCollector,
        moneyBarStorageText, moneyBarCurrentCashText, moneyBarSlider, currentPriceText, priceQualityText, priceSlider, priceButtonPlus,
        priceButtonMinus, moveButton, colorSelectionButton, coasterCameraButton, infoButton, applyAllGroup, priceTuningCheckmark)
REFLECT(InfoPanelView, infoPanelLarge, locatorArrows)
REFLECT(StatItem, icon, nameLabel, valueLabel, infiniteValueIcon, backGround, upgradeGainLabel, upgradeGainBackGround)
REFLECT(ParkEntityInfoView, bigCard, bigCardStatsUI, buildLabel, cost, costIcon, maxCountLabel, topBackBig, rarityLabel, rarityText,
        cardTypeLabel, cardTypeText, description, infoButton, upgradeGroup, upgradeCost, maxLevel, upgradeCostIcon, upgradeButton,
        stampsUpgradeCostText, ownedStampsDisplay, xpAdd, xpAddBack, buildButton, stats, closeButton, commonStampsText, rareStampsText,
        epicStampsText)
REFLECT(CoasterEditButtonsPanel, runTestButton, exitModeButton_Red, removeLastNodeButton, removeCurrentNodeButton, addSpecialButton,
        removeSpecialButton, undoButton, deleteTrackButton, smallEffectSizeButton, wideEffectSizeButton, unselectNodeButton,
        mirrorSpecialPieceButton, trainModifierButton, stationModiferButton, flattenButton)
REFLECT(CoasterEditEINResultsView, testResultsTitle, titleAreaValidateButton, intensityTitle, intensityValueText, intensityRatingText,
        excitementTitle, excitementValueText, excitementRatingText, nauseaTitle, nauseaValueText, nauseaRatingText,
        previousResultsExcitementDifferenceText, previousResultsIntensityDifferenceText, previousResultsNauseaDifferenceText, editButton,
        moreInfoButton, testResultsEINStatsPanel, testResultsButtonsPanel)
REFLECT(CoasterBuildingView, coasterEditHUD, coasterEditEINResultsView, coasterLengthText, maxCoasterLengthText, coasterEditorButtonsPanel,
        infoText, headerBackground, headerText, blockMeshImage, trackMeshImage, trackToggleButton, SaveBlueprintButton)

}  // namespace Kelvane::Orvo::Gallery

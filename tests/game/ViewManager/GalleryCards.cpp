#include "tests/game/ViewManager/GalleryCards.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"

namespace Kelvane::Orvo::Gallery {

REFLECT(ParkExpertCardStat, statIcon, statValue)
REFLECT(ParkExpertsCardUI, statsContainer, statItems, currentStateText, currentStateImage)
REFLECT(BigCardUI, cardName, level, roundLevel, amount, collection, placingLimitationLabel, placingLimitationAddLabel, currentStatusLabel,
        sizeText, mallBadgeText, parkEntityIcon, back, miniUpgradeIcon, maxLevelIcon, seasonalIcon, placingLimitationAddBack,
        parkExpertIcon, levelGroup, roundLevelGroup, gauge, badge, footprint, mallBadge, bar, parkExpertsElementsContainer)
REFLECT(CardStatsUI, statListContents, statItemPrefab)
REFLECT(UISelectableButton)
REFLECT(ExpertSlot)
REFLECT_BASE(ExpertSlot, UnlockableSlot)
REFLECT(CardUpgradeRow, upgradeButton, upgradeCost, maxLevel, stampsUpgradeCostText, xpAdd, upgradeCostIcon, xpGroup, stampParts)
REFLECT(OwnedStampsDisplayUpdater, commonStampsText, rareStampsText, epicStampsText)
REFLECT(ExpertsDetails, backButton, leftArrow, rightArrow, displayModeButton, hireButton, wakeUpButton, cancelButton, typeText, rarityText,
        description, information, hireCost, wakeUpCost, statsContainer, descriptionContainer, topBorder, bigCard, bigCardStats, upgradeRow,
        ownedStamps)
REFLECT(ParkExpertsView, backButton, infoButton, shopButton, freeCardButton, mainTab, collectionTab, coinBar, ticketBar, newExpertsBadge,
        mainScreenContainer, collectionContainer, adIsReady, slotTemplate, collectionCardTemplate, details, adTimer, giftIcon)
REFLECT(MallCardUI, cardName, level, amount, parkEntityIcon, back, levelGroup, gauge, bar, popAnimTransform)
REFLECT(StandardMallView, panel, rerollCostGroup, yellowLayer, effectLayer, grayedLayer, rerollTimer, rerollCost, weekendTimer,
        rerollButton, cards, cardBacks, costs, stickerTexts, costIconHearts, costIconCoins, costIconTickets, stickers, costGroup,
        cardButtons)
REFLECT_OPERATIONS(MallView, CloseUi)
REFLECT(MallView, standardMall)
REFLECT_OPERATIONS(TradingFairView, UI_QuestionMark)
REFLECT(TradingFairView, rewardCardAmounts, heartCosts, cardCosts, rulesBackgroundTransform)
REFLECT(TradingFairTradePopupView, currentGivenPEData, cardAmountGameObject, mysteryCard, mysteryCardLegendaryBackground, cardAmountText,
        tradeButtonText, mysteryCardAmount, plusButton, minusButton, tradeButton, mysteryCardBackground)
REFLECT(SpinWheelSlotWidget, image, cardIcon, slotBackgroundImage, lightOnImage, slotOffBackgroundImage, lightOffImage, amountText,
        newBanner, ceremonyTarget, button)
REFLECT(SpinWheelPanel, slotTemplate, slotContent, arrow, timerBanner, rewardBanner, spinAmount, timerText, timerStoppedText, spinButton,
        closeButton, tooltipButton, fireworksCanvas)
REFLECT(CasinoWheelPanel, spinHeart, spinTicket)
REFLECT_BASE(CasinoWheelPanel, SpinWheelPanel)
REFLECT(CasinoView, tabsContainer, categoryButtons, panels, helpButton)
REFLECT_OPERATIONS(HeliportView, UI_ClaimCard)
REFLECT(HeliportView, closeButton, speedUpButton, rulesBackgroundTransform, commonCardAmount, commonCost, rareCardAmount, rareCost,
        epicCardAmount, epicCost, ruleDetails, titleText, timeLeftText, timerText, detailText, speedCostText, speedLabelText,
        titleClaimText, claimButtonText, inProgressCardGroup, claimCardGroup, cardButton, cardClaimData, godRays1, godRays2)

}  // namespace Kelvane::Orvo::Gallery

#include "tests/game/ViewManager/GalleryEditor.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"

namespace Kelvane::Orvo::Gallery {

REFLECT(GenericCategoryToggle, toggle, icons, text, selectionBackground, selectedState, unselectedState, popAnim)
REFLECT(ColorPartButton, buttonImages, colorFeedbacks, titleText, unselected, selected, empty, popAnim)
REFLECT(StatTooltip, bubble, tooltipName, tooltipDescription)
REFLECT(TerraformFenceButton, fenceButtonID, fenceImage, lockImage)
REFLECT(FenceMenu, bubble, fenceRedBadge, fenceMenuArrowButton, fenceMenuArrowImage)
REFLECT_OPERATIONS(FenceMenu, UI_FenceArrowButtonPressed)
REFLECT(PeepHappinessIcon, listOfHappinessIcons)

REFLECT(ParkEditorView, headerText, headerBackground, confirmButton, confirmImage, validateGreen, validateYellow, cancelButton,
        rotateButton, placeMoreButton, placeMoreText, storeButton, sellButton, colorButton, visibilityButton, influenceToggleButton,
        buttons, confirmButtonDisabler, placeMoreButtonDisabler, hudElementsTransform)
REFLECT(EditModeHUDView, hudElements, tapTypeToggle, coastersFilterToggle, flatRidesFilterToggle, decorationsFilterToggle,
        utilitiesFilterToggle, shopsFilterToggle, restosFilterToggle, terraformingButton, buildButton, removeAllButton, exitButton,
        infoText, mainRedBadge)
REFLECT(TerraformToolSelectionView, paintPathToggle, fenceToggle, paintGrassToggle, cameraToggle, toggles, pathMenu, fenceMenu,
        placingPathLimitationText, lockImage, closeButton, hudElementsTransform)
REFLECT(ColorSelectionHUDView, categoryButtons, categoryFilters, coasterStationColorSprites, coasterTrackColorSprites,
        coasterTrainColorSprites, defaultFeedbackSprite, customFeedbackSprite, contentSkin, scrollList, cardTemplate, defaultDataButton)
REFLECT_OPERATIONS(ColorSelectionHUDView, UI_CancelButton)
REFLECT(FenceDialogView, message, buyMoreText)
REFLECT_OPERATIONS(FenceDialogView, UI_ClosePopup, UI_VisitCollection, UI_BuyMoreCards)

REFLECT(HeatmapsView, gradientImage, gradientArea, categoryList, categoryToggle, heatmapsTypeSprites, questionMark, categoryButtons,
        totalAmountLabelText, totalAmountValueText, loadingOverlay)
REFLECT_OPERATIONS(HeatmapsView, UI_CloseButton, UI_ShowHeatmapTooltip)
REFLECT(PeepView, peepHappinessIcon, satisfactionSlider, satisfactionGauge, gaugeColor, funValueText, satietyValueText, hygieneValueText,
        ageValueText, favoriteFoodValueText, favoriteIntensityText, detailedStats)
REFLECT_OPERATIONS(PeepView, UI_InfoButtonPressed, CloseView)
REFLECT(InfoPanel, levelText, headerText, messageText, upgradeButton, parkExpertIconButton, headerBackground, parkExpertIcon, statsPanel)
REFLECT_OPERATIONS(InfoPanel, UI_UpgradeButtonPressed, UI_InfoButtonPressed)
REFLECT(InfoPanelCollectable, priceTuningButton, priceButtonPlus, priceButtonMinus, miniGameButton, priceTuningPanel, moneyBarGroup,
        moneyBarCollector, priceSlider, moneyBarSlider, moneyBarStorageText, moneyBarCurrentCashText, currentPriceText,
        priceQualityInSliderText, expensivePriceText)
REFLECT_BASE(InfoPanelCollectable, InfoPanel)
REFLECT_OPERATIONS(InfoPanelCollectable, UI_PriceTuningButtonPressed, UI_PriceTuningMinusButtonPressed, UI_OnPriceSliderValueChanged,
                   UI_PriceTuningPlusButtonPressed, UI_MoneyBarPressed)
REFLECT(InfoPanelCollectableEntities, coasterCameraButtonElement, priceTuningCheckmark, applyAllGroup, coasterEditButton,
        colorSelectionButton)
REFLECT_BASE(InfoPanelCollectableEntities, InfoPanelCollectable)
REFLECT_OPERATIONS(InfoPanelCollectableEntities, UI_PriceTuningCheckBoxPressed, UI_CoasterCustomizeButton, UI_CoasterCameraButton)
REFLECT(InfoPanelParkEntrance, fireworkShow, fireworkShowProgressBackground)
REFLECT_BASE(InfoPanelParkEntrance, InfoPanelCollectable)
REFLECT_OPERATIONS(InfoPanelParkEntrance, UI_StartFireworkShow)
REFLECT(ParticlesAmountPanel, panel, checkmark, particlesAmountText, minStep, maxStep, particleSlider)
REFLECT_OPERATIONS(ParticlesAmountPanel, UI_OnSliderPressed, UI_OnApplyAllButtonPressed, UI_OnDecreaseButtonPressed,
                   UI_OnIncreasButtonPressed)
REFLECT(InfoPanelProps, photoBoothButton, pathToggleButton, infoButton, colorButton, particlesButton, particlesColorButton, pathOn, pathOff,
        particlesAmountPanel)
REFLECT_BASE(InfoPanelProps, InfoPanel)
REFLECT_OPERATIONS(InfoPanelProps, UI_OnPhotoBoothPressed, UI_OnParticleButtonPressed, UI_OnPathToggleButtonPressed)
REFLECT(EntityInfoPanel, connectionMessageText, moveButton, colorCustomizeButton, statPanelButton, influenceToggleButton)
REFLECT_BASE(EntityInfoPanel, InfoPanel)
REFLECT(InfoPanelView, infoPanelLarge, infoPanelParkEntrance, infoPanelProps, infoPanel, locatorArrows)
REFLECT_OPERATIONS(InfoPanelView, Remove, UI_MoveButtonPressed, UI_ColorSelectionButton, UI_MiniGameButton, UI_LocatorArrowPressed)

REFLECT(ParkEntityTextMarker, labelText)
REFLECT(ParkEntityIconMarker, regularModeButton, brokenIcon, disconnectedIcon, collectIcon, collectFullIcon, notOpenIcon, giftIcon,
        newFrameIcon, collectAllIcon, miniGameIcon, fireworksShowIcon, wpCollectIcon, wpCollectAllIcon, heartsIcon, corpCoinsIcon,
        heatmapModeBackground)
REFLECT_OPERATIONS(ParkEntityIconMarker, UI_IconMarkerButtonPressed)
REFLECT(ParkExpansionIconMarker, exclamationMarkButton, exclamationMarkBubbleButton, buyLandBubble, requiredLevelBubbleContent,
        requiredAdjacentLandContent, confirmBuyBubbleContent, featureDisabledContent, unlockWithTicketsContent, waterParkBuyLandBubble,
        waterParkConfirmBuyBubbleContent, waterParkRequiredAdjacentLandContent, levelRequiredText, priceCoinsText, priceTicketsText,
        waterParkPriceFameText, waterParkPriceTicketsText)
REFLECT_OPERATIONS(ParkExpansionIconMarker, UI_ExlamationMarkButton, UI_BuyButton, UI_BuyWithTicketButton)

}  // namespace Kelvane::Orvo::Gallery

#pragma once
#include <memory>
#include <vector>

#include "engine/render/Picture.h"
#include "engine/resources/Template.h"
#include "game/UI/Animations/PopAnim.h"
#include "tests/game/ViewManager/GalleryViews.h"

// The screens with which the player builds, and what floats above the park, as their templates see them. What is said of GalleryViews.h
// holds here too.
namespace Kelvane::Orvo::Gallery {

using Sprite = std::shared_ptr<engine::Picture>;

// ---- Widgets

struct GenericCategoryToggle : engine::Component {
    REFLECTED;
    engine::Toggle* toggle = nullptr;
    std::vector<engine::Image*> icons;
    engine::Label* text = nullptr;
    engine::Image* selectionBackground = nullptr;
    engine::SceneObject *selectedState = nullptr, *unselectedState = nullptr;
    PopAnim* popAnim = nullptr;
};

struct ColorPartButton : engine::Component {
    REFLECTED;
    std::vector<engine::Image*> buttonImages, colorFeedbacks;
    engine::Label* titleText = nullptr;
    engine::SceneObject *unselected = nullptr, *selected = nullptr, *empty = nullptr;
    PopAnim* popAnim = nullptr;
};

struct StatTooltip : engine::Component {
    REFLECTED;
    engine::SceneObject* bubble = nullptr;
    engine::Label *tooltipName = nullptr, *tooltipDescription = nullptr;
};

struct TerraformFenceButton : engine::Component {
    REFLECTED;
    int32_t fenceButtonID = 0;
    engine::Image *fenceImage = nullptr, *lockImage = nullptr;
};

struct FenceMenu : engine::Component {
    REFLECTED;
    void UI_FenceArrowButtonPressed() {}
    engine::SceneObject* bubble = nullptr;
    BadgeCounter* fenceRedBadge = nullptr;
    engine::Button* fenceMenuArrowButton = nullptr;
    engine::Image* fenceMenuArrowImage = nullptr;
};

struct PeepHappinessIcon : engine::Component {
    REFLECTED;
    std::vector<Sprite> listOfHappinessIcons;
};

// ---- Building

struct ParkEditorView : engine::Component {
    REFLECTED;
    engine::Label *headerText = nullptr, *placeMoreText = nullptr;
    engine::Image *headerBackground = nullptr, *confirmImage = nullptr;
    Sprite validateGreen, validateYellow;
    engine::Button *confirmButton = nullptr, *cancelButton = nullptr, *rotateButton = nullptr, *placeMoreButton = nullptr,
                   *storeButton = nullptr, *sellButton = nullptr, *colorButton = nullptr, *visibilityButton = nullptr,
                   *influenceToggleButton = nullptr;
    std::vector<engine::Button*> buttons;
    ShowTextOnButtonClick *confirmButtonDisabler = nullptr, *placeMoreButtonDisabler = nullptr;
    engine::RectTransform* hudElementsTransform = nullptr;
};

struct EditModeHUDView : engine::Component {
    REFLECTED;
    engine::SceneObject* hudElements = nullptr;
    GenericCategoryToggle *tapTypeToggle = nullptr, *coastersFilterToggle = nullptr, *flatRidesFilterToggle = nullptr,
                          *decorationsFilterToggle = nullptr, *utilitiesFilterToggle = nullptr, *shopsFilterToggle = nullptr,
                          *restosFilterToggle = nullptr;
    engine::Button *terraformingButton = nullptr, *buildButton = nullptr, *removeAllButton = nullptr, *exitButton = nullptr;
    engine::Label* infoText = nullptr;
    BadgeCounter* mainRedBadge = nullptr;
};

struct TerraformToolSelectionView : engine::Component {
    REFLECTED;
    GenericCategoryToggle *paintPathToggle = nullptr, *fenceToggle = nullptr, *paintGrassToggle = nullptr, *cameraToggle = nullptr;
    std::vector<GenericCategoryToggle*> toggles;
    FenceMenu *pathMenu = nullptr, *fenceMenu = nullptr;
    engine::Label* placingPathLimitationText = nullptr;
    engine::Image* lockImage = nullptr;
    engine::Button* closeButton = nullptr;
    engine::RectTransform* hudElementsTransform = nullptr;
};

struct ColorSelectionHUDView : engine::Component {
    REFLECTED;
    void UI_CancelButton() {}
    std::vector<ColorPartButton*> categoryButtons;
    std::vector<CategoryButton*> categoryFilters;
    std::vector<Sprite> coasterStationColorSprites, coasterTrackColorSprites, coasterTrainColorSprites;
    Sprite defaultFeedbackSprite, customFeedbackSprite;
    engine::SceneObject* contentSkin = nullptr;
    engine::ScrollView* scrollList = nullptr;
    BuildMenuCardUI *cardTemplate = nullptr, *defaultDataButton = nullptr;
};

struct FenceDialogView : engine::Component {
    REFLECTED;
    void UI_ClosePopup() {}
    void UI_VisitCollection() {}
    void UI_BuyMoreCards() {}
    engine::Label *message = nullptr, *buyMoreText = nullptr;
};

// ---- Looking

struct HeatmapsView : engine::Component {
    REFLECTED;
    void UI_CloseButton() {}
    void UI_ShowHeatmapTooltip() {}
    engine::Image* gradientImage = nullptr;
    engine::SceneObject *gradientArea = nullptr, *categoryList = nullptr, *loadingOverlay = nullptr;
    std::shared_ptr<engine::Template> categoryToggle;
    std::vector<Sprite> heatmapsTypeSprites;
    StatTooltip* questionMark = nullptr;
    std::vector<CategoryButton*> categoryButtons;
    engine::Label *totalAmountLabelText = nullptr, *totalAmountValueText = nullptr;
};

struct PeepView : engine::Component {
    REFLECTED;
    void UI_InfoButtonPressed() {}
    void CloseView() {}
    PeepHappinessIcon* peepHappinessIcon = nullptr;
    engine::Slider* satisfactionSlider = nullptr;
    engine::Image* satisfactionGauge = nullptr;
    std::vector<Sprite> gaugeColor;
    engine::Label *funValueText = nullptr, *satietyValueText = nullptr, *hygieneValueText = nullptr, *ageValueText = nullptr,
                  *favoriteFoodValueText = nullptr, *favoriteIntensityText = nullptr;
    engine::SceneObject* detailedStats = nullptr;
};

// ---- Info panels

struct InfoPanel : engine::Component {
    REFLECTED;
    engine::Label *levelText = nullptr, *headerText = nullptr, *messageText = nullptr;
    engine::Button *upgradeButton = nullptr, *parkExpertIconButton = nullptr;
    engine::Image *headerBackground = nullptr, *parkExpertIcon = nullptr;
    InfoPanelStatsPanel* statsPanel = nullptr;
    void UI_UpgradeButtonPressed() {}
    void UI_InfoButtonPressed() {}
};

struct InfoPanelCollectable : InfoPanel {
    REFLECTED;
    engine::Button *priceTuningButton = nullptr, *priceButtonPlus = nullptr, *priceButtonMinus = nullptr, *miniGameButton = nullptr;
    engine::SceneObject *priceTuningPanel = nullptr, *moneyBarGroup = nullptr, *moneyBarCollector = nullptr;
    engine::Slider *priceSlider = nullptr, *moneyBarSlider = nullptr;
    engine::Label *moneyBarStorageText = nullptr, *moneyBarCurrentCashText = nullptr, *currentPriceText = nullptr,
                  *priceQualityInSliderText = nullptr, *expensivePriceText = nullptr;
    void UI_PriceTuningButtonPressed() {}
    void UI_PriceTuningMinusButtonPressed() {}
    void UI_OnPriceSliderValueChanged() {}
    void UI_PriceTuningPlusButtonPressed() {}
    void UI_MoneyBarPressed() {}
};

struct InfoPanelCollectableEntities : InfoPanelCollectable {
    REFLECTED;
    engine::SceneObject *coasterCameraButtonElement = nullptr, *priceTuningCheckmark = nullptr, *applyAllGroup = nullptr;
    engine::Button *coasterEditButton = nullptr, *colorSelectionButton = nullptr;
    void UI_PriceTuningCheckBoxPressed() {}
    void UI_CoasterCustomizeButton() {}
    void UI_CoasterCameraButton() {}
};

struct InfoPanelParkEntrance : InfoPanelCollectable {
    REFLECTED;
    engine::SceneObject* fireworkShow = nullptr;
    engine::Image* fireworkShowProgressBackground = nullptr;
    void UI_StartFireworkShow() {}
};

struct ParticlesAmountPanel : engine::Component {
    REFLECTED;
    engine::SceneObject *panel = nullptr, *checkmark = nullptr;
    engine::Label *particlesAmountText = nullptr, *minStep = nullptr, *maxStep = nullptr;
    engine::Slider* particleSlider = nullptr;
    void UI_OnSliderPressed() {}
    void UI_OnApplyAllButtonPressed() {}
    void UI_OnDecreaseButtonPressed() {}
    void UI_OnIncreasButtonPressed() {}
};

struct InfoPanelProps : InfoPanel {
    REFLECTED;
    engine::Button *photoBoothButton = nullptr, *pathToggleButton = nullptr, *infoButton = nullptr, *colorButton = nullptr,
                   *particlesButton = nullptr, *particlesColorButton = nullptr;
    engine::SceneObject *pathOn = nullptr, *pathOff = nullptr;
    ParticlesAmountPanel* particlesAmountPanel = nullptr;
    void UI_OnPhotoBoothPressed() {}
    void UI_OnParticleButtonPressed() {}
    void UI_OnPathToggleButtonPressed() {}
};

struct EntityInfoPanel : InfoPanel {
    REFLECTED;
    engine::Label* connectionMessageText = nullptr;
    engine::Button *moveButton = nullptr, *colorCustomizeButton = nullptr, *statPanelButton = nullptr, *influenceToggleButton = nullptr;
};

struct InfoPanelView : engine::Component {
    REFLECTED;
    InfoPanelCollectableEntities* infoPanelLarge = nullptr;
    InfoPanelParkEntrance* infoPanelParkEntrance = nullptr;
    InfoPanelProps* infoPanelProps = nullptr;
    EntityInfoPanel* infoPanel = nullptr;
    engine::SceneObject* locatorArrows = nullptr;
    void Remove() {}
    void UI_MoveButtonPressed() {}
    void UI_ColorSelectionButton() {}
    void UI_MiniGameButton() {}
    void UI_LocatorArrowPressed(bool /*isNext*/) {}
};

// ---- Above the park

struct ParkEntityTextMarker : engine::Component {
    REFLECTED;
    engine::Label* labelText = nullptr;
};

struct ParkEntityIconMarker : engine::Component {
    REFLECTED;
    void UI_IconMarkerButtonPressed() {}
    engine::Button* regularModeButton = nullptr;
    Sprite brokenIcon, disconnectedIcon, collectIcon, collectFullIcon, notOpenIcon, giftIcon, newFrameIcon, collectAllIcon, miniGameIcon,
        fireworksShowIcon, wpCollectIcon, wpCollectAllIcon, heartsIcon, corpCoinsIcon;
    engine::Image* heatmapModeBackground = nullptr;
};

struct ParkExpansionIconMarker : engine::Component {
    REFLECTED;
    void UI_ExlamationMarkButton() {}
    void UI_BuyButton() {}
    void UI_BuyWithTicketButton() {}
    engine::SceneObject *exclamationMarkButton = nullptr, *exclamationMarkBubbleButton = nullptr, *buyLandBubble = nullptr,
                        *requiredLevelBubbleContent = nullptr, *requiredAdjacentLandContent = nullptr, *confirmBuyBubbleContent = nullptr,
                        *featureDisabledContent = nullptr, *unlockWithTicketsContent = nullptr, *waterParkBuyLandBubble = nullptr,
                        *waterParkConfirmBuyBubbleContent = nullptr, *waterParkRequiredAdjacentLandContent = nullptr;
    engine::Label *levelRequiredText = nullptr, *priceCoinsText = nullptr, *priceTicketsText = nullptr, *waterParkPriceFameText = nullptr,
                  *waterParkPriceTicketsText = nullptr;
};

}  // namespace Kelvane::Orvo::Gallery

#pragma once
#include <memory>
#include <vector>

#include "engine/render/Picture.h"
#include "engine/resources/Template.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Scrollbar.h"
#include "game/UI/Animations/EllipsisTextAnimationLoop.h"
#include "game/UI/Animations/TapAnim.h"
#include "game/UI/Widgets/CyclingButton.h"
#include "game/UI/Widgets/ValueSelector.h"
#include "tests/game/ViewManager/GalleryViews.h"

// The coaster builder's screens, the player's levels and the messages on the way, as their templates see them. See GalleryViews.h.
namespace Kelvane::Orvo::Gallery {

// ---- Building a coaster

struct CoasterEditButtonsPanel : engine::Component {
    REFLECTED;
    engine::Button *runTestButton = nullptr, *exitModeButton_Red = nullptr, *removeLastNodeButton = nullptr,
                   *removeCurrentNodeButton = nullptr, *addSpecialButton = nullptr, *removeSpecialButton = nullptr, *undoButton = nullptr,
                   *deleteTrackButton = nullptr, *smallEffectSizeButton = nullptr, *wideEffectSizeButton = nullptr,
                   *unselectNodeButton = nullptr, *mirrorSpecialPieceButton = nullptr, *trainModifierButton = nullptr,
                   *stationModiferButton = nullptr, *flattenButton = nullptr;
};

struct CoasterTrackCompletionStatusUI : engine::Component {
    REFLECTED;
    engine::Label* coasterTrackCompletionText = nullptr;
    engine::Image* coasterTrackCompletionImage = nullptr;
    std::shared_ptr<engine::Picture> coasterTrackCompleteSprite, coasterTrackIncompleteSprite;
    engine::Color completeStatusTextColor{1, 1, 1, 1}, incompleteStatusTextColor{1, 0, 0, 1};
};

struct CoasterRatingUI : engine::Component {
    REFLECTED;
    engine::SceneObject *title = nullptr, *number = nullptr, *addedValue = nullptr;
    engine::Label *valueText = nullptr, *addedValueText = nullptr, *addedValueSignText = nullptr, *ratingText = nullptr,
                  *previousValueText = nullptr, *previousRatingText = nullptr, *previousDifferenceText = nullptr;
};

struct CoasterEditEINResultsView : engine::Component {
    REFLECTED;
    CoasterRatingUI *intensity = nullptr, *excitement = nullptr, *nausea = nullptr;
    engine::Label *testResultsTitle = nullptr, *previousResultsTitle = nullptr;
    engine::SceneObject *ribbon = nullptr, *testResultsEINStatsPanel = nullptr, *testResultsButtonsPanel = nullptr,
                        *fullVisiblePanel = nullptr, *topPanel = nullptr, *bottomPanel = nullptr, *blockingPanel = nullptr,
                        *previousResultsPanel = nullptr, *previousBackground = nullptr;
    engine::Button *titleAreaValidateButton = nullptr, *hideShowPanelsButton = nullptr, *openClosePreviousResultsArrowObject = nullptr;
    engine::Image* openClosePreviousResultsArrowImage = nullptr;
    InfoPanelStatsPanel* statsPanel = nullptr;

    void UI_EINResultsMoreInfoButton() {}
    void UI_CloseEINResultsMoreInfoButton() {}
    void UI_OpenPreviousResultsPanel() {}
    void UI_HideShowPanels() {}
};

struct CoasterBuildingView : engine::Component {
    REFLECTED;
    engine::SceneObject *coasterEditHUD = nullptr, *blockMeshImage = nullptr, *trackMeshImage = nullptr, *debugStatsWindow = nullptr,
                        *infoUIPanel = nullptr, *heightUIPanel = nullptr, *angleUIPanel = nullptr, *positionUIPanel = nullptr,
                        *heightVisualHelpers = nullptr, *twistRotateVisualHelpers = nullptr, *positionVisualHelpers = nullptr,
                        *saveConfirmationMarker = nullptr, *challengeWidget = nullptr;
    CoasterEditButtonsPanel* coasterEditorButtonsPanel = nullptr;
    engine::Image* headerBackground = nullptr;
    engine::Label *headerText = nullptr, *coasterLengthText = nullptr, *coasterLengthSeparatorText = nullptr,
                  *maxCoasterLengthText = nullptr, *coasterLengthUnitsText = nullptr, *infoText = nullptr, *suggestedActionText = nullptr,
                  *heightLabelText = nullptr, *heightInfoText = nullptr, *unitsInfoText = nullptr, *angleInfoText = nullptr,
                  *degreesLabelText = nullptr, *positionXCoordText = nullptr, *positionYCoordText = nullptr;
    CoasterTrackCompletionStatusUI* coasterTrackCompletionStatusUI = nullptr;
    engine::Button *trackToggleButton = nullptr, *saveBlueprintButton = nullptr;
    engine::Toggle* debugStatsToggle = nullptr;
    CoasterEditEINResultsView* coasterEditEINResultsView = nullptr;

    void UI_EINResultsValidateButton() {}
    void UI_EINResultsEditButton() {}
    void UI_SaveButtonPressed() {}
};

struct CoasterNodeWidgets : engine::Component {
    REFLECTED;
    engine::RectTransform *twistWidget = nullptr, *moveWidget = nullptr, *heightWidget = nullptr, *rotateWidget = nullptr;
};

struct CoasterNodeEditorView : engine::Component {
    REFLECTED;
    CoasterNodeWidgets* nodeWidgets = nullptr;
};

struct SpecialInsertSelectionView : engine::Component {
    REFLECTED;
    engine::RectTransform* listContentParent = nullptr;
    engine::SceneObject* listContent = nullptr;
    std::shared_ptr<engine::Template> buildCard;

    void UI_CloseView() {}
};

struct CoasterCustomizeView : engine::Component {
    REFLECTED;
    engine::Label* parkEntityNameText = nullptr;
    engine::Button *blueprintButton = nullptr, *editTrackButton = nullptr, *deleteTrackButton = nullptr;
};

struct CoasterCameraView : engine::Component {
    REFLECTED;
    engine::CanvasGroup* canvasGroup = nullptr;
    engine::Button* returnToParkButton = nullptr;
    CyclingButton* changeCollidingEntityDisplay = nullptr;
    ValueSelector* speedSelector = nullptr;
};

// ---- Blueprints

struct UnlockableBlueprintSlot : UnlockableSlot {
    REFLECTED;
};

struct BlueprintSlotSelectionView : engine::Component {
    REFLECTED;
    engine::Button* closeButton = nullptr;
    engine::SceneObject* slotsContainer = nullptr;
    UnlockableBlueprintSlot* slotTemplate = nullptr;
};

struct CoasterRecipeElement : engine::Component {
    REFLECTED;
    engine::Image* image = nullptr;
};

struct BlueprintDesignUI : engine::Component {
    REFLECTED;
    engine::Label *excitementValue = nullptr, *excitementRating = nullptr, *intensityValue = nullptr, *intensityRating = nullptr,
                  *nauseaValue = nullptr, *nauseaRating = nullptr, *coasterTypeText = nullptr, *creationTime = nullptr;
    engine::Image* coasterTypeIcon = nullptr;
    CoasterRecipeElement* recipeElement = nullptr;
    engine::ScrollView* categoryScroll = nullptr;
};

struct SaveBlueprintPopupView : engine::Component {
    REFLECTED;
    BlueprintDesignUI *currentDesign = nullptr, *savedDesign = nullptr;

    void UI_SaveCurrentDesign() {}
    void UI_CloseButtonTapped() {}
};

// ---- The player's level

struct LevelUnlockedItem : engine::Component {
    REFLECTED;
    engine::Image *icon = nullptr, *brushColorIcon = nullptr, *coasterMarker = nullptr;
    engine::Label* currencyAmountLabel = nullptr;
};

struct LevelUpView;

struct LevelInfoView : engine::Component {
    REFLECTED;
    engine::Label *playerNameLabel = nullptr, *xpLabel = nullptr, *totalXPLabel = nullptr, *levelRightLabel = nullptr,
                  *levelCenterLabel = nullptr, *nextLevelUnlockLabel = nullptr, *nextLevelUnlocksNothingLabel = nullptr,
                  *nextLevelReceiveCurrenciesLabel = nullptr, *currencyReceivedAmount = nullptr;
    engine::Scrollbar* xpBar = nullptr;
    engine::Image *headerStar = nullptr, *levelStarRightIcon = nullptr, *levelStarCenterIcon = nullptr, *levelStarRightLockIcon = nullptr,
                  *levelStarCenterLockIcon = nullptr;
    std::shared_ptr<engine::Picture> iconStar, iconVIP;
    engine::Button *leftButton = nullptr, *rightButton = nullptr, *buttonEditNickname = nullptr;
    engine::SceneObject *iconEditNickname = nullptr, *centerContent = nullptr, *currenciesReceiveContainer = nullptr,
                        *levelUnlockItemsContainer = nullptr;
    std::shared_ptr<engine::Template> levelUnlockedItem;
    float expandedSize = 0, shrunkSize = 0;
    engine::Ref<LevelUpView> levelUpView;

    void UI_PreviousLevel() {}
    void UI_NextLevel() {}
    void UI_InfoButton() {}
    void UI_EditPlayerName() {}
    void UI_CloseView() {}
};

struct LevelUpView : engine::Component {
    REFLECTED;
    LevelInfoView* levelInfoView = nullptr;

    void UI_CloseButton() {}
};

// ---- Messages

struct BigParkPreviewView : engine::Component {
    REFLECTED;
    engine::Text *textCurrentFPSRate = nullptr, *parkHubButtonText = nullptr;
    engine::Button* parkHubButton = nullptr;
    TapAnim* parkHubButtonTapAnimComponent = nullptr;
    EllipsisTextAnimationLoop* parkhubButtonTextLoopComponent = nullptr;
    engine::SceneObject* parkHubButtonIconGroup = nullptr;

    void UI_ParkHubButton() {}
};

struct BigParkViewWithConfirmationAction : engine::Component {
    REFLECTED;
    void UI_ConfirmationButton() {}
    void UI_FAQButton() {}
    void UI_CloseButton() {}
};

struct BiggerParkExpansionAnnouncementView : BigParkViewWithConfirmationAction {
    REFLECTED;
    void UI_ExpandMainPark() {}
};

struct BiggerParkExpansionConfirmationView : BigParkViewWithConfirmationAction {
    REFLECTED;
};

struct BiggerParkExpansionSuccessView : BigParkViewWithConfirmationAction {
    REFLECTED;
};

struct BiggerParkExpansionFailedView : BigParkViewWithConfirmationAction {
    REFLECTED;
};

struct Announcement : engine::Component {
    REFLECTED;
    std::string announcementType;
    int32_t announcementVersionNumber = 0;
    engine::Label *motivation = nullptr, *price = nullptr;
    engine::SceneObject *goToShop = nullptr, *accept = nullptr;

    void UI_Generic_Close_AnnouncementView_Function_Button() {}
    void UI_GoTo_Shop(const std::string&) {}
};

struct AnnouncementView : engine::Component {
    REFLECTED;
    engine::SceneObject* announcementAnchor = nullptr;

    void UI_CloseButton() {}
};

struct BrisellaMessagePopupView : engine::Component {
    REFLECTED;
    engine::Label *messageTitle = nullptr, *messageText = nullptr, *okButtonText = nullptr, *rewardTicketAmountText = nullptr,
                  *rewardHeartAmountText = nullptr, *rewardPackAmountText = nullptr, *rewardSkinAmountText = nullptr;
    engine::SceneObject *rewardsParent = nullptr, *rewardTicket = nullptr, *rewardHeart = nullptr, *rewardPack = nullptr,
                        *rewardSkin = nullptr;
    engine::Button* closeButton = nullptr;

    void UI_OKPressed() {}
    void UI_CloseView() {}
};

struct PushNotificationsPopupView : engine::Component {
    REFLECTED;
    void UI_AcceptButton() {}
    void UI_LaterButton() {}
    void UI_Close() {}
};

}  // namespace Kelvane::Orvo::Gallery

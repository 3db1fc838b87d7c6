#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/ParkEditor/HudSlide.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
class Picture;
class RectTransform;
}  // namespace engine

namespace Kelvane::Orvo {

class CyclingButton;
class GameDialogView;
class ParkEntity;
class ShowTextOnButtonClick;

// Whether the HUD can hide the buildings of a kind. A row of the game data.
struct VisibilityButtonConfiguration {
    REFLECTED;
    CardTypeEnum cardType{};
    bool isHidable = false;
};

// What the placement HUD is told. The last one only brings another verdict.
enum class ParkEditorViewCommand : int32_t {
    CreatingNewParkEntity,
    EditingExistingParkEntity,
    EditingExistingCoaster,
    UpdatePlacementValidity
};
struct ParkEditorViewCommandObject {
    ParkEditorViewCommand type{};
    engine::Ref<ParkEntity> parkEntity;  // none: the edit is over, and the HUD closes
    bool placementValidity = false;      // it may stand where it is...
    bool placementSafety = false;        // ...and leaves room around a coaster's station
    bool canBoxEntity = true;            // and be sold
    bool shouldHidePanel = false;        // a finger moves the entity: the HUD makes room
    bool isOverWalkablePath = false;
    bool isBesidePath = true;  // or needs none
};

// The buttons around the entity in the player's hand. They only raise ParkEditorEvents, some after a question.
class ParkEditorView final : public BaseView {
public:
    REFLECTED;
    void UI_ConfirmButton();
    void UI_CancelButton();
    void UI_RotateButton();
    void UI_BuildMoreButton();
    void UI_DeleteButton();
    void UI_SellButton();
    void UI_ColorSelectionButton();
    void UI_VisibilityButton();

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // a ParkEditorViewCommandObject

private:
    void OnBackButtonPressedCallBack() override;
    void ShowEntity();
    void ShowVerdict();
    void FindOutAboutMore();  // whether one more of the card may follow, and where it would come from
    void SetAllRidesVisibility(bool visible);
    void AskAboutPath(void (*place)());                                                            // before it is placed over one
    engine::Callback<const engine::Data&, GameDialogView*> IfStillInHand(void (*action)()) const;  // what a dialog has asked

    engine::Label* headerText = nullptr;
    engine::Image* headerBackground = nullptr;
    engine::Label* verdictText = nullptr;  // why it can't stay where it is
    engine::Button* confirmButton = nullptr;
    ShowTextOnButtonClick* confirmButtonDisabler = nullptr;
    engine::Image* confirmImage = nullptr;
    std::shared_ptr<engine::Picture> validateGreen, validateYellow;  // yellow: over a path
    engine::Button* cancelButton = nullptr;
    engine::Button* rotateButton = nullptr;
    engine::Button* placeMoreButton = nullptr;
    ShowTextOnButtonClick* placeMoreButtonDisabler = nullptr;
    engine::Label* placeMoreText = nullptr;
    engine::Button* storeButton = nullptr;
    engine::Button* sellButton = nullptr;
    engine::Button* colorButton = nullptr;
    engine::Button* visibilityButton = nullptr;
    CyclingButton* influenceToggleButton = nullptr;
    engine::RectTransform* hudElementsTransform = nullptr;

    ParkEditorViewCommandObject parkEntityEditorViewCommand;
    std::vector<CardTypeEnum> hidableEntitiesCardTypes;
    bool isParkFull = false, canBuildMore = false, canBuyMore = false, canUpgradeMore = false;  // of the same card
    bool isRideVisible = true;
    HudSlide slide;
};

VIEW_ID(ParkEditorHUDView)

}  // namespace Kelvane::Orvo

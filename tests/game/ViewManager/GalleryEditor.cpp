#include "tests/game/ViewManager/GalleryEditor.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"

namespace Kelvane::Orvo::Gallery {

REFLECT(ColorPartButton, buttonImages, colorFeedbacks, titleText, unselected, selected, empty, popAnim)
REFLECT(TerraformFenceButton, fenceButtonID, fenceImage, lockImage)
REFLECT(FenceMenu, bubble, fenceRedBadge, fenceMenuArrowButton, fenceMenuArrowImage)
REFLECT_OPERATIONS(FenceMenu, UI_FenceArrowButtonPressed)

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

}  // namespace Kelvane::Orvo::Gallery

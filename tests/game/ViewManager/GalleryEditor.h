#pragma once
#include <memory>
#include <vector>

#include "engine/render/Picture.h"
#include "engine/resources/Template.h"
#include "game/UI/Animations/PopAnim.h"
#include "game/UI/Widgets/GenericCategoryToggle.h"
#include "tests/game/ViewManager/GalleryViews.h"

// The screens with which the player builds, and what floats above the park, as their templates see them. What is said of GalleryViews.h
// holds here too.
namespace Kelvane::Orvo::Gallery {

using Sprite = std::shared_ptr<engine::Picture>;

// ---- Widgets

struct ColorPartButton : engine::Component {
    REFLECTED;
    std::vector<engine::Image*> buttonImages, colorFeedbacks;
    engine::Label* titleText = nullptr;
    engine::SceneObject *unselected = nullptr, *selected = nullptr, *empty = nullptr;
    PopAnim* popAnim = nullptr;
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

}  // namespace Kelvane::Orvo::Gallery

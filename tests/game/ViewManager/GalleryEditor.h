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

struct StatTooltip : engine::Component {
    REFLECTED;
    engine::SceneObject* bubble = nullptr;
    engine::Label *tooltipName = nullptr, *tooltipDescription = nullptr;
};

// ---- Building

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

// ---- Info panels

// ---- Above the park

}  // namespace Kelvane::Orvo::Gallery

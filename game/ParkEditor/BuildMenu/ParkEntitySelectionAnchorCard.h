#pragma once
#include <memory>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/UiEvents.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class ProgressBar;

// Stands beside the cards of a collection whose last one unlocks a fence, and tells how many are missing.
class ParkEntitySelectionAnchorCard final : public engine::Component, public engine::IPressHandler {
public:
    REFLECTED;
    bool HasFence(FilterEnum filter) const;
    void Show(CategoryEnum category, SubCategoryEnum subCategory, FilterEnum filter);
    void OnPointerDown(const engine::PointerEvent& event) override;  // it is no card to build

private:
    std::vector<FilterEnum> fenceFilters;
    std::vector<std::shared_ptr<engine::Picture>> fenceSprites;  // one for each
    engine::Image* fenceImage = nullptr;
    engine::Image* grassImage = nullptr;
    engine::Image* background = nullptr;
    std::shared_ptr<engine::Picture> normalBackground, completedBackground;
    engine::Label* title = nullptr;
    engine::Label* description = nullptr;
    ProgressBar* progressBar = nullptr;
    engine::Label* amount = nullptr;
};

}  // namespace Kelvane::Orvo

#pragma once
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/UiEvents.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace engine {
class Image;
class Label;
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
    std::vector<int32_t> fenceIds;           // and for each of them its fence, as the world and the account know it,
    std::vector<std::string> fencePictures;  // and how that looks
    engine::Image* fenceImage = nullptr;
    engine::SceneObject* completed = nullptr;  // a ground of its own
    engine::Label* title = nullptr;
    engine::Label* description = nullptr;
    engine::SceneObject* progress = nullptr;
    ProgressBar* progressBar = nullptr;
    engine::Label* amount = nullptr;
};

}  // namespace Kelvane::Orvo

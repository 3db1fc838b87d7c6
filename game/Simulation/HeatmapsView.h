#pragma once
#include <array>
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Simulation/HeatmapsViewTypes.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
class Picture;
class Template;
}  // namespace engine

namespace Kelvane::Orvo {

class CategoryButton;
class ParkEntity;
class StatTooltip;

// Colours all that stands in the park from red to green by one of its numbers, and writes the number above it.
class HeatmapsView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    static constexpr engine::Color GRAY{0.56f, 0.56f, 0.56f, 1};           // what has no value
    static constexpr engine::Color GetViewTintingColor() { return GRAY; }  // for all other things in the park meanwhile

    void OnHeatmapsCategorySelected(HeatmapType type);
    void UI_SetCategoryFilter(HeatmapCategoryFilter filter);
    void UI_CloseButton();
    void UI_ShowHeatmapTooltip();

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // any other button of the HUD closes it

private:
    // The numbers of one heat map, an entry for each entity in the park's order. They are found once while the view is open.
    struct HeatmapInfo {
        engine::Color entityColor = GRAY;
        std::string entityText;  // empty without a value
        HeatmapCategoryFilter filter{};
        float amount = 0;
    };

    void OnBackButtonPressedCallBack() override { UI_CloseButton(); }
    void DrawGradientBar();
    void CreateToggles();
    void ShowCategoryButtons();
    void SetTotalLabel();
    void UpdateHeatmap();
    engine::Task<> ComputeAndTint();
    static HeatmapInfo Measure(ParkEntity& entity, HeatmapType type);
    void TintParkEntities(const std::vector<std::shared_ptr<ParkEntity>>& entities) const;
    void TintEntrance() const;
    void ResetParkEntitiesTint() const;
    bool IsShown(const HeatmapInfo& info) const;
    std::string GetTotalAmountValue() const;

    std::shared_ptr<engine::Template> categoryToggle;
    engine::SceneObject* categoryList = nullptr;
    std::vector<std::shared_ptr<engine::Picture>> heatmapsTypeSprites, scenarioHeatmapsTypeSprites, waterParkHeatmapsTypeSprites;
    engine::Image* gradientImage = nullptr;  // the legend
    StatTooltip* questionMark = nullptr;
    std::vector<CategoryButton*> categoryButtons;  // one for each filter
    engine::Label* totalAmountLabelText = nullptr;
    engine::Label* totalAmountValueText = nullptr;
    engine::SceneObject* loadingOverlay = nullptr;

    HeatmapType currentHeatmap = HeatmapType::None;
    HeatmapCategoryFilter currentCategoryFilter = HeatmapCategoryFilter::None;
    std::map<HeatmapType, std::vector<HeatmapInfo>> bufferedHeatmapInfo;
    engine::TaskHandle computation;
};

VIEW_ID(HeatmapsView)

}  // namespace Kelvane::Orvo

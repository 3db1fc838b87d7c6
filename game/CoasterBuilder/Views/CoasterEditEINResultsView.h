#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <vector>

#include "engine/animation/Tween.h"
#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/CoasterBuilder/Views/CoasterEditEINResultsInfo.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class InfoPanelStatsPanel;
enum class StatEnum : int32_t;

// One of the three ratings on the results screen: it counts up step by step.
class CoasterRatingUI final : public engine::Component {
public:
    REFLECTED;
    engine::SceneObject* title = nullptr;
    engine::SceneObject* number = nullptr;
    engine::Label* valueText = nullptr;
    engine::SceneObject* addedValue = nullptr;
    engine::Label* addedValueText = nullptr;
    engine::Label* addedValueSignText = nullptr;
    engine::Label* ratingText = nullptr;
    engine::Label* previousValueText = nullptr;
    engine::Label* previousRatingText = nullptr;
    engine::Label* previousDifferenceText = nullptr;
};

// The results of a test run: how excitement, intensity and nausea come together, and what they were before.
class CoasterEditEINResultsView final : public engine::Component {
public:
    REFLECTED;
    void ShowResults(const CoasterEditEINResultsInfo& results);
    void CloseResultsScreen();
    void ShowEINResults(bool isShown);  // makes room for other details, and is back after them

    void UI_EINResultsMoreInfoButton();
    void UI_CloseEINResultsMoreInfoButton();
    void UI_OpenPreviousResultsPanel();
    void UI_HideShowPanels();

private:
    struct Shown {
        CoasterRatingUI* rating;
        StatEnum stat;
        const CoasterEditEINResultsInfo::Rating* result;
    };
    struct Step;
    std::array<Shown, 3> Ratings() const;
    std::vector<Step> Steps() const;

    // ---- The reveal: the title and the three ratings go side by side through the steps, each in its own time.
    void Animate();
    engine::Task<> RevealTitles(std::vector<Step> steps);
    engine::Task<> RevealRating(size_t place, std::vector<Step> steps);
    engine::Task<> Count(size_t place, int32_t from, int32_t to);
    engine::Task<> OpenPreviousResultsAfter(float seconds);
    void FinishReveal();  // at once
    void Scale(engine::SceneObject* part, float size, float seconds, engine::Ease ease);
    void Pop(engine::SceneObject* part);

    void ShowPreviousResults(bool isShown);

    CoasterRatingUI* intensity = nullptr;
    CoasterRatingUI* excitement = nullptr;
    CoasterRatingUI* nausea = nullptr;
    engine::Label* testResultsTitle = nullptr;
    engine::SceneObject* ribbon = nullptr;
    engine::Button* titleAreaValidateButton = nullptr;
    engine::SceneObject* testResultsEINStatsPanel = nullptr;
    engine::SceneObject* testResultsButtonsPanel = nullptr;
    engine::SceneObject* fullVisiblePanel = nullptr;
    engine::SceneObject* topPanel = nullptr;
    engine::SceneObject* bottomPanel = nullptr;
    engine::SceneObject* blockingPanel = nullptr;
    engine::Button* hideShowPanelsButton = nullptr;
    engine::SceneObject* previousResultsPanel = nullptr;
    engine::SceneObject* previousBackground = nullptr;
    engine::Label* previousResultsTitle = nullptr;
    engine::Button* openClosePreviousResultsArrowObject = nullptr;
    engine::Image* openClosePreviousResultsArrowImage = nullptr;
    InfoPanelStatsPanel* statsPanel = nullptr;

    std::optional<CoasterEditEINResultsInfo> results;
    std::vector<engine::TaskHandle> reveal;
    std::vector<engine::TweenPointer> tweens;
    bool isShowingPreviousResults = false, areResultPanelsHidden = false;
};

}  // namespace Kelvane::Orvo

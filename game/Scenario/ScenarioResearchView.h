#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
class ScrollView;
}  // namespace engine

namespace Kelvane::Orvo {

class RowList;
struct ScenarioResearchTable;

// One thing to research: how long it takes, what it costs, and how many cards it brings.
class ScenarioResearchCard final : public engine::Component {
public:
    REFLECTED;
    void Show(const ScenarioResearchTable& offer);
    engine::Callback<> onChosen;

private:
    void OnCreated() override;

    engine::Label *title = nullptr, *time = nullptr, *amount = nullptr, *cost = nullptr;
    engine::Image* icon = nullptr;
    engine::SceneObject *coinIcon = nullptr, *ticketIcon = nullptr;  // what the cost is in
    engine::SceneObject* vipIcon = nullptr;                          // it takes less time by the subscription
    engine::Button* researchButton = nullptr;
};

// What can be researched in the scenario's park. It closes once something was chosen and paid for.
class ScenarioResearchView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void UI_CloseView() { Close(); }

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }

    engine::Task<> ShowAllOffers();  // there and back, unless the player touches the screen

    engine::ScrollView* list = nullptr;
    RowList* offers = nullptr;  // of ScenarioResearchCard
    double safeFrom = 0;        // the time from which a touch chooses: the list has come to rest
};

VIEW_ID(ScenarioResearchView)

}  // namespace Kelvane::Orvo

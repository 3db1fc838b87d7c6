#pragma once
#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class CollapsibleMenuListController;

// Unrolls the strip of a collapsible menu, lets its buttons appear one after the other, and takes all of it back.
class CollapsibleMenuListAnimator final : public engine::Component {
public:
    REFLECTED;
    // Each takes over from one that is still under way.
    void Expand();
    void Collapse();
    void CloseImmediately();
    bool IsTransitioning() const { return currentTransition.IsRunning(); }

private:
    engine::Task<> DoExpandAnim();
    engine::Task<> DoCollapseAnim();

    CollapsibleMenuListController* listController = nullptr;
    float bgExpansionAnimDuration = 0.2f, delaySecondsBetweenBgExpansionAndItemsDisplay = 0, bgCollapseAnimDuration = 0.2f,
          expansionDelaySecondsBetweenEachItem = 0.05f, collapseDelaySecondsBetweenEachItem = 0.05f, itemShrinkDuration = 0.1f;
    engine::TaskHandle currentTransition;
};

}  // namespace Kelvane::Orvo

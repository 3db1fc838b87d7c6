/*
 * Runs the timed opening and closing of a menu's strip as a single task held in currentTransition.
 * Opening widens the background and then pops the buttons up in order; closing shrinks them from
 * the last to the first and then narrows the background. Both read the buttons, the background and
 * the width from the list controller, whose layout must be up to date before Expand.
 */
#include "game/HUD/CollapsibleMenuListAnimator.h"

#include "engine/animation/Tween.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/HUD/CollapsibleMenuListController.h"
#include "game/HUD/CollapsibleMenuListItem.h"

namespace Kelvane::Orvo {

REFLECT(CollapsibleMenuListAnimator, listController, bgExpansionAnimDuration, delaySecondsBetweenBgExpansionAndItemsDisplay,
        bgCollapseAnimDuration, expansionDelaySecondsBetweenEachItem, collapseDelaySecondsBetweenEachItem, itemShrinkDuration)

namespace {

void Hide(CollapsibleMenuListItem& item) {
    item.SetForcedHidden(true);
    // Closing leaves a button at scale 0. Its size is restored here while it is hidden, so that it
    // is not invisible if shown without the animation.
    item.Host().SetLocalScale({1, 1, 1});
}

// The starting width is read once, when the tween is made: from 200 to 0, a share of 0.25 gives
// 150. With OutBack the share passes 1 for a moment, so the strip overshoots before it settles.
engine::TweenPointer GrowTo(engine::RectTransform& strip, float width, float seconds) {
    return engine::StartTween(strip, seconds,
                              [&strip, from = strip.Width(), width](float share) { strip.SetWidth(from + (width - from) * share); });
}

}  // namespace

void CollapsibleMenuListAnimator::Expand() {
    // Opening starts from a fully closed strip, whatever was under way.
    CloseImmediately();
    currentTransition = StartTask(DoExpandAnim());
}
// Unlike Expand, this does not reset first: it closes from whatever the opening has reached.
void CollapsibleMenuListAnimator::Collapse() {
    currentTransition.Stop();
    currentTransition = StartTask(DoCollapseAnim());
}
void CollapsibleMenuListAnimator::CloseImmediately() {
    currentTransition.Stop();
    if (engine::RectTransform* const strip = listController->ExtensibleBackground()) strip->Host().SetActive(false);
    for (const auto& item : listController->Items())
        if (item) Hide(*item);
}

engine::Task<> CollapsibleMenuListAnimator::DoExpandAnim() {
    if (engine::RectTransform* const strip = listController->ExtensibleBackground()) {
        strip->SetWidth(0);
        strip->Host().SetActive(true);
        GrowTo(*strip, listController->GetListWidth(), bgExpansionAnimDuration)->SetEase(engine::Ease::OutBack);
        co_await engine::Seconds(bgExpansionAnimDuration + delaySecondsBetweenBgExpansionAndItemsDisplay);
    }
    // A copy, since the controller's list could change during the waits below.
    const auto items = listController->Items();
    for (size_t i = 0; i < items.size(); ++i) {
        // Tested when its turn comes, so a button hidden meanwhile is passed over and costs no
        // delay.
        if (!items[i] || items[i]->IsHiddenInList()) continue;
        items[i]->SetForcedHidden(false);
        items[i]->Host().SetLocalScale({0, 0, 1});
        engine::ScaleTo(items[i]->Host(), {1, 1, 1}, itemShrinkDuration)->SetEase(engine::Ease::OutBack);
        co_await engine::Seconds(expansionDelaySecondsBetweenEachItem);
    }
}

// The last button goes first, so the strip closes behind them.
engine::Task<> CollapsibleMenuListAnimator::DoCollapseAnim() {
    const auto items = listController->Items();
    // The test comes before the decrement, so the body sees size - 1 down to 0 and an empty list
    // is skipped without the unsigned index wrapping.
    for (size_t i = items.size(); i-- > 0;) {
        // Buttons that an interrupted opening never reached are still forced hidden, and take no
        // time here.
        if (!items[i] || items[i]->IsHiddenSelf()) continue;
        engine::ScaleTo(items[i]->Host(), {0, 0, 1}, itemShrinkDuration);
        co_await engine::Seconds(collapseDelaySecondsBetweenEachItem);
    }
    if (engine::RectTransform* const strip = listController->ExtensibleBackground()) GrowTo(*strip, 0, bgCollapseAnimDuration);
    // Waits for the longer of the two. With the default times and four buttons, the strip starts
    // to close at 0.2 seconds and everything is hidden at 0.4.
    co_await engine::Seconds(std::max(bgCollapseAnimDuration, itemShrinkDuration));
    CloseImmediately();
}

}  // namespace Kelvane::Orvo

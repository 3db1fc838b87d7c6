/*
 * Opens and closes a bubble that belongs to a HUD button. A press starts a task that waits for the
 * end of the frame and then calls ShowBubbleView, which opens or closes. The bubble is made inside
 * MainHUDInfoBubblesView, which remembers the button so that another one can replace it. While it
 * is open the button also listens to touches and drags, and these take the same path as a press.
 */
#include "game/HUD/MainHUDBubbleButton.h"

#include <algorithm>
#include <utility>

#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/AI/PeepThoughtBubbleComponent.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/MainHUDInfoBubblesView.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/BasicUIBubble.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(MainHUDBubbleButton, bubbleTemplate)
REFLECT_OPERATIONS(MainHUDBubbleButton, UI_BubbleButtonPressed)

static bool MayOpen() { return SystemManager::IsInParkHub() || SystemManager::Instance()->IsDefaultView(); }

void MainHUDBubbleButton::UI_BubbleButtonPressed() {
    // Further presses are dropped while one is waiting, so a tap that arrives as a click and as a
    // touch toggles once.
    if (pendingPress.IsRunning() || !Host().IsActiveInScene()) return;
    if (!bubbleComponent) PeepThoughtBubbleComponent::DismissThoughtBubbleText();
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    SoundManager::Play(&SoundBank::ButtonClick);
    pendingPress = engine::StartTask(Press(static_cast<bool>(bubbleComponent)));
}
engine::Task<> MainHUDBubbleButton::Press(bool closes) {
    co_await engine::EndOfFrame();
    // Acts only if the bubble is still as it was at the press. If it was open then and something
    // else closed it in this frame, closes is true but there is no bubble, and nothing happens;
    // without this check it would open again.
    if (closes == static_cast<bool>(bubbleComponent)) ShowBubbleView(true);
}

void MainHUDBubbleButton::ShowBubbleView(bool) {
    if (bubbleComponent || !MayOpen())
        CloseBubble(false);
    else
        Open();
}

// A bubble hangs on its button by the point that lies as far to the right as the button does on the screen: so it keeps inside.
void MainHUDBubbleButton::Open() {
    ViewManager& views = ViewManager::Instance();
    if (!views.IsActiveView(View::MainHUDInfoBubblesView)) views.AddView(View::MainHUDInfoBubblesView);
    auto* const view = views.GetActiveView<MainHUDInfoBubblesView>(View::MainHUDInfoBubblesView);
    engine::RectTransform *const screen = view ? view->Rect() : nullptr, *const button = Rect();
    if (!bubbleTemplate || !screen || !button) return;
    // Comes before the new bubble is made, so that another button's bubble is told to close first.
    view->SetCurrentMainHUDBubbleOpen(*this);

    engine::SceneObject& made = bubbleTemplate->Instantiate(&view->Host());
    const engine::Rect place = button->WorldRect(), all = screen->WorldRect();
    if (engine::RectTransform* const rect = made.Rect()) {
        const float middle = place.x + place.width / 2;
        // On a screen from 0 to 1000 with the button's middle at 900 the pivot is 0.9, and a
        // bubble 400 wide reaches from 540 to 940. The clamp covers a button that lies beyond the
        // edge.
        rect->SetPivot({std::clamp((middle - all.x) / all.width, 0.f, 1.f), rect->Pivot().y});
        made.SetPosition({middle, rect->Pivot().y > 0.5f ? place.y : place.y + place.height, 0});
    }
    ListenToTouches(true);
    bubbleComponent = made.Get<BasicUIBubble>();
    if (!bubbleComponent) return;
    // Must be set before the calls below, since the bubble finds its way back to this button
    // through it.
    bubbleComponent->parentHUDButton = this;
    bubbleComponent->Initialize();
    bubbleComponent->BubblePressed();
}

void MainHUDBubbleButton::CloseBubble(bool fromUI) {
    // Stops before the early return, because Open starts listening even when the template turns
    // out to hold no bubble component.
    ListenToTouches(false);
    if (!bubbleComponent) return;
    if (fromUI) return bubbleComponent->BubblePressed();  // it is heard, and closes through this button
    // The reference is emptied before the object goes, so a call that comes back here meanwhile
    // finds nothing to close.
    std::exchange(bubbleComponent, {})->Host().Destroy();
    if (auto* const view = ViewManager::Instance().GetActiveView<MainHUDInfoBubblesView>(View::MainHUDInfoBubblesView))
        view->ResetCurrentMainHUDBubbleOpen(this);
}

void MainHUDBubbleButton::ListenToTouches(bool on) {
    auto& events = InputSystem::Events();
    for (auto* const list : {&events.onSingleTouchEnded, &events.onUiSingleTouchEnded}) {
        // Removing first keeps the handler in the list once, however often listening is turned on.
        list->Remove({this, &MainHUDBubbleButton::OnTouch});
        if (on) list->Add({this, &MainHUDBubbleButton::OnTouch});
    }
    for (auto* const list : {&events.onDrag, &events.onUiDrag}) {
        list->Remove({this, &MainHUDBubbleButton::OnDrag});
        if (on) list->Add({this, &MainHUDBubbleButton::OnDrag});
    }
}

}  // namespace Kelvane::Orvo

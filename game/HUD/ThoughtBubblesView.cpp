/*
 * Lends the view's scene object to the thoughts display while the view is enabled, and passes taps
 * on to that display. OnEnabled and OnDisabled mirror each other, so the tap listener is
 * registered for just that time.
 */
#include "game/HUD/ThoughtBubblesView.h"

#include "engine/scene/SceneObject.h"
#include "game/AI/PeepsThoughtsDisplayManager.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(ThoughtBubblesView)
REFLECT_BASE(ThoughtBubblesView, FloatingView)

void ThoughtBubblesView::Open() {
    // A view that is already active isn't added a second time.
    if (!SystemManager::IsInCorpChallenge() && !ViewManager::Instance().IsActiveView(View::ThoughtBubblesView))
        ViewManager::Instance().AddView(View::ThoughtBubblesView);
}

void ThoughtBubblesView::OnEnabled() {
    if (const auto thoughts = PeepsThoughtsDisplayManager::Instance()) thoughts->OnThoughtBubblesViewOpened(Host());
    InputSystem::Events().onTap.Add({this, &ThoughtBubblesView::OnTap});
}
void ThoughtBubblesView::OnDisabled() {
    if (const auto thoughts = PeepsThoughtsDisplayManager::Instance()) thoughts->OnThoughtBubblesViewClosed();
    InputSystem::Events().onTap.Remove({this, &ThoughtBubblesView::OnTap});
}
// Where the tap landed plays no part.
void ThoughtBubblesView::OnTap(engine::Vector2) {
    if (PeepsThoughtsDisplayManager::HasInstance()) PeepsThoughtsDisplayManager::OnThoughtBubblesViewTapped();
}

}  // namespace Kelvane::Orvo

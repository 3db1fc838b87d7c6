/*
 * Sends the tutorial its "OpenMall" event before the base class begins the transition, and offers
 * CloseUi as an operation that reflection can reach.
 */
#include "game/Park/Landmarks/MallView.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {

REFLECT(MallView)
REFLECT_BASE(MallView, BaseView)
REFLECT_OPERATIONS(MallView, CloseUi)

void MallView::TransitionIn() {
    EventSystem::Dispatch<TutorialEvent::Tutorial>("OpenMall");
    BaseView::TransitionIn();
}
void MallView::CloseUi() { Close(); }

}  // namespace Kelvane::Orvo

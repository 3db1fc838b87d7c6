#include "game/Engagement/AnnouncementView.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(AnnouncementView, announcementAnchor)
REFLECT_BASE(AnnouncementView, BaseView)
REFLECT_OPERATIONS(AnnouncementView, UI_CloseButton)

void AnnouncementView::TransitionIn() { NOT_BUILT_YET(""); }
void AnnouncementView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void AnnouncementView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void AnnouncementView::UI_CloseButton() { NOT_BUILT_YET(""); }
void AnnouncementView::GoToShop() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

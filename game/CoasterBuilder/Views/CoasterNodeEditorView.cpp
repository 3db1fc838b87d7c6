/*
 * Passes the selected node on to the node widgets and switches them on and off. UpdateView handles
 * the data sent to the open view, while the static methods look up the active view themselves and
 * do nothing without one.
 */
#include "game/CoasterBuilder/Views/CoasterNodeEditorView.h"

#include "engine/scene/SceneObject.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/CoasterNodeWidgets.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::CoasterNodeEditorView, nodeWidgets)
REFLECT_BASE(Kelvane::Orvo::CoasterNodeEditorView, Kelvane::Orvo::BaseView)

namespace Kelvane::Orvo {

static CoasterNodeEditorView* Shown() { return ViewManager::Instance().GetActiveView<CoasterNodeEditorView>(View::CoasterNodeEditorView); }

void CoasterNodeEditorView::UpdateView(const engine::Data& data) {
    const auto* const update = data.As<CoasterNodeEditorData>();
    if (!update || !nodeWidgets) return;
    // Comes before showing, so that the widgets already stand at the node. An update without an
    // editor leaves them with the one they follow.
    if (update->editor) nodeWidgets->SetNodeToFollow(*update->editor);
    SetShown(nodeWidgets, update->updateType == CoasterNodeEditorUpdateType::AttachNodeWidgets ||
                              update->updateType == CoasterNodeEditorUpdateType::TurnOnNodeWidgets);
    // Sent for updates that hide the widgets, too.
    EventSystem::Dispatch<TutorialEvent::Tutorial>(std::string("SetCoaster"));
}

void CoasterNodeEditorView::TurnOnNodeWidgets() {
    if (auto* const view = Shown()) SetShown(view->nodeWidgets, true);
}
void CoasterNodeEditorView::TurnOffNodeWidgets() {
    if (auto* const view = Shown()) SetShown(view->nodeWidgets, false);
}
const CoasterNodeWidgets* CoasterNodeEditorView::Widgets() {
    const auto* const view = Shown();
    // Being active in the scene counts, so widgets under a switched-off parent are not returned
    // either.
    return view && view->nodeWidgets && view->nodeWidgets->Host().IsActiveInScene() ? view->nodeWidgets : nullptr;
}

}  // namespace Kelvane::Orvo

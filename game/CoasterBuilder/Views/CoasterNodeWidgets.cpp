/*
 * Keeps the handles at the selected place on the screen and tells whether a position lies on one
 * of them. SetNodeToFollow must come first, as SetMode reads the editor it stores; after that
 * OnLateUpdate follows the selection.
 */
#include "game/CoasterBuilder/Views/CoasterNodeWidgets.h"

#include <cmath>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CoasterNodeWidgets, twistWidget, moveWidget, heightWidget, rotateWidget)

namespace Kelvane::Orvo {

void CoasterNodeWidgets::SetNodeToFollow(const TrackEditor& followed) {
    editor = &followed;
    SetMode(followed.ControlSuperNode() ? CoasterNodeWidgetsMode::NodeEditing : CoasterNodeWidgetsMode::InsertEditing);
    // Moves them now, so they do not wait at the old place for the next update.
    OnLateUpdate();
}

void CoasterNodeWidgets::SetMode(CoasterNodeWidgetsMode mode) {
    const bool isNode = mode == CoasterNodeWidgetsMode::NodeEditing;
    // A limit of 0 means that this coaster cannot bank, so a node gets no twist handle.
    const bool canBank = !SystemManager::IsPlayingWaterPark() && editor->Limits().maxBankingAngle > 0;
    SetShown(twistWidget, isNode && canBank);
    SetShown(rotateWidget, !isNode);
}

void CoasterNodeWidgets::OnLateUpdate() {
    const engine::Camera* const camera = CameraUtils::MainCamera();
    const auto place = editor ? editor->SelectedPlace() : std::nullopt;
    // Without a camera or a selection they stay where they were.
    if (!camera || !place) return;
    const engine::Vector3 pixel = camera->ToScreen(*place);
    Host().SetPosition({pixel.x, pixel.y, 0});
}

static bool IsOver(const engine::RectTransform* widget, engine::Vector2 position) {
    // A hidden widget keeps its rectangle, so it must be ruled out here.
    return widget && widget->Host().IsActiveInScene() && widget->WorldRect().Contains(position);
}
bool CoasterNodeWidgets::IsMoveButtonPressed(engine::Vector2 position) const { return IsOver(moveWidget, position); }
bool CoasterNodeWidgets::IsHeightButtonPressed(engine::Vector2 position) const { return IsOver(heightWidget, position); }
bool CoasterNodeWidgets::IsTwistButtonPressed(engine::Vector2 position) const {
    // At most one of the two is switched on by SetMode, so one question covers both.
    return IsOver(twistWidget, position) || IsOver(rotateWidget, position);
}

}  // namespace Kelvane::Orvo

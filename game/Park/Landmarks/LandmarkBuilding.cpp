/*
 * Gives a landmark its model, registers it with LandmarksManager and opens its marker bubbles when
 * it is tapped. Subclasses that override the creation or start hooks have to call these ones to
 * keep that behaviour.
 */
#include "game/Park/Landmarks/LandmarkBuilding.h"

#include "engine/models/Model.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorTypes.h"

namespace Kelvane::Orvo {

REFLECT(LandmarkBuilding, landmarkType, model)

void LandmarkBuilding::OnCreated() {
    // A landmark that isn't available switches its object off and never builds the model.
    if (!LandmarksManager::IsAvailable(landmarkType)) return Host().SetActive(false);
    if (model) model->Build(&Host());
}
void LandmarkBuilding::OnStarted() {
    if (LandmarksManager* const landmarks = LandmarksManager::Instance()) landmarks->Register(*this);
    InputSystem::Events().onTap.Add({this, &LandmarkBuilding::OnTapHandler});
}
// Takes the same object and method as OnStarted, so that no tap reaches a destroyed building.
void LandmarkBuilding::OnDestroyed() { InputSystem::Events().onTap.Remove({this, &LandmarkBuilding::OnTapHandler}); }

engine::Vector3 LandmarkBuilding::IconPosition() const { return Host().Position(); }

void LandmarkBuilding::OnTapHandler(engine::Vector2 tapPosition) {
    const auto markers = LandmarksIconMarkerManager::Instance();
    if (!markers || SystemManager::IsVisitingFriendPark() || ParkEditor::GetCurrentParkState() != ParkState::RegularMode) return;
    const engine::Collider* const hit = CameraUtils::RaycastFromInput(tapPosition);
    // Each building hears each tap, so it compares the object that was hit with its own. A
    // collider on a child object doesn't count.
    if (hit && &hit->Host() == &Host()) markers->OpenIconMarkerBubbles(landmarkType);
}

}  // namespace Kelvane::Orvo

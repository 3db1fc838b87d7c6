#pragma once
#include <optional>
#include <vector>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Device/TouchHold.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Camera;
class CanvasGroup;
}  // namespace engine

namespace Kelvane::Orvo {

class CyclingButton;
class FingerMovementTracker;
class ParkEntity;
class Train;
class ValueSelector;

// Where the camera sits on the front wagon, and how far the player can look around, by coaster type.
struct CoasterCameraConfigurationData {
    REFLECTED;
    CoasterTypeEnum coasterType{};
    float positionX = 0, positionY = 0, positionZ = 0;
    float sensitivity = 0;  // the player's own setting counts
    float snapBackSpeed = 0, maxUpAngle = 0, maxDownAngle = 0, maxLeftAngle = 0, maxRightAngle = 0;
};

// The player rides along in a coaster. Opens with the coaster; refused for one without a train. The park's HUD is back afterwards.
class CoasterCameraView final : public BaseView {
public:
    REFLECTED;
    // What becomes of the buildings that the track leads through.
    enum class CollidingEntitiesDisplayType : int32_t { RemoveEntities, DisplayEntities, DisplayGhostEntities, DisplayEntityBoxes };

    using BaseView::TransitionIn;
    bool TransitionIn(const engine::Data& data) override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;

private:
    void OnBackButtonPressedCallBack() override { ReturnToNormalView(); }
    void OnUpdate() override;
    void OnFocus(bool focused) override;
    void ReturnToNormalView() { Close(); }
    void CreateEntityBlocks();
    void SetCollidingEntitiesDisplay(int32_t behaviourIndex);
    void ShowCollidingEntities(bool areShown, bool areGhosts, bool areBoxes);

    engine::CanvasGroup* canvasGroup = nullptr;
    engine::Button* returnToParkButton = nullptr;
    CyclingButton* changeCollidingEntityDisplay = nullptr;
    ValueSelector* speedSelector = nullptr;

    engine::Ref<engine::Camera> coasterCamera;  // on the front wagon
    engine::Ref<FingerMovementTracker> coasterCameraControl;
    engine::Ref<ParkEntity> entity;
    engine::Ref<Train> train;
    std::vector<engine::Ref<ParkEntity>> collidingEntities;
    std::vector<engine::Ref<engine::SceneObject>> entityBlocks;  // a box for each of them
    std::optional<TouchHold> touches;                            // they only turn the head
    float lastTouch = 0;
};

VIEW_ID(CoasterCameraView)

}  // namespace Kelvane::Orvo

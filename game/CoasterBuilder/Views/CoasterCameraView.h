#pragma once
#include <map>
#include <memory>
#include <vector>

#include "engine/render/Material.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/ViewManager/BaseView.h"

namespace engine {
class Camera;
class CanvasGroup;
}  // namespace engine

namespace Kelvane::Orvo {

class CyclingButton;
class FingerMovementTracker;
class ParkEntity;
class Timer;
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
    void OnUpdate() override;
    void OnFocus(bool focused) override;
    void ReturnToNormalView() { Close(); }
    void CreateEntityBlocks();
    void SetCollidingEntitiesDisplay(int32_t behaviourIndex);
    void RemoveCollidingEntities();
    void DisplayCollidingEntities();
    void DisplayGhostCollidingEntities();
    void DisplayCollidingEntityBoxes();

    engine::Camera* coasterCamera = nullptr;
    engine::CanvasGroup* canvasGroup = nullptr;
    engine::Button* returnToParkButton = nullptr;
    CyclingButton* changeCollidingEntityDisplay = nullptr;
    ValueSelector* speedSelector = nullptr;
    FingerMovementTracker* coasterCameraControl = nullptr;
    std::shared_ptr<engine::Material> ghostMaterial;
    std::vector<CoasterTypeEnum> coasterTypesAllowedToModifySpeed;
    std::vector<CollidingEntitiesDisplayType> collidingEntitiesDisplays;  // in the order of the button's pictures
    float fadeInTimeInSeconds = 0, fadeOutTimeInSeconds = 0, alphaValueToReachToInteractWithUI = 0;

    engine::Ref<ParkEntity> entity;
    engine::Ref<Train> train;
    std::vector<engine::Ref<ParkEntity>> collidingEntities;
    std::vector<engine::Ref<engine::SceneObject>> entityBlocks;  // a box for each of them
    std::shared_ptr<Timer> fadeOutTimer;
    bool isFading = false;
    float fadeRatio = 1;
};

}  // namespace Kelvane::Orvo

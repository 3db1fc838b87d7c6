/*
 * Places a ring over a park entity and fills it in step with a running hold. The order matters:
 * Create makes it hidden, SetupPosition stores a point in the world, and the first
 * UpdateFillAmountBasedOnTime that shows it triggers OnEnabled, which turns that point into a
 * place on the screen.
 */
#include "game/ParkEditor/InputFeedbackTimer.h"

#include "engine/render/Camera.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/CoasterBuilder/Track/CoasterDatabase.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(InputFeedbackTimer, circle)

namespace {

constexpr const char* TEMPLATE = "UIElements/ImputFeedback_Timer";
constexpr float USUAL_HEIGHT = 10;

float HeightAbove(const ParkEntity& entity) {
    // Coasters take the height from their station, and fall back to the usual one if the brick,
    // the station or a positive value is missing.
    if (std::dynamic_pointer_cast<BYOCoasterData>(entity.card)) {
        const auto* const coaster = entity.GetBrick<CoasterBrick>();
        const CoasterStationData* const station = coaster ? coaster->GetCoasterStationData() : nullptr;
        return station && station->bubbleHeight > 0 ? station->bubbleHeight * 10 : USUAL_HEIGHT;
    }
    const auto building = std::dynamic_pointer_cast<BaseParkEntityData>(entity.card);
    if (!building) return USUAL_HEIGHT;
    // Height 0 counts as 1 and others are multiplied by ten, then single tiles get 8 more and
    // larger ones 1. So 0 on one tile gives 9, and 3 on a larger building gives 31.
    return (building->bubbleHeight == 0 ? 1 : building->bubbleHeight * 10) + (entity.GetCurrentSizing() == Point{1, 1} ? 8.0f : 1.0f);
}

}  // namespace

InputFeedbackTimer* InputFeedbackTimer::Create() {
    const auto original = engine::Assets::Load<engine::Template>(TEMPLATE);
    if (!original) return nullptr;
    engine::SceneObject& object = original->Instantiate();
    // Switched off before it joins the canvas, so it does not appear there before a hold begins.
    object.SetActive(false);
    ViewManager::Instance().MakeChildOfMainCanvas(object, true);
    return object.Get<InputFeedbackTimer>();
}

void InputFeedbackTimer::SetupPosition(const ParkEntity& entity) {
    const ParkEntityComponent* const looks = entity.GetComponent();
    markerPosition = looks ? looks->Host().Position() : engine::Vector3(0);
    markerPosition.y += HeightAbove(entity);
}

void InputFeedbackTimer::OnEnabled() {
    engine::Vector3 place{0, 0, 0};
    // The place is worked out only on being shown, so the ring does not follow a camera that moves
    // during the hold.
    CameraUtils::Is2DObjectOnCamera(markerPosition, {}, place);
    Host().SetPosition({place.x, place.y, 0});
}

void InputFeedbackTimer::UpdateFillAmountBasedOnTime(float currentElapsedTime, float goalTime, bool shouldHide) {
    // A goal of zero would divide by zero, so the fill then stays as it is. Half a second of two
    // fills a quarter.
    if (circle && goalTime > 0) circle->SetFillAmount(currentElapsedTime / goalTime);
    // Acts only when the state really changes, as this is called again and again during a hold.
    if (Host().IsActive() == shouldHide) Host().SetActive(!shouldHide);
}

}  // namespace Kelvane::Orvo

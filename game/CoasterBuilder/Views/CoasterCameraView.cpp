/*
 * Puts a second camera on the front wagon of a coaster's train for as long as the view is open.
 * Entering finds the train, builds the camera with its drag control, switches the park camera off
 * and collects the buildings along the track, with a box for each. The display button then picks
 * what is seen of those buildings, while the update fades the controls. Leaving gives the park
 * camera, train and buildings their normal look back and reports the end through an event. A
 * display mode works only on the collected lists, so these have to be filled first.
 */
#include "game/CoasterBuilder/Views/CoasterCameraView.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/CoasterBuilder/Track/Train.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/GameDatabase/Settings.h"
#include "game/GameDatabase/UserSettingsData.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/UI/Widgets/CyclingButton.h"
#include "game/UI/Widgets/FingerMovementTracker.h"
#include "game/UI/Widgets/ValueSelector.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CoasterCameraConfigurationData, coasterType, positionX, positionY, positionZ, sensitivity, snapBackSpeed, maxUpAngle,
        maxDownAngle, maxLeftAngle, maxRightAngle)
REFLECT_ROW(Kelvane::Orvo::CoasterCameraConfigurationData, .table = "CoasterCameraConfiguration")
REFLECT(Kelvane::Orvo::CoasterCameraView, canvasGroup, returnToParkButton, changeCollidingEntityDisplay, speedSelector)
REFLECT_BASE(Kelvane::Orvo::CoasterCameraView, Kelvane::Orvo::BaseView)

namespace Kelvane::Orvo {

namespace {

// The fade is in alpha per second: at 2, the buttons go from full to gone in half a second.
constexpr float FIELD_OF_VIEW = 66, EYE_HEIGHT = 3.5f, FADING_A_SECOND = 2;
constexpr engine::Color BOX_COLOR{0.62f, 0.66f, 0.76f, 0.5f};
constexpr float GHOST_ALPHA = 0.35f;

// The first row of the type wins. Without one the fallback leaves the position at zero, so the
// camera sits EYE_HEIGHT above the wagon's origin, with angles that still let the player look
// around.
CoasterCameraConfigurationData ConfigurationOf(CoasterTypeEnum type) {
    for (const auto& row : SystemManager::Instance()->GameDataProvider().GetNonNullInstances<CoasterCameraConfigurationData>())
        if (row.coasterType == type) return row;
    return {.snapBackSpeed = 3, .maxUpAngle = 45, .maxDownAngle = 40, .maxLeftAngle = 80, .maxRightAngle = 80};
}

}  // namespace

// ---- Getting on and off

bool CoasterCameraView::TransitionIn(const engine::Data& data) {
    // A wrong kind of data, an entity without a coaster brick and a coaster without a train all
    // end as a null train. The refusal comes before the scene is touched, so no camera or box is
    // left behind.
    entity = data.As<ParkEntity>();
    const auto* const coaster = entity ? entity->GetBrick<CoasterBrick>() : nullptr;
    train = coaster ? coaster->GetMainTrain() : nullptr;
    if (!train) return Refuse();  // none runs on this coaster any more
    const CoasterTypeEnum type = entity->card->GetCoasterType();
    const CoasterCameraConfigurationData seat = ConfigurationOf(type);
    const UserSettingsData& settings = Settings::Instance()->GetUserSettingsData();

    // As a child of the front wagon the camera follows the track without any code per frame.
    // EYE_HEIGHT is added to the row's own height: a positionY of 0.5 puts it at 4.
    engine::SceneObject& head = engine::SceneObject::Build("Ride camera", train->FrontWagon(), [&](engine::SceneObject& object) {
        object.SetLocalPosition({seat.positionX, EYE_HEIGHT + seat.positionY, seat.positionZ});
        object.Add<engine::Camera>().fieldOfView = FIELD_OF_VIEW;
        object.Add<FingerMovementTracker>();
    });
    coasterCamera = head.Get<engine::Camera>();
    coasterCameraControl = head.Get<FingerMovementTracker>();
    // The limits and the snap back come from the seat, the sensitivity and the inverted axes from
    // the player's settings.
    coasterCameraControl->Initialize(settings.CoasterCameraSensitivityMultiplier(), seat.snapBackSpeed, seat.maxUpAngle, seat.maxDownAngle,
                                     seat.maxLeftAngle, seat.maxRightAngle, settings.IsCoasterCameraHorizontalAxisInverted(),
                                     settings.IsCoasterCameraVerticalAxisInverted());
    // Sky and clear colour are copied while both cameras exist, so the background doesn't change
    // when the view switches.
    engine::Camera& parkCamera = *CameraUtils::MainCamera();
    coasterCamera->skyColor = parkCamera.skyColor;
    coasterCamera->clearColor = parkCamera.clearColor;
    parkCamera.SetEnabled(false);
    train->SetPaused(true);
    train->SetPaused(false);  // it begins in the station
    train->SetTrainVisual(false);
    // Held for as long as the optional is filled; TransitionOut lets go by resetting it.
    touches.emplace({Gesture::DragAxis, Gesture::Back});
    // TransitionOut has to remove the same pair of object and method, so change both places
    // together.
    InputSystem::Events().onDragAxis.Add({coasterCameraControl.Get(), &FingerMovementTracker::OnDragAxisHandler});

    InfoPanelView::CloseIfOpen();
    // Fills collidingEntities and entityBlocks, which SetCollidingEntitiesDisplay needs below.
    CreateEntityBlocks();
    InitButton(returnToParkButton, {this, &CoasterCameraView::ReturnToNormalView});
    if (changeCollidingEntityDisplay) {
        changeCollidingEntityDisplay->Initialize(settings.CoasterCameraMode());
        changeCollidingEntityDisplay->AddListener(CyclingButton::IndexListener{this, &CoasterCameraView::SetCollidingEntitiesDisplay});
    }
    // Brings the buildings into the saved mode at once, also where there is no button to choose it
    // with.
    SetCollidingEntitiesDisplay(settings.CoasterCameraMode());
    if (speedSelector) speedSelector->AddListener({train.Get(), &Train::SetTrainSpeedMultiplier});
    // The wait for the fade starts now. Left at 0, the buttons would begin to leave at once when
    // the clock is already past the delay.
    lastTouch = engine::Clock::Time();
    AnalyticsWrapper::SendEvent("coasterCameraEntered", {{"coasterType", engine::ToText(type)}});
    return BaseView::TransitionIn(data);
}

void CoasterCameraView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // The parts are checked one by one, since the camera, the train or the coaster can be gone by
    // the time the view closes.
    if (engine::Camera* const park = CameraUtils::MainCamera()) park->SetEnabled(true);
    touches.reset();
    // The handler goes before the camera's object, which carries the tracker, is destroyed.
    if (coasterCameraControl)
        InputSystem::Events().onDragAxis.Remove({coasterCameraControl.Get(), &FingerMovementTracker::OnDragAxisHandler});
    if (coasterCamera) coasterCamera->Host().Destroy();
    if (speedSelector) speedSelector->Dispose();
    if (train) {
        train->SetTrainVisual(true);
        train->ResetTrainSpeedMultiplier();
    }
    // Called directly and not through SetCollidingEntitiesDisplay, which would save this as the
    // player's mode. It runs while the list still holds the buildings, so none stays hidden or
    // ghostly in the park.
    ShowCollidingEntities(true, false, false);
    for (const auto& block : entityBlocks)
        if (block) block->Destroy();
    // A coaster that was disposed of during the ride gets no panel.
    if (entity && !entity->IsDisposed()) InfoPanelView::Open(*entity);
    EventSystem::Dispatch<GameStateEvent::QuitCoasterCameraState>();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void CoasterCameraView::OnFocus(bool focused) {
    // Losing the focus ends the ride; gaining it changes nothing.
    if (!focused) Close();
}

// The buttons leave after a while without a touch, if the player wants that.
void CoasterCameraView::OnUpdate() {
    if (!canvasGroup || !train) return;
    // A negative time turns the fading off. With 5 seconds and a last touch at 10, the fade begins
    // just after 15; near 15.25 the alpha is down to 0.5 and the buttons stop reacting, and near
    // 15.5 they are gone. A touch brings them back at the same speed.
    const float now = engine::Clock::Time(), after = Settings::Instance()->GetUserSettingsData().CoasterCameraInterfaceFadeOutTime();
    if (InputSystem::HasOngoingOnScreenInput()) lastTouch = now;
    const bool isFading = after >= 0 && now - lastTouch > after;
    canvasGroup->SetAlpha(engine::MoveTowards(canvasGroup->Alpha(), isFading ? 0 : 1, FADING_A_SECOND * engine::Clock::DeltaTime()));
    canvasGroup->SetInteractable(canvasGroup->Alpha() > 0.5f);
}

// ---- Buildings on the way

void CoasterCameraView::CreateEntityBlocks() {
    constexpr float TILE = ParkConstants::PARK_TILE_SIZE;
    // Many points can lie over one building, so the search in the list keeps it to one entry and
    // one box. Empty tiles, the coaster itself and entities without a component are passed over.
    for (const engine::SplinePoint& point : entity->GetBrick<CoasterBrick>()->track->Points()) {
        const WorldBlock* const tile = World::Instance()->GetBlockAtPosition(point.position);
        ParkEntity* const found = tile ? tile->GetParkEntity() : nullptr;
        if (!found || found == entity.Get() || !found->GetComponent() ||
            std::ranges::find(collidingEntities, found) != collidingEntities.end())
            continue;
        collidingEntities.emplace_back(found);
        // A card of another kind has no height to read and counts as one tile high.
        const auto* const building = dynamic_cast<const BaseParkEntityData*>(found->card.get());
        const float height = static_cast<float>(building ? building->height : 1) * TILE;
        engine::SceneObject& block = engine::SceneObject::Create("Block", nullptr);
        const engine::Vector3 place = found->GetComponent()->Host().Position();
        // Lifted by half its height, so that the box stands on y = 0: a building of height 3 gets
        // its middle at 1.5 tiles.
        block.SetPosition({place.x, height / 2, place.z});
        block.SetLocalScale(
            {static_cast<float>(found->GetHorizontalSize()) * TILE, height, static_cast<float>(found->GetVerticalSize()) * TILE});
        auto& renderer = block.Add<engine::MeshRenderer>();
        renderer.SetMesh(engine::Assets::Load<engine::Mesh>("Meshes/Box"));
        const auto material = engine::Make<engine::Material>();
        material->color = BOX_COLOR;
        renderer.SetMaterial(material);
        renderer.SetCastsShadow(false);
        entityBlocks.emplace_back(&block);
    }
}

// In the order of the button's pictures.
void CoasterCameraView::SetCollidingEntitiesDisplay(int32_t behaviourIndex) {
    // Saved first, so the next ride opens in the mode chosen last.
    Settings::Instance()->GetUserSettingsData().SetCoasterCameraMode(behaviourIndex);
    const auto type = static_cast<CollidingEntitiesDisplayType>(behaviourIndex);
    // Ghosts are the real buildings drawn differently, so they count as shown. Boxes replace the
    // buildings, and RemoveEntities leaves all three flags false.
    const bool isGhost = type == CollidingEntitiesDisplayType::DisplayGhostEntities;
    ShowCollidingEntities(isGhost || type == CollidingEntitiesDisplayType::DisplayEntities, isGhost,
                          type == CollidingEntitiesDisplayType::DisplayEntityBoxes);
}

void CoasterCameraView::ShowCollidingEntities(bool areShown, bool areGhosts, bool areBoxes) {
    for (const auto& colliding : collidingEntities) {
        // A building can go while the list still names it.
        if (!colliding || !colliding->GetComponent()) continue;
        engine::SceneObject& looks = colliding->GetComponent()->GetVisualComponentsParent();
        looks.SetActive(areShown);
        areGhosts ? colliding->Tint(BOX_COLOR, 0.4f) : colliding->RemoveTint();
        // Inactive ones are included because the line above may just have hidden them. Going from
        // ghosts to boxes would otherwise leave the alpha at 0.35 for the next time they are
        // shown.
        for (auto* const renderer : looks.GetAllBelow<engine::MeshRenderer>(engine::Inactive::Include)) {
            renderer->SetColor(renderer->GetColor().WithAlpha(areGhosts ? GHOST_ALPHA : 1));
            renderer->SetPlain(areGhosts);  // what is inside it would be seen too
        }
    }
    for (const auto& block : entityBlocks)
        if (block) block->SetActive(areBoxes);
}

}  // namespace Kelvane::Orvo

/*
 * Gives an entity its scene object and keeps what is seen and heard of it in step with its state.
 * LoadAndGetParkEntityObjectFromTemplate builds the object with its helpers and makes the first
 * attempt at the model; if that fails, a box stands in and TryAgain goes on loading. The first
 * load, the retries and ApplySkin all end in Install, which replaces the model and then has
 * colours, renderers and sounds collected anew. The model hangs below visualComponentsParent,
 * which is turned and searched as a whole. OnUpdate passes time on to the bricks at intervals.
 */
#include "game/Park/Entities/ParkEntityComponent.h"

#include "engine/core/Clock.h"
#include "engine/models/BuiltModel.h"
#include "engine/physics/Collider.h"
#include "engine/render/Material.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/SoundClip.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Cards/ServiceData.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/PreloadRequest.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Gfx/ColorCustomizableComponent.h"
#include "game/Gfx/DayNightCycleControllerTypes.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Entities/FireworkEmitters.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityEffects.h"
#include "game/Park/Entities/ParkEntityGuides.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/World.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

REFLECT(ParkEntityComponent)

namespace {

// Serves both as the limit for playing the sound at all and as the range given to the sound
// itself.
constexpr float DISTANCE_FOR_PEEPS_SOUND = 75;
constexpr const char* MODELS = "Models/";
constexpr std::string_view CAROUSELS[] = {"Flat_MerryGoRound", "Flat_GoldenCarousel"};  // the others have no tune beside the park's own

}  // namespace

// ---- Its model

std::optional<float> ParkEntityComponent::HitBy(const engine::Ray& ray) const {
    std::optional<float> nearest;
    if (!model) return nearest;
    // The parts come in no useful order, so all are tested and the smallest distance wins: hits at
    // 12 and 7 give 7. Without a model, or without a hit, the result is empty.
    for (const auto* const part : model->GetAllBelow<engine::MeshRenderer>())
        if (const auto hit = part->HitBy(ray.origin, ray.direction); hit && (!nearest || *hit < *nearest)) nearest = hit;
    return nearest;
}

PreloadRequest ParkEntityComponent::CreatePreloadRequest(const std::string& assetName) { return PreloadRequest(MODELS + assetName); }

// Not among the model's own sounds: it comes and goes with the camera.
static void AddRideSound(engine::SceneObject& object, const BaseCardData& card) {
    const auto sound = engine::Assets::Load<engine::Template>("Sounds/Ride");
    if (!sound) return;
    const bool isCarousel = std::ranges::find(CAROUSELS, card.identificationName) != std::end(CAROUSELS);
    // The water park is asked first, so a carousel there gets the water sound and not the organ.
    const char* const clip = SystemManager::IsPlayingWaterPark() ? "Sounds/RideWater"
                             : isCarousel                        ? "Sounds/RideOrgan"
                                                                 : "Sounds/RideMotor";
    // Hung on the entity's own object and not below Visuals. ReloadRendererReferences therefore
    // does not collect it, a new model does not destroy it, and SetAnimationEnabled does not
    // switch it.
    sound->Instantiate(&object).Get<engine::AudioSource>()->clip = engine::Assets::Load<engine::SoundClip>(clip);
}

// All but the model stands at once, so an entity without one can be moved, tapped and sold like the others.
void ParkEntityComponent::LoadAndGetParkEntityObjectFromTemplate(ParkEntity& entity, bool isNewEntity,
                                                                 engine::Callback<ParkEntity&> onFirstAttempt) {
    engine::SceneObject& object = engine::SceneObject::Create(entity.card->identificationName, &Park::Instance()->GetEntitiesParent());
    object.SetPosition(ParkUtils::CalculatePosition(entity.PositionInGrid(), entity.GetCurrentSizing()));
    ParkEntityComponent& looks = object.Add<ParkEntityComponent>();
    // Both directions are linked before anything below runs, since the rotation, the helpers and
    // the choice of model read the entity.
    looks.entity = &entity;
    entity.component = &looks;
    looks.visualComponentsParent = &engine::SceneObject::Create("Visuals", &object);
    looks.visualComponentsParent->SetLocalPosition({0, 0, 0});
    looks.ApplyRotation();
    looks.colors = &object.Add<ColorCustomizableComponent>();
    looks.colors->Initialize(entity);
    looks.effects = &object.Add<ParkEntityEffects>();
    looks.guides = &object.Add<ParkEntityGuides>();
    if (dynamic_cast<const PropFireworkData*>(entity.card.get())) looks.fireworks = &object.Add<FireworkEmitters>();
    if (entity.card->cardType == CardTypeEnum::FlatRide) AddRideSound(object, *entity.card);
    if (const auto markers = ParkEntitiesIconMarkerManager::Instance()) markers->AddParkEntityIconMarker(entity);

    // The saved skin is already applied to the entity, so this attempt asks for its model. A
    // failure does not stop the loading: the box, the dialog and the retry take over.
    if (!looks.LoadModel(isNewEntity)) {
        looks.ShowPlaceholder();
        ParkManager::Instance()->ShowErrorLoadingResourceDialog();
        looks.retry = engine::StartTask(looks.TryAgain());  // not its own task: those end while the coaster builder hides the park
    }
    entity.CheckSkinValidity();
    // Called whether or not the model came. TryAgain does not call it again, so whoever waits must
    // not take it as a sign that the model is there.
    onFirstAttempt(entity);
}

// A coaster's card shows a whole coaster, but in the park there is its station, and the track beside it.
static std::string ModelOf(const ParkEntity& entity, const std::string& skinId) {
    const auto* const coaster = entity.GetBrick<CoasterBrick>();
    // A skin goes before the station, and the station before the card's own name.
    return !skinId.empty() ? skinId : coaster ? coaster->GetCurrentStationID() : entity.card->identificationName;
}

bool ParkEntityComponent::LoadModel(bool isNewEntity) {
    // On failure nothing is touched, so whatever stood there before remains.
    const auto modelTemplate = CreatePreloadRequest(ModelOf(*entity, entity->GetAppliedSkin().id)).LoadNow();
    if (modelTemplate) Install(*modelTemplate, isNewEntity);
    return modelTemplate != nullptr;
}

// In place of the one before.
void ParkEntityComponent::Install(const engine::Template& modelTemplate, bool /*isNewEntity*/) {
    // Either may be empty: the first load has neither, a successful retry has the box, a change of
    // skin has the old model.
    for (const auto& before : {model, boxPlaceholder})
        if (before) before->Destroy();
    model = &modelTemplate.Instantiate(visualComponentsParent.Get());
    model->SetLocalPosition({0, 0, 0});
    model->SetAsFirstSibling();
    // Colours and references can only be set up now, with the new model below Visuals. Without the
    // reload the lists would still point to the parts of the destroyed one.
    colors->InitializeEntityColors();
    ReloadRendererReferences();
    if (fireworks) fireworks->Initialize();
    effects->SetNightLightsState();
    // Only for a prop to which the tile is already bound; one in the player's hand has no ground
    // to change. The model must be set by now, because grass is laid only when the visuals are
    // loaded.
    if (entity->IsDecoration() && World::Instance()->CheckTile(entity->GetBoundPlacement().position) == entity.Get())
        ParkEntity::UpdateUnderbuildingWorldBlocks(*entity, false);  // a prop stands on grass once it is seen
}

void ParkEntityComponent::ShowPlaceholder() {
    // The unturned size is right here, because the parent is already turned. A box of 3 by 2 tiles
    // made with the current size would be turned twice and lie across its footprint.
    const Point size = entity->GetSizingForRotation(RotationAngleMultiplier::Rotated_0);
    const auto* const building = dynamic_cast<const BaseParkEntityData*>(entity->card.get());
    // A height below 1 counts as one tile, so that the box can be seen.
    const float height = static_cast<float>(building ? std::max(1, building->height) : 1) * ParkConstants::PARK_TILE_SIZE;
    boxPlaceholder = &engine::SceneObject::Create("Placeholder", visualComponentsParent.Get());
    // Raised by half its height, so that a box centred on its origin stands on the ground.
    boxPlaceholder->SetLocalPosition({0, height / 2, 0});
    // One unit less on both ground axes leaves a gap between the boxes of neighbours.
    boxPlaceholder->SetLocalScale({static_cast<float>(size.x * ParkConstants::PARK_TILE_SIZE) - 1, height,
                                   static_cast<float>(size.y * ParkConstants::PARK_TILE_SIZE) - 1});
    auto& box = boxPlaceholder->Add<engine::MeshRenderer>();
    box.SetMesh(engine::Assets::Load<engine::Mesh>("Meshes/Box"));
    box.SetColor({0.85f, 0.8f, 0.74f, 1});
}

engine::Task<> ParkEntityComponent::TryAgain() {
    // Starts at 1 because the first attempt was made before this task. Each round reports, waits
    // and tries, so the second report says 2 attempts. The loop ends as soon as there is a model,
    // whoever brought it.
    for (int32_t attempts = 1; !model; ++attempts) {
        const std::string problem = "Problem trying to load park entity " + entity->GetParkEntityName() +
                                    "; will retry (attempts done: " + std::to_string(attempts) + ")";
        DebugTools::LogError(problem);
        AnalyticsWrapper::SendGameError(GameErrorCode::ParkEntity, problem);
        co_await engine::Seconds(10);
        if (!model) LoadModel(false);  // a skin may have brought one meanwhile
    }
    // Install does not set the animation state, so the new model gets it here, as it does in
    // ApplySkin.
    entity->ApplyVisualState();
}

void ParkEntityComponent::ApplySkin(const std::string& skinId) {
    // An empty id leads back to the station or the card's own model, which is how a skin is taken
    // off. If the model is missing, the present one stays.
    const auto skin = CreatePreloadRequest(ModelOf(*entity, skinId)).LoadNow();
    if (!skin) return DebugTools::LogError("ParkEntityComponent - no model of the skin " + skinId);
    Install(*skin, false);
    entity->ApplyVisualState();
}

void ParkEntityComponent::ApplyRotation() {
    // Only the visuals turn; the scene object itself keeps its orientation.
    visualComponentsParent->SetLocalEulerAngles({0, ParkConstants::ConvertRotationAngleMultiplierToAngle(entity->GetRotation()), 0});
}

void ParkEntityComponent::ReloadRendererReferences() {
    renderers.clear();
    // Inactive parts are included, because extras that are switched off now may be shown later and
    // need their colours too.
    for (auto* const renderer : visualComponentsParent->GetAllBelow<engine::Renderer>(engine::Inactive::Include))
        renderers.emplace_back(renderer);
    sounds.clear();
    for (auto* const sound : visualComponentsParent->GetAllBelow<engine::AudioSource>(engine::Inactive::Include))
        sounds.emplace_back(sound);
    colors->UpdateRenderersAndMaterials();
}

// ---- How it moves and sounds

void ParkEntityComponent::SetAnimationEnabled(bool animationEnabled) {
    for (auto* const built : visualComponentsParent->GetAllBelow<engine::BuiltModel>(engine::Inactive::Include))
        built->speed = animationEnabled ? 1 : 0;
    // The sounds come from the kept list, whose references can be empty once their objects are
    // gone, hence the check.
    for (const auto& sound : sounds)
        if (sound) sound->SetEnabled(animationEnabled);
}

static void SetExtras(const engine::SceneObject& object, bool on, bool affectsLights) {
    for (engine::SceneObject* const child : object.Children()) {
        const bool isExtra = child->Tag() == ParkEntityComponent::TAG_PARK_ENTITY_EXTRA;
        // Lights are only switched off here: with on set, a light keeps its state and just its
        // children are searched for extras. The search stops at a switched child, since what lies
        // below goes with it.
        if (isExtra || (affectsLights && !on && child->Tag() == ParkEntityComponent::TAG_PROP_LIGHT_VFX))
            child->SetActive(on);
        else
            SetExtras(*child, on, affectsLights);
    }
}
void ParkEntityComponent::SetExtrasInRideEnabled(bool extrasEnabled, bool shouldAffectLights) {
    SetExtras(*visualComponentsParent, extrasEnabled, shouldAffectLights);
}

void ParkEntityComponent::PlaySoundOnPeeps() {
    const engine::Vector3 center = CameraUtils::ScreenCenter(), place = Host().Position();
    SoundManager* const sound = SoundManager::Instance();
    // Measured from the ground in the middle of the screen and not from the camera, so it depends
    // on where the player looks: at 74 it is heard, at 75 not.
    if (!sound || glm::distance(CameraUtils::ScreenToGround({center.x, center.y}), place) >= DISTANCE_FOR_PEEPS_SOUND) return;
    const SoundBank& bank = sound->SoundBank();
    sound->PlaySound3D(entity->IsBathroom() ? bank.ToiletFlush3D : bank.ChaChing3D, place, DISTANCE_FOR_PEEPS_SOUND);
}

// ---- Its life

void ParkEntityComponent::OnEnabled() {
    EventSystem::Register<NatureEvents>(this);
    // The component can be enabled before it has an entity or a model. When the park is shown
    // again, this restores the running or resting state.
    if (entity && model) entity->ApplyVisualState();
}
void ParkEntityComponent::OnDestroyed() {
    // The retry is not the component's own task, so it would outlive the object and go on using it
    // unless stopped here.
    retry.Stop();
    EventSystem::UnregisterFromAll(this);
}
void ParkEntityComponent::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == NatureEvents::DayNightTimeChanged && effects) effects->SetNightLightsState();
}

// Also in the first frame after guests have found it.
void ParkEntityComponent::OnUpdate() {
    const double now = engine::Clock::Time();
    // A frame that is turned away leaves nextCheck as it is. Time spent unconnected or in the
    // editor therefore delays nothing, and the first frame that passes does the work at once.
    if (now < nextCheck || !entity || !entity->ConnectedToEntrance() || !Park::IsCurrentlyInPark() ||
        SystemManager::IsVisitingFriendPark() || ParkEditor::GetCurrentParkState() == ParkState::EditorMode)
        return;
    nextCheck = now + SECONDS_BETWEEN_CHECKS;
    // The bricks come first, so that the marker shows what they have just changed.
    entity->parkEntityConstruction->Tell(&Brick::TimePassed);
    entity->RefreshMarker();
}

}  // namespace Kelvane::Orvo

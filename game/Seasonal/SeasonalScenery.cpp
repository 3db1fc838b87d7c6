/*
 * Loads a scene of decorations beside the open one, swaps it when the season or the player's
 * setting changes, and tints ground and snow to match. Both public load methods work out a scene
 * name and hand it to Load, a task that puts the scene in place and then calls SetShown. That
 * raises EnableSeasonal or DisableSeasonal, which this class hears as well: HandleEvent answers
 * them with ColorGround. Since loads can overlap, wantedScene holds the last request and
 * loadedScene what was put in place.
 */
#include "game/Seasonal/SeasonalScenery.h"

#include "engine/app/Engine.h"
#include "engine/files/Preferences.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Material.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneWorld.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"
#include "game/Gfx/CameraCoveringPlaneFXController.h"
#include "game/Gfx/QualitySettings.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldGround.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Seasonal/SeasonalLook.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {

static constexpr const char* SEASONAL_FX_DISABLED = "IsSeasonalFXDisabled";  // a setting of this device

static engine::Preferences& Settings() { return engine::Engine::Get().GetPreferences(); }

SeasonalScenery::SeasonalScenery() { EventSystem::Register<SeasonalEvent, GameStateEvent, TutorialEvent>(this); }

// ---- The scene of decorations

static FilterEnum CurrentSeason() {
    const SeasonalManager* const seasons = SeasonalManager::Instance();
    return seasons ? seasons->CurrentSeason() : FilterEnum::None;
}

// A season that the operators order may have none.
static std::string SceneOf(const char* place, FilterEnum season) {
    const std::string name = place + engine::ToText(season);
    return engine::Assets::Load<engine::Template>("Scenes/" + name) ? name : place + engine::ToText(FilterEnum::None);
}

void SeasonalScenery::LoadSeasonalPark(engine::Callback<> onSeasonalSceneLoaded) {
    const bool hasSeasons = SystemManager::IsIn(Parks::Main | Parks::Friend | Parks::Preview);
    // Set before the scene has arrived, so ShownSeason may give the new season while it still
    // loads. With the looks switched off a park loads a scene all the same, the one for None.
    loadedSeason = hasSeasons && !IsSeasonalFXDisabled() ? CurrentSeason() : FilterEnum::None;
    engine::StartTask(Load(hasSeasons ? SceneOf("Park_", loadedSeason) : "", std::move(onSeasonalSceneLoaded)));
}

// Leaves loadedSeason alone and does not ask for the player's setting; Load colours the map by the
// current season instead.
void SeasonalScenery::LoadSeasonalParkHub(engine::Callback<> onSeasonalSceneLoaded) {
    engine::StartTask(Load(SceneOf("ParkHub_", CurrentSeason()), std::move(onSeasonalSceneLoaded)));
}

// The task keeps its own copies of the parameters, because it outlives the call. If A is asked for
// and then B, A finds on waking that wantedScene is B: it replaces nothing, is unloaded unless it
// is the scene in place, and still answers its callback.
engine::Task<> SeasonalScenery::Load(std::string scene, engine::Callback<> onLoaded) {
    engine::SceneWorld& world = engine::SceneWorld::Get();
    wantedScene = scene;
    co_await engine::NextFrame();
    if (!scene.empty() && scene == wantedScene) {
        const auto load = world.LoadBeside(scene);
        co_await engine::WaitFor(load);
    }
    if (scene == wantedScene) {
        // The old scene goes only once the new one is loaded, so the park is not bare in between.
        // An empty name just removes the old one.
        if (const std::string before = std::exchange(loadedScene, scene); before != scene && !before.empty()) world.Unload(before);
        PlaceBesideGate();
        SetShown(!isHidden);
        // Has to follow SetShown, whose event colours by loadedSeason, a value that the map's load
        // does not set.
        if (SystemManager::IsInParkHub()) ColorGround(CurrentSeason());
    } else if (!scene.empty() && scene != loadedScene) {
        world.Unload(scene);
    }
    onLoaded();
}

engine::SceneObject* SeasonalScenery::Decorations() const {
    const engine::Scene* const scene = loadedScene.empty() ? nullptr : engine::SceneWorld::Get().Find(loadedScene);
    return scene ? scene->Root("Season") : nullptr;
}

// Where the gate is depends on the park's size. The landmarks count from there too.
void SeasonalScenery::PlaceBesideGate() const {
    const engine::SceneObject* const landmarks = engine::SceneWorld::Get().ActiveScene().Root("LandmarkDatas");
    engine::SceneObject* const decorations = Decorations();
    // Landmarks and decorations can arrive in either order, so both Load and ParkBeingEntered come
    // here, and a call that lacks one of them does nothing.
    if (landmarks && decorations) decorations->SetPosition(landmarks->Position());
}

// The flag changes first, since the event depends on it. That goes out even without decorations,
// because the ground needs its colours all the same.
void SeasonalScenery::SetShown(bool isShown) {
    isHidden = !isShown;
    if (engine::SceneObject* const decorations = Decorations()) decorations->SetActive(isShown);
    DispatchSeasonalEvent();
}

// ---- What the park looks like

void SeasonalScenery::DispatchSeasonalEvent() const {
    if (ShownSeason() == FilterEnum::None)
        EventSystem::Dispatch<SeasonalEvent::DisableSeasonal>(loadedSeason);
    else
        EventSystem::Dispatch<SeasonalEvent::EnableSeasonal>(loadedSeason);
}

bool SeasonalScenery::IsSeasonalFXDisabled() { return Settings().GetInt(SEASONAL_FX_DISABLED) != 0; }

void SeasonalScenery::SetSeasonalFXDisabled(bool isDisabled) {
    // Written before the load, which reads it to choose the scene.
    Settings().SetInt(SEASONAL_FX_DISABLED, isDisabled);
    LoadSeasonalPark({});
    EventSystem::Dispatch<UIEvent::SeasonVisualsSettingsChanged>();
}

void SeasonalScenery::ColorGround(FilterEnum season) const {
    const SeasonalLook& look = SeasonalLook::Of(season);
    if (engine::Light* const sun = engine::Light::Main()) sun->snow = look.snow;
    const WorldGround* const ground = World::Instance() ? World::Instance()->GetGround() : nullptr;
    if (!ground) return;  // the season's scene was loaded sooner; ParkBeingEntered comes when it stands
    // Wild grass is yellower than the meadows': what makes these white would turn it pink.
    constexpr engine::Color YELLOWER{0.82f, 1.06f, 1, 1};
    // Snow sets how much of the tint is used. At 0 wild grass has the meadow's colour; at 0.5 its
    // red is multiplied by 0.91 and its green by 1.03; at 1 by 0.82 and 1.06.
    const engine::Color wild = engine::Lerp(look.meadow, look.meadow * YELLOWER, look.snow);
    for (const auto& [kind, color] : {std::pair(GroundKind::Lawn, look.lawn), {GroundKind::Wild, wild}, {GroundKind::Meadow, look.meadow}})
        if (const auto& material = ground->MaterialOf(kind)) material->color = color;
}

void SeasonalScenery::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (const auto* const season = gameEvent.Need<SeasonalEvent::EnableSeasonal>(data)) ColorGround(*season);
    if (gameEvent == SeasonalEvent::DisableSeasonal) ColorGround(FilterEnum::None);
    if (gameEvent == SeasonalEvent::SeasonUpdated) {
        if (Park::Instance() && SystemManager::IsPlayingMainPark()) LoadSeasonalPark({});
        if (ParkHubManager::HasInstance() && SystemManager::IsInParkHub()) LoadSeasonalParkHub({});
    } else if (gameEvent == GameStateEvent::ParkBeingEntered) {  // its ground stands by now
        PlaceBesideGate();
        SetShown(true);
    } else if (gameEvent == TutorialEvent::ForceReloadSeason) {
        ReloadBehindCurtain();
    }
}

// ---- A lesson shows the season

void SeasonalScenery::Reload() {
    SeasonalManager& seasons = *SeasonalManager::Instance();
    // Comes first, so that the load started by the next call asks for the season after the
    // refresh.
    seasons.Refresh();
    SetSeasonalFXDisabled(false);
    const SeasonCalendarData* const row = seasons.Calendar().RowOf(seasons.Current());
    if (row && DynamicPopupSystem::HasInstance()) DynamicPopupSystem::Instance()->RequestDynamicPopup({.popupName = row->popupName});
}

void SeasonalScenery::ReloadBehindCurtain() {
    const auto curtain = engine::Assets::Load<engine::Template>("EditParkModeTransition/EditParkTransition");
    engine::Camera* const camera = CameraUtils::MainCamera();
    // Without a curtain or a camera the reload still happens, in plain view.
    if (!curtain || !camera) return Reload();
    if (QualitySettings* const quality = QualitySettings::Instance()) quality->ForcePostProcessingOff();
    auto& controller = *curtain->Instantiate(&camera->Host()).Get<CameraCoveringPlaneFXController>();
    // Reload waits until the controller reports the camera covered, and uncover is called after
    // it, so the change begins out of sight.
    controller.OnCameraCoveredCallback = {this, [this](const engine::Callback<>& uncover) {
                                              Reload();
                                              uncover();
                                          }};
    // Post-processing was forced off for the length of the animation. The settings are looked up
    // anew, as they may be gone by now.
    controller.OnAnimationDoneCallback = {this, [] {
                                              if (QualitySettings* const quality = QualitySettings::Instance())
                                                  quality->EnablePostProcessing();
                                          }};
}

}  // namespace Kelvane::Orvo

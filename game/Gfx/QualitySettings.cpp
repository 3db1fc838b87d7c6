/*
 * Turns a set of named settings into global values of the renderer, and simplifies the picture
 * step by step when frames come too slowly. A saved choice or the device's own settings reach
 * ApplySettings, which stores them, resets luxuriesLeftOut and calls ApplyPicture. KeepPace
 * measures the frame rate and raises luxuriesLeftOut through LeaveOutLuxury, which calls
 * ApplyPicture again. The getters read loadedSettings, so it must be filled before anything is
 * derived from it.
 */
#include "game/Gfx/QualitySettings.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/host/GlSurface.h"
#include "engine/render/Bloom.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/PictureQuality.h"
#include "engine/render/WorldPainter.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Time/Runner.h"
#include "game/GameDatabase/SettingsProvider.h"
#include "game/Gfx/PlayerVisualSettingsSaveData.h"
#include "game/Park/Park.h"

namespace Kelvane::Orvo {

// Only adds the step while statics are initialised; Init waits for its loading step, as it needs
// the SettingsProvider.
static const bool made =
    StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 10, [](SystemManager&) { QualitySettings::Create()->Init(); });

namespace {

constexpr const char *QUALITY_LEVEL = "qualityLevel", *SHADOWS = "shadows", *SHADOW_RESOLUTION = "shadowResolution",
                     *SHADOW_DISTANCE = "shadowDistance", *TARGET_FPS = "targetFPS", *MAX_PEEP_COUNT = "maxPeepCount",
                     *PEEP_PATH_FIND_PERCENT = "peepPathFindPercent", *SKIP_FRAME_ICON_UPDATE = "skipFrameIconUpdate",
                     *SCREEN_RESOLUTION = "screenResBias", *LOD_BIAS = "lodBias", *TEXTURE_QUALITY = "textureQuality",
                     *ANISOTROPIC_TEXTURES = "anisotropicTextures", *POST_PROCESSING = "postProcessing";
// LUXURIES is the highest value of luxuriesLeftOut: 1 drops soft edges, slanted sharpness and
// bloom, 2 makes three pictures share shadows, 3 drops shadows.
constexpr int32_t LUXURIES = 3, UPDATE_PRIORITY = 90;
constexpr int32_t BUILDINGS_WITH_SHADOWS = 150;  // without a graphics card

bool HasGraphicsCard() { return engine::GlSurface::IsCard(engine::Engine::Get().GetHost().GetDevice().graphicsName); }

const char* NameOf(QualityLevel level) { return level == QualityLevel::High ? "High" : level == QualityLevel::Medium ? "Medium" : "Low"; }

}  // namespace

void QualitySettings::Init() {
    maxPermittedQualityLevel =
        static_cast<QualityLevel>(SettingsProvider::Instance()->GetDeviceSpecificSettings().GetIntProperty(QUALITY_LEVEL));
    EventSystem::Register<LoadingEvents, ApplicationStateEvent>(this);
    Runner::Run({this, &QualitySettings::KeepPace}, UPDATE_PRIORITY, Runner::ExecutionTime::Update);
}

// The account's records are there.
void QualitySettings::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // Every application state other than resumed counts as unseen, which stops the measuring in
    // KeepPace.
    if (gameEvent.Is<ApplicationStateEvent>()) isSeen = gameEvent == ApplicationStateEvent::ApplicationResumed;
    if (gameEvent != LoadingEvents::SetQuality) return;
    const auto choice = PlayerVisualSettingsSaveData::LoadSaveData();
    // The device's own settings serve when nothing was saved or the saved level is above what this
    // device permits.
    if (!choice || !TryChangeSettings(choice->qualityLevel)) ApplySettings(SettingsProvider::Instance()->GetDeviceSpecificSettings());
}

void QualitySettings::ApplySettings(const SegmentSettings& segmentSettings) {
    // Stored first, because ApplyPicture and the save at the end read from it.
    loadedSettings = segmentSettings;
    // Each new choice starts the count afresh, so luxuries lost to slow frames come back; without
    // a card only the shadows are left to lose.
    luxuriesLeftOut = HasGraphicsCard() ? 0 : 2;  // else the way into the park is a row of stills
    const float detail = loadedSettings->GetFloatProperty(LOD_BIAS);
    // A missing or negative bias counts as 1, the neutral value.
    engine::Camera::Detail() = detail > 0 ? detail : 1;
    ApplyPicture();
    engine::Engine::Get().GetHost().SetTargetFrameRate(loadedSettings->GetIntProperty(TARGET_FPS));
    PlayerVisualSettingsSaveData::CreateSaveDataObject(*this)->Save();
}

// First goes what only polishes the picture, soft shadows too. Then three pictures share their shadows, which cost as much as the rest of
// the world; at last all shadows go. Fewer pixels would gain little, and look worse.
void QualitySettings::ApplyPicture() {
    // The setting is clamped to 0 to 2 before the cast to Edges; any luxury left out forces 0.
    const int32_t edges = luxuriesLeftOut > 0 ? 0 : std::clamp(Get(SHADOW_RESOLUTION), 0, 2);
    engine::Light::Shadows().edges = static_cast<engine::ShadowQuality::Edges>(edges);
    engine::Light::Shadows().pictures = luxuriesLeftOut > 1 ? 3 : 1;
    engine::PictureQuality::Current() = {.halvings = std::clamp(Get(TEXTURE_QUALITY), 0, 4),
                                         .isSharpAslant = luxuriesLeftOut == 0 && Get(ANISOTROPIC_TEXTURES) > 0};
    ApplyPostProcessing();
    const float resolution = loadedSettings->GetFloatProperty(SCREEN_RESOLUTION);
    engine::WorldPainter::Sharpness() = resolution > 0 ? resolution : 1;
    // Passes its own flag back in, so that the shadow distance is worked out again from the new
    // settings and luxuries.
    EnableShadows(areShadowsEnabled);
}
void QualitySettings::ApplyPostProcessing() {
    // All three conditions must hold, so lifting the forced switch can't bring bloom back against
    // the player's setting.
    engine::Bloom::IsWanted() = luxuriesLeftOut == 0 && IsPostProcessingOn() && !isPostProcessingForcedOff;
}

// Looked at for a while at a time. After a very long frame, as when the computer slept, it begins anew. A window that is covered, on
// another desktop or minimised may be slowed down by the system.
void QualitySettings::KeepPace() {
    constexpr float WATCHED = 2.5f, LONG_FRAME = 2, LEAST_FRAMES_A_SECOND = 18;
    const float frame = engine::Clock::UnscaledDeltaTime();
    const engine::GlSurface* const window = engine::GlSurface::Current();
    const bool isPlayed = isSeen && window && window->HasFocus() && Park::IsCurrentlyInPark();
    // Frames from before a pause must not mix with those after it, so both counters start again at
    // zero.
    if (!loadedSettings || luxuriesLeftOut >= LUXURIES || frame > LONG_FRAME || !isPlayed) {
        watchedSeconds = 0;
        watchedFrames = 0;
        return;
    }
    // Without a card, a park of 151 entities loses its shadows at once, with no measuring.
    // Park::Instance is reached only after isPlayed has confirmed a park.
    if (luxuriesLeftOut == LUXURIES - 1 && !HasGraphicsCard() && Park::Instance()->GetTotalParkEntitiesAmount() > BUILDINGS_WITH_SHADOWS)
        LeaveOutLuxury();
    watchedSeconds += frame;
    ++watchedFrames;
    if (watchedSeconds < WATCHED) return;
    // Reading the counters also clears them for the next stretch. With 40 frames in 2.5 seconds
    // the rate is 16, below 18, and a luxury goes; 50 frames give 20 and nothing changes.
    const float rate = static_cast<float>(std::exchange(watchedFrames, 0)) / std::exchange(watchedSeconds, 0.f);
    if (rate >= LEAST_FRAMES_A_SECOND) return;
    engine::Log(engine::Format("Only {0} pictures a second: they become simpler", rate));
    LeaveOutLuxury();
}
bool QualitySettings::LeaveOutLuxury() {
    if (luxuriesLeftOut >= LUXURIES) return false;
    ++luxuriesLeftOut;
    ApplyPicture();
    return true;
}

bool QualitySettings::TryChangeSettings(QualityLevel qualityLevel) {
    // Compares by enum order, Low below Medium below High, and returns before anything is touched.
    if (qualityLevel > maxPermittedQualityLevel) return false;
    ApplySettings(SettingsProvider::Instance()->GetSettingsByName(NameOf(qualityLevel)));
    return true;
}

int32_t QualitySettings::Get(const char* setting) const { return loadedSettings ? loadedSettings->GetIntProperty(setting) : 0; }
QualityLevel QualitySettings::GetQualityLevel() const { return static_cast<QualityLevel>(Get(QUALITY_LEVEL)); }
int32_t QualitySettings::GetMaxPeepsInPark() const { return Get(MAX_PEEP_COUNT); }
int32_t QualitySettings::GetPeepPathfindingPercentage() const { return Get(PEEP_PATH_FIND_PERCENT); }
int32_t QualitySettings::GetFramesToSkip() const { return Get(SKIP_FRAME_ICON_UPDATE); }
// Exactly 1 means on; any other number counts as off.
bool QualitySettings::IsShadowOn() const { return Get(SHADOWS) == 1; }
bool QualitySettings::IsPostProcessingOn() const { return loadedSettings && loadedSettings->GetBoolProperty(POST_PROCESSING); }

void QualitySettings::EnablePostProcessing() {
    isPostProcessingForcedOff = false;
    ApplyPostProcessing();
}
void QualitySettings::ForcePostProcessingOff() {
    isPostProcessingForcedOff = true;
    ApplyPostProcessing();
}
void QualitySettings::EnableShadows(bool enable) {
    areShadowsEnabled = enable;
    // A distance of 0 stands for no shadows. The wish is remembered in areShadowsEnabled, so later
    // settings can honour it.
    SetShadowDistance(enable && IsShadowOn() && luxuriesLeftOut < LUXURIES ? static_cast<float>(Get(SHADOW_DISTANCE)) : 0);
}
void QualitySettings::SetShadowDistance(float distance) { engine::Light::Shadows().distance = distance; }

PlayerVisualSettingsSaveData& PlayerVisualSettingsSaveData::CompileSaveData(QualitySettings& settings) {
    // Luxuries left out are not saved, only the level of the loaded settings.
    qualityLevel = settings.GetQualityLevel();
    return *this;
}

}  // namespace Kelvane::Orvo

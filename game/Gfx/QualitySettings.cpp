#include "game/Gfx/QualitySettings.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/GameDatabase/SettingsProvider.h"
#include "game/Gfx/PlayerVisualSettingsSaveData.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 10,
                                      [](SystemManager&) { QualitySettings::Create()->Init(); });

namespace {

constexpr const char *QUALITY_LEVEL = "qualityLevel", *SHADOWS = "shadows", *SHADOW_RESOLUTION = "shadowResolution",
                     *SHADOW_DISTANCE = "shadowDistance", *TARGET_FPS = "targetFPS", *MAX_PEEP_COUNT = "maxPeepCount",
                     *PEEP_PATH_FIND_PERCENT = "peepPathFindPercent", *SKIP_FRAME_ICON_UPDATE = "skipFrameIconUpdate", *LOD_BIAS = "lodBias";

const char* NameOf(QualityLevel level) {
    return level == QualityLevel::High ? "High" : level == QualityLevel::Medium ? "Medium" : "Low";
}

}  // namespace

void QualitySettings::Init() {
    maxPermittedQualityLevel =
        static_cast<QualityLevel>(SettingsProvider::Instance()->GetDeviceSpecificSettings().GetIntProperty(QUALITY_LEVEL));
    EventSystem::Register<LoadingEvents>(this);
}

// The account's records are there.
void QualitySettings::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent != LoadingEvents::SetQuality) return;
    const auto choice = PlayerVisualSettingsSaveData::LoadSaveData();
    if (!choice || !TryChangeSettings(choice->qualityLevel)) ApplySettings(SettingsProvider::Instance()->GetDeviceSpecificSettings());
}

void QualitySettings::ApplySettings(const SegmentSettings& segmentSettings) {
    loadedSettings = segmentSettings;
    const int32_t edges = loadedSettings->GetIntProperty(SHADOW_RESOLUTION);
    engine::Light::Shadows().edges = static_cast<engine::ShadowQuality::Edges>(std::clamp(edges, 0, 2));
    EnableShadows(true);
    const float detail = loadedSettings->GetFloatProperty(LOD_BIAS);
    engine::Camera::Detail() = detail > 0 ? detail : 1;
    engine::Engine::Get().GetHost().SetTargetFrameRate(loadedSettings->GetIntProperty(TARGET_FPS));
    PlayerVisualSettingsSaveData::CreateSaveDataObject(*this)->Save();
}

bool QualitySettings::TryChangeSettings(QualityLevel qualityLevel) {
    if (qualityLevel > maxPermittedQualityLevel) return false;
    ApplySettings(SettingsProvider::Instance()->GetSettingsByName(NameOf(qualityLevel)));
    return true;
}

int32_t QualitySettings::Get(const char* setting) const { return loadedSettings ? loadedSettings->GetIntProperty(setting) : 0; }
QualityLevel QualitySettings::GetQualityLevel() const { return static_cast<QualityLevel>(Get(QUALITY_LEVEL)); }
int32_t QualitySettings::GetMaxPeepsInPark() const { return Get(MAX_PEEP_COUNT); }
int32_t QualitySettings::GetPeepPathfindingPercentage() const { return Get(PEEP_PATH_FIND_PERCENT); }
int32_t QualitySettings::GetFramesToSkip() const { return Get(SKIP_FRAME_ICON_UPDATE); }
bool QualitySettings::IsShadowOn() const { return Get(SHADOWS) == 1; }

void QualitySettings::EnableShadows(bool enable) {
    SetShadowDistance(enable && IsShadowOn() ? static_cast<float>(Get(SHADOW_DISTANCE)) : 0);
}
void QualitySettings::SetShadowDistance(float distance) { engine::Light::Shadows().distance = distance; }

PlayerVisualSettingsSaveData& PlayerVisualSettingsSaveData::CompileSaveData(QualitySettings& settings) {
    qualityLevel = settings.GetQualityLevel();
    return *this;
}

}  // namespace Kelvane::Orvo

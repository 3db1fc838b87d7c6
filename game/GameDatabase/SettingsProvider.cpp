/*
 * Reads the segment config once and then picks settings for the device in two steps: the first
 * matching segment gives a name, and the name finds the settings. The device is examined again on
 * each request. References handed out point into the loaded config, so Initialize has to run
 * before they are taken.
 */
#include "game/GameDatabase/SettingsProvider.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/core/Log.h"
#include "engine/resources/Assets.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Device/DeviceMemoryUtils.h"
#include "game/Core/Device/GPUVersionUtils.h"

namespace Kelvane::Orvo {

static int32_t GetOSVersionNumber() {
    const int32_t version = engine::Engine::Get().GetHost().GetDevice().apiLevel;
    engine::Log(engine::Format("Android SDK API  Version Number : {0} ", version));
    return version;
}

static bool IsCurrentDeviceInSegment(const SegmentDefinition& definition) {
    const int64_t memory = DeviceMemoryUtils::GetTotalMemory();
    const std::string& graphicsName = engine::Engine::Get().GetHost().GetDevice().graphicsName;
    // The memory bounds are widened to 64 bits for the comparison. With bounds of 2000 and 4000 a
    // device with exactly 4000 belongs. A segment that leaves out maxMemory gets 0 and so matches
    // no device with memory above that.
    return GetOSVersionNumber() <= definition.maxAndroidVersion && definition.minMemory <= memory && memory <= definition.maxMemory &&
           std::ranges::count(definition.supportedAndroidGPUs, GPUVersionUtils::GetAndroidGPUVersion(graphicsName)) > 0;
}

bool SettingsProvider::Initialize() {
    const std::string path = std::string("JSONFiles/") + SEGMENTED_SETTINGS_CONFIG_PATH + ".json";
    const std::optional<std::string> text = engine::Assets::ReadFile(path);
    engine::ReadReport report;
    SegmentedSettingsConfig config;
    if (!text)
        report.error = "it is missing";
    else if (engine::ReadRecord(*text, config, &report) && !report.problems.empty())
        report.error = report.problems.front();
    if (!report.error.empty()) {
        DebugTools::LogError("[SettingsProvider] - {0} can't be read: {1}", path, report.error);
        return false;
    }
    // Only a config read without problems gets here, so a failed read leaves the held one
    // untouched.
    loadedConfig = std::move(config);
    return true;
}

const SegmentSettings& SettingsProvider::GetDeviceSpecificSettings() const {
    // The first match wins, so where segments overlap their order in the file decides.
    const auto segment = std::ranges::find_if(loadedConfig.segmentDefinitions, IsCurrentDeviceInSegment);
    const bool isKnown = segment != loadedConfig.segmentDefinitions.end() && !segment->name.empty();
    // The fallback name is looked up like any other. Only if it has no settings either do the
    // config's default settings serve.
    return GetSettingsByName(isKnown ? std::string_view(segment->name) : DEFAULT_SETTING);
}

const SegmentSettings& SettingsProvider::GetSettingsByName(std::string_view segmentName) const {
    const auto found = std::ranges::find(loadedConfig.segmentSettings, segmentName, &SegmentSettings::segmentName);
    if (found != loadedConfig.segmentSettings.end()) return *found;
    DebugTools::LogError("[SettingsProvider] - Could not find settings for segment with name '{0}', falling back on the default settings.",
                         segmentName);
    return loadedConfig.defaultSettings;
}

}  // namespace Kelvane::Orvo

/*
 * Describes the device segments and their settings to the reflection and gives the config a table
 * name. The four getters share one lookup, which differs only in the map it searches and the text
 * it logs for a missing property.
 */
#include "game/GameDatabase/SegmentedSettingsConfig.h"

#include "game/Core/DebugTools.h"

REFLECT(Kelvane::Orvo::SegmentDefinition, name, maxAndroidVersion, maxIOSVersion, minMemory, maxMemory, supportedAndroidGPUs,
        supportedIOSGPUs)
REFLECT(Kelvane::Orvo::SegmentSettings, segmentName, boolProperties, intProperties, floatProperties, stringProperties)
REFLECT(Kelvane::Orvo::SegmentedSettingsConfig, segmentDefinitions, defaultSettings, segmentSettings)
REFLECT_ROW(Kelvane::Orvo::SegmentedSettingsConfig, .table = "SegmentedSettingsConfig")

namespace Kelvane::Orvo {

// The last parameter is only for the log line. The value returned is the empty one of the map's
// type, so the two must be kept in step.
template <class Map>
static typename Map::mapped_type Find(const Map& properties, std::string_view propertyID, const char* instead) {
    // The maps use std::less<>, which lets find take the string_view without building a
    // std::string.
    if (const auto found = properties.find(propertyID); found != properties.end()) return found->second;
    DebugTools::LogError("[SegmentSettings] - Failed to find property with ID: {0}, returning {1}", propertyID, instead);
    return {};
}

bool SegmentSettings::GetBoolProperty(std::string_view propertyID) const { return Find(boolProperties, propertyID, "false"); }
int32_t SegmentSettings::GetIntProperty(std::string_view propertyID) const { return Find(intProperties, propertyID, "0"); }
float SegmentSettings::GetFloatProperty(std::string_view propertyID) const { return Find(floatProperties, propertyID, "0.0f"); }
// Returns a copy, which doesn't depend on the map afterwards.
std::string SegmentSettings::GetStringProperty(std::string_view propertyID) const {
    return Find(stringProperties, propertyID, "empty string");
}

}  // namespace Kelvane::Orvo

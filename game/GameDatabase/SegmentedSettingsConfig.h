#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// A kind of device. One belongs to it that is old enough, has so much memory (in megabytes, both ends included) and one of the graphics
// processors.
struct SegmentDefinition {
    REFLECTED;
    std::string name;
    int32_t maxAndroidVersion = 9999, maxIOSVersion = 9999;
    uint32_t minMemory = 0, maxMemory = 0;
    std::vector<std::string> supportedAndroidGPUs, supportedIOSGPUs;
};

// The settings for a kind of device, by their names. Asking for one that is missing gives 0, false or an empty text, with an error line.
class SegmentSettings {
public:
    REFLECTED;
    std::string segmentName;
    std::map<std::string, bool, std::less<>> boolProperties;
    std::map<std::string, int32_t, std::less<>> intProperties;
    std::map<std::string, float, std::less<>> floatProperties;
    std::map<std::string, std::string, std::less<>> stringProperties;

    bool GetBoolProperty(std::string_view propertyID) const;
    int32_t GetIntProperty(std::string_view propertyID) const;
    float GetFloatProperty(std::string_view propertyID) const;
    std::string GetStringProperty(std::string_view propertyID) const;
};

// The kinds of devices, in the order in which they are tried, and their settings.
struct SegmentedSettingsConfig {
    REFLECTED;
    std::vector<SegmentDefinition> segmentDefinitions;
    SegmentSettings defaultSettings;
    std::vector<SegmentSettings> segmentSettings;
};

}  // namespace Kelvane::Orvo

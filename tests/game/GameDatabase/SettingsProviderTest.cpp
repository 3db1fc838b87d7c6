/*
 * Covers how settings are chosen for a device, how they are looked up by name and type, and how a
 * broken file is reported. The first fixture writes its own configuration into a temporary folder
 * and pretends to be a device through the host; a provider then has to be initialized before it is
 * asked for a segment. The GameSettings tests use the configuration found through the base fixture
 * instead, and check that it has the properties listed here and sorts known devices as expected.
 */
#include "game/GameDatabase/SettingsProvider.h"

#include <filesystem>
#include <fstream>

#include "engine/resources/Assets.h"
#include "game/Core/Device/GPUVersionUtils.h"
#include "tests/EngineTest.h"
#include "tests/engine/files/TemporaryFolder.h"

using namespace Kelvane::Orvo;

class SettingsProviderTest : public EngineTest {
protected:
    // The folder and the device are set after the base's own setup, so nothing done there can
    // replace them. The device is one that CONFIG counts as High, at the lower memory limit.
    void SetUp() override {
        EngineTest::SetUp();
        engine::Assets::SetFolders({folder.Path()});
        SetDevice("Adreno (TM) 640", 2000, 30);
    }
    // Opening the stream empties an earlier file, so a test can call this repeatedly. The stream
    // is a temporary and closes at the end of the statement, which puts the whole text in the file
    // before the next Initialize.
    void Write(const std::string& text) {
        std::filesystem::create_directories(folder.Path() + "/JSONFiles");
        std::ofstream(folder.Path() + "/JSONFiles/SegmentedSettingsConfig.json") << text;
    }
    void SetDevice(const std::string& graphics, int memory, int apiLevel) {
        Host().device.graphicsName = graphics;
        Host().device.memoryMegabytes = memory;
        Host().device.apiLevel = apiLevel;
    }
    // Asks the provider anew each time, so the answer follows the last SetDevice.
    std::string Segment() const { return provider.GetDeviceSpecificSettings().segmentName; }

    engine::TemporaryFolder folder;
    SettingsProvider provider;
};

// The order of the definitions matters, as their ranges overlap: an Adreno640 with 3000 MB fits
// both High and Late. Medium has settings but no definition, because it is what a device gets when
// no definition fits. The name of the default settings, Rest, differs from all segments, so a
// fallback to them can be told apart.
static const char CONFIG[] = R"({
  "segmentDefinitions": [
    {"name": "Old", "maxAndroidVersion": 25, "maxMemory": 9999, "supportedAndroidGPUs": ["Adreno640"]},
    {"name": "High", "minMemory": 2000, "maxMemory": 4000, "supportedAndroidGPUs": ["Adreno640", "Unknown Version"]},
    {"name": "Late", "maxMemory": 9999, "supportedAndroidGPUs": ["Adreno640"]},
    {"name": "Nobody", "minMemory": 0, "supportedAndroidGPUs": ["MaliG76"]},
    {"name": "None", "maxMemory": 9999}],
  "defaultSettings": {"segmentName": "Rest"},
  "segmentSettings": [
    {"segmentName": "Old"}, {"segmentName": "Medium"}, {"segmentName": "Late"},
    {"segmentName": "High", "boolProperties": {"keys": ["postProcessing"], "values": [true]},
     "intProperties": {"keys": ["qualityLevel", "maxPeepCount"], "values": [2, 300]},
     "floatProperties": {"keys": ["lodBias"], "values": [1.5]}, "stringProperties": {"keys": ["name"], "values": ["x"]}}]})";

// Both memory limits are inclusive: 2000 and 4000 MB give High, while 4001 passes on to Late.
// Version 25 is still Old and 26 is not. Software isn't a known processor, so it counts as Unknown
// Version, which High lists; with 1999 MB it is below High's minimum and ends at Medium.
TEST_F(SettingsProviderTest, PicksTheFirstKindThatTheDeviceBelongsTo) {
    Write(CONFIG);
    ASSERT_TRUE(provider.Initialize());
    const struct {
        const char* graphics;
        int memory, apiLevel;
        const char* segment;
    } cases[] = {{"Adreno (TM) 640", 2000, 30, "High"}, {"Adreno (TM) 640", 4000, 26, "High"}, {"Adreno (TM) 640", 4001, 30, "Late"},
                 {"Adreno (TM) 640", 3000, 25, "Old"},  {"Software", 3000, 30, "High"},        {"Software", 1999, 30, "Medium"},
                 {"Mali-G76 MC4", 3000, 30, "Medium"}};
    for (const auto& c : cases) {
        SetDevice(c.graphics, c.memory, c.apiLevel);
        EXPECT_EQ(Segment(), c.segment) << c.graphics << " with " << c.memory << " MB and version " << c.apiLevel;
    }
}

TEST_F(SettingsProviderTest, SaysWhichSettingIsMissing) {
    Write(CONFIG);
    ASSERT_TRUE(provider.Initialize());
    const SegmentSettings& high = provider.GetSettingsByName("High");
    EXPECT_TRUE(high.GetBoolProperty("postProcessing"));
    EXPECT_EQ(high.GetIntProperty("maxPeepCount"), 300);
    EXPECT_EQ(high.GetFloatProperty("lodBias"), 1.5f);
    EXPECT_EQ(high.GetStringProperty("name"), "x");
    // An expected error has to be announced before the call that logs it. The name exists here,
    // but among the integers; each type has its own list, so asking for a float finds nothing and
    // gives 0.
    ExpectError("[SegmentSettings] - Failed to find property with ID: qualityLevel, returning 0.0f");
    EXPECT_EQ(high.GetFloatProperty("qualityLevel"), 0);
    // Names are compared with their case, so a lower-case name misses High and leads to the
    // default settings.
    ExpectError("[SettingsProvider] - Could not find settings for segment with name 'high', falling back on the default settings.");
    EXPECT_EQ(provider.GetSettingsByName("high").segmentName, "Rest");
}

// Takes one provider through three failures in turn: no file, text that isn't JSON, and JSON whose
// keys and values don't pair up. Each makes Initialize return false with its own message.
TEST_F(SettingsProviderTest, ReportsAFileThatItCantRead) {
    ExpectError("SegmentedSettingsConfig.json can't be read: it is missing");
    EXPECT_FALSE(provider.Initialize());
    Write("{\"segmentSettings\": [}");
    ExpectError("SegmentedSettingsConfig.json can't be read: line 1");
    EXPECT_FALSE(provider.Initialize());
    Write(R"({"defaultSettings": {"intProperties": {"keys": ["a", "b"], "values": [1]}}})");
    ExpectError("needs as many values as keys");
    EXPECT_FALSE(provider.Initialize());
    // The two keys with one value must not leave a half-filled map behind.
    EXPECT_TRUE(provider.GetDefaultSettings().intProperties.empty());
}

// The maker's prefix must match: "Adreno (TM) 640" is known, but "Adreno 640" is not. A Mali needs
// its model and may have words before it, whereas an Adreno without digits keeps the bare family
// name. On iOS only an Apple chip of the A series counts, with its suffix, as in A17Pro.
TEST_F(SettingsProviderTest, KnowsGraphicsProcessors) {
    const std::pair<const char*, const char*> android[] = {
        {"Adreno (TM) 640", "Adreno640"},  {"Adreno (TM) x", "Adreno"}, {"Mali-G76 MC4", "MaliG76"},          {"ARM Mali-T880", "MaliT880"},
        {"Adreno 640", "Unknown Version"}, {"Mali", "Unknown Version"}, {"PowerVR GE8320", "Unknown Version"}};
    for (const auto& [name, version] : android) EXPECT_EQ(GPUVersionUtils::GetAndroidGPUVersion(name), version) << name;
    const std::pair<const char*, const char*> ios[] = {
        {"Apple A12 GPU", "A12"}, {"Apple A17Pro", "A17Pro"}, {"Apple M1", "Unknown Version"}, {"PowerVR A8", "Unknown Version"}};
    for (const auto& [name, version] : ios) EXPECT_EQ(GPUVersionUtils::GetIOSGPUVersion(name), version) << name;
}

using GameSettings = EngineTest;  // the file that comes with the game

TEST_F(GameSettings, HaveAllThatTheQualityLevelsAskFor) {
    SettingsProvider settings;
    ASSERT_TRUE(settings.Initialize());
    // A segment name that has no settings would log an error too, so a lost Low, Medium or High
    // also fails here.
    for (const SegmentSettings* set : {&settings.GetSettingsByName("Low"), &settings.GetSettingsByName("Medium"),
                                       &settings.GetSettingsByName("High"), &settings.GetDefaultSettings()}) {
        for (const char* name : {"qualityLevel", "skipFrameIconUpdate", "maxPeepCount", "peepPathFindPercent", "shadows", "textureQuality",
                                 "anisotropicTextures", "shadowResolution", "targetFPS", "shadowDistance"})
            set->GetIntProperty(name);  // a missing one leaves an error line, which fails the test
        for (const char* name : {"lodBias", "screenResBias"}) set->GetFloatProperty(name);
        set->GetBoolProperty("postProcessing");
    }
}

TEST_F(GameSettings, LetStrongDevicesDoMore) {
    SettingsProvider settings;
    ASSERT_TRUE(settings.Initialize());
    // Neither memory nor processor is enough alone: the 740 drops to Medium with 3000 MB, and the
    // 610 stays there even with 8000, as does the software renderer with 64000.
    const struct {
        const char* graphics;
        int memory;
        const char* segment;
    } cases[] = {{"AMD Radeon RX 6600 (radeonsi, navi23)", 16000, "High"},
                 {"llvmpipe (LLVM 17, 256 bits)", 64000, "Medium"},
                 {"Adreno (TM) 740", 8000, "High"},
                 {"Adreno (TM) 740", 3000, "Medium"},
                 {"Adreno (TM) 610", 8000, "Medium"}};
    for (const auto& c : cases) {
        Host().device.graphicsName = c.graphics;
        Host().device.memoryMegabytes = c.memory;
        EXPECT_EQ(settings.GetDeviceSpecificSettings().segmentName, c.segment) << c.graphics << " with " << c.memory << " MB";
    }
}

/*
 * Checks what the user's settings leave in the preferences and what a later start makes of them.
 * Load plays the part of a start: it creates the settings and fills them from the store, which
 * outlives them within a test. The first test looks at the stored keys after a start with an empty
 * store, the second changes values and loads again.
 */
#include "game/GameDatabase/Settings.h"

#include "engine/files/Preferences.h"
#include "tests/EngineTest.h"

using namespace Kelvane::Orvo;

class UserSettingsDataTest : public EngineTest {
protected:
    engine::Preferences& Store() { return Engine().GetPreferences(); }
    // Use the reference from the latest call, since each call replaces the instance.
    static UserSettingsData& Load() {
        Settings::Create()->LoadSettings();
        return Settings::Instance()->GetUserSettingsData();
    }
};

TEST_F(UserSettingsDataTest, LeavesTheDefaultsInTheStoreAtAFirstStart) {
    EXPECT_FALSE(Settings::HasInstance());
    const UserSettingsData& settings = Load();
    EXPECT_EQ(settings.CoasterCameraInterfaceFadeOutTime(), -1);
    EXPECT_EQ(settings.CoasterCameraSensitivityMultiplier(), 5);
    EXPECT_TRUE(settings.areSettingsLoaded);
    // The two numbers are stored as 64-bit integers in halves of 32 bits. All bits of -1 are set,
    // so both halves are -1, while 5 has 5 in the low half and 0 in the high one.
    const std::pair<const char*, int32_t> stored[] = {{"interfaceFadeOutDelay_lowBits", -1},
                                                      {"interfaceFadeOutDelay_highBits", -1},
                                                      {"sensitivityMultiplier_lowBits", 5},
                                                      {"sensitivityMultiplier_highBits", 0},
                                                      {"isHorizontalAxisInverted", 0},
                                                      {"isVerticalAxisInverted", 0},
                                                      {"CoasterCameraMode", 0}};
    // The fallback 99 is none of the expected values, so a key that was never stored fails.
    for (const auto& [key, value] : stored) EXPECT_EQ(Store().GetInt(key, 99), value) << key;
}

TEST_F(UserSettingsDataTest, KeepsWhatThePlayerChose) {
    UserSettingsData& settings = Load();
    settings.SetCoasterCameraInterfaceFadeOutTime(2.7f);
    settings.SetCoasterCameraSensitivityMultiplier(7.9f);
    settings.SetIsCoasterCameraVerticalAxisInverted(true);
    settings.SetCoasterCameraMode(2);
    EXPECT_EQ(settings.CoasterCameraInterfaceFadeOutTime(), 2.7f) << "in this run with its fraction";
    Store().SetInt("isHorizontalAxisInverted", 2);  // only 1 is true

    UserSettingsData& next = Load();
    // The fraction is cut off in the store, not rounded: 2.7 becomes 2 and 7.9 becomes 7.
    EXPECT_EQ(next.CoasterCameraInterfaceFadeOutTime(), 2);
    EXPECT_EQ(next.CoasterCameraSensitivityMultiplier(), 7);
    EXPECT_FALSE(next.IsCoasterCameraHorizontalAxisInverted());
    EXPECT_TRUE(next.IsCoasterCameraVerticalAxisInverted());
    EXPECT_EQ(next.CoasterCameraMode(), 2);
}

/*
 * Keeps the coaster camera choices in step between memory and the engine's preferences. Each
 * setter changes its member first and then writes the store, under one key or, for the two float
 * values, under a pair of keys. LoadSettings reads the entries and passes each result through its
 * setter, so a loaded value is written straight back. The getters answer from memory alone, which
 * means the defaults of the class until LoadSettings has run.
 */
#include "game/GameDatabase/UserSettingsData.h"

#include "engine/app/Engine.h"
#include "engine/core/Numbers.h"
#include "engine/files/Preferences.h"

namespace Kelvane::Orvo {
namespace {

// These texts name entries on players' devices, so a renamed key loses the choice stored under the
// old one. The first two serve as stems, to which GetLong and SetLong add "_lowBits" and
// "_highBits".
constexpr const char* COASTER_CAMERA_INTERFACE_FADE_OUT_DELAY_PREFERENCE_KEY = "interfaceFadeOutDelay";
constexpr const char* COASTER_CAMERA_SENSITIVITY_MULTIPLIER_PREFERENCE_KEY = "sensitivityMultiplier";
constexpr const char* COASTER_CAMERA_HORIZONTAL_AXIS_INVERTED_PREFERENCE_KEY = "isHorizontalAxisInverted";
constexpr const char* COASTER_CAMERA_VERTICAL_AXIS_INVERTED_PREFERENCE_KEY = "isVerticalAxisInverted";
constexpr const char* COASTER_CAMERA_MODE_PREFERENCE_KEY = "CoasterCameraMode";

engine::Preferences& Store() { return engine::Engine::Get().GetPreferences(); }

// Only a stored 1 counts as true; the setters write a bool, which becomes 1 or 0.
bool GetFlag(const char* key) { return Store().GetInt(key) == 1; }

// 64 bits stand in two entries.
int64_t GetLong(const std::string& key, int64_t otherwise) {
    // The fallback is split like a stored value, so two absent halves join to it again: -1 gives
    // 0xFFFFFFFF twice, 5 gives 5 and 0. Going through uint32_t keeps a negative low half from
    // filling the high bits with ones.
    const auto low = static_cast<uint32_t>(Store().GetInt(key + "_lowBits", static_cast<int32_t>(otherwise)));
    const auto high = static_cast<uint32_t>(Store().GetInt(key + "_highBits", static_cast<int32_t>(otherwise >> 32)));
    return static_cast<int64_t>(uint64_t{high} << 32 | low);
}
void SetLong(const std::string& key, int64_t value) {
    Store().SetInt(key + "_lowBits", static_cast<int32_t>(value));
    Store().SetInt(key + "_highBits", static_cast<int32_t>(value >> 32));
}

}  // namespace

void UserSettingsData::SetCoasterCameraInterfaceFadeOutTime(float seconds) {
    coasterCameraInterfaceFadeOutTime = seconds;
    // The member keeps the fraction that the store loses, so the getter may answer 2.5 until the
    // next LoadSettings brings back a whole number.
    SetLong(COASTER_CAMERA_INTERFACE_FADE_OUT_DELAY_PREFERENCE_KEY, engine::ToInteger<int64_t>(seconds));
}
void UserSettingsData::SetCoasterCameraSensitivityMultiplier(float multiplier) {
    coasterCameraSensitivityMultiplier = multiplier;
    SetLong(COASTER_CAMERA_SENSITIVITY_MULTIPLIER_PREFERENCE_KEY, engine::ToInteger<int64_t>(multiplier));
}
void UserSettingsData::SetIsCoasterCameraHorizontalAxisInverted(bool inverted) {
    isCoasterCameraHorizontalAxisInverted = inverted;
    Store().SetInt(COASTER_CAMERA_HORIZONTAL_AXIS_INVERTED_PREFERENCE_KEY, inverted);
}
void UserSettingsData::SetIsCoasterCameraVerticalAxisInverted(bool inverted) {
    isCoasterCameraVerticalAxisInverted = inverted;
    Store().SetInt(COASTER_CAMERA_VERTICAL_AXIS_INVERTED_PREFERENCE_KEY, inverted);
}
void UserSettingsData::SetCoasterCameraMode(int32_t mode) {
    coasterCameraMode = mode;
    Store().SetInt(COASTER_CAMERA_MODE_PREFERENCE_KEY, mode);
}

// Through the setters, so that a first start leaves the defaults in the store.
void UserSettingsData::LoadSettings() {
    SetCoasterCameraInterfaceFadeOutTime(static_cast<float>(GetLong(COASTER_CAMERA_INTERFACE_FADE_OUT_DELAY_PREFERENCE_KEY, -1)));
    SetCoasterCameraSensitivityMultiplier(static_cast<float>(GetLong(COASTER_CAMERA_SENSITIVITY_MULTIPLIER_PREFERENCE_KEY, 5)));
    SetIsCoasterCameraHorizontalAxisInverted(GetFlag(COASTER_CAMERA_HORIZONTAL_AXIS_INVERTED_PREFERENCE_KEY));
    SetIsCoasterCameraVerticalAxisInverted(GetFlag(COASTER_CAMERA_VERTICAL_AXIS_INVERTED_PREFERENCE_KEY));
    SetCoasterCameraMode(Store().GetInt(COASTER_CAMERA_MODE_PREFERENCE_KEY));
    // Raised last, when all five settings have been taken over.
    areSettingsLoaded = true;
}

}  // namespace Kelvane::Orvo

#pragma once
#include "game/GameDatabase/UserSettingsDataTypes.h"

namespace Kelvane::Orvo {

// What the player has chosen on this device. It stays in the device's preferences, not in the saves; each setter writes at once.
class UserSettingsData {
public:
    void LoadSettings();

    // The camera that rides along on coasters. Seconds until its buttons fade (-1: never) and the sensitivity are stored without their
    // fractions.
    float CoasterCameraInterfaceFadeOutTime() const { return coasterCameraInterfaceFadeOutTime; }
    float CoasterCameraSensitivityMultiplier() const { return coasterCameraSensitivityMultiplier; }
    bool IsCoasterCameraHorizontalAxisInverted() const { return isCoasterCameraHorizontalAxisInverted; }
    bool IsCoasterCameraVerticalAxisInverted() const { return isCoasterCameraVerticalAxisInverted; }
    int32_t CoasterCameraMode() const { return coasterCameraMode; }  // how it shows what stands in the way
    void SetCoasterCameraInterfaceFadeOutTime(float seconds);
    void SetCoasterCameraSensitivityMultiplier(float multiplier);
    void SetIsCoasterCameraHorizontalAxisInverted(bool inverted);
    void SetIsCoasterCameraVerticalAxisInverted(bool inverted);
    void SetCoasterCameraMode(int32_t mode);

    bool areSettingsLoaded = false;

    // Fixed in this build.
    static DatabaseSource GetDatabaseSource() { return DatabaseSource::Online; }
    bool ShouldUseLocalSaves() const { return false; }
    int32_t GetZoomInSetting() const { return 16; }
    int32_t GetZoomOutSetting() const { return 50; }

private:
    float coasterCameraInterfaceFadeOutTime = -1, coasterCameraSensitivityMultiplier = 5;
    bool isCoasterCameraHorizontalAxisInverted = false, isCoasterCameraVerticalAxisInverted = false;
    int32_t coasterCameraMode = 0;
};

}  // namespace Kelvane::Orvo

#pragma once
#include <cstdint>
#include <optional>

#include "engine/core/Object.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/GameDatabase/SegmentedSettingsConfig.h"
#include "game/Gfx/QualitySettingsTypes.h"

namespace Kelvane::Orvo {

// How much the game asks of this device: its pictures, and how many guests it has. The player may choose less than the device can do. While
// pictures still come too seldom, as without a graphics card, one luxury after the other is left out, until the next choice or start.
// Before the account was read, all answers are 0 or false. Belongs to the run.
class QualitySettings final : public engine::Object, public Manager<QualitySettings>, public IEventObserver {
public:
    void Init();
    void ApplySettings(const SegmentSettings& segmentSettings);
    bool TryChangeSettings(QualityLevel qualityLevel);  // false, with nothing changed, when it is too much for the device
    QualityLevel GetQualityLevel() const;
    QualityLevel MaxPermittedQualityLevel() const { return maxPermittedQualityLevel; }  // what the device can do

    int32_t GetMaxPeepsInPark() const;             // the park's spawner keeps to it
    int32_t GetPeepPathfindingPercentage() const;  // of them may look for a way at the same time
    int32_t GetFramesToSkip() const;               // between two moves of icons
    bool IsShadowOn() const;
    bool IsPostProcessingOn() const;  // whether bright things shine

    void EnableShadows(bool enable);  // as far as the player wants any
    void EnablePostProcessing();      // likewise
    void ForcePostProcessingOff();    // while the player works on the park, where colours say something
    bool LeaveOutLuxury();            // the next one; false when none is left
    static void SetShadowDistance(float distance);
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    int32_t Get(const char* setting) const;
    void ApplyPicture();
    void ApplyPostProcessing();
    void KeepPace();

    std::optional<SegmentSettings> loadedSettings;  // none before the account was read
    QualityLevel maxPermittedQualityLevel{};
    int32_t luxuriesLeftOut = 0;
    bool areShadowsEnabled = true, isPostProcessingForcedOff = false, isSeen = true;
    float watchedSeconds = 0;  // and the pictures that came in this time
    int32_t watchedFrames = 0;
};

}  // namespace Kelvane::Orvo

#pragma once
#include <string>

#include "game/Park/Landmarks/LandmarkCooldown.h"

namespace Kelvane::Orvo {

// The fireworks above the park's entrance. A video brings them and some hearts, and then they rest.
class FireworksShow final : public engine::Object {
public:
    void Load(const std::string& cooldownStart);
    std::string GetSavedCooldownStart() const { return cooldown.GetSavedStart(); }

    bool IsFireworksShowOnCooldown() const { return cooldown.IsActive(); }
    engine::TimeSpan GetFireworksShowCooldownTime() const { return cooldown.GetRemainingTime(); }
    static void StartFireworksShow();      // with the video
    void OnFireworksShowVideoCompleted();  // pays, and begins

private:
    void StopFireworksShowCooldown();
    LandmarkCooldown cooldown{{this, &FireworksShow::StopFireworksShowCooldown}};
};

}  // namespace Kelvane::Orvo

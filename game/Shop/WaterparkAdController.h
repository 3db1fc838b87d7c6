#pragma once
#include "engine/core/DateTime.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class Countdown;

// What a video in the water park pays, and after how many hours again.
struct WaterParkVideoAdData {
    REFLECTED;
    int32_t rewardAmount = 0;  // fame
    int32_t cooldown = 0;
};

// Pays fame in the water park for a video, once in some hours. Not offered without an advertiser.
class WaterparkAdController final : public engine::Component {
public:
    REFLECTED;
    static bool IsOffered();
    void UI_WatchAd();  // or says that it takes a while

private:
    void OnEnabled() override;
    void RefreshDisplay();
    static engine::DateTime GetNextVideoTime();  // in the past: now

    Countdown* cooldown = nullptr;  // hidden while there is a video
};

}  // namespace Kelvane::Orvo

#pragma once
#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Image;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;

// On the season's screen: a pack for a video, or the time until the next one.
class SeasonalEventAd final : public engine::Component {
public:
    REFLECTED;
    void UI_WatchVideo();

private:
    void OnCreated() override;
    void OnEnabled() override { Refresh(); }
    void Refresh();
    static engine::Task<> WatchVideo(engine::Ref<SeasonalEventAd> shown);  // pays whether the screen is still there or not

    engine::Button* claimButton = nullptr;
    Countdown* cooldown = nullptr;
    engine::Image* giftIcon = nullptr;
};

}  // namespace Kelvane::Orvo

#pragma once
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

    engine::Button* claimButton = nullptr;
    Countdown* cooldown = nullptr;
    engine::Image* giftIcon = nullptr;
};

}  // namespace Kelvane::Orvo

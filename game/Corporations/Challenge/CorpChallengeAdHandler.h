#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
}

namespace Kelvane::Orvo {

class Countdown;

// On the HUD of the challenge's park: stars for a video, or the time until the next one. A tap meanwhile says so.
class CorpChallengeAdHandler final : public engine::Component {
public:
    REFLECTED;
    static bool IsOffered();  // in that park, while stars are earned and there are videos
    void UI_WatchAd();

private:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void Refresh();

    Countdown* cooldown = nullptr;
    engine::Image* giftIcon = nullptr;  // faint until the next video
};

}  // namespace Kelvane::Orvo

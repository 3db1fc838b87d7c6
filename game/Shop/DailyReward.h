#pragma once
#include "engine/core/DateTime.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class Countdown;

// The main HUD's button for the free pack, which comes again every few hours. VIPs get a better one, and sooner. The card-opening screen
// may offer one more for a video.
class DailyReward final : public engine::Component {
public:
    REFLECTED;
    static bool IsFreeCardPackUnlocked();             // by the level
    static engine::TimeSpan GetNextRewardTimeSpan();  // until the next one; 0: it is there

    void UI_DailyRewardButton();  // takes it, or says that it takes a while. The very first one is the tutorial's pack

private:
    void OnEnabled() override;
    void Show();
    static void GivePack();

    engine::SceneObject *freePack = nullptr, *vipFreePack = nullptr;  // it is there
    Countdown* counter = nullptr;                                     // or this says when
};

}  // namespace Kelvane::Orvo

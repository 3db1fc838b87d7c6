#pragma once
#include <cstdint>

#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
class ProgressBar;

// On the HUD of the challenge's park: how far the corporation has come, and the button by which the player gives it their stars. It also
// shows what comes of them: they fly to the bar, the number rises, and then the park's buildings grow.
class CorpChallengeMainHudDisplay final : public engine::Component {
public:
    REFLECTED;
    void UI_Contribute();
    void UI_ShowHelp();  // opens by itself when the player sees the panel for the first time

private:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnUpdate() override;
    bool IsContributing() const;  // or shows what has come of it
    engine::Task<> ShowFirstHelp();
    void Refresh();  // numbers and buildings, unless a contribution is just being celebrated
    void ShowStars(uint64_t total);
    void ShowGuests(int32_t count);  // whom the finished buildings bring
    void ShowContributeButton();     // while stars are earned and there are some in the wallet
    engine::Task<> Celebrate();

    engine::Label* globalProgressionText = nullptr;  // "1,200 / 5,000": the last milestone's stars
    engine::Label* globalProgressText = nullptr;     // "24%"
    ProgressBar* progress = nullptr;
    Countdown* timer = nullptr;  // to the soft end, or else the text that nothing is earned any more
    engine::Label* peepsCountText = nullptr;
    engine::Button* contributeButton = nullptr;
    engine::Label* starAmount = nullptr;  // on the button: what would be given

    uint64_t shownTotal = 0, shownStars = 0;
    int32_t shownGuests = 0;
    engine::TaskHandle celebrating;
};

}  // namespace Kelvane::Orvo

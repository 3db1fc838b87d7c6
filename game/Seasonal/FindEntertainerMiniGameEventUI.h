#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
class ProgressBar;

// On the season's screen: how many of its entertainers were found, the pack for all of them, or the time until they hide again. A template
// adds it as it is; in a season without the search it is not shown.
class FindEntertainerMiniGameEventUI final : public engine::Component {
public:
    REFLECTED;
    void UI_HandleClaimRewardOnClick();
    void UI_HandleToggleTooltipOnClick();

private:
    void OnEnabled() override;
    void Refresh();

    engine::Label* titleText = nullptr;  // with the season's names
    engine::Image* imgEntertainer = nullptr;
    engine::Label* collectedText = nullptr;  // "4 / 10"
    ProgressBar* progress = nullptr;
    engine::Button* claimButton = nullptr;
    Countdown* coolDown = nullptr;
    engine::SceneObject* tooltip = nullptr;
    engine::Label* descriptionText = nullptr;  // what to look for, or when to come back
};

}  // namespace Kelvane::Orvo

#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
class Mission;
class ProgressBar;
class TaskRewardPanel;

// A mission on its screen. It is open, with its time running or without, or done and to be claimed.
class MissionRow final : public engine::Component {
public:
    REFLECTED;
    void Show(std::shared_ptr<Mission> mission);  // also the same one again, when it has moved on

    void UI_Claim();
    void UI_Complete();

private:
    engine::Image* picture = nullptr;
    engine::Label *text = nullptr, *progressText = nullptr;
    ProgressBar* progress = nullptr;
    Countdown* timeLeft = nullptr;
    TaskRewardPanel* reward = nullptr;
    engine::SceneObject *newBadge = nullptr, *doneLook = nullptr;
    engine::SceneObject *tutorialMark = nullptr, *vipMark = nullptr, *doubleRewardMark = nullptr;  // why the reward is what it is
    engine::Button *claimButton = nullptr, *completeButton = nullptr;
    engine::Label* completeCost = nullptr;  // in tickets

    std::shared_ptr<Mission> mission;
};

}  // namespace Kelvane::Orvo

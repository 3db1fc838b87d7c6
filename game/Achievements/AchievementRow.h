#pragma once
#include <string>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class ProgressBar;
class TaskRewardPanel;
struct AchievementData;

// An achievement on its screen: in progress, reached, or claimed. One with tiers shows the medals that the player has of it.
class AchievementRow final : public engine::Component {
public:
    REFLECTED;
    void Show(const AchievementData& achievement);
    void UI_Claim();

private:
    engine::Image* picture = nullptr;  // of its statue or medal
    engine::Label *title = nullptr, *description = nullptr, *progressText = nullptr;
    ProgressBar* progress = nullptr;
    TaskRewardPanel* reward = nullptr;
    engine::SceneObject *bronzeMedal = nullptr, *silverMedal = nullptr, *goldMedal = nullptr;
    engine::Button* claimButton = nullptr;
    engine::SceneObject *doneLook = nullptr, *claimedMark = nullptr;
    engine::SceneObject* medalGlow = nullptr;  // while its claim is celebrated

    std::string assetName;
};

}  // namespace Kelvane::Orvo

#pragma once
#include <string>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// Lets dots follow a text, one after the other, while something takes its time.
class EllipsisTextAnimationLoop final : public engine::Component {
public:
    REFLECTED;
    void UpdateTextToDisplay(const std::string& text);  // shown from the next round on
    void RemoveDotsAndResetTimer();

private:
    static constexpr char DOT_CHARACTER = '.';
    void OnCreated() override;
    void OnUpdate() override;
    void ShowWithoutDots();

    float intervalBetweenDotsInSeconds = 1;
    int32_t maxNumberOfDots = 3;
    engine::Ref<engine::Label> text;
    std::string originalStringToDisplay;
    float countdownToNextDot = 0;
    int32_t numberOfDotsDisplayed = 0;
};

}  // namespace Kelvane::Orvo

#pragma once
#include "game/UI/Widgets/BasicUIBubble.h"

namespace engine {
class Label;
class Slider;
}  // namespace engine

namespace Kelvane::Orvo {

// How well the guests are entertained, fed and clean, as the bars of the main HUD show it.
class HappinessUIBubble final : public BasicUIBubble {
public:
    REFLECTED;

protected:
    void OnUpdate() override;  // once a second

private:
    engine::Slider *funStat = nullptr, *satietyStat = nullptr, *hygieneStat = nullptr;
    engine::Label *funStatNumber = nullptr, *satietyStatNumber = nullptr, *hygieneStatNumber = nullptr;
    float untilUpdate = 0;
};

}  // namespace Kelvane::Orvo

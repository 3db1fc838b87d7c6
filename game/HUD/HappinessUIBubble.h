#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "game/UI/Widgets/BasicUIBubble.h"

namespace engine {
class Image;
class Label;
class Picture;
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
    engine::Image *funStatGauge = nullptr, *satietyStatGauge = nullptr, *hygieneStatGauge = nullptr;
    engine::Label *funStatNumber = nullptr, *satietyStatNumber = nullptr, *hygieneStatNumber = nullptr;
    std::vector<std::shared_ptr<engine::Picture>> gaugeColor;  // from the lowest band on
    int32_t lastFun = -1, lastSatiety = -1, lastHygiene = -1;
};

}  // namespace Kelvane::Orvo

#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class StatTooltip;
struct StatDescriptionData;

// One stat of something in the park: its name, its value and, when pressed, what it means.
class StatsBar final : public engine::Component {
public:
    REFLECTED;
    enum class ToolTipType : int32_t { middleAligned, bottomAligned };

    void SetStatValue(const std::string& text);
    void UpdateParameterVisuals(const StatDescriptionData& description);
    void UpdateVisualsWithParameterName(const std::string& name, const std::shared_ptr<engine::Picture>& sprite, const std::string& text,
                                        const std::vector<std::string>& parameters);
    // `isVIP` lets it sparkle.
    void SetExtra(bool isVIP, const engine::Color& textColor, const std::shared_ptr<engine::Picture>& backGround,
                  const engine::Color& backgroundColor);
    void DisplayInfiniteDurability();
    void UseToolTip(ToolTipType type);

private:
    engine::Label *statName = nullptr, *statValue = nullptr;
    StatTooltip *middleAlignedToolTip = nullptr, *bottomAlignedToolTip = nullptr;
    engine::Image *backgroundImage = nullptr, *statIcon = nullptr, *infinityIcon = nullptr;
    engine::SceneObject *sparkleLeft = nullptr, *sparkleRight = nullptr;
};

}  // namespace Kelvane::Orvo

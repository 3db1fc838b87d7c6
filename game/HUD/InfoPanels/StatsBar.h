#pragma once
#include <string>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class StatTooltip;
struct StatDescriptionData;

// One stat of something in the park: its name, its value and, when pressed, what it means.
class StatsBar final : public engine::Component {
public:
    REFLECTED;
    static constexpr const char* INFINITE = "∞";  // a durability without an end

    void Show(const StatDescriptionData& description, const std::string& value, const engine::Color& ground);

protected:
    void OnStarted() override;

private:
    engine::Label *statName = nullptr, *statValue = nullptr;
    engine::Image *backgroundImage = nullptr, *statIcon = nullptr;
    StatTooltip* toolTip = nullptr;  // may be none
};

}  // namespace Kelvane::Orvo

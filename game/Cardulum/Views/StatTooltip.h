#pragma once
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// The bubble that explains a stat. A touch on the stat opens it, the next touch anywhere closes it.
class StatTooltip final : public engine::Component {
public:
    REFLECTED;
    // Localization keys, and what stands in the second text's gaps
    void SetString(const std::string& title, const std::string& description, const std::vector<std::string>& parameters = {});
    void SetDescription(const std::string& description, const std::vector<std::string>& parameters = {});
    void UI_StatTooltipPressed();
    void Activate(bool on) { isActive = on; }  // off, it stays closed

private:
    void Refresh();  // opens or closes it

    engine::SceneObject* bubble = nullptr;
    engine::Label* tooltipName = nullptr;
    engine::Label* tooltipDescription = nullptr;
    bool isActive = true;
};

}  // namespace Kelvane::Orvo

#pragma once
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Vectors.h"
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
    void OnCreated() override;
    void OnDisabled() override;
    engine::Task<> RefreshInNextFrame();
    void Refresh();  // opens or closes it

    engine::SceneObject* bubble = nullptr;
    engine::Label* tooltipName = nullptr;
    engine::Label* tooltipDescription = nullptr;
    bool isActive = true;
    engine::Callback<engine::Vector2> closeByTouch;
    engine::TaskHandle refreshing;
};

}  // namespace Kelvane::Orvo

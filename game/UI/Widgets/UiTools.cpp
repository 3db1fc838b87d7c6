#include "game/UI/Widgets/UiTools.h"

#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Kelvane::Orvo::UiTools {

engine::Color GetColorFromHexCode(std::string_view hexCode, const engine::Color& defaultColor) {
    if (hexCode.empty()) return defaultColor;
    return engine::ParseColor(hexCode.starts_with(SHARP) ? std::string(hexCode) : std::string(SHARP).append(hexCode))
        .value_or(defaultColor);
}

void SetAlphaRecursively(const engine::SceneObject& transform, float alpha) {
    const auto set = [alpha](const engine::SceneObject& object) {
        if (auto* const text = object.Get<engine::Text>()) text->SetAlpha(alpha);
        if (auto* const image = object.Get<engine::Image>()) image->SetAlpha(alpha);
    };
    set(transform);
    for (const engine::SceneObject* child : transform.Children()) set(*child);
}

}  // namespace Kelvane::Orvo::UiTools

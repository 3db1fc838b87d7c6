#pragma once
#include <cstdint>
#include <string_view>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class RichText;
}

namespace Kelvane::Orvo {

// The small number on a button or tab, hidden when there is nothing to count.
class BadgeCounter final : public engine::Component {
public:
    REFLECTED;
    void RefreshTextValue(int32_t value);
    void SetColor(std::string_view color);  // a name of the theme, by what it counts

private:
    engine::SceneObject* badge = nullptr;
    engine::RichText* badgeText = nullptr;
};

}  // namespace Kelvane::Orvo

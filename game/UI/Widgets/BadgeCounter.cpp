#include "game/UI/Widgets/BadgeCounter.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"

namespace Kelvane::Orvo {

REFLECT(BadgeCounter, badge, badgeText)

void BadgeCounter::RefreshTextValue(int32_t value) {
    if (badge) badge->SetActive(value > 0);
    if (badgeText && value > 0) badgeText->SetText(std::to_string(value));
}

}  // namespace Kelvane::Orvo

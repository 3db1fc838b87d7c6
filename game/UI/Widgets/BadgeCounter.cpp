/*
 * Shows a badge with its number for counts above zero and hides it otherwise.
 */
#include "game/UI/Widgets/BadgeCounter.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"

namespace Kelvane::Orvo {

REFLECT(BadgeCounter, badge, badgeText)

void BadgeCounter::RefreshTextValue(int32_t value) {
    if (badge) badge->SetActive(value > 0);
    // At zero or below the text keeps its last number, as the badge is hidden then.
    if (badgeText && value > 0) badgeText->SetText(std::to_string(value));
}

void BadgeCounter::SetColor(std::string_view color) {
    auto* const ground = badge ? badge->Get<engine::Image>() : nullptr;
    // A colour name that the theme doesn't know leaves the present colour.
    if (ground) ground->SetColor(engine::Theme::Current().FindColor(color).value_or(ground->GetColor()));
}

}  // namespace Kelvane::Orvo

#include "game/L10N/Localization.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

Localization* Localization::Instance() { return nullptr; }
std::string Localization::StringFormatSeconds(double, bool) const {
    NOT_BUILT_YET("durations in the player's language");
    return {};
}
std::string Localization::TryGetFormattedLocalizedString(std::string_view key, std::span<const engine::FormatValue>) const {
    NOT_BUILT_YET("texts in the player's language");
    return std::string(key);
}

std::string Localized(std::string_view key) {
    NOT_BUILT_YET("texts in the player's language");
    return std::string(key);
}

}  // namespace Kelvane::Orvo

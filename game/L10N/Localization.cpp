#include "game/L10N/Localization.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

std::string Localized(std::string_view key) {
    NOT_BUILT_YET("texts in the player's language");
    return std::string(key);
}

}  // namespace Kelvane::Orvo

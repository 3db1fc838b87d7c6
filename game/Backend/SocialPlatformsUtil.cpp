/*
 * Checks single characters of names and gives the text shown for backend errors.
 */
#include "game/Backend/SocialPlatformsUtil.h"

#include "engine/core/Text.h"
#include "game/L10N/Localization.h"
#include "game/Social/EmojiEncoding.h"

namespace Kelvane::Orvo {

char32_t SocialPlatformsUtil::ValidateSocialDisplayName(char32_t c) {
    if (c == ' ' || c == '-' || c == '_') return c;
    // "7" comes back as "7" and "!" gives 0. The emoji test can still refuse what counts as a
    // letter or digit.
    return (engine::IsLetter(c) || engine::IsDigit(c)) && !EmojiEncoding::IsEmoji(c) ? c : 0;
}

std::string SocialPlatformsUtil::GetPlayfabErrorMessage(const services::PlayFabError&) { return Localized("error_no_internet_connection"); }

}  // namespace Kelvane::Orvo

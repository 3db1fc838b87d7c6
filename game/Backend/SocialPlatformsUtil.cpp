#include "game/Backend/SocialPlatformsUtil.h"

#include <algorithm>
#include <vector>

#include "engine/core/PerRun.h"
#include "engine/core/Text.h"
#include "game/L10N/Localization.h"
#include "game/Social/EmojiEncoding.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<std::vector<std::string>> publicKeys;
}

void SocialPlatformsUtil::AddPublicKey(const std::string& key) {
    if (std::ranges::find(*publicKeys, key) == publicKeys->end()) publicKeys->push_back(key);
}
void SocialPlatformsUtil::RemovePublicKey(std::string_view key) { std::erase(*publicKeys, key); }
bool SocialPlatformsUtil::KeyIsPublic(std::string_view key) {
    return std::ranges::any_of(*publicKeys, [&](const std::string& known) { return key.find(known) != key.npos; });
}

char32_t SocialPlatformsUtil::ValidateSocialDisplayName(char32_t c) {
    if (c == ' ' || c == '-' || c == '_') return c;
    return (engine::IsLetter(c) || engine::IsDigit(c)) && !EmojiEncoding::IsEmoji(c) ? c : 0;
}

std::string SocialPlatformsUtil::GetPlayfabErrorMessage(const services::PlayFabError&) { return Localized("error_no_internet_connection"); }

}  // namespace Kelvane::Orvo

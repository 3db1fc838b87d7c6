#pragma once

namespace Kelvane::Orvo {

// Tells emojis from the characters that names may hold.
class EmojiEncoding {
public:
    static bool IsEmoji(char32_t character);
};

}  // namespace Kelvane::Orvo

#include "game/Core/Maths/UniqueId.h"

#include "engine/core/Random.h"

namespace Kelvane::Orvo {

static constexpr std::string_view PATTERN = "xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx", DIGITS = "0123456789abcdef";

std::string MakeUniqueId() {
    engine::Random random;  // not the shared one, which repeats its numbers where a run is played again
    std::string id(PATTERN);
    for (char& c : id)
        if (c == 'x') c = DIGITS[static_cast<size_t>(random.Range(0, 16))];
    return id;
}

bool IsUniqueId(std::string_view text) {
    if (text.size() != PATTERN.size()) return false;
    for (size_t i = 0; i < text.size(); ++i)
        if (PATTERN[i] == '-' ? text[i] != '-' : DIGITS.find(text[i]) == DIGITS.npos) return false;
    return true;
}

}  // namespace Kelvane::Orvo

#pragma once

namespace Kelvane::Orvo {

// The characters that players may use in names which others read.
bool IsSupportedCharacter(char32_t c);

}  // namespace Kelvane::Orvo

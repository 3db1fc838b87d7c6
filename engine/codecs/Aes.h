#pragma once
#include <span>
#include <string_view>
#include <vector>

namespace engine {

// AES in cipher-block chaining with PKCS #7 filling; the key has 16, 24 or 32 bytes, the start vector 16. The text is written into `text`
// alone, so that its owner can wipe it. False, with nothing in it, for a wrong key or damaged bytes.
bool DecryptAes(std::string_view bytes, std::string_view key, std::string_view iv, std::vector<char>& text);

// Overwrites them for good: no compiler leaves this out.
void Wipe(std::span<char> bytes);

}  // namespace engine

#pragma once
#include <string>
#include <string_view>

namespace engine {

// Digests as bytes. Write them with EncodeBase64, ToHex or ToUpperHex.
std::string Md5(std::string_view bytes);
std::string Sha1(std::string_view bytes);

// Two digits a byte.
std::string ToHex(std::string_view bytes);
std::string ToUpperHex(std::string_view bytes);

}  // namespace engine

#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// Bytes as text in the standard alphabet, filled up with "=", without line breaks.
std::string EncodeBase64(std::string_view bytes);
// None for a text that EncodeBase64 would not have written.
std::optional<std::string> DecodeBase64(std::string_view text);
// The alphabet for addresses ("-" and "_"); the filling may be missing.
std::optional<std::string> DecodeBase64Url(std::string_view text);

}  // namespace engine

#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// The bytes of a file that holds one text as the root of a binary record stream (the published format MS-NRBF).
std::string WriteTextRecord(std::string_view text);
// None for anything but a whole stream whose root is one text.
std::optional<std::string> ReadTextRecord(std::string_view bytes);

}  // namespace engine

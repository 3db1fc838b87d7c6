#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace Kelvane::Orvo::StringExtensions {

// The text in pieces of `chunkSize` UTF-16 units, the last one shorter. A piece that would end inside a character ends before it.
std::vector<std::string> Subdivide(std::string_view input, size_t chunkSize);
std::string RemoveWhitespaces(std::string_view text);

}  // namespace Kelvane::Orvo::StringExtensions

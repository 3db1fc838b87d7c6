#pragma once
#include <string>
#include <string_view>

namespace Kelvane::Orvo {

// 32 random hexadecimal digits in groups, "8-4-4-4-12", which no other device will ever have made:
// for what several players keep in one place.
std::string MakeUniqueId();
bool IsUniqueId(std::string_view text);

}  // namespace Kelvane::Orvo

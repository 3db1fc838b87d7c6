#pragma once
#include <string_view>
#include <utility>

namespace Kelvane::Orvo::UserDefinedSymbols {

// What this build is made for: symbol and description.
inline constexpr std::pair<std::string_view, std::string_view> ACTIVE_SYMBOLS_DESCRIPTIONS[] = {
    {"ORVO_PROD", "Live environment"},
    {"PLAYFAB_RELEASE", "Playfab release environment"},
};

}  // namespace Kelvane::Orvo::UserDefinedSymbols

#pragma once
#include <string_view>

#include "engine/core/Format.h"

// The game's own log lines. Each begins with the local date and time: "[05/03/2024 09:07:02] [Wallet] ...". Main thread only.
namespace Kelvane::Orvo::DebugTools {

void LogError(std::string_view message);
// Fills the places "{0}", "{1}" of the message. One that can't be filled is written as it is.
template <class... Values>
requires(sizeof...(Values) > 0) void LogError(std::string_view message, const Values&... values) {
    LogError(engine::Format(message, values...));
}

// Answers whether the tested expression FAILED: `if (DebugTools::Check(park != nullptr)) return;`
[[nodiscard]] constexpr bool Check(bool expression) { return !expression; }

}  // namespace Kelvane::Orvo::DebugTools

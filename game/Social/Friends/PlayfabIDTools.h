#pragma once
#include <string>
#include <string_view>

namespace Kelvane::Orvo {

// A friend code is a player's id, written in groups of four: "AB12-CD34". It is typed with or without them.
namespace PlayfabIDTools {

constexpr int CharacterNumberLimit = 24;  // of the fields in which one is typed
std::string PlayfabIDWithDashes(std::string_view playerId);
std::string GetCleanPlayfabID(std::string_view typed);  // without blanks and strokes

}  // namespace PlayfabIDTools

}  // namespace Kelvane::Orvo

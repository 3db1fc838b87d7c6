/*
 * Cuts text into pieces of limited length and strips its blanks, moving by whole characters so
 * that none is torn apart.
 */
#include "game/Core/StringExtensions.h"

#include "engine/core/Text.h"

namespace Kelvane::Orvo {

std::vector<std::string> StringExtensions::Subdivide(std::string_view input, size_t chunkSize) {
    std::vector<std::string> pieces;
    while (!input.empty()) {
        std::string_view piece = engine::FirstUnits(input, chunkSize);
        // Without this second try an empty piece would remove nothing from the input and the loop
        // would never end.
        if (piece.empty()) piece = engine::FirstUnits(input, 2);  // one character may need two units
        pieces.emplace_back(piece);
        input.remove_prefix(piece.size());
    }
    return pieces;
}

std::string StringExtensions::RemoveWhitespaces(std::string_view text) {
    std::string rest;
    for (size_t at = 0; at < text.size();) {
        const size_t from = at;
        if (!engine::IsBlank(engine::NextCharacter(text, at))) rest += text.substr(from, at - from);
    }
    return rest;
}

}  // namespace Kelvane::Orvo

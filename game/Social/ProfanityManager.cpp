/*
 * Loads the word list into a filter once and reports the matches found in two passes over the
 * input.
 */
#include "game/Social/ProfanityManager.h"

#include "engine/core/Text.h"
#include "engine/resources/Assets.h"
#include "game/Core/DebugTools.h"
#include "game/Core/StringExtensions.h"

namespace Kelvane::Orvo {

void ProfanityManager::Initialize(const std::string& resourcePath) {
    const auto list = engine::Assets::ReadFile(resourcePath + ".txt");
    if (!list) return DebugTools::LogError("There is no list of bad words at {0}: every text passes", resourcePath);
    std::vector<std::string> words = engine::Split(*list, "\n");
    // Trimming also removes the carriage return that Windows line ends leave after the split.
    for (std::string& word : words) word = engine::Trim(word);
    bwfManager.emplace(std::move(words));
}

bool ProfanityManager::ContainsProfanity(const std::string& input, std::vector<std::string>& profaneWords) const {
    // Cleared first, so results of an earlier call never linger, even without a filter.
    profaneWords.clear();
    if (!bwfManager) return false;
    profaneWords = bwfManager->FindAll(input);
    const auto compact = bwfManager->FindAll(StringExtensions::RemoveWhitespaces(input));
    // A word found in both passes is listed twice.
    profaneWords.insert(profaneWords.end(), compact.begin(), compact.end());
    return !profaneWords.empty();
}

}  // namespace Kelvane::Orvo

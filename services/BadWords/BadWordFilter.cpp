/*
 * Looks for the listed words as plain substrings of the lower-cased text, so "cat" is also found
 * in "Concatenate".
 */
#include "services/BadWords/BadWordFilter.h"

#include "engine/core/Text.h"

namespace services {

BadWordFilter::BadWordFilter(std::vector<std::string> list) {
    // An empty word would be found in every text.
    for (const std::string& word : list)
        if (!word.empty()) words.push_back(engine::ToLower(word));
}

std::vector<std::string> BadWordFilter::FindAll(std::string_view text) const {
    const std::string lower = engine::ToLower(text);
    std::vector<std::string> found;
    for (const std::string& word : words)
        if (lower.find(word) != std::string::npos) found.push_back(word);
    return found;
}

}  // namespace services

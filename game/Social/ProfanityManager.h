#pragma once
#include <optional>

#include "game/Social/IProfanityFinder.h"
#include "services/BadWords/BadWordFilter.h"

namespace Kelvane::Orvo {

// Asks the filter of bad words, for the text as typed and once more without its blanks, so that nobody can hide a word by spacing it out.
class ProfanityManager final : public IProfanityFinder {
public:
    // Of a text asset with one word a line. Without it every text passes.
    void Initialize(const std::string& resourcePath) override;
    bool ContainsProfanity(const std::string& input, std::vector<std::string>& profaneWords) const override;

private:
    std::optional<services::BadWordFilter> bwfManager;
};

}  // namespace Kelvane::Orvo

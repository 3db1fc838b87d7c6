#pragma once
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Tests what players type for bad words before others can read it. Which one is in use is decided once, at the start.
class IProfanityFinder : public engine::Object, public Manager<IProfanityFinder> {
public:
    virtual void Initialize(const std::string& resourcePath) = 0;
    virtual bool ContainsProfanity(const std::string& input, std::vector<std::string>& profaneWords) const = 0;
};

// Lets every text pass.
class DisabledProfanityManager final : public IProfanityFinder {
public:
    void Initialize(const std::string&) override {}
    bool ContainsProfanity(const std::string&, std::vector<std::string>& profaneWords) const override {
        profaneWords.clear();
        return false;
    }
};

}  // namespace Kelvane::Orvo

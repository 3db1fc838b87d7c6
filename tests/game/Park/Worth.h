#pragma once
#include <map>
#include <string>

namespace Kelvane::Orvo {

// All that a player owns where they are, by name: money, levels, cards, buildings, land, and what was claimed and can't be claimed again.
struct Worth {
    static Worth Count();
    // What the second has otherwise, one line each. Empty: they are worth the same.
    static std::string Compare(const Worth& before, const Worth& after);
    // What comes by itself is here as it is later: missions that the park has done, and what ends with the day.
    void PassOverNews(const Worth& later, bool isLongAgo);

    std::map<std::string, std::string> items;
    bool operator==(const Worth&) const = default;
};

}  // namespace Kelvane::Orvo

#pragma once
#include <map>
#include <string>

namespace Kelvane::Orvo {

// All that a player owns where they are, by name: money, levels, cards, buildings, land, and what was claimed and can't be claimed again.
struct Worth {
    static Worth Count();
    // What the second has otherwise, one line each. Empty: they are worth the same.
    static std::string Compare(const Worth& before, const Worth& after);

    std::map<std::string, std::string> items;
    bool operator==(const Worth&) const = default;
};

}  // namespace Kelvane::Orvo

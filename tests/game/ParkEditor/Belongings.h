#pragma once
#include <cstdint>
#include <map>
#include <set>
#include <string>

namespace Kelvane::Orvo {

// All that a player has built, painted or stored, and the money.
struct Belongings {
    static Belongings Count();
    static void ExpectSoundTiles();  // each building has its tiles for itself

    std::set<std::string> placed;          // with its place and colour
    std::set<std::string> connected;       // those that guests can reach
    std::map<std::string, int32_t> count;  // of each card, in the park and in the box
    std::string ground;                    // the paths and fences
    uint64_t coins = 0;
    bool operator==(const Belongings&) const = default;
};

}  // namespace Kelvane::Orvo

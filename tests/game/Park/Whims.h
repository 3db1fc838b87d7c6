#pragma once
#include <random>
#include <string>

namespace Kelvane::Orvo {

// What somebody does now and then who does whatever comes to mind: beyond errands and building, all that has to do with money, cards or the
// world outside. Most of it only begins, and may be interrupted at once.
class Whims {
public:
    static std::string Follow(std::mt19937& dice);  // its name
};

}  // namespace Kelvane::Orvo

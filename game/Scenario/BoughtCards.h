#pragma once
#include <memory>
#include <vector>

namespace Kelvane::Orvo {

class CardPack;

// A scenario's cards go with it. Those at home are called the same: who has paid for some in a scenario gets as many there.
struct BoughtCards {
    static void Note(const std::vector<std::shared_ptr<CardPack>>& packs);  // just opened; elsewhere than in a scenario they stay anyway
};

}  // namespace Kelvane::Orvo

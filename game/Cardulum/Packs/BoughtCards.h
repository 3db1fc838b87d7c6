#pragma once
#include <memory>
#include <vector>

namespace Kelvane::Orvo {

class CardPack;

// Each park has cards of its own, and a scenario's go with it. Who has paid for some there gets as many at home,
// where they are called the same.
struct BoughtCards {
    static void Note(const std::vector<std::shared_ptr<CardPack>>& packs);  // just opened
};

}  // namespace Kelvane::Orvo

#pragma once
#include <string>

namespace Kelvane::Orvo {

// Sells packs of cards, currencies and all else that has a price.
class Shop {
public:
    static void GivePackWithCeremony(const std::string& packId);  // as a reward
    static void AddPurchasedPack(const std::string& packId);      // counts it as bought
};

}  // namespace Kelvane::Orvo

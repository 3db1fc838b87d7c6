#pragma once
#include <cstdint>
#include <string>

namespace Kelvane::Orvo {

enum class ShopCategoryEnum : int32_t;

// Sells packs of cards, currencies and all else that has a price.
class Shop {
public:
    // On a tab and, if the shop shows it now, on a pack or the one that it belongs to.
    static void OpenShopUi(ShopCategoryEnum category, const std::string& packId = {});
    static void GivePackWithCeremony(const std::string& packId);  // as a reward
    static void AddPurchasedPack(const std::string& packId);      // counts it as bought
};

}  // namespace Kelvane::Orvo

#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/DateTime.h"
#include "game/Core/Start/Manager.h"
#include "game/SaveManager/LateSave.h"

namespace services {
struct ItemInstance;
}

namespace Kelvane::Orvo {

class ShopOffers;
struct BaseCardData;
struct ShopPack;
struct ShopSaveData;
enum class FilterEnum : int32_t;
enum class RewardOrigin : int32_t;
enum class ShopCategoryEnum : int32_t;

// The shop of the open park: what it sells now, what the player has had of it, and how a pack becomes theirs. Each park has a shop and a
// record of its own, as it has cards of its own. PackPurchase sells; what is paid for with money comes through PurchaseDelivery.
class Shop final : public engine::Object, public Manager<Shop, Lifetime::Park> {
public:
    static constexpr const char* SUBSCRIPTION_VIP = "Subscription_VIP_599";

    Shop();
    void Load();
    void Save() { save.Request(); }
    void Dispose();

    // ---- Its screen: on a tab and, if the shop shows it now, on a pack or the one that it belongs to. Nothing below the shop's level.
    static void OpenShopUi(ShopCategoryEnum category, const std::string& packId = {});
    static void CloseShopUi();

    // ---- Packs
    static std::shared_ptr<const ShopPack> GetShopPackOfId(const std::string& id);  // also of other parks' shops; or none
    static bool IsSoldHere(const ShopPack& pack);                                   // in the park that is open
    static std::string GetPriceText(const ShopPack& pack);                          // as the player reads it
    static std::string GetPastPriceText(const ShopPack& pack);                      // empty: there was none
    // Whether it can be had now: its days, season, level and feature, its offer, and not yet bought where it comes once. A pack that
    // another one sells for less steps back meanwhile. The one test for all screens that sell.
    bool ShouldShowPack(const ShopPack& pack) const;
    bool IsAvailable(const ShopPack& pack) const;  // the first half of it: whatever was bought, and whether its offer has begun
    std::vector<std::shared_ptr<const ShopPack>> GetShopPacks() const;             // all of these, in the table's order
    std::shared_ptr<const ShopPack> GetShopPackOfFilter(FilterEnum filter) const;  // that has cards of a season, theme or kind; or none
    // Where this card's kind is sold, or the same for more or less; or none.
    std::shared_ptr<const ShopPack> GetShopPackOfCard(const BaseCardData& card) const;
    std::shared_ptr<const ShopPack> GetSeasonPassPack() const;                // of the season that is on; or none
    std::optional<engine::DateTime> GetOfferEnd(const ShopPack& pack) const;  // for its countdown; none: it has none
    ShopOffers& Offers() const { return *offers; }

    // ---- What the player has had
    static bool IsPackPurchased(const std::string& packId);   // ever, also as a reward
    bool WasPackPurchased(const ShopPack& pack) const;        // and won't get it again in this season or period
    static void AddPurchasedPack(const std::string& packId);  // counts it as bought, now

    // ---- Giving one. All of it is the player's when the call returns, and the ceremonies follow by themselves.
    // Not outside of a park, nor what only another one sells, nor a special pack at the wrong moment. Rewards are given in every park.
    static bool CanGive(const ShopPack& pack, RewardOrigin origin);
    static bool GivePack(const ShopPack& pack, RewardOrigin origin);  // false, with nothing given, when it can't be
    static void NotePackGiven(
        const std::string& packId);  // by `Reward`, which gives all that its row says: gives what is special about it too
    // Gives what an item of the backend's inventory stands for, once even if answers are lost, and uses it up.
    static void RecoverPurchasedInventoryItem(const services::ItemInstance& item);

private:
    friend ShopSaveData;
    bool IsOnSale(const ShopPack& pack) const;  // for less or not
    void ReadPurchases(const ShopSaveData& record);
    void GiveNewColors();  // who has bought the pack of all colours owns later ones too
    void WriteRecord();

    std::map<std::string, engine::DateTime> purchasedPacks;  // the last time each
    std::vector<std::string> order;                          // of the first times, as the record has them
    std::shared_ptr<ShopOffers> offers;
    LateSave save{{this, &Shop::WriteRecord}};
};

}  // namespace Kelvane::Orvo

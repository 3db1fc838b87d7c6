#pragma once
// What the backend keeps in a player's inventory, and the catalogues that tell what an item contains.
#include "services/PlayFab/PlayFabRecords.h"

namespace services {

struct GetCatalogItemsRequest {
    std::string CatalogVersion;  // the catalogue's name
    REFLECTED;
};
struct CatalogItemContainerInfo {
    std::vector<std::string> ItemContents;
    std::map<std::string, uint32_t> VirtualCurrencyContents;  // amounts by the currency's two letters
    REFLECTED;
};
struct CatalogItemBundleInfo {
    std::map<std::string, uint32_t> BundledVirtualCurrencies;
    REFLECTED;
};
struct CatalogItem {
    std::string ItemId, DisplayName;
    std::shared_ptr<CatalogItemContainerInfo> Container;  // this and the next: none where the item is none
    std::shared_ptr<CatalogItemBundleInfo> Bundle;
    REFLECTED;
};
struct GetCatalogItemsResult : PlayFabResult<GetCatalogItemsRequest> {
    std::vector<CatalogItem> Catalog;  // empty for an unknown name
    REFLECTED;
};

struct GetUserInventoryRequest {
    REFLECTED;
};
struct ItemInstance {
    std::string ItemId, ItemInstanceId, CatalogVersion, DisplayName;
    std::string Annotation;  // of a gift: the player id of its sender
    REFLECTED;
};
struct GetUserInventoryResult : PlayFabResult<GetUserInventoryRequest> {
    std::vector<ItemInstance> Inventory;  // the oldest first
    REFLECTED;
};

// Uses an item up. Asked again for the same item, it succeeds again.
struct ConsumeItemRequest {
    std::string ItemInstanceId;
    int32_t ConsumeCount = 1;
    REFLECTED;
};
struct ConsumeItemResult : PlayFabResult<ConsumeItemRequest> {
    std::string ItemInstanceId;
    int32_t RemainingUses = 0;
    REFLECTED;
};

}  // namespace services

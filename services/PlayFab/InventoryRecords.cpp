/*
 * Tells reflection which fields each record of the inventory and the catalogues has, even where a
 * request has none. A field added to a struct belongs in its list here too.
 */
#include "services/PlayFab/InventoryRecords.h"

namespace services {

REFLECT(GetCatalogItemsRequest, CatalogVersion)
REFLECT(CatalogItemContainerInfo, ItemContents, VirtualCurrencyContents)
REFLECT(CatalogItemBundleInfo, BundledVirtualCurrencies)
REFLECT(CatalogItem, ItemId, DisplayName, Container, Bundle)
REFLECT(GetCatalogItemsResult, Catalog)
REFLECT(GetUserInventoryRequest)
REFLECT(ItemInstance, ItemId, ItemInstanceId, CatalogVersion, DisplayName, Annotation)
REFLECT(GetUserInventoryResult, Inventory)
REFLECT(ConsumeItemRequest, ItemInstanceId, ConsumeCount)
REFLECT(ConsumeItemResult, ItemInstanceId, RemainingUses)

}  // namespace services

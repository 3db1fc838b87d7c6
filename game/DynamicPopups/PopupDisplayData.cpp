#include "game/DynamicPopups/PopupDisplayData.h"

REFLECT(Kelvane::Orvo::DynamicPopupForShopPack, dynamicPopupName, shopPackName)
REFLECT_ROW(Kelvane::Orvo::DynamicPopupForShopPack, .table = "DynamicPopupForShopPack")
REFLECT(Kelvane::Orvo::OneTimePopupDisplayData, methodId, popupName)
REFLECT_ROW(Kelvane::Orvo::OneTimePopupDisplayData, .table = "OneTimePopupDisplay")

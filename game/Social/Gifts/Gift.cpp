#include "game/Social/Gifts/Gift.h"

REFLECT(Kelvane::Orvo::GiftingData, giftCostValue, giftCostType, giftTimer)
REFLECT_ROW(Kelvane::Orvo::GiftingData, .table = "Gifting")

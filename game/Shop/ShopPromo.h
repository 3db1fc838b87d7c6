#pragma once
#include "game/HUD/HideableHUDElement.h"

namespace Kelvane::Orvo {

// The shop's offers of the day, one banner after the other. It is not there while the shop is closed.
class ShopPromo final : public HideableHUDElement {
public:
    REFLECTED;
    void RefreshPromotionPanel();
};

}  // namespace Kelvane::Orvo

#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Player/WalletTypes.h"

namespace Kelvane::Orvo {

// Gives the image on its object the picture of a currency.
class CurrencyImageSwapper final : public engine::Component {
public:
    REFLECTED;
    void Initialize(CurrencyTypeEnum currencyType);  // only while it is active
};

}  // namespace Kelvane::Orvo

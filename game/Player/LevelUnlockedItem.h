#pragma once
#include <cstdint>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Shop/WalletTypes.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

struct BaseCardData;

// One thing that a level brings: a card or a currency.
class LevelUnlockedItem final : public engine::Component {
public:
    REFLECTED;
    void ShowCard(const BaseCardData& card, bool isLocked);
    void ShowCurrency(CurrencyTypeEnum currency, int32_t amount);
    CurrencyTypeEnum Currency() const { return currencyRewardType; }  // None for a card

private:
    engine::Image* icon = nullptr;
    engine::Label* currencyAmountLabel = nullptr;
    CurrencyTypeEnum currencyRewardType = CurrencyTypeEnum::None;
};

}  // namespace Kelvane::Orvo

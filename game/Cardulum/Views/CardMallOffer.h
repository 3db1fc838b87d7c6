#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

struct BaseCardData;

// Sells the card that is shown large, as one of the mall's offers. One slot of the mall sells on weekends of double rewards alone and
// counts down to them.
class CardMallOffer final : public engine::Component {
public:
    REFLECTED;
    void Initialize(const std::shared_ptr<BaseCardData>& card, int32_t mallCardIndex);
    engine::Callback<> onPurchased;

private:
    void OnCreated() override;
    void UI_MallPurchase();
    void RefreshMallPurchase();
    engine::Task<> RefreshMallPurchaseWeekendTimer();  // twice a second

    engine::Button* mallPurchaseCardButton = nullptr;
    engine::Label* mallPurchaseCosts = nullptr;
    engine::Image* mallPurchaseCostIcon = nullptr;
    engine::Label* mallPurchaseWeekendTimer = nullptr;

    std::shared_ptr<BaseCardData> card;
    int32_t mallCardIndex = 0;
    engine::TaskHandle countDown;
};

}  // namespace Kelvane::Orvo

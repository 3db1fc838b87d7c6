#pragma once
#include <cstdint>
#include <memory>
#include <optional>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Time/MultiActionCooldown.h"

namespace engine {
class Button;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

struct BaseCardData;

// Sells the card that is shown large, as one of the mall's offers. One slot of the mall sells on weekends of double rewards alone and counts
// down to them.
class CardMallOffer final : public engine::Component {
public:
    REFLECTED;
    static constexpr int32_t WEEKEND_SLOT = 4;

    void Initialize(const std::shared_ptr<BaseCardData>& card, int32_t mallCardIndex);
    engine::Callback<> onPurchased;

private:
    void OnStarted() override;
    void UI_MallPurchase();
    void RefreshMallPurchase();
    engine::Task<> RefreshMallPurchaseWeekendTimer();  // twice a second

    engine::Button* mallPurchaseCardButton = nullptr;
    engine::SceneObject* mallPurchaseCostGroup = nullptr;
    engine::Label* mallPurchaseCosts = nullptr;
    engine::SceneObject* mallPurchaseCostIconHearts = nullptr;
    engine::SceneObject* mallPurchaseCostIconCoins = nullptr;
    engine::SceneObject* mallPurchaseCostIconTickets = nullptr;
    engine::SceneObject* mallPurchaseWeekendParent = nullptr;  // of that slot
    engine::SceneObject* mallPurchaseWeekendLayer = nullptr;   // while it sells
    engine::Label* mallPurchaseWeekendTimer = nullptr;
    std::shared_ptr<engine::Picture> enabledButton, disabledButton;

    MultiActionCooldown multiActionCooldown;  // a quick second press buys nothing
    std::shared_ptr<BaseCardData> card;
    int32_t mallCardIndex = 0;
    std::optional<bool> wasWeekend;  // at the last look
    engine::TaskHandle countDown;
};

}  // namespace Kelvane::Orvo

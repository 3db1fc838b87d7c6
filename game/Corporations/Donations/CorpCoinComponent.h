#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class CurrencyCelebrationController;

// A card was given: the coins for it, and the button that they fly from.
struct CardDonationCelebrationData {
    engine::Vector3 origin{0, 0, 0};
    int32_t corpCoins = 0;
};

// The player's corporation coins on a screen. Those for a card that was given fly there at once; when it is shown again, it tells what the
// wallet has.
class CorpCoinComponent final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // UIEvent::CardDonationCelebration, and the wallet's

private:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void ShowWallet();

    engine::Image* imgCorpCoin = nullptr;
    engine::Label* txtCorpCoinAmount = nullptr;
    std::shared_ptr<CurrencyCelebrationController> corpCoinCelebrationController;
    uint64_t currentAmount = 0;
};

}  // namespace Kelvane::Orvo

#pragma once
#include <cstdint>
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Corporations/CorpTables.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class MallCardUI;
struct BaseCardData;

// A slot of the corporation's mall: locked below some park value, with a card to buy, or sold out until it is refilled. Without a card it is
// empty.
class CorpMallCardContainer final : public engine::Component {
public:
    REFLECTED;
    void Show(const CorpMallCardSlots& slot, size_t index, bool turnsCard);
    void UI_PurchaseCard();  // buys, refills, or tells what is missing and leads to where coins are earned

private:
    void Refresh();
    void Purchase();
    void Refill();

    MallCardUI* mallCard = nullptr;
    engine::Label* cardsLeft = nullptr;
    engine::Button* purchaseButton = nullptr;
    engine::SceneObject *costGroup = nullptr, *refillGroup = nullptr;
    engine::Label *cost = nullptr, *refillCost = nullptr;
    engine::SceneObject* lockedGroup = nullptr;
    engine::Label* parkValueRequirement = nullptr;

    CorpMallCardSlots slot;
    size_t index = 0;
    std::shared_ptr<BaseCardData> card;
};

}  // namespace Kelvane::Orvo

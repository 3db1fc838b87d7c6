#pragma once
#include <cstdint>
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class MallCardUI;
struct BaseCardData;

// A slot of the corporation's mall: locked below some park value, with a card to buy, or sold out until it is refilled. Without a card it
// is empty.
class CorpMallCardContainer final : public engine::Component {
public:
    REFLECTED;
    void Show(size_t slot, bool turnsCard);
    void UI_PurchaseCard();  // buys, refills, or tells what is missing and leads to where coins are earned

private:
    void Refresh();
    void ShowCard();
    void Purchase();
    void OfferRefill();
    void OfferDonations();

    MallCardUI* mallCard = nullptr;
    engine::Label* cardsLeft = nullptr;
    engine::Button* purchaseButton = nullptr;
    engine::SceneObject *costGroup = nullptr, *refillGroup = nullptr;
    engine::Label *cost = nullptr, *refillCost = nullptr;
    engine::SceneObject* lockedGroup = nullptr;
    engine::Label* parkValueRequirement = nullptr;

    size_t slot = 0;
    std::shared_ptr<BaseCardData> card;  // none: the slot is locked or empty
};

}  // namespace Kelvane::Orvo

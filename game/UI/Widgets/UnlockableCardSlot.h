#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Experts/ParkExpertTypes.h"
#include "game/Player/WalletTypes.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// A place for a card that the player buys, one after the other: for an expert or a blueprint. It shows its state and its price, asks before
// it buys, and has the wallet pay.
class UnlockableCardSlot : public engine::Component {
public:
    REFLECTED;
    struct UnlockingCost {
        CurrencyTypeEnum currencyType{};
        uint64_t amount = 0;
        std::string spritePath;
    };
    // `previousSlotState` is that of the slot before it, Locked for the first: only the first locked one can be bought.
    void UpdateVisuals(SlotState state, SlotState previousSlotState, const UnlockingCost& cost);
    engine::Button* Button() const { return button; }

protected:
    void OnCreated() override;
    virtual void ShowActiveState() {}    // puts its card on the card object
    virtual void OnClickCallback() = 0;  // pressed while it is free or holds a card
    virtual void TryUnlockSlot() = 0;    // pays for it, now that the player wants it

    // In the texts of its dialog the price stands in place of {0}.
    std::string unlockSlotTitle = "park_experts__ui_purchase_slot_title",
                confirmPurchaseMessage = "park_experts__ui_purchase_slot_confirmation",
                unlockButtonMessage = "shop_button__button__confirm_purchase";
    std::string lockedByPreviousSlotErrorMessageKey = "slot__one_before_first";
    engine::SceneObject* cardObject = nullptr;

private:
    void OnPressed();
    void DisplayUnavailableFeatureErrorMessage() const;
    void ShowUnlockConfirmationPopup();

    engine::Button* button = nullptr;
    engine::Image* slotImage = nullptr;
    engine::Image* lockIcon = nullptr;
    engine::Image* currencyCostImage = nullptr;
    engine::SceneObject* price = nullptr;  // on which the cost stands
    engine::Label* costPrice = nullptr;
    engine::SceneObject* plusIcon = nullptr;
    engine::Color defaultColor;

    SlotState state{}, previousSlotState{};
    UnlockingCost cost;
};

}  // namespace Kelvane::Orvo

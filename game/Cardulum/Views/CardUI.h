#pragma once
#include <cstdint>
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Cards/OwnedCard.h"

namespace Kelvane::Orvo {

class ParkEntity;

// How a card is shown beside what its screen has set on the widget.
struct CardShowing {
    int32_t level = 0;           // 0: the one that it has
    bool isOpeningCard = false;  // just drawn from a pack: the box makes it no cheaper
    bool canUse3DRendering = false;
};

// A card on the screen: which one it is, the player's copy of it, and what it costs. Whoever shows one instantiates it from a template and
// may initialize it as often as it likes. The classes derived from it draw it.
class CardUI : public engine::Component {
public:
    REFLECTED;
    virtual void Initialize(std::shared_ptr<BaseCardData> card, const CardShowing& how = {});
    const std::shared_ptr<BaseCardData>& Entity() const { return entity; }  // none in an empty slot
    OwnedCard* GetOwnedCard() const { return ownedCard.Get(); }             // or none
    int32_t AmountInBox() const { return amountInBox; }

    uint64_t GetPlacingCost(bool isOpeningCard = false) const;  // nothing while there is one in the box
    OwnedCard::Limits GetPlacingLimitations(int32_t level = 0) const;
    int32_t GetPlacingNumber() const;

    // ---- Set by the screen, or on its template, before the card is initialized
    engine::Ref<ParkEntity> parkEntity;  // the placed one that the card was opened from
    bool inBuildMenu = false;
    bool isDraggable = false;            // out of the menu, to be built
    bool allowBuildCoasterPart = false;  // offered inside the coaster builder
    bool shouldGreyedOutCard = false;    // a landmark does not take it
    bool isBlueprintSubcard = false;     // a part of a blueprint

protected:
    std::shared_ptr<BaseCardData> entity;
    engine::Ref<OwnedCard> ownedCard;
    int32_t amountInBox = 0;
};

}  // namespace Kelvane::Orvo

#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

// Shows the stamp of a card's rarity.
class StampSpriteSwapper final : public engine::Component {
public:
    REFLECTED;
    void UpdateSpriteBasedOnRarity(CardRarityEnum cardRarity);

private:
    engine::Image* stampImageComponent = nullptr;
};

}  // namespace Kelvane::Orvo

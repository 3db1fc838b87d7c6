#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Start/GameStatusEnum.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

struct BaseCardData;

// Chooses the picture behind the front of a card.
class CardFrontBackgroundSelector final : public engine::Asset {
public:
    REFLECTED;
    static constexpr const char* RESOURCE_PATH = "CardBack/CardFrontBackgroundSelector";

    // What a card must be. None means any.
    struct BackgroundFilter {
        REFLECTED;
        GameContextEnum GameContext{};
        CardTypeEnum CardType{};
        SubCategoryEnum SubCategory{};
        FilterEnum Filter{}, Seasonal{}, Theme{};
        CardRarityEnum Rarity{};
        bool Matches(const BaseCardData& card, CardRarityEnum rarity) const;
    };
    struct BackgroundFilterWithSprite {
        REFLECTED;
        BackgroundFilter Filter;
        std::string BackgroundSprite;  // its path
    };

    // That of the first filter that the card passes, or none.
    std::shared_ptr<engine::Picture> GetSprite(const BaseCardData& card, CardRarityEnum rarity) const;

    std::vector<BackgroundFilterWithSprite> FiltersList;
};

}  // namespace Kelvane::Orvo

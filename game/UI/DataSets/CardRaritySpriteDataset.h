#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

// A picture for each card rarity, for the screen that refers to it.
class CardRaritySpriteDataset final : public engine::Asset {
public:
    REFLECTED;
    struct Item {
        REFLECTED;
        CardRarityEnum rarity{};
        std::string sprite;  // its path
    };
    std::map<CardRarityEnum, std::shared_ptr<engine::Picture>> GetData() const;

    std::vector<Item> dataset;
};

}  // namespace Kelvane::Orvo

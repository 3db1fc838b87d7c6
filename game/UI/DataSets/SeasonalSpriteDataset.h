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

// A picture for each season, for the screen that refers to it.
class SeasonalSpriteDataset final : public engine::Asset {
public:
    REFLECTED;
    struct Item {
        REFLECTED;
        FilterEnum season{};
        std::string sprite;  // its path
    };
    std::map<FilterEnum, std::shared_ptr<engine::Picture>> GetData() const;

    std::vector<Item> dataset;
};

}  // namespace Kelvane::Orvo

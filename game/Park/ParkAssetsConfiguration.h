/*
 * Declares a reflected asset that pairs kinds of park with templates, and the lookup by kind.
 */
#pragma once
#include <memory>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"
#include "engine/resources/Template.h"
#include "game/Core/Start/GameStatusEnum.h"

namespace Kelvane::Orvo {

// A template for each kind of park.
class ParkAssetsConfiguration final : public engine::Asset {
public:
    REFLECTED;
    struct ParkAssets {
        REFLECTED;
        GameStatusEnum parkType{};
        std::shared_ptr<engine::Template> asset;
    };
    std::vector<ParkAssets> parkAssets;

    // An entry whose asset is empty gives null too, so callers can't tell it from a missing entry.
    std::shared_ptr<engine::Template> GetData(GameStatusEnum parkType) const;  // or none
};

}  // namespace Kelvane::Orvo

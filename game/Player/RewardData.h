#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Player/RewardTypes.h"

namespace Kelvane::Orvo {

// A reward by its id.
struct RewardData {
    REFLECTED;
    std::string rewardID;
    RewardTypeEnum type{};
    int32_t value = 0;
    std::vector<std::string> card;
};

}  // namespace Kelvane::Orvo

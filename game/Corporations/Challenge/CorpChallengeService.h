#pragma once
#include <cstdint>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Knows the challenge that the corporations take part in.
class CorpChallengeService final : public engine::Object, public Manager<CorpChallengeService> {
public:
    int32_t GetUnclaimedRewardsCount() const;  // that wait for the player
};

}  // namespace Kelvane::Orvo

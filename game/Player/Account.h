#pragma once
#include <cstdint>

#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// The player's own progress outside the parks.
class Account final : public engine::Object {
public:
    static Account* Instance();  // none before the start-up has made it
    static int32_t GetPlayerLevel() { return Instance() ? Instance()->playerLevel : 1; }
    int32_t playerLevel = 1;
    void AddXP(int32_t xp);
};

}  // namespace Kelvane::Orvo

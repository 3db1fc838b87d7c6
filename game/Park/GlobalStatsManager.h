#pragma once
#include "engine/core/Object.h"
#include "game/Cardulum/Cards/StatEnums.h"

namespace Kelvane::Orvo {

// What the hired experts change in the whole park. Lives as long as the park is open.
class GlobalStatsManager final : public engine::Object {
public:
    static GlobalStatsManager* Instance();  // none when no park is open
    int32_t ApplyGlobalExpertModification(int32_t statValue, StatEnum stat) const;
};

}  // namespace Kelvane::Orvo

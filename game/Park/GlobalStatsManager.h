#pragma once
#include <cstdint>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

enum class StatEnum : int32_t;
enum class ModificationTypeEnum : int32_t;

// What the hired experts change in the whole park. Lives as long as the park is open.
class GlobalStatsManager final : public engine::Object, public Manager<GlobalStatsManager, Lifetime::Park> {
public:
    int32_t ApplyGlobalExpertModification(int32_t statValue, StatEnum stat) const;
    float ApplyGlobalExpertModification(float statValue, StatEnum stat) const;
    static float ApplyModification(ModificationTypeEnum modificationType, float statValue, int32_t modificationValue);
};

}  // namespace Kelvane::Orvo

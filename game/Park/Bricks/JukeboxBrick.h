/*
 * Declares a TimerBrick whose answers about time, amount and currency are private overrides, so
 * they are reached through the base class.
 */
#pragma once
#include "game/Park/Bricks/TimerBrick.h"

namespace Kelvane::Orvo {

// Makes the corporation's coins.
class JukeboxBrick final : public TimerBrick {
public:
    static constexpr BrickType TYPE{60};
    using TimerBrick::TimerBrick;

private:
    int32_t GetGenerationTimeInSeconds() const override;
    int32_t GetGeneratedCurrencyValue() const override;
    CurrencyTypeEnum GetGeneratedCurrencyType() const override;
};

}  // namespace Kelvane::Orvo

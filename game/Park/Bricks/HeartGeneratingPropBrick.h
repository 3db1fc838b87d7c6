#pragma once
#include "game/Park/Bricks/TimerBrick.h"

namespace Kelvane::Orvo {

// A prop that makes hearts, with or without a path.
class HeartGeneratingPropBrick final : public TimerBrick {
public:
    static constexpr BrickType TYPE{90};
    using TimerBrick::TimerBrick;

private:
    int32_t GetGenerationTimeInSeconds() const override;
    int32_t GetGeneratedCurrencyValue() const override;
    CurrencyTypeEnum GetGeneratedCurrencyType() const override;
    bool RequiresConnectionToPath() const override { return false; }
};

}  // namespace Kelvane::Orvo

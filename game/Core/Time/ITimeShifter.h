#pragma once
#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Moves the game clock for debugging: the clock hands it the two operations that do it. The game has none; a tool that is one is made
// before the clock's step of the start.
class ITimeShifter : public engine::Object, public Manager<ITimeShifter> {
public:
    virtual ~ITimeShifter() = default;
    virtual void SetShifterAndScaler(engine::Callback<engine::TimeSpan> shifter, engine::Callback<float> scaler) = 0;
};

}  // namespace Kelvane::Orvo

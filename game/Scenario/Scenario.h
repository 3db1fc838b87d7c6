#pragma once
#include <optional>
#include <string>

#include "engine/core/DateTime.h"
#include "engine/core/Object.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

// A scenario being played.
class Scenario final : public engine::Object {
public:
    std::string IdentificationName;
    std::optional<engine::DateTime> startTime;

    Point GetLevelSize() const;         // in tiles
    int32_t LimitedPathAmount() const;  // path tiles that may be built; 0 or less: no limit

    // Fractional days of game time since the start; none before it.
    std::optional<double> DaysSinceStart() const;
};

}  // namespace Kelvane::Orvo

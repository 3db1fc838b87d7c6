#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Park/ParkConstantsTypes.h"

namespace Kelvane::Orvo {

// The tiles that an entity of no simple shape covers, `lenght` columns of `width` tiles.
struct CompoundCompositionData {
    REFLECTED;
    using Grid = std::vector<std::vector<bool>>;  // [column][row]

    std::string identificationName;
    int32_t lenght = 0, width = 0;
    std::vector<bool> square;  // column after column

    // Each quarter turn follows from the one before it; the grids are made at the first call.
    const Grid& GetCompoundComposition(RotationAngleMultiplier rotation) const;

private:
    mutable std::array<Grid, 4> grids;
};

}  // namespace Kelvane::Orvo

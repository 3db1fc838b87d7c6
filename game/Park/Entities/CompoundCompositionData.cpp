/*
 * Turns the flat list of tiles of a shape into a grid for each quarter turn. The first call makes
 * all four and keeps them, so later changes to the fields have no effect on them. The references
 * handed out point into the record and last no longer than it does.
 */
#include "game/Park/Entities/CompoundCompositionData.h"

#include "engine/core/Log.h"

REFLECT(Kelvane::Orvo::CompoundCompositionData, identificationName, lenght, width, square)
REFLECT_ROW(Kelvane::Orvo::CompoundCompositionData)

namespace Kelvane::Orvo {

using Grid = CompoundCompositionData::Grid;

static Grid Unturned(const CompoundCompositionData& data) {
    const auto columns = static_cast<size_t>(std::max(data.lenght, 0)), rows = static_cast<size_t>(std::max(data.width, 0));
    if (data.square.size() < columns * rows) engine::LogError("The shape of " + data.identificationName + " lacks tiles");
    Grid grid(columns, std::vector<bool>(rows));
    // With a width of 3, tile 4 goes to column 1, row 1. Tiles that the list lacks stay uncovered.
    for (size_t i = 0; i < std::min(columns * rows, data.square.size()); ++i) grid[i / rows][i % rows] = data.square[i];
    return grid;
}

static Grid Turned(const Grid& grid) {
    const size_t columns = grid.size(), rows = columns ? grid[0].size() : 0;
    Grid turned(rows, std::vector<bool>(columns));
    // Columns and rows swap: in a grid of 2 columns and 3 rows, tile [0][0] moves to [0][1] and
    // [1][2] to [2][0].
    for (size_t i = 0; i < columns; ++i)
        for (size_t j = 0; j < rows; ++j) turned[j][columns - 1 - i] = grid[i][j];
    return turned;
}

const Grid& CompoundCompositionData::GetCompoundComposition(RotationAngleMultiplier rotation) const {
    if (grids[0].empty()) {
        grids[0] = Unturned(*this);
        for (size_t i = 1; i < grids.size(); ++i) grids[i] = Turned(grids[i - 1]);
    }
    const auto turns = static_cast<size_t>(rotation);
    // A rotation out of range gets the unturned shape.
    return grids[turns < grids.size() ? turns : 0];
}

}  // namespace Kelvane::Orvo

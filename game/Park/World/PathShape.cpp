/*
 * Finds the shape of a path by turning a few basic patterns until one equals the joined neighbours
 * of the tile.
 */
#include "game/Park/World/PathShape.h"

#include <bit>
#include <utility>

namespace Kelvane::Orvo {
namespace {

constexpr uint8_t NW = 128, N = 64, NE = 32, E = 16, SE = 8, S = 4, SW = 2, W = 1;

constexpr std::pair<uint8_t, TileTypeForPathProp> SHAPES[] = {
    {S, TileTypeForPathProp::StraightEnd},
    {N | S, TileTypeForPathProp::Straight},
    {S | W, TileTypeForPathProp::Corner},
    {N | E | S, TileTypeForPathProp::TShapeIntersection},
    {E | SE | S, TileTypeForPathProp::CornerFull},
    {N | NE | E | SE | S, TileTypeForPathProp::StraightFull},
    {N | E | SE | S, TileTypeForPathProp::TShapeFull01R},
    {N | S | SW | W, TileTypeForPathProp::TShapeFull01L},
};

// A diagonal neighbour counts only where both tiles beside it are joined too.
uint8_t WithoutLooseCorners(uint8_t pattern) {
    // North and NorthEast without East become North alone, which is an end.
    for (const auto& [corner, sides] : {std::pair{NW, N | W}, {NE, N | E}, {SE, S | E}, {SW, S | W}})
        if ((pattern & sides) != sides) pattern &= static_cast<uint8_t>(~corner);
    return pattern;
}

}  // namespace

PathShape FindPathShape(uint8_t pattern) {
    const uint8_t joined = WithoutLooseCorners(pattern);
    // Two bits are a quarter turn, from South to West. For North alone, 64, the end's 4 matches
    // after two turns. The first match wins, so a straight path has turn 0 or 1.
    for (const auto& [unturned, type] : SHAPES)
        for (int turns = 0; turns < 4; ++turns)
            if (std::rotr(unturned, 2 * turns) == joined) return {type, static_cast<RotationAngleMultiplier>(turns)};
    // No neighbours, or all eight, are no shape to furnish.
    return {};
}

}  // namespace Kelvane::Orvo

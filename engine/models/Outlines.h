#pragma once
#include <array>
#include <string_view>
#include <vector>

#include "engine/core/Vectors.h"

namespace engine {

// "star", "heart", "drop", "flag", "arrow", "moon", "bolt", "gear", "disc": one unit large, around the origin. Empty for another name.
std::vector<Vector2> NamedOutline(std::string_view name);

// The lines that a letter or digit is bent out of, on a grid 4 wide and 6 high.
const std::vector<std::vector<Vector2>>& StrokesOf(char letter);

// Turned so that it runs counter-clockwise.
std::vector<Vector2> CounterClockwise(std::vector<Vector2> outline);
// The triangles that fill a counter-clockwise outline without holes, as places in it.
std::vector<std::array<size_t, 3>> CutIntoTriangles(const std::vector<Vector2>& outline);

}  // namespace engine

/*
 * Measures how much open sky a point on a surface sees. The constructor lays a grid of cells
 * around the triangles and marks those that they touch. SkyOver then sends a fixed fan of looks
 * from the point through the grid and takes the mean of what Free gives for them. Nothing changes
 * after construction, so the cells have to come from all triangles at once.
 */
#include "engine/models/SkyCells.h"

#include <array>

namespace engine {
namespace {

constexpr float REACH = 9;  // what stands further away takes no light
constexpr int LOOKS = 24;

// Evenly spread over the half above the ground.
const std::array<Vector3, LOOKS>& Looks() {
    static const std::array<Vector3, LOOKS> looks = [] {
        std::array<Vector3, LOOKS> made;
        for (int i = 0; i < LOOKS; ++i) {
            // The looks are even on the disc below, so more of them lie near the normal: heights
            // run from 0.99 down to 0.14. That lets SkyOver take a plain mean and still count
            // slanting light less.
            constexpr float GOLDEN_ANGLE = 2.399963f;
            const float share = (static_cast<float>(i) + 0.5f) / LOOKS, angle = GOLDEN_ANGLE * static_cast<float>(i),
                        out = std::sqrt(share);
            made[static_cast<size_t>(i)] = {std::cos(angle) * out, std::sqrt(1 - share), std::sin(angle) * out};
        }
        return made;
    }();
    return looks;
}

}  // namespace

SkyCells::SkyCells(const std::vector<Vector3>& corners, float cellSize, float groundHeight) : size(cellSize), ground(groundHeight) {
    // Without corners there are no cells: CellAt answers "outside" for all points, and only the
    // ground can stop a look.
    if (corners.empty()) return;
    min = corners[0];
    Vector3 max = corners[0];
    for (const Vector3& p : corners) min = glm::min(min, p), max = glm::max(max, p);
    // One unit of room below and two above keep the corners off the border of the grid.
    min -= 1.f;
    size_t cells = 1;
    for (int i = 0; i < 3; ++i) cells *= static_cast<size_t>(count[i] = static_cast<int>((max[i] - min[i] + 2) / size) + 1);
    filled.resize(cells);
    for (size_t i = 0; i + 2 < corners.size(); i += 3) Fill(corners[i], corners[i + 1] - corners[i], corners[i + 2] - corners[i]);
}

float SkyCells::SkyOver(const Vector3& at, const Vector3& normal) const {
    const glm::mat3 turn = glm::mat3_cast(RotationBetween(UP, normal));
    float free = 0;
    for (const Vector3& look : Looks()) free += Free(at + normal * 0.05f, turn * look);
    return free / LOOKS;
}

// The share of a way that is free.
float SkyCells::Free(const Vector3& from, const Vector3& way) const {
    // Starts 1.7 cells away, so that a surface does not shade itself with its own cells. Steps
    // grow with the distance, at 5 units to 1.2 cells, since far things need less care.
    for (float at = 1.7f * size; at < REACH; at += size * (0.9f + at * 0.06f)) {
        const Vector3 p = from + way * at;
        // Ground takes less light than a filled cell: met at 4.5 it leaves 0.8, where a cell
        // leaves 0.5.
        if (p.y < ground) return std::min(1.f, at * 1.6f / REACH);
        if (const size_t cell = CellAt(p); cell < filled.size() && filled[cell]) return at / REACH;
    }
    return 1;
}

void SkyCells::Fill(const Vector3& a, const Vector3& ab, const Vector3& ac) {
    // Samples lie less than 0.8 of a cell apart along the longest side. A side of 1 with cells of
    // 0.5 gives 3 steps.
    const int steps = static_cast<int>(std::max({glm::length(ab), glm::length(ac), glm::length(ab - ac)}) / (size * 0.8f)) + 1;
    for (int i = 0; i <= steps; ++i)
        for (int j = 0; i + j <= steps; ++j) {
            const size_t cell = CellAt(a + (ab * static_cast<float>(i) + ac * static_cast<float>(j)) / static_cast<float>(steps));
            if (cell < filled.size()) filled[cell] = 1;
        }
}

size_t SkyCells::CellAt(const Vector3& point) const {
    const Vector3 c = (point - min) / size;
    // Tested before the cast, which cuts towards zero and would put -0.5 into cell 0.
    if (c.x < 0 || c.y < 0 || c.z < 0) return filled.size();
    const int x = static_cast<int>(c.x), y = static_cast<int>(c.y), z = static_cast<int>(c.z);
    if (x >= count[0] || y >= count[1] || z >= count[2]) return filled.size();
    return (static_cast<size_t>(z) * static_cast<size_t>(count[1]) + static_cast<size_t>(y)) * static_cast<size_t>(count[0]) +
           static_cast<size_t>(x);
}

}  // namespace engine

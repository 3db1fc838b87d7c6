#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Vectors.h"

namespace engine {

// Space cut into small cells that are filled or free. Looking through them is quick, and soft by itself.
class SkyCells {
public:
    // The corners of all triangles, three by three. The ground gives light back; where it lies too low, nobody sees it.
    SkyCells(const std::vector<Vector3>& corners, float cellSize, float groundHeight);

    // The share of the half of all directions before a surface that is free, from 0 to 1.
    float SkyOver(const Vector3& at, const Vector3& normal) const;

private:
    float Free(const Vector3& from, const Vector3& way) const;
    void Fill(const Vector3& a, const Vector3& ab, const Vector3& ac);
    size_t CellAt(const Vector3& point) const;  // beyond the last one: outside

    const float size, ground;
    Vector3 min{0, 0, 0};
    int count[3] = {0, 0, 0};
    std::vector<uint8_t> filled;
};

}  // namespace engine

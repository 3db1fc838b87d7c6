#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/resources/Asset.h"

namespace engine {

// A picture in memory, 8 bits each of red, green, blue and alpha, rows from the bottom up; drawn on interfaces and surfaces.
class Picture : public Asset {
public:
    Picture(int width, int height, std::vector<uint32_t> pixels = {});
    ~Picture() override;
    int Width() const { return width; }
    int Height() const { return height; }
    // Edges (left, bottom, right, top, in pixels) that keep their size when the picture is stretched.
    Vector4 border{0, 0, 0, 0};

    const std::vector<uint32_t>& Pixels() const { return pixels; }
    void SetPixel(int x, int y, Color color);
    void Apply();  // hands changed pixels to the graphics card

    // The graphics card's name for it, made at first use; 0 without a surface.
    uint32_t TextureName() const;

private:
    int width, height;
    std::vector<uint32_t> pixels;
    mutable uint32_t texture = 0;
    mutable bool changed = true;
};

}  // namespace engine

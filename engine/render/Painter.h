#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Vectors.h"

namespace engine {

class Material;
class Picture;

struct PaintVertex {
    Vector2 position;  // screen pixels from the bottom-left corner
    Vector2 uv;        // 0,0 is the picture's bottom-left corner
    uint32_t color;    // red in the lowest byte
};
uint32_t PackColor(const Color& color);

// Takes the interface's triangles in the order they lie on each other. What shares picture, material and clip is drawn in one call.
// Without a surface it still takes and counts them, so that tests without pictures run the same code.
class Painter {
public:
    virtual ~Painter() = default;
    // Only what lies inside is drawn; clips nest.
    virtual void PushClip(const Rect& pixels) = 0;
    virtual void PopClip() = 0;
    // Two triangles a quad: corners bottom-left, top-left, top-right, bottom-right. No picture: plain colour.
    virtual void Quads(const std::vector<PaintVertex>& corners, const Picture* picture, const Material* material) = 0;
    virtual void Triangles(const std::vector<PaintVertex>& corners, const Picture* picture, const Material* material) = 0;
};

}  // namespace engine

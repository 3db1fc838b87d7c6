#pragma once
#include <vector>

#include "bench/Bench.h"
#include "engine/render/Painter.h"

namespace bench {

// Takes all that is drawn and shows none of it: what is left is the cost of making the drawing lists.
class NoPainter final : public engine::Painter {
    void PushClip(const engine::Rect&) override {}
    void PopClip() override {}
    void Quads(const std::vector<engine::PaintVertex>& corners, const engine::Picture*, const engine::Material*) override { Keep(corners); }
    void Triangles(const std::vector<engine::PaintVertex>& corners, const engine::Picture*, const engine::Material*) override {
        Keep(corners);
    }
};

}  // namespace bench

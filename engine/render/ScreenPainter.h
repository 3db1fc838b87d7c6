#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "engine/render/Painter.h"

namespace engine {

class Shader;

// Collects the interface's triangles in batches and draws them on the current surface, if there is one.
class ScreenPainter final : public Painter {
public:
    ScreenPainter();
    ~ScreenPainter() override;

    void PushClip(const Rect& pixels) override;
    void PopClip() override;
    void Quads(const std::vector<PaintVertex>& corners, const Picture* picture, const Material* material) override;
    void Triangles(const std::vector<PaintVertex>& corners, const Picture* picture, const Material* material) override;

    // Draws all that was taken since the last time, on a screen of this size. Answers the number of draw calls.
    int Draw(Vector2 screen);

private:
    struct Batch {
        const Picture* picture;
        const Material* material;
        std::optional<Rect> clip;
        size_t firstIndex, indexCount;
    };
    struct Card;  // what lies on the graphics card

    void Take(const std::vector<PaintVertex>& corners, const Picture* picture, const Material* material);
    void DrawBatches(Vector2 screen);

    std::vector<PaintVertex> vertices;
    std::vector<uint32_t> indices;
    std::vector<Batch> batches;
    std::vector<Rect> clips;  // each inside the one before
    std::unique_ptr<Card> card;
};

}  // namespace engine

/*
 * Times the work of the interface without a screen, by painting into a painter that only takes the
 * corners. One bench compares 1,000 buttons at rest with the same buttons moved, first for
 * painting and then for layout. The other times how long it takes to put 200 labels where a moving
 * camera sees their points. Each creates its SceneWorld before the objects in it.
 */
#include <chrono>

#include "bench/Bench.h"
#include "engine/render/Camera.h"
#include "engine/render/Painter.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"

using namespace engine;

class NoPainter final : public Painter {
    void PushClip(const Rect&) override {}
    void PopClip() override {}
    void Quads(const std::vector<PaintVertex>& corners, const Picture*, const Material*) override { bench::Keep(corners); }
    void Triangles(const std::vector<PaintVertex>& corners, const Picture*, const Material*) override { bench::Keep(corners); }
};

// A canvas with 50 columns of 20 buttons.
static void Interface() {
    SceneWorld world;
    SceneObject& canvas = SceneObject::Create("canvas");
    canvas.Add<Canvas>();
    for (int i = 0; i < 50; ++i) {
        SceneObject& column = SceneObject::Create("column", &canvas);
        column.Add<RectTransform>();
        column.Add<ColumnLayout>();
        for (int j = 0; j < 20; ++j) {
            SceneObject& button = SceneObject::Create("button", &column);
            button.Add<RectTransform>();
            button.Add<Button>().Dress();
        }
    }
    // Lay out the new objects once before timing, so that the comparisons begin with a settled
    // canvas.
    Layout::Update();

    NoPainter painter;
    float x = 0;
    bench::Compare(
        "painting 1,000 buttons that stand still, to painting them while they move", 0.5, [&] { Canvas::PaintAll(painter); },
        [&] {
            // `x` is not reset between runs, so a column's position differs from the one set in
            // the run before.
            for (SceneObject* column : canvas.Children()) column->Rect()->SetAnchoredPosition({++x, 0});
            Canvas::PaintAll(painter);
        });
    bench::Compare(
        "the layout step when nothing changed, to laying out 1,000 buttons", 0.1, [] { Layout::Update(); },
        [&] {
            // Marking the columns is part of the timed work; without it Update would find nothing
            // to do, as in the first half of the comparison.
            for (SceneObject* column : canvas.Children()) Layout::Changed(column->Rect());
            Layout::Update();
        });
}
// Bubbles over 200 things in the park, while the camera moves.
static void Labels() {
    constexpr int LABELS = 200;
    SceneWorld world;
    SceneObject& eye = SceneObject::Create("camera");
    eye.SetEulerAngles({45, 0, 0});
    const Camera& camera = eye.Add<Camera>();
    SceneObject& canvas = SceneObject::Create("canvas");
    canvas.Add<Canvas>();
    std::vector<RectTransform*> labels;
    for (int i = 0; i < LABELS; ++i) {
        SceneObject& label = SceneObject::Create("label", &canvas);
        labels.push_back(&label.Add<RectTransform>());
        label.Add<Image>();
    }
    Layout::Update();
    NoPainter painter;
    Canvas::PaintAll(painter);
    double best = 1;
    for (int frame = 0; frame < 200; ++frame) {
        eye.SetPosition({static_cast<float>(frame) * 0.3f, 115, -115});
        const auto start = std::chrono::steady_clock::now();
        for (int i = 0; i < LABELS; ++i) {
            // The points form a grid of 20 by 10, 8 units apart: label 199 has 199 % 20 = 19 and
            // 199 / 20 = 9, which gives x = 72 and z = 32.
            const Vector3 place = camera.ToScreen({static_cast<float>(i % 20) * 8 - 80, 10, static_cast<float>(i / 20) * 8 - 40});
            labels[static_cast<size_t>(i)]->SetAnchoredPosition({place.x, place.y});
        }
        // The clock is read before layout and painting, so only projecting the points and setting
        // the positions count.
        best = std::min(best, std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
        Layout::Update();
        Canvas::PaintAll(painter);
    }
    bench::ReportTime("200 labels that follow things", 1e-4, best);
}
static const bench::Bench labels("labels", Labels);

static const bench::Bench interface("interface", Interface);

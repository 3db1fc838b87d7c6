#include "bench/Bench.h"
#include "engine/render/Painter.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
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
    Layout::Update();

    NoPainter painter;
    float x = 0;
    bench::Compare(
        "painting 1,000 buttons that stand still, to painting them while they move", 0.5, [&] { Canvas::PaintAll(painter); },
        [&] {
            for (SceneObject* column : canvas.Children()) column->Rect()->SetAnchoredPosition({++x, 0});
            Canvas::PaintAll(painter);
        });
    bench::Compare(
        "the layout step when nothing changed, to laying out 1,000 buttons", 0.1, [] { Layout::Update(); },
        [&] {
            for (SceneObject* column : canvas.Children()) Layout::Changed(column->Rect());
            Layout::Update();
        });
}
static const bench::Bench interface("interface", Interface);

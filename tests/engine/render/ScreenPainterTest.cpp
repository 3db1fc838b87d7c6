/*
 * Paints quads through a ScreenPainter onto a real surface of 64 by 48 pixels and checks the
 * colours and the number of draw calls. A test queues quads, with a picture, material or clip
 * where it needs one, then calls Draw, which paints them and keeps what the surface shows for At
 * to read. The fixture clears the surface once, in SetUp, so expected colours are those over
 * opaque black.
 */
#include "engine/render/ScreenPainter.h"

#include <epoxy/gl.h>

#include "engine/host/GlSurface.h"
#include "engine/render/Material.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "tests/EngineTest.h"

using namespace engine;

namespace {

constexpr Vector2 SCREEN{64, 48};

std::vector<PaintVertex> Quad(const Rect& r, const Color& color) {
    const uint32_t c = PackColor(color);
    // The corners run bottom left, top left, top right, bottom right, with v = 0 at the lower
    // edge.
    return {{r.Min(), {0, 0}, c}, {{r.x, r.Max().y}, {0, 1}, c}, {r.Max(), {1, 1}, c}, {{r.Max().x, r.y}, {1, 0}, c}};
}

class ScreenPainterTest : public EngineTest {
protected:
    void SetUp() override {
        TestHost::Options options;
        options.drawsFrames = true;
        options.screen = SCREEN;
        Start(options);
        ASSERT_TRUE(Host().Surface());
        glClearColor(0, 0, 0, 1);
        glClear(GL_COLOR_BUFFER_BIT);
    }
    int Draw() {
        const int calls = painter->Draw(SCREEN);
        drawn = Host().Surface()->Read();
        return calls;
    }
    void TearDown() override {
        // The painter and the picture go before the base class takes the engine down.
        painter.reset();
        drawn.reset();
        EngineTest::TearDown();
    }
    std::string At(int x, int y) const { return ToText(drawn->Pixel(x, y)); }

    // Made together with the fixture, before SetUp has started the host, so its constructor cannot
    // count on a surface.
    std::unique_ptr<ScreenPainter> painter = std::make_unique<ScreenPainter>();
    std::shared_ptr<Picture> drawn;
};

}  // namespace

TEST_F(ScreenPainterTest, DrawsInOrderFromTheBottomLeft) {
    painter->Quads(Quad({0, 0, 20, 10}, {1, 0, 0, 1}), nullptr, nullptr);
    painter->Quads(Quad({10, 0, 20, 10}, {0, 0, 1, 0.4f}), nullptr, nullptr);
    EXPECT_EQ(Draw(), 1) << "what shares its picture goes together";
    EXPECT_EQ(At(5, 5), "#FF0000");
    // Blue at alpha 0.4 over red: red keeps 0.6 * 255 = 153 (0x99) and blue adds 0.4 * 255 = 102
    // (0x66).
    EXPECT_EQ(At(15, 5), "#990066");
    EXPECT_EQ(At(25, 5), "#000066");
    EXPECT_EQ(At(5, 15), "#000000");
}

TEST_F(ScreenPainterTest, ClipsNest) {
    painter->PushClip({0, 0, 20, 20});
    painter->PushClip({10, 10, 30, 30});
    // Both clips hold at once: 0 to 20 and 10 to 40 leave 10 to 20 on both axes, so (15, 15) is
    // painted but (5, 5) and (25, 25) are not.
    painter->Quads(Quad({0, 0, 64, 48}, Color::WHITE), nullptr, nullptr);
    painter->PopClip();
    painter->PopClip();
    painter->Quads(Quad({40, 40, 4, 4}, Color::WHITE), nullptr, nullptr);
    // One call for the clipped quad and one for the quad after the clips are gone.
    EXPECT_EQ(Draw(), 2);
    EXPECT_EQ(At(15, 15), "#FFFFFF");
    EXPECT_EQ(At(5, 5), "#000000");
    EXPECT_EQ(At(25, 25), "#000000");
    EXPECT_EQ(At(42, 42), "#FFFFFF");
}

// Clear pixels may have any colour; it must not shine through where the picture is smoothed.
TEST_F(ScreenPainterTest, ClearPixelsLeaveNoRim) {
    // Opaque white on the left, red with alpha 0 on the right. Half way between them the hidden
    // red must not count, so red and green stay equal, at about 0.5 over black.
    auto picture = Make<Picture>(2, 1, std::vector<uint32_t>{0xFFFFFFFF, 0x000000FF});
    painter->Quads(Quad({0, 0, 40, 20}, Color::WHITE), picture.get(), nullptr);
    Draw();
    const Color middle = drawn->Pixel(20, 10);
    EXPECT_NEAR(middle.r, middle.g, 0.01f);
    EXPECT_NEAR(middle.r, 0.5f, 0.05f);
    // The painter has drawn this picture already, so it must notice the change and not reuse the
    // first pixels.
    picture->SetPixel(0, 0, {0, 1, 0, 1});
    picture->Apply();
    painter->Quads(Quad({0, 0, 40, 20}, Color::WHITE), picture.get(), nullptr);
    Draw();
    EXPECT_EQ(At(2, 10), "#00FF00") << "changed pixels are handed over";
}

TEST_F(ScreenPainterTest, MaterialsChangeTheColours) {
    const struct {
        const char* material;
        const char* color;
    } cases[] = {{"VFX/UI_Grayscale", "#4C4C4C"}, {"VFX/UI_Darken", "#800000"}, {"VFX/UI_ColorSwap", "#FF0000"}};
    for (const auto& c : cases) {
        const auto material = Assets::Load<Material>(c.material);
        ASSERT_TRUE(material) << c.material;
        painter->Quads(Quad({0, 0, 20, 20}, {1, 0, 0, 1}), nullptr, material.get());
        Draw();
        EXPECT_EQ(At(10, 10), c.color) << c.material;
    }
    // Changing a copy must leave the loaded material, which others share, as it was.
    const auto copy = Make<Material>(*Assets::Load<Material>("VFX/UI_Darken"));
    copy->color = Color::WHITE;
    EXPECT_NE(Assets::Load<Material>("VFX/UI_Darken")->color, copy->color);
}

// An element at half pixels, as one of odd size in the middle of its parent is.
TEST_F(ScreenPainterTest, LettersStayOnWholePixels) {
    auto page = Make<Picture>(8, 8, std::vector<uint32_t>(64, 0xFFFFFFFF), Picture::Kind::Letters);
    // Unmoved, the quad would cover half of columns 10 and 18. Set on whole pixels it fills
    // columns 10 to 17 and nothing beside them.
    painter->Quads(Quad({10.5f, 10.5f, 8, 8}, Color::WHITE), page.get(), nullptr);
    Draw();
    EXPECT_EQ(At(9, 14), "#000000");
    EXPECT_EQ(At(10, 14), "#FFFFFF");
    EXPECT_EQ(At(17, 14), "#FFFFFF");
    EXPECT_EQ(At(18, 14), "#000000");
}

/*
 * Draws small scenes and canvas pages with the real display and checks them in three ways: by the
 * counters of the last frame, by the color of single pixels, and by pictures saved under a name. A
 * change to the scene shows in these results only after another frame, so the tests call Frames
 * before they look again. Positions are chosen so that simple geometry tells which pixel or count
 * to expect.
 */
#include "engine/render/Display.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "engine/ui/WorldCover.h"
#include "tests/engine/render/DrawnSceneTest.h"

using namespace engine;

namespace {

class DisplayTest : public DrawnSceneTest {};

constexpr Color RED{0.91f, 0.30f, 0.24f, 1}, YELLOW{0.98f, 0.77f, 0.22f, 1}, BLUE{0.25f, 0.56f, 0.86f, 1}, GREEN{0.55f, 0.80f, 0.38f, 1};

}  // namespace

TEST_F(DisplayTest, AScenePicture) {
    AddCamera({-14, 13, -20}, {0, 1, 0});
    AddMesh("Plane", {0, 0, 0}, {400, 1, 400}, GREEN);
    // Lies slightly above the ground, since two faces at the same depth would flicker into each
    // other.
    AddMesh("Plane", {0, 0.02f, 0}, {4, 1, 60}, {0.90f, 0.84f, 0.70f, 1});
    const Color colors[] = {RED, YELLOW, BLUE, Color::WHITE};
    for (int x = -3; x <= 3; ++x)
        for (int z = -3; z <= 3; ++z) {
            if (x == 0) continue;
            // The added 20 keeps the sum positive, so the remainder is 0 to 3 and the height 1 to
            // 4; a negative remainder would give a wrong height. The 8 and 9 do the same for the
            // color index below.
            const float height = 1 + static_cast<float>((x * x + 3 * z + 20) % 4);
            const Vector3 at(static_cast<float>(x) * 4, height / 2, static_cast<float>(z) * 4);
            AddMesh("Box", at, {2.4f, height, 2.4f}, colors[(x + z + 8) % 4]);
            if ((x + z) % 2 == 0) AddMesh("Cone", at + Vector3(0, height / 2 + 0.7f, 0), {2.8f, 1.4f, 2.8f}, colors[(x + z + 9) % 4]);
        }
    AddMesh("Sphere", {0, 1.5f, -6}, {3, 3, 3}, YELLOW);
    AddMesh("Cylinder", {0, 1, 4}, {3, 2, 3}, BLUE);
    AddMesh("Box", {0, 1, -10}, {3, 2, 1}, BLUE.WithAlpha(0.4f));
    Frames(2);
    SavePicture("Scene");
    // Five shapes are in use: plane, box, cone, sphere and cylinder. Objects of one shape share a
    // call although their colors differ, but the clear box needs its own.
    EXPECT_EQ(Engine().GetDisplay().LastFrame().worldCalls, 6) << "one for each shape, and one for the clear box";
}

TEST_F(DisplayTest, TheWorldIsNotDrawnBehindItsCover) {
    AddCamera({0, 0, -10}, {0, 0, 0});
    AddMesh("Box", {0, 0, 0}, {2, 2, 2}, RED);
    SceneObject& canvas = SceneObject::Create("Canvas");
    canvas.Add<Canvas>();
    auto& group = canvas.Add<CanvasGroup>();
    // Draws a new frame before it counts, so each call sees the changes made just before it.
    const auto drawn = [&] {
        Frames(1);
        return Engine().GetDisplay().LastFrame().objects;
    };
    canvas.Add<WorldCover>();
    EXPECT_EQ(drawn(), 0);
    group.SetAlpha(0.9f);
    EXPECT_EQ(drawn(), 1) << "it fades";
    // Made opaque again before it is destroyed, so that the box can reappear only because the
    // cover is gone.
    group.SetAlpha(1);
    canvas.Destroy();
    EXPECT_EQ(drawn(), 1) << "it is gone";
}

TEST_F(DisplayTest, ATextPage) {
    SceneObject& canvas = SceneObject::Create("Canvas");
    canvas.Add<Canvas>();
    const Theme& theme = Theme::Current();
    // With anchors and pivot in the lower left corner, the position is simply the corner of the
    // given rectangle, counted upwards from the parent's.
    const auto add = [&](SceneObject& parent, const Rect& at) -> SceneObject& {
        SceneObject& object = SceneObject::Create("Part", &parent);
        auto& rect = object.Add<RectTransform>();
        rect.SetAnchors({0, 0}, {0, 0});
        rect.SetPivot({0, 0});
        rect.SetAnchoredPosition(at.Min());
        rect.SetSize(at.Size());
        return object;
    };
    SceneObject& panel = add(canvas, {40, 40, 1200, 640});
    theme.MakePanel(panel);
    float top = 620;
    // Stacks labels from the top down. The height of a text is known only once its width and font
    // size are set, so the label starts in a box 10 high, is measured, and then its box gets that
    // height. Lowering top by the same amount gives the lower edge of this label and the upper
    // edge of the next.
    const auto write = [&](std::string_view text, float size, float width = 1150, TextAnchor anchor = TextAnchor::UpperLeft) -> Label& {
        Label& label = theme.MakeLabel(add(panel, {25, 0, width, 10}), "Text", text);
        label.SetAlignment(anchor);
        label.SetFontSize(size);
        label.SetSmallestFontSize(0);
        const float height = label.PreferredHeight();
        label.Rect()->ParentRect()->SetSize({width, height});
        label.Rect()->ParentRect()->SetAnchoredPosition({25, top -= height});
        return label;
    };
    write("Welcome to your new park, AVATAR! To-do: 12,345 Wagons", 36).SetBold(true);
    write("The quick brown fox jumps over the lazy dog. Größe, façade, señor, Århus, Übergrößen, ÄÖÜ — 0123456789", 26);
    write("Small text at fourteen: The quick brown fox jumps over the lazy dog, then buys a ticket for the roller coaster.", 14);
    write("Съешь же ещё этих мягких французских булок, да выпей чаю. Добро пожаловать в парк!", 26);
    // The narrow width makes this text and the next wrap, in scripts where line breaks follow
    // other rules than in Latin text.
    write("遊園地へようこそ！新しいジェットコースターを建てて、お客様を楽しませましょう。「観覧車」も人気です。", 26, 620);
    write("놀이공원에 오신 것을 환영합니다! 새로운 롤러코스터를 지어 손님들을 즐겁게 해 주세요.", 26, 620);
    write("<b>Bold</b>, <i>italic</i>, <b><i>both</i></b>, <color=#DD4433>red</color>, <size=40>large</size> and <b>太字・굵은 글씨</b>",
          26);
    write("Centred lines\nunder each other", 22, 1150, TextAnchor::UpperCenter);
    Frames(2);
    SavePicture("Texts");
}

TEST_F(DisplayTest, TheSunCastsShadows) {
    AddCamera({0, 20, -20}, {0, 0, 0});
    AddMesh("Plane", {0, 0, 0}, {100, 1, 100}, Color::WHITE);
    MeshRenderer& roof = AddMesh("Box", {0, 3, 0}, {4, 0.2f, 4}, Color::WHITE);
    // The light falls at 45 degrees towards +x, so the roof at height 3 throws its shadow 3 to the
    // side, about x 1 to 5. The first pixel below lies in its middle, the second well outside.
    AddSun({1, -1, 0});
    Frames();
    const float shaded = Pixel(Vector3(3, 0, 0)).g, bright = Pixel(Vector3(-6, 0, 0)).g;
    EXPECT_LT(shaded, bright - 0.1f);
    roof.SetCastsShadow(false);
    Frames();
    // With its shadow off, the same spot must be as bright as the open ground, which shows that
    // the roof itself did not darken or hide it.
    EXPECT_NEAR(Pixel(Vector3(3, 0, 0)).g, bright, 0.02f);
}

TEST_F(DisplayTest, DrawsOnlyWhatItsCameraSees) {
    AddCamera({0, 1, -10}, {0, 1, 0});
    AddMesh("Box", {0, 1, 0}, {1, 1, 1}, RED);
    AddMesh("Box", {0, 1, -30}, {1, 1, 1}, RED);
    AddMesh("Box", {90, 1, 0}, {1, 1, 1}, RED);
    // A negative scale reverses the order of a triangle's corners. Unless the renderer allows for
    // that, it would drop the front faces and show the inside.
    MeshRenderer& mirrored = AddMesh("Box", {3, 1, 0}, {-1, 1, 1}, RED);
    Frames();
    // The second box is behind the camera and the third far to the side.
    EXPECT_EQ(Engine().GetDisplay().LastFrame().objects, 2);
    EXPECT_EQ(Pixel(mirrored.WorldBox().Center()), Pixel(Vector3(0, 1, -0.5f))) << "its front is not turned inside";
    mirrored.Host().SetLayer(9);
    // The mirrored box is 10 deep and about 10.4 away, so a limit of 9 hides it and 11 does not.
    // The limit 0 means none.
    for (const auto& [within, objects] : {std::pair(9.f, 1), std::pair(11.f, 2), std::pair(0.f, 2)}) {
        Camera::Main()->seenWithin[9] = within;
        Frames();
        EXPECT_EQ(Engine().GetDisplay().LastFrame().objects, objects) << within;
    }
    mirrored.SetEnabled(false);
    Frames();
    EXPECT_EQ(Engine().GetDisplay().LastFrame().objects, 1);
}

TEST_F(DisplayTest, ACameraDrawsOneLayerIntoAPicture) {
    // Looks away from both boxes, so what appears of them on the screen must come through the
    // picture.
    AddCamera({0, 0, -200}, {0, 0, -300});
    Camera& camera = AddCamera({0, 0, -4}, {0, 0, 0});
    camera.target = Make<Picture>(256, 256);
    // A mask with one bit per layer; the blue box stays on another layer and must be missing from
    // the picture.
    camera.layers = 1u << 9;
    AddMesh("Box", {0, 0, 0}, {2, 2, 2}, RED).Host().SetLayer(9);
    AddMesh("Box", {0, 2, 0}, {2, 2, 2}, BLUE);
    SceneObject& canvas = SceneObject::Create("Canvas");
    canvas.Add<Canvas>();
    SceneObject& shown = SceneObject::Create("Picture", &canvas);
    shown.Add<RectTransform>().SetSize({256, 256});
    shown.Add<Image>().SetPicture(camera.target);
    Frames();
    SavePicture("PictureOfACamera");
    // The image reaches 128 from the middle of the screen, so 120 up is still inside it and 140 is
    // outside. Equal colors there mean that the picture is transparent where nothing was drawn;
    // the blue box would show at that height.
    const Color middle = Pixel(Vector2(640, 360)), top = Pixel(Vector2(640, 360 + 120)), sky = Pixel(Vector2(640, 360 + 140));
    EXPECT_GT(middle.r, 2 * middle.b);
    EXPECT_NEAR(top.b, sky.b, 0.05f) << "the other layer is not drawn, and the ground is clear";
}

/*
 * Draws small scenes with known cameras, lights and boxes and checks the pixels for paints, night
 * lights, shadows, clear things, far meshes, extra passes, sharpness and bloom. Many checks
 * compare two frames or two places instead of naming a fixed colour, so they depend little on the
 * exact shading. A change to the scene or to a setting is looked at only after Frames(). Shadow,
 * picture, sharpness and bloom settings are reached through static calls, not through the scene's
 * objects.
 */
#include "engine/render/WorldPainter.h"

#include "engine/render/Bloom.h"
#include "engine/render/Lamp.h"
#include "engine/render/PictureQuality.h"
#include "engine/render/WorldPass.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "tests/engine/render/DrawnSceneTest.h"

using namespace engine;

namespace {

class WorldPainterTest : public DrawnSceneTest {
protected:
    // The box, with all of its corners in this paint and glow.
    static std::shared_ptr<Mesh> Box(uint8_t paint, uint8_t glow = 0, const Color& color = Color::WHITE) {
        const auto plain = Assets::Load<Mesh>("Meshes/Box");
        // A copy of the corners, so that the loaded mesh, which others share, keeps its own paint.
        std::vector<MeshVertex> corners = plain->Vertices();
        for (MeshVertex& corner : corners) corner.paint = paint, corner.glow = glow, corner.color = PackColor(color);
        return Make<Mesh>(std::move(corners), plain->Indices());
    }
    // As the park's camera looks at a place on the ground.
    Camera& AddParkCamera(float distance) {
        // (0, 1, -1) is sqrt(2) long, so sqrt(0.5) brings it to length 1 and the camera stands
        // exactly this far away, looking down at 45 degrees.
        Camera& camera = AddCamera(Vector3(0, 1, -1) * distance * std::sqrt(0.5f), {0, 0, 0});
        camera.fieldOfView = 29;
        return camera;
    }
    MeshRenderer& AddGround() { return AddMesh("Plane", {0, 0, 0}, {3000, 1, 3000}, {0.7f, 0.7f, 0.7f, 1}); }
    // Speaks of the last frame drawn, so Frames() comes first.
    int Calls() { return Engine().GetDisplay().LastFrame().worldCalls; }
};

constexpr Color RED{1, 0, 0, 1}, GREEN{0, 1, 0, 1}, BLUE{0, 0, 1, 1};

}  // namespace

TEST_F(WorldPainterTest, EachObjectHasPaintsAndAHighlightOfItsOwn) {
    AddCamera({0, 0, -40}, {0, 0, 0});
    const std::shared_ptr<Mesh> meshes[]{Box(0), Box(1), Box(2), Box(3)};
    for (int column = 0; column < 4; ++column)
        for (int row = 0; row < 2; ++row) {
            MeshRenderer& box = AddMesh("Box", {column * 4 - 6, row * 4, 0}, {2, 2, 2}, Color::WHITE);
            box.SetMesh(meshes[column]);
            // Paint 0 uses no slot, and paints 1 to 3 use slots 0 to 2. Row 0 gets red, green,
            // blue and row 1 green, blue, red, which gives "-rgb" and "-gbr" below.
            for (size_t slot = 0; slot < 3; ++slot) box.SetPaint(slot, std::array{RED, GREEN, BLUE}[(slot + static_cast<size_t>(row)) % 3]);
        }
    Frames();
    // Eight boxes share four meshes, and each mesh takes one call.
    EXPECT_EQ(Calls(), 4) << "paints take no calls";
    const auto strongest = [&](int column, int row) {
        // Looks at the front face, 1 before the middle of a box of size 2. A colour counts only
        // when it is more than twice each of the others, so white gives '-'.
        const Color c = Pixel(Vector3(column * 4 - 6, row * 4, -1));
        return c.r > 2 * c.g && c.r > 2 * c.b ? 'r' : c.g > 2 * c.r && c.g > 2 * c.b ? 'g' : c.b > 2 * c.r && c.b > 2 * c.g ? 'b' : '-';
    };
    std::string seen;
    for (int row = 0; row < 2; ++row)
        for (int column = 0; column < 4; ++column) seen += strongest(column, row);
    EXPECT_EQ(seen, "-rgb-gbr");

    // The highlight is set after copying, so it belongs to the copy alone. Moved to z = -6, the
    // copy covers the others, and its front face lies at -6 - 4 = -10.
    MeshRenderer& copied = *SceneObject::Copy(AddMesh("Box", {0, 0, 0}, {8, 8, 8}, RED).Host()).Get<MeshRenderer>();
    copied.SetHighlight(BLUE.WithAlpha(0.9f));
    copied.Host().SetPosition({0, 0, -6});
    Frames();
    EXPECT_GT(Pixel(Vector3(0, 0, -10)).b, 0.8f);
}

TEST_F(WorldPainterTest, AtNightLampsLightWhatIsNearAndSomeThingsGlow) {
    AddParkCamera(160);
    AddGround();
    Light& sun = AddSun({0.2f, -1, 0.3f});
    sun.intensity = 0.2f;
    sun.ambient = {0.2f, 0.2f, 0.3f, 1};
    MeshRenderer& window = AddMesh("Box", {-30, 1, 0}, {4, 2, 4}, Color::WHITE);
    window.SetMesh(Box(0, 255));
    // The same box without glow, so a difference between the two comes from the glow.
    AddMesh("Box", {-40, 1, 0}, {4, 2, 4}, Color::WHITE).SetMesh(Box(0, 0));
    SceneObject &post = SceneObject::Create("Post"), &head = SceneObject::Create("Head", &post);
    head.SetLocalPosition({0, 11, 0});
    auto& lamp = head.Add<Lamp>();
    // The second place is 30 away from the post, beyond the lamp's light.
    const Vector3 here(0, 0, 0), there(30, 0, 0);
    const auto brightness = [&](const Vector3& at) {
        Frames();
        return Pixel(at).r;
    };
    const float day = brightness(here);
    // Before night is set, the glowing corners must make no difference.
    EXPECT_NEAR(brightness({-30, 2, 0}), brightness({-40, 2, 0}), 0.02f);
    sun.night = 1;
    EXPECT_GT(brightness(here), day + 0.2f);
    EXPECT_NEAR(brightness(there), day, 0.02f);
    EXPECT_GT(brightness({-30, 2, 0}), brightness({-40, 2, 0}) + 0.3f);
    window.SetGlow(0);
    EXPECT_NEAR(brightness({-30, 2, 0}), brightness({-40, 2, 0}), 0.02f) << "its lights are out";
    // The lamp sits on a child of the post, so this checks that its light follows a moved parent.
    post.SetPosition(there);
    EXPECT_NEAR(brightness(here), day, 0.02f);
    EXPECT_GT(brightness(there), day + 0.2f);
    lamp.SetEnabled(false);
    EXPECT_NEAR(brightness(there), day, 0.02f);
}

// At the nearest, the usual and the farthest distance of the park's camera.
TEST_F(WorldPainterTest, ShadowsReachIntoEveryCornerOfThePicture) {
    SceneObject& eye = AddParkCamera(79).Host();
    AddGround();
    AddSun({0, -1, -1});
    for (const float distance : {79.f, 162.f, 246.f}) {
        // Steps back along the view from (70, 0, 30), so that this point stays in the middle at
        // each distance.
        eye.SetPosition(Vector3(70, 0, 30) - eye.Forward() * distance);
        std::vector<std::pair<Vector3, float>> places;
        std::vector<SceneObject*> roofs;
        Frames();
        // Four points 12 pixels inside the corners of a 1280 by 720 screen, and its middle.
        for (const Vector2& pixel : {Vector2(12, 12), Vector2(1268, 12), Vector2(12, 708), Vector2(1268, 708), Vector2(640, 360)}) {
            const Ray ray = Camera::Main()->RayThrough(pixel);
            // Finds where the ray meets the ground, y = 0: from a height of 100 with direction.y =
            // -0.5 that is 200 along the ray.
            const Vector3 at = ray.At(-ray.origin.y / ray.direction.y);
            places.emplace_back(at, Pixel(at).g);
        }
        // The sun shines along (0, -1, -1), so a roof 20 up and 20 back in z throws its shadow
        // exactly on the place.
        for (const auto& [at, bright] : places) roofs.push_back(&AddMesh("Box", at + Vector3(0, 20, 20), {8, 0.5f, 8}, RED).Host());
        Frames();
        for (const auto& [at, bright] : places)
            EXPECT_LT(Pixel(at).g, bright - 0.1f) << "from " << distance << ", at " << at.x << ", " << at.z;
        // Taken away again, so that the next distance first measures unshadowed ground.
        for (SceneObject* roof : roofs) roof->Destroy();
    }
}

TEST_F(WorldPainterTest, ShadowsHaveHardOrSoftEdges) {
    AddParkCamera(79);
    AddGround();
    AddSun({0, -1, 0}).softness = 2;
    // The box reaches from x = -40 to 0 and the sun stands straight above, so the edge of the
    // shadow runs along x = 0.
    AddMesh("Box", {-20, 10, 0}, {40, 1, 400}, RED).SetCastsShadow(true);
    Camera::Main()->Host().SetEulerAngles({90, 0, 0});
    // At a height of 8 the camera is below the box, whose underside is at 9.5, so it sees the
    // shadow on the ground and not the box.
    Camera::Main()->Host().SetPosition({0, 8, 0});
    using Edges = ShadowQuality::Edges;
    // The mean along the edge, a little outside of it, and how much neighbours differ there.
    const auto look = [&](Edges edges) {
        Light::Shadows().edges = edges;
        Frames();
        const auto picture = Host().Surface()->Read();
        // 0.8 outside of the edge: a hard shadow leaves this strip bright, and a wider edge
        // darkens it more.
        const int x = static_cast<int>(Camera::Main()->ToScreen({0.8f, 0, 0}).x);
        float sum = 0, difference = 0;
        for (int y = 100; y < 600; ++y) {
            // The loop takes 500 rows, so dividing each share by 500 gives the mean.
            sum += picture->Pixel(x, y).g / 500;
            difference += std::abs(picture->Pixel(x, y).g - picture->Pixel(x, y + 1).g) / 500;
        }
        return std::pair(sum, difference);
    };
    const auto [hard, none] = look(Edges::Hard);
    const auto [soft, coarse] = look(Edges::Soft);
    const auto [softest, fine] = look(Edges::Softest);
    EXPECT_LT(soft, hard - 0.03f);
    EXPECT_LT(softest, soft - 0.03f) << "more looks bear a wider edge";
    // Outside a hard edge all neighbours are alike. A soft edge shows some grain there, which the
    // softest setting must make finer.
    EXPECT_LT(none, 0.001f);
    EXPECT_LT(fine, coarse * 0.8f);
}

TEST_F(WorldPainterTest, SharedShadowsComeSoonAndStayWhereTheyFall) {
    SceneObject& eye = AddParkCamera(79).Host();
    AddGround();
    AddSun({0, -1, -1});
    Light::Shadows().pictures = 3;
    Frames(5);
    const Vector3 at(0, 0, 0), beside(9, 0, 0);
    const float bright = Pixel(at).g;
    AddMesh("Box", at + Vector3(0, 20, 20), {8, 0.5f, 8}, RED);
    // As many frames as the pictures set above; after them the shadow has to be there in full.
    Frames(3);
    for (int i = 0; i < 12; ++i) {
        EXPECT_LT(Pixel(at).g, bright - 0.1f) << "picture " << i;
        // The roof is 8 wide, so its shadow ends 4 from the middle and this point, 9 away, must
        // stay bright.
        EXPECT_NEAR(Pixel(beside).g, bright, 0.02f) << "picture " << i;
        // Six steps of 1 and six of 4 move the eye by 30 in all, while the two points looked at
        // stay fixed in the scene.
        eye.Translate({i < 6 ? 1 : 4, 0, 0});  // slowly, then far
        Frames();
    }
}

TEST_F(WorldPainterTest, ClearThingsLieBeforeEachOtherWhateverTheirMaterial) {
    AddCamera({0, 0, -40}, {0, 0, 0});
    const auto add = [&](float z, const Color& color) {
        auto material = Make<Material>();
        material->color = color.WithAlpha(0.7f);
        material->shader = MaterialShader::Unlit;
        AddMesh("Box", {0, 0, z}, {6, 6, 1}, Color::WHITE).SetMaterial(material);
    };
    // The nearest comes first and the farthest second, each with a material of its own, so neither
    // the order of adding nor grouping by material gives the right picture.
    add(-5, BLUE);
    add(5, RED);
    add(0, GREEN);
    Frames();
    const Color seen = Pixel(Vector3(0, 0, -5));
    // Blended from back to front at 0.7, blue counts 0.7, green 0.3 * 0.7 = 0.21 and red 0.09 *
    // 0.7 = 0.063, so each is more than twice the next.
    EXPECT_GT(seen.b, 2 * seen.g);
    EXPECT_GT(seen.g, 2 * seen.r);
}

TEST_F(WorldPainterTest, WhatIsFarAndTheShadowTakeThePlainerMesh) {
    SceneObject& eye = AddParkCamera(100).Host();
    AddGround();
    AddSun({1, -1, 0});
    MeshRenderer& box = AddMesh("Box", {0, 5, 0}, {10, 10, 10}, Color::WHITE);
    box.SetMesh(Box(0, 0, RED));
    // Its far mesh is a slab at its foot, so that its shadow is short.
    std::vector<MeshVertex> corners = Box(0, 0, BLUE)->Vertices();
    // The box's corners lie at -0.5 and 0.5. Pressed down to -0.4, the top ends at 5 - 0.4 * 10 =
    // 1, so the slab is 1 high instead of 10.
    for (MeshVertex& corner : corners) corner.position.y = std::min(corner.position.y, -0.4f);
    box.SetFarMesh(Make<Mesh>(corners, box.GetMesh()->Indices()));
    Frames();
    EXPECT_GT(Pixel(Vector3(0, 5, -5)).r, 0.3f);
    // The sun shines towards +x at 45 degrees. The full box would shade the ground from x = 5 to
    // 15, the slab only to 6, so x = 11 stays bright even though the near mesh is the one seen.
    EXPECT_NEAR(Pixel(Vector3(11, 0, 0)).g, Pixel(Vector3(-15, 0, 0)).g, 0.02f) << "no shadow";
    eye.SetPosition(-eye.Forward() * 300.f);
    Frames();
    EXPECT_GT(Pixel(Vector3(0, 0.5f, -5)).b, 2 * Pixel(Vector3(0, 0.5f, -5)).r);
    // With the limit above the distance of 300 the red mesh returns. SetPlain then brings the blue
    // one at the same distance.
    Camera::Main()->farMeshesFrom = 400;
    Frames();
    EXPECT_GT(Pixel(Vector3(0, 5, -5)).r, 0.3f);
    box.SetPlain(true);
    Frames();
    EXPECT_GT(Pixel(Vector3(0, 0.5f, -5)).b, 2 * Pixel(Vector3(0, 0.5f, -5)).r);
}

TEST_F(WorldPainterTest, OtherPassesDrawIntoEachPicture) {
    struct Counting : WorldPass {
        void Draw(const Camera& camera, const Matrix4&) override { seen.push_back(&camera); }
        std::vector<const Camera*> seen;
    };
    Camera &main = AddCamera({0, 0, -40}, {0, 0, 0}), &second = AddCamera({0, 0, -40}, {0, 0, 0});
    second.target = Make<Picture>(8, 8);
    {
        // Making the pass is enough to have it drawn; nothing here adds it by hand.
        Counting pass;
        Frames();
        // The camera with a target picture comes before the one that draws to the screen, and each
        // is passed on once.
        EXPECT_EQ(pass.seen, (std::vector<const Camera*>{&second, &main}));
    }
    // One more frame after the pass is gone, which must not call it any more.
    Frames();
}

TEST_F(WorldPainterTest, DrawsTheWorldWithFewerPixelsAndTheInterfaceWithAll) {
    AddCamera({0, 0, -40}, {0, 0, 0});
    MeshRenderer& box = AddMesh("Box", {0, 0, 0}, {8, 8, 8}, RED);
    SceneObject& canvas = SceneObject::Create("Canvas");
    canvas.Add<Canvas>();
    SceneObject& dot = SceneObject::Create("Dot", &canvas);
    // A single pixel in size, so drawing the interface with fewer pixels as well would wash out
    // its blue.
    dot.Add<RectTransform>().SetSizeDelta({1, 1});
    dot.Add<Image>().SetColor(BLUE);
    Frames();
    const Vector2 middle = Canvas::ScreenSize() / 2.f, aside = middle + Vector2(8, 8);
    const Color sharp = Pixel(aside), sharpDot = Pixel(middle);
    // A white frame in between: if the world were not drawn again after the change, the green part
    // would give the old picture away.
    box.SetColor(Color::WHITE);
    Frames();
    box.SetColor(RED);
    WorldPainter::Sharpness() = 0.5f;
    Frames();
    EXPECT_NEAR(Pixel(aside).r, sharp.r, 0.02f);
    EXPECT_NEAR(Pixel(aside).g, sharp.g, 0.02f) << "it is a new picture";
    EXPECT_GT(sharp.r, 0.3f);
    EXPECT_NEAR(Pixel(middle).b, sharpDot.b, 0.02f);
    EXPECT_GT(Pixel(Vector2(20, 20)).b, 0.5f) << "the sky fills the screen";
}

TEST_F(WorldPainterTest, PicturesOfTheGroundAreSmallerOnWeakDevices) {
    constexpr uint32_t BLACK = 0xFF000000, WHITE = 0xFFFFFFFF;
    AddCamera({0, 0, -40}, {0, 0, 0});
    const auto material = Make<Material>();
    material->shader = MaterialShader::Unlit;
    // Two by two pixels in a chequered pattern. Halved once, black and white merge into a single
    // pixel and the contrast is gone.
    material->picture = Make<Picture>(2, 2, std::vector<uint32_t>{BLACK, WHITE, WHITE, BLACK}, Picture::Kind::Repeated);
    AddMesh("Box", {0, 0, 0}, {20, 20, 2}, Color::WHITE).SetMaterial(material);
    const auto contrast = [&] {
        Frames();
        // The two points are 10 apart on a face 20 wide, so they fall on neighbouring pixels of
        // the picture, one black and one white.
        return std::abs(Pixel(Vector3(-5, -5, -1)).r - Pixel(Vector3(5, -5, -1)).r);
    };
    EXPECT_GT(contrast(), 0.8f);
    PictureQuality::Current().halvings = 1;
    EXPECT_LT(contrast(), 0.05f) << "one pixel is left of it";
    PictureQuality::Current().halvings = 0;
    EXPECT_GT(contrast(), 0.8f) << "the player may change his mind";
}

TEST_F(WorldPainterTest, BrightThingsShineIntoTheDark) {
    AddCamera({0, 0, -40}, {0, 0, 0});
    const auto unlit = Make<Material>();
    unlit->shader = MaterialShader::Unlit;
    AddMesh("Box", {0, 0, 20}, {400, 400, 1}, {0.1f, 0.1f, 0.1f, 1}).SetMaterial(unlit);
    AddMesh("Box", {0, 0, 0}, {10, 10, 1}, Color::WHITE).SetMaterial(unlit);
    const auto look = [&] {
        Frames();
        // The first point lies 1 beyond the box, whose edge is at x = 5, on the dark wall behind
        // it. The second is a corner of the screen, far from anything bright.
        return std::pair(Pixel(Vector3(6, 0, 0)).r, Pixel(Vector2(4, 4)).r);
    };
    const auto [beside, corner] = look();
    Bloom::IsWanted() = true;
    const auto [shining, darker] = look();
    EXPECT_GT(shining, beside + 0.02f);
    // Light must gather near the bright box and not lift the whole picture: the corner even gets
    // darker.
    EXPECT_LT(darker, corner);
    EXPECT_GT(Pixel(Vector3(0, 0, -0.5f)).r, 0.95f);
}

// The effects of the game's folder, each drawn at its best moment.
#include "engine/host/GlSurface.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/render/Camera.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/ui/Canvas.h"
#include "tests/EngineTest.h"

using namespace engine;

namespace {

// What to look at and when. A distance above 0 places a camera in the world, and 0 puts the effect
// below a canvas. The table must match the files in the Effects folder one for one, which the last
// test checks.
struct Moment {
    std::string effect;
    double seconds;
    float distance, height;  // of the camera, and of what it looks at; 0: the effect is one for the screen
};
class EffectsTest : public EngineTest, public testing::WithParamInterface<Moment> {};

const Moment MOMENTS[] = {{"AppreciationHeartsFX", 1.7, 22, 3},
                          {"BrokenVFX", 5, 70, 10},
                          {"BrokenVFXStrong", 5, 70, 10},
                          {"BrokenVFXWeak", 5, 70, 10},
                          {"CardUpgradeVFX", 3.4, 140, 36},
                          {"CloseTrackVFX", 0.4, 60, 0},
                          {"Confetti", 1.6, 0, 0},
                          {"EntityPlacedVFX", 0.4, 62, 4},
                          {"EntityRemoveVFX", 0.35, 62, 6},
                          {"FameCollectVFX", 0.45, 50, 8},
                          {"Feathers", 0.5, 45, 2},
                          {"Firework", 5.2, 240, 66},
                          {"Fireworks", 2.9, 0, 0},
                          {"GuestNotes", 1.7, 22, 3},
                          {"HardCollectVFX", 0.45, 50, 8},
                          {"HeartCollectVFX", 0.45, 50, 8},
                          {"Medal", 0.5, 0, 0},
                          {"NewLandVFX", 0.7, 260, 16},
                          {"PaperRain", 0.6, 80, 0},
                          {"PlaceLight", 1.5, 62, 4},
                          {"SoftCollectVFX", 0.45, 50, 8},
                          {"VFX_CorpCoins", 0.45, 50, 8},
                          {"WaterSplash", 0.4, 45, 5}};

// Draws the scene without the effect, lets the effect play up to its moment and counts the pixels
// that have changed. Then it stops the effect and demands that no particle is left after a wait.
TEST_P(EffectsTest, IsSeenAndEnds) {
    TestHost::Options options;
    options.draws = true;
    Start(options);
    const Moment& moment = GetParam();
    SceneObject& eye = SceneObject::Create("Camera");
    eye.SetLocalEulerAngles({18, 24, 0});
    // Steps back from the point at the given height along the camera's own view, so that this
    // point is in the middle of the picture. Firework, for example, is seen from 240 away around
    // height 66. The angles have to be set first, since Forward() follows from them.
    eye.SetPosition(Vector3(0, moment.height, 0) - eye.Forward() * moment.distance);
    eye.Add<Camera>().fieldOfView = 40;
    SceneObject* canvas = nullptr;
    if (moment.distance == 0) {
        canvas = &SceneObject::Create("Canvas");
        canvas->Add<Canvas>();
    }
    Frames();
    Engine().Draw();
    const auto before = Host().Surface()->Read();

    const auto effect = Assets::Load<Template>("Effects/" + moment.effect);
    ASSERT_TRUE(effect);
    // For an effect of the world canvas is still null, and the object gets no parent.
    SceneObject& object = effect->Instantiate(canvas);
    Pass(moment.seconds);
    SavePicture("Effect" + moment.effect);
    const auto after = Host().Surface()->Read();
    int changed = 0;
    // A pixel counts as 1 however little it differs. The 4000 asked for are about 0.4 % of the
    // picture.
    for (size_t i = 0; i < before->Pixels().size(); ++i) changed += before->Pixels()[i] != after->Pixels()[i];
    EXPECT_GT(changed, 4000) << "pixels, of 921,600";

    // Some go by themselves. The game lets go of the others a few seconds after it stopped them.
    std::vector<Ref<ParticleSystem>> systems;
    // An effect may destroy its own object during the wait. A Ref then turns null, which counts as
    // ended, where a plain pointer would dangle.
    for (ParticleSystem* system : object.GetAllBelow<ParticleSystem>()) systems.emplace_back(system);
    // Only the first system is told to stop; the ones below it have to stop along with it.
    systems[0]->Stop();
    Pass(4.5);
    for (const auto& system : systems) EXPECT_TRUE(!system || system->Living().empty()) << system->Host().Name();
}

// The effect's name becomes part of the test's name. GoogleTest takes only letters, digits and
// underscores there, and no name twice.
INSTANTIATE_TEST_SUITE_P(All, EffectsTest, testing::ValuesIn(MOMENTS), [](const auto& each) { return each.param.effect; });

class EffectsFolderTest : public EngineTest {};

TEST_F(EffectsFolderTest, EachHasItsMoment) {
    std::vector<std::string> files, named;
    for (const std::string& file : Assets::List("Effects")) files.push_back(file.substr(0, file.rfind('.')));
    for (const Moment& moment : MOMENTS) named.push_back(moment.effect);
    // Both lists are sorted, so only the names count. An effect without a moment, a moment without
    // a file and a name listed twice each make them differ.
    std::ranges::sort(named);
    std::ranges::sort(files);
    EXPECT_EQ(files, named);
}

}  // namespace

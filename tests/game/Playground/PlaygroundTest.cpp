/*
 * Plays one scene twice with the same scripted taps and drags, and demands the same outcome down
 * to the bit. Each run starts the engine anew, loads the scene, lets every gesture finish before
 * the next and gathers texts, positions and pixels into one record. The first record is also
 * checked by itself, since two runs in which nothing reacted would be equal too.
 */
#include "game/Playground/PlaygroundView.h"

#include "engine/host/GlSurface.h"
#include "engine/render/Camera.h"
#include "engine/render/Picture.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class PlaygroundTest : public EngineTest {
protected:
    // What can be seen of a scene played by hand, down to the bit.
    struct Outcome {
        std::string answer;
        // The test compares the memory from speed to the end of carousel as one block of eight
        // floats: 1 + 1 + 3 + 3. A field that is added or moved here has to respect that order and
        // the count there.
        float speed = 0, scrolled = 0;
        engine::Vector3 camera{0, 0, 0}, carousel{0, 0, 0};
        std::vector<uint32_t> pixels;
    };
    // Searches at any depth below the view and takes the first match. A name that is missing fails
    // the test, but the run goes on with the corner.
    engine::Vector2 Middle(const std::string& name) {
        for (auto* rect : View()->Host().GetAllBelow<engine::RectTransform>())
            if (rect->Host().Name() == name) return rect->WorldRect().Center();
        ADD_FAILURE() << "nothing is named " << name;
        return {0, 0};
    }
    PlaygroundView* View() { return engine::SceneWorld::Get().ActiveScene().Root("Canvas")->GetBelow<PlaygroundView>(); }
    // Runs until the scripted gesture is used up, then a few frames more for what it has set
    // going.
    void Play() {
        while (Host().HasScript()) Frames();
        Frames(5);
    }
    Outcome PlayOnce(const std::string& picture) {
        engine::TestHost::Options options;
        options.draws = true;
        Start(options);
        const auto load = Engine().World().Load("Playground");
        EXPECT_TRUE(PassUntil([&] { return load->IsDone(); }));
        Frames(5);
        SavePicture(picture + "Before");
        Host().Tap(Middle("cheerButton"));
        Play();
        Host().Drag(Middle("speed"), Middle("speed") + engine::Vector2(100, 0));
        Play();
        Host().Drag(Middle("diary"), Middle("diary") + engine::Vector2(0, 120));
        Play();
        // Starts beside the controls and goes 200 to the right, so the camera has to move to the
        // left for the ground to stay under the finger.
        Host().Drag({300, 300}, {500, 360});
        Play();
        SavePicture(picture + "After");  // also draws what is compared below
        const auto& scene = engine::SceneWorld::Get().ActiveScene();
        return {View()->Host().Child("answer")->Get<engine::Label>()->GetText(),
                View()->Host().Child("speed")->Get<engine::Slider>()->Value(),
                View()->Host().Child("diary")->Get<engine::ScrollView>()->VerticalNormalizedPosition(),
                engine::Camera::Main()->Host().Position(),
                scene.Root("Carousel")->EulerAngles(),
                Host().Surface()->Read()->Pixels()};
    }
};

TEST_F(PlaygroundTest, AnswersTheHandAndRepeatsToTheBit) {
    const Outcome first = PlayOnce("Playground");
    EXPECT_EQ(first.answer, "The crowd goes wild!");
    EXPECT_GT(first.speed, 15);
    EXPECT_LT(first.scrolled, 0.95f);
    EXPECT_LT(first.camera.x, -0.5f) << "the ground follows the finger";
    EXPECT_GT(first.carousel.y, 1);
    const Outcome second = PlayOnce("Playground");
    EXPECT_EQ(first.answer, second.answer);
    // Compares bytes, not values: 0 and -0 would be equal as numbers but differ here.
    EXPECT_EQ(std::memcmp(&first.speed, &second.speed, sizeof(float) * 8), 0);
    EXPECT_TRUE(first.pixels == second.pixels);
}

}  // namespace
}  // namespace Kelvane::Orvo

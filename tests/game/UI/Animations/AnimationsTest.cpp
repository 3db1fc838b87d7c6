// What moves interface elements.
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/TimerManager.h"
#include "game/UI/Animations/CascadeAnim.h"
#include "game/UI/Animations/EllipsisTextAnimationLoop.h"
#include "game/UI/Animations/EntryAnim.h"
#include "game/UI/Animations/FlashingAnimationUIText.h"
#include "game/UI/Animations/PopAnim.h"
#include "game/UI/Animations/PulsateAnim.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

// The fixture is its own event observer, so a test can count how often an animation reports its
// end. Screens are built from short template texts instead of the game's own.
class AnimationsTest : public EngineTest, public IEventObserver {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        // The event system has to exist before the fixture can register with it.
        EventSystem::Create({});
        EventSystem::Register<UIEvent>(this);
    }
    // The comparison adds 1 for the awaited event and 0 for another.
    void HandleEvent(const Event& gameEvent, const engine::Data&) override { ends += gameEvent == UIEvent::OnMainHudAnimationFinished; }
    engine::SceneObject& Show(const std::string& text) {
        const auto screen = engine::Template::Read("Screen", text);
        return static_cast<const engine::Template&>(*screen).Instantiate();
    }
    int ends = 0;
};

// Each text sits at a different edge, so each has another way in.
constexpr const char* HUD = R"(Hud free + Canvas + EntryAnim targets=low,high,side
  low + Text at=bottom
  high + Text at=top
  side + Text at=left
)";

TEST_F(AnimationsTest, EntryAnimSlidesInFromTheNearestEdgesAndEndsAtATouch) {
    engine::SceneObject& hud = Show(HUD);
    // The places at rest are noted before the first play, after two frames for the layout;
    // everything below is measured against them.
    Frames(2);
    std::map<std::string, engine::Vector3> places;
    for (const engine::SceneObject* child : hud.Children()) places[child->Name()] = child->LocalPosition();
    auto& anim = *hud.Get<EntryAnim>();
    // How far a child is from its place at rest, negative to the left and downwards.
    const auto way = [&](const char* name) { return hud.Child(name)->LocalPosition() - places[name]; };

    anim.PlayEntryAnimation();
    EXPECT_EQ(EntryAnim::CurrentAnim(), &anim);
    EXPECT_LT(way("low").y, -50);
    EXPECT_GT(way("high").y, 50);
    EXPECT_EQ(way("side"), engine::Vector3(-1000, 0, 0));
    ASSERT_TRUE(PassUntil([&] { return !EntryAnim::CurrentAnim(); }, 2));
    // Left to run out, the animation reports its end once.
    EXPECT_EQ(ends, 1);

    anim.PlayEntryAnimation();
    Frames(3);
    // Makes sure that it is still under way, or the tap would prove nothing.
    EXPECT_NE(way("side"), engine::Vector3(0));
    Host().Tap({640, 360});
    Frames(2);
    // After the tap the places must be exactly those at rest, not merely close.
    for (const auto& [name, place] : places) EXPECT_EQ(hud.Child(name)->LocalPosition(), place) << name;
    EXPECT_EQ(ends, 2);
    // Longer than the cut-off animation could still need a report for: the count must stay at 2,
    // so the end is not told a second time.
    Pass(1);
    EXPECT_EQ(ends, 2);
}

// No frame passes between the call and the checks, so the end has to be reported within
// PlayEntryAnimation itself.
TEST_F(AnimationsTest, EntryAnimWithoutTargetsIsOverAtOnce) {
    Show("Hud free + EntryAnim\n").Get<EntryAnim>()->PlayEntryAnimation();
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(EntryAnim::CurrentAnim());
}

TEST_F(AnimationsTest, PopAnimGrowsWobblesAndEndsAtItsFullSize) {
    // The scale of 2 tells the card's own size from a plain 1: it starts at 0, must overshoot 2.05
    // and then rest at exactly 2.
    engine::SceneObject& card = *Show("Screen free + Canvas\n  card free size=200,200 scale=2,2,1 + PopAnim\n").Child("card");
    const auto& pop = *card.Get<PopAnim>();
    Frames(1);
    EXPECT_EQ(card.LocalScale().x, 0);
    ASSERT_TRUE(PassUntil([&] { return card.LocalScale().x > 2.05f; }, 0.4));
    ASSERT_TRUE(PassUntil([&] { return !pop.IsPlaying(); }, 1));
    EXPECT_EQ(card.LocalScale(), engine::Vector3(2, 2, 1));

    // Hidden half-way, it is whole when it comes back.
    card.Get<PopAnim>()->Replay();
    Frames(3);
    // Switching it off in mid-growth has to set the full scale at once, as no further frame will
    // move it.
    card.SetActive(false);
    EXPECT_EQ(card.LocalScale(), engine::Vector3(2, 2, 1));
}

TEST_F(AnimationsTest, CascadeAnimShowsOneAfterTheOther) {
    engine::SceneObject& chain = Show("Chain free + CascadeAnim targets=a,b\n  a + Text\n  b + Text\n");
    // Puts both states into one number: 0 for none, 1 for the first alone, 11 for both. The second
    // alone would be 10 and fail.
    const auto shown = [&] { return chain.Child("a")->IsActive() + 10 * chain.Child("b")->IsActive(); };
    chain.Get<CascadeAnim>()->PlayEntryAnimation();
    EXPECT_EQ(shown(), 0);
    ASSERT_TRUE(PassUntil([&] { return shown() == 1; }, 0.2));
    ASSERT_TRUE(PassUntil([&] { return shown() == 11; }, 0.2));
    chain.Get<CascadeAnim>()->PlayEntryAnimation();
    // Playing again hides both and stopping shows both at once, so nothing stays invisible when a
    // cascade is cut short.
    chain.Get<CascadeAnim>()->Stop();
    EXPECT_EQ(shown(), 11);
    EXPECT_FALSE(CascadeAnim::CurrentAnim());
}

TEST_F(AnimationsTest, PulsateAnimEndsOnceItsConditionHolds) {
    engine::SceneObject& heart = Show("Heart free + PulsateAnim autoPlay=false\n");
    auto& anim = *heart.Get<PulsateAnim>();
    bool isEnough = false;
    int heard = 0;
    // The first callback answers through its reference whether to end; the second is told when it
    // has ended.
    anim.PlayAnimUntil({this, [&](bool& ends) { ends = isEnough; }}, {this, [&] { ++heard; }});
    // The timers are driven by hand here, after more than a second has passed, so that a check due
    // each second gets its turn.
    const auto step = [&] {
        Pass(1.1);
        TimerManager::Update(TimeManager::Instance().GetDateTime());
    };
    step();
    EXPECT_TRUE(PassUntil([&] { return heart.LocalScale().x > 1.05f; }, 0.5));
    isEnough = true;
    step();
    // A further round after the end shows that the second callback is not called again.
    step();
    EXPECT_EQ(heard, 1);
    EXPECT_EQ(heart.LocalScale().x, 1);
}

TEST_F(AnimationsTest, IdleMotionsGoAroundThePlaceAtRest) {
    engine::SceneObject& screen = Show(R"(Screen free + Canvas
  jumping free offset=100,50 + JumpingFeedback
  moving free offset=100,50 + MovingFeedback vertically=true distance=10 speed=4
  scaling free offset=100,50 + ScaleFeedback scaleFactor=2 speed=3
  looping free offset=100,50 + LoopAnim positionList=0,0,0;9,0,0 positionListSpeed=6 scaleDistance=0 rotationDistance=0
)");
    struct Range {
        // Starts inside out, so the first value added becomes both the lowest and the highest.
        engine::Vector3 low{1e9f}, high{-1e9f};
        void Add(const engine::Vector3& v) {
            low = glm::min(low, v);
            high = glm::max(high, v);
        }
    };
    std::map<std::string, Range> places, scales;
    for (int i = 0; i < 90; ++i) {
        Frames(1);
        // The first three frames are left out while the motions get going; the other 87 are
        // measured.
        if (i < 3) continue;
        for (const engine::SceneObject* child : screen.Children()) {
            places[child->Name()].Add(child->LocalPosition());
            scales[child->Name()].Add(child->LocalScale());
        }
    }
    // Frames seldom fall exactly on a turning point, hence the tolerance, taken over all three
    // axes together.
    const auto isNear = [](const engine::Vector3& a, const engine::Vector3& b) { return glm::length(a - b) < 0.2f; };
    // Jumping only rises from its place, from 50 to 54.2, while moving swings 10 to both sides,
    // from 40 to 60. Scaling goes from 1 to 2. Looping follows its list from 0 to 9 and leaves the
    // offset of (100, 50) aside.
    EXPECT_TRUE(isNear(places["jumping"].low, {100, 50, 0}) && isNear(places["jumping"].high, {100, 54.2f, 0}));
    EXPECT_TRUE(isNear(places["moving"].low, {100, 40, 0}) && isNear(places["moving"].high, {100, 60, 0}));
    EXPECT_TRUE(isNear(scales["scaling"].low, {1, 1, 1}) && isNear(scales["scaling"].high, {2, 2, 2}));
    EXPECT_TRUE(isNear(places["looping"].low, {0, 0, 0}) && isNear(places["looping"].high, {9, 0, 0}));
}

TEST_F(AnimationsTest, TapAnimShrinksAButtonOnlyWhileItIsPressed) {
    const engine::SceneObject& button = *Show("Screen free + Canvas\n  button* free at=center + TapAnim\n").Child("button");
    // The middle of the screen, where the button is centred.
    Host().Press({640, 360});
    Frames(3);
    EXPECT_NEAR(button.LocalScale().x, 0.97f, 0.005f);
    Host().Release({640, 360});
    Frames(3);
    // Back to exactly 1, so that repeated presses cannot leave it a little smaller each time.
    EXPECT_EQ(button.LocalScale(), engine::Vector3(1));
}

TEST_F(AnimationsTest, ColorSwapperGivesTheLookBack) {
    engine::SceneObject& screen = Show(R"(Screen free + Canvas
  plain free + Image + ColorSwapper color1=#FF0000 color2=#0000FF speed=2
  dressed free + Image + ColorSwapper color=#00FF00 speed=2 colorSwapperMaterial=VFX/UI_ColorSwap
)");
    const auto& plain = *screen.Child("plain")->Get<engine::Image>();
    const auto& dressed = *screen.Child("dressed")->Get<engine::Image>();
    // Proves that the colour has moved far towards blue before the swapper is switched off;
    // otherwise the red below would say little.
    ASSERT_TRUE(PassUntil([&] { return plain.GetColor().b > 0.9f; }, 1));
    EXPECT_TRUE(dressed.GetMaterial());
    EXPECT_EQ(dressed.GetColor(), (engine::Color{0, 1, 0, 1}));
    // Switching off is what resets them: the plain one must be back at red and the dressed one
    // must have given up its material, both without another frame.
    for (engine::SceneObject* child : screen.Children()) child->SetActive(false);
    EXPECT_EQ(plain.GetColor(), (engine::Color{1, 0, 0, 1}));
    EXPECT_FALSE(dressed.GetMaterial());
}

TEST_F(AnimationsTest, TextsGrowDotsAndFlash) {
    engine::SceneObject& object =
        Show("Wait free + RichText + EllipsisTextAnimationLoop + FlashingAnimationUIText text=Loading tintColor=#FF0000\n");
    const auto& text = *object.Get<engine::RichText>();
    // Half a second of lead puts the readings at about 0.5, 1.54, 2.58, 3.62 and 4.66 seconds, one
    // within each second and away from the changes. The fifth shows the dots starting over.
    Pass(0.5);
    for (const char* expected : {"Loading", "Loading.", "Loading..", "Loading...", "Loading"}) {
        EXPECT_EQ(text.GetText(), expected);
        Pass(1.04);
    }
    // Read before the flashing begins, since stopping has to bring back exactly this colour at
    // once.
    const engine::Color own = text.GetColor();
    auto& flashing = *object.Get<FlashingAnimationUIText>();
    flashing.StartHighlightAnimation();
    ASSERT_TRUE(PassUntil([&] { return text.GetColor().r > 0.9f; }, 0.6));
    flashing.StopHighlightAnimation();
    EXPECT_EQ(text.GetColor(), own);
}

}  // namespace
}  // namespace Kelvane::Orvo

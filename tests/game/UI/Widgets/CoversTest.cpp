// What covers a part of the screen, or all of it, for a while.
#include "engine/render/Camera.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Gfx/CameraCoveringPlaneFXController.h"
#include "game/L10N/Localization.h"
#include "game/Loading/LoadingOverlayController.h"
#include "game/MiniGames/MiniGameEventLeaderboardDescriptions.h"
#include "game/Social/Friends/LeaderboardTooltip.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

class CoversTest : public ScreenTest {
protected:
    // Drawing is on for these tests, one of which saves a picture.
    void SetUp() override { ScreenTest::SetUp({.draws = true}); }
    // Builds a screen from template text under the canvas and returns its root object. The
    // template itself is only needed until then.
    engine::SceneObject& Show(const std::string& text) {
        const auto screen = engine::Template::Read("Screen", text);
        return static_cast<const engine::Template&>(*screen).Instantiate(canvas.Get());
    }
    // Puts the covering effect below a camera that is moved and tilted, so the cover has to follow
    // its parent's pose and cannot rely on the world's axes.
    CameraCoveringPlaneFXController& Cover() {
        engine::SceneObject& camera = engine::SceneObject::Create("Camera");
        camera.Add<engine::Camera>();
        camera.SetPosition({3, 20, -7});
        camera.SetEulerAngles({40, 20, 0});
        const auto original = engine::Assets::Load<engine::Template>("EditParkModeTransition/EditParkTransition");
        return *original->Instantiate(&camera).Get<CameraCoveringPlaneFXController>();
    }
};

TEST_F(CoversTest, ALoadingOverlayGoesByItselfAfterAWhile) {
    // The overlay starts inactive, so it is SwitchOn that has to show it.
    engine::SceneObject& object = Show("LoadingOverlayController free active=false\n  overlayBackgroundImage fill\n  loadingCircle\n");
    object.Get<LoadingOverlayController>()->SwitchOn();
    // The two waits enclose a limit of about five seconds: still there after 4.9, gone after 5.1.
    Pass(4.9);
    EXPECT_TRUE(object.IsActive());
    Pass(0.2);
    EXPECT_FALSE(object.IsActive());
}

TEST_F(CoversTest, TheCameraStaysCoveredUntilTheWorkIsDone) {
    CameraCoveringPlaneFXController& cover = Cover();
    // The cover hands over this continuation once the camera is covered. Whoever receives it must
    // call it when the work is done, or the cover stays.
    engine::Callback<> goOn;
    bool isDone = false;
    cover.OnCameraCoveredCallback = {this, [&](const engine::Callback<>& action) { goOn = action; }};
    cover.OnAnimationDoneCallback = {this, [&] { isDone = true; }};
    // The canvas is already off before a single frame has passed.
    EXPECT_FALSE(Views().IsCanvasActive());
    ASSERT_TRUE(PassUntil([&] { return static_cast<bool>(goOn); }, 2));
    // A long wait without calling goOn shows that the cover does not end by itself and that input
    // stays held meanwhile.
    Pass(3);
    SavePicture("CameraCovered");
    EXPECT_FALSE(isDone);
    EXPECT_TRUE(InputSystem::IsHeld());
    goOn();
    ASSERT_TRUE(PassUntil([&] { return isDone; }, 2));
    EXPECT_TRUE(Views().IsCanvasActive());
    EXPECT_FALSE(InputSystem::IsHeld());
}

TEST_F(CoversTest, ACoverThatGoesEarlyGivesTheInterfaceBack) {
    // The cover is destroyed before it could report anything, so its removal alone has to bring
    // back the canvas and release the input.
    Cover().Host().Destroy();
    Frames(1);
    EXPECT_TRUE(Views().IsCanvasActive());
    EXPECT_FALSE(InputSystem::IsHeld());
}

TEST_F(CoversTest, ATooltipListsItsRewardsAndClosesWhenSomethingElseIsTouched) {
    engine::SceneObject& screen = Show(R"(Screen free fill
  tip free + LeaderboardTooltip + Image at=center size=300,200 rewardTemplate=line contentParent=lines
    lines column fill
      line row + TooltipReward size=200,50
        image size=40,40
        text size=140,40
)");
    engine::SceneObject& object = *screen.Child("tip");
    auto& tip = *object.Get<LeaderboardTooltip>();
    // Joins the amounts of the reward rows in their order on screen. Inactive rows are not asked
    // for, so the template row does not count.
    const auto amounts = [&] {
        std::string texts;
        for (const auto* reward : object.GetAllBelow<TooltipReward>())
            texts += reward->Host().Child("text")->Get<engine::Label>()->GetText() + " ";
        return texts;
    };
    MiniGameEventLeaderboardDescriptions content;
    content.Reward1Type = "UI/Pictures/Coin";
    content.Reward1Amount = 500;
    // Reward 2 has no amount and gets no row, while reward 3 gets one even without a type.
    content.Reward3Amount = 3;
    tip.SetContent(content);
    EXPECT_EQ(amounts(), "500 3 ");
    // Setting content again has to replace the rows, not add to them, and an amount of 0 drops its
    // row.
    content.Reward1Amount = 0;
    tip.SetContent(content);
    Frames(1);
    EXPECT_EQ(amounts(), "3 ");

    Pass(2);
    tip.Select();
    Host().Tap({20, 20});
    Frames(3);
    EXPECT_FALSE(object.IsActive());
    object.SetActive(true);
    // The tip closes between 2.5 and 3.2 seconds after it is shown. Had the 2 seconds of the first
    // showing counted, it would be gone before this wait ends.
    Pass(2.5);
    EXPECT_TRUE(object.IsActive());  // the delay began anew
    Pass(0.7);
    EXPECT_FALSE(object.IsActive());
}

}  // namespace
}  // namespace Kelvane::Orvo

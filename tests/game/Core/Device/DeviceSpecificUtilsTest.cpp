/*
 * Checks what the layout code concludes from screen size, density and orientation. The first two
 * tests start the engine with a chosen screen and ask DeviceSpecificUtils about it. The last one
 * uses a simulated notch to see how much room is left, and on which side.
 */
#include "game/Core/Device/DeviceSpecificUtils.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Device/UILayoutUtils.h"
#include "game/DebugTools/FakeIPhoneX.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using namespace DeviceSpecificUtils;
using DeviceSpecificUtilsTest = EngineTest;

TEST_F(DeviceSpecificUtilsTest, TellsScreensApart) {
    struct Case {
        engine::Vector2 screen;
        bool wider, narrower, is4x3, is5x3;
        float scale;
    };
    for (const Case& c : {Case{{1920, 1080}, false, false, false, false, 1}, Case{{2340, 1080}, true, false, false, false, 0.91026f},
                          Case{{2048, 1536}, false, true, true, false, 1.16667f}, Case{{2560, 1600}, false, true, false, true, 1.05556f}}) {
        Start({.screen = c.screen});
        // "Smaller" is true for the wider screen here: 2340 x 1080 has the ratio 2.17, against
        // 1.78 for 16:9.
        EXPECT_EQ(IsRatioSmallerThan16x09(), c.wider) << c.screen.x;
        EXPECT_EQ(IsRatioBiggerThan16x09(), c.narrower) << c.screen.x;
        EXPECT_EQ(IsRatio4x3(), c.is4x3) << c.screen.x;
        // The match is loose: 2560 x 1600 is 1.6 and still counts as 5:3, which is 1.67.
        EXPECT_EQ(IsRatio5x3(), c.is5x3) << c.screen.x;
        // The expected scale lies halfway between 1 and 16:9 divided by the screen's ratio. For
        // 2048 x 1536 that is 1.7778 / 1.3333 = 1.3333, so 1.16667.
        EXPECT_NEAR(GetAspectRatioScale(), c.scale, 1e-4f) << c.screen.x;
        EXPECT_FLOAT_EQ(GetAspectRatioScale(2), GetAspectScaleFrom16x09());
    }
}

TEST_F(DeviceSpecificUtilsTest, ATabletHasSixInchesOrMore) {
    Start({.screen = {1080, 2340}});
    // The diagonal is about 2577 pixels, which makes 6.14 inches at 420 dots per inch and 5.86 at
    // 440.
    Host().device.dotsPerInch = 420;
    EXPECT_TRUE(IsiPadDevice());
    Host().device.dotsPerInch = 440;
    EXPECT_FALSE(IsiPadDevice());
}

TEST_F(DeviceSpecificUtilsTest, ScreensLeaveRoomOnTheNotchsSide) {
    EXPECT_EQ(UILayoutUtils::GetSideDistanceValue().distanceValue, 0);
    // Without a notch the side is still reported as left, but the distance is 0.
    EXPECT_TRUE(UILayoutUtils::GetSideDistanceValue().isLeftSide);

    engine::SceneObject::Create("Notch").Add<FakeIPhoneX>();
    EXPECT_EQ(UILayoutUtils::GetSideDistanceValue().distanceValue, 65);
    EXPECT_TRUE(UILayoutUtils::GetSideDistanceValue().isLeftSide);

    int turns = 0;
    UILayoutUtils::OnOrientationChange().Add({this, [&] { ++turns; }});
    for (const auto orientation : {ScreenOrientation::Portrait, ScreenOrientation::LandscapeRight, ScreenOrientation::LandscapeRight})
        UILayoutUtils::SetOrientation(orientation);
    // Only the first change to LandscapeRight is announced; neither Portrait nor the repeated
    // value counts as a turn.
    EXPECT_EQ(turns, 1);
    EXPECT_FALSE(UILayoutUtils::GetSideDistanceValue().isLeftSide);
}

}  // namespace
}  // namespace Kelvane::Orvo

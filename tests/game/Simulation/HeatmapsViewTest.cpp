/*
 * Drives the heatmap view inside a busy park. The first test opens the view to see bloom and
 * shadows go off, then closes it to see what the quality settings still allow come back. The
 * second opens it over the street, taps fixed points on the screen and checks that the last tap
 * closes it. Each change of view or tap is followed by a Pass, since the checks look at the state
 * after the game has moved on.
 */
#include "game/Simulation/HeatmapsView.h"

#include "engine/render/Bloom.h"
#include "engine/render/Light.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/GameDatabase/SettingsProvider.h"
#include "game/Gfx/QualitySettings.h"
#include "game/Park/World/World.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

class HeatmapsViewTest : public BusyParkTest {};

// Colours must be as they are told: neither shadows nor what shines may change them.
TEST_F(HeatmapsViewTest, LeavesOutWhatOnlyPolishesThePicture) {
    OpenPark();
    QualitySettings& quality = *QualitySettings::Instance();
    quality.ApplySettings(SettingsProvider::Instance()->GetSettingsByName("High"));
    const auto isPolished = [] { return std::pair(engine::Bloom::IsWanted(), engine::Light::Shadows().distance > 0); };
    EXPECT_EQ(isPolished(), std::pair(true, true));
    ViewManager::Instance().AddView(View::HeatmapsView);
    Pass(1);
    EXPECT_EQ(isPolished(), std::pair(false, false));
    // Asked for while the view is open, when both are off already, so the check below can't tell a
    // difference. It shows only once the view is closed: shadows return and bloom does not.
    quality.LeaveOutLuxury();
    EXPECT_EQ(isPolished(), std::pair(false, false));
    ViewManager::Instance().RemoveView(View::HeatmapsView);
    Pass(1);
    EXPECT_EQ(isPolished(), std::pair(false, true)) << "one luxury less";
}

TEST_F(HeatmapsViewTest, ColoursTheBuildings) {
    OpenPark(true);
    BuildPark();
    Pass(10);
    CameraUtils::GetParkCamera()->SetDestinationPosition({0, -400});  // the street before the gate
    Pass(2);
    ViewManager::Instance().AddView(View::HeatmapsView);
    Pass(1);
    SavePicture("Heatmaps");
    EXPECT_TRUE(World::Instance()->GetBlockAtPosition(CameraUtils::ScreenToGround(screen / 2.f)));
    Host().Tap({66, 475});
    Pass(1);
    Host().Tap({705, 55});
    Pass(1);
    SavePicture("HeatmapsEarnings");
    EXPECT_TRUE(IsOpen(View::HeatmapsView));
    Host().Tap({1225, 665});
    Pass(1);
    EXPECT_FALSE(IsOpen(View::HeatmapsView));
}

}  // namespace
}  // namespace Kelvane::Orvo

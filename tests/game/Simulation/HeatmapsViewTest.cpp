#include "game/Simulation/HeatmapsView.h"

#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

class HeatmapsViewTest : public BusyParkTest {};

TEST_F(HeatmapsViewTest, ColoursTheBuildings) {
    OpenPark(true);
    BuildPark();
    Pass(10);
    ViewManager::Instance().AddView(View::HeatmapsView);
    Pass(1);
    SavePicture("Heatmaps");
    Host().Tap({66, 475});
    Pass(1);
    Host().Tap({705, 55});
    Pass(1);
    SavePicture("HeatmapsEarnings");
    EXPECT_TRUE(ViewManager::Instance().IsActiveView(View::HeatmapsView));
    Host().Tap({1225, 665});
    Pass(1);
    EXPECT_FALSE(ViewManager::Instance().IsActiveView(View::HeatmapsView));
}

}  // namespace
}  // namespace Kelvane::Orvo

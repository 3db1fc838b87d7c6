#include "game/Simulation/HeatmapsView.h"

#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

class HeatmapsViewTest : public ParkTest {};

TEST_F(HeatmapsViewTest, OpensAndClosesInAnEmptyPark) {
    OpenPark(true);
    ViewManager::Instance().AddView(View::HeatmapsView);
    Pass(1);
    SavePicture("Heatmaps");
    Host().Tap({1225, 665});
    Pass(1);
    EXPECT_FALSE(ViewManager::Instance().IsActiveView(View::HeatmapsView));
}

}  // namespace
}  // namespace Kelvane::Orvo

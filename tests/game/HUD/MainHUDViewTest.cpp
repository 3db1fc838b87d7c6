#include "game/HUD/MainHUDView.h"

#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

class MainHUDViewTest : public ParkTest {};

TEST_F(MainHUDViewTest, OpensWithThePark) {
    OpenPark(true);
    Pass(3);
    SavePicture("HUDPark");
    ASSERT_TRUE(MainHUDView::Instance());
}

}  // namespace
}  // namespace Kelvane::Orvo

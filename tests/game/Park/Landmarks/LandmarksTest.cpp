#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Landmarks/CasinoWheel.h"
#include "game/Park/Landmarks/Heliport.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/Mall.h"
#include "game/Player/Account.h"
#include "game/Shop/Wallet.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

class LandmarksTest : public BusyParkTest {
protected:
    void Open(LandmarkMarkerEnum landmark) {
        LandmarksIconMarkerManager::Instance()->OpenIconMarkerBubbles(landmark);
        Pass(1.5);
    }
    static LandmarksManager& Landmarks() { return *LandmarksManager::Instance(); }
};

TEST_F(LandmarksTest, LeadToTheirScreens) {
    OpenPark(true);
    Account::Instance()->playerLevel = 20;
    LandmarksIconMarkerManager::Instance()->UpdateAllLandmarkIcons();
    const auto look = [&](float x, const char* name) {
        CameraUtils::GetParkCamera()->SetDestinationPosition({x, -380});
        CameraUtils::GetParkCamera()->SetZoomDistance(400);
        Pass(3);
        SavePicture(name);
    };
    look(-200, "LandmarksWest");
    for (const auto& [x, landmark, name] : {std::tuple{95.f, LandmarkMarkerEnum::Office, "LandmarkOffice"}, {248.f, LandmarkMarkerEnum::Billboard, "LandmarkBillboard"}, {352.f, LandmarkMarkerEnum::TrainStation, "LandmarkTrain"}}) {
        look(x, name);
        Open(landmark);
        SavePicture(name);
        LandmarksIconMarkerManager::Instance()->CloseIconMarkerBubbles();
    }
    for (const auto& [landmark, view] : {std::pair{LandmarkMarkerEnum::Mall, View::MallView}, {LandmarkMarkerEnum::Casino, View::CasinoView}, {LandmarkMarkerEnum::Heliport, View::HeliportView}, {LandmarkMarkerEnum::TradingFair, View::TradingFairView}}) {
        Open(landmark);
        EXPECT_TRUE(ViewManager::Instance().IsActiveView(view)) << static_cast<int>(landmark);
        SavePicture("Landmark" + std::to_string(static_cast<int>(landmark)));
        ViewManager::Instance().OnBackButton();
        Pass(1);
    }
}

}  // namespace
}  // namespace Kelvane::Orvo

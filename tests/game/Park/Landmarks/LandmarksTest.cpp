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
    for (const auto& [x, landmark, name] : {std::tuple{95.f, LandmarkMarkerEnum::Office, "LandmarkOffice"},
                                            {248.f, LandmarkMarkerEnum::Billboard, "LandmarkBillboard"},
                                            {352.f, LandmarkMarkerEnum::TrainStation, "LandmarkTrain"}}) {
        look(x, name);
        Open(landmark);
        SavePicture(name);
        LandmarksIconMarkerManager::Instance()->CloseIconMarkerBubbles();
    }
    for (const auto& [landmark, view] : {std::pair{LandmarkMarkerEnum::Mall, View::MallView},
                                         {LandmarkMarkerEnum::Casino, View::CasinoView},
                                         {LandmarkMarkerEnum::Heliport, View::HeliportView},
                                         {LandmarkMarkerEnum::TradingFair, View::TradingFairView}}) {
        Open(landmark);
        EXPECT_TRUE(ViewManager::Instance().IsActiveView(view)) << static_cast<int>(landmark);
        SavePicture("Landmark" + std::to_string(static_cast<int>(landmark)));
        Host().PressBack();
        Pass(1);
    }
}

TEST_F(LandmarksTest, SellFetchAndRaffleCards) {
    OpenPark(true);
    Account::Instance()->playerLevel = 20;
    Wallet& wallet = *Wallet::Instance();
    wallet.AddCurrencyOfType(CurrencyTypeEnum::Heart, 100);
    wallet.AddCurrencyOfType(CurrencyTypeEnum::Coin, 100000);

    Mall& mall = Landmarks().GetMall();
    mall.Refresh();
    const auto bought = mall.GetCard(0);
    ASSERT_TRUE(bought);
    const int32_t cost = mall.GetCost(0);
    const uint64_t coins = wallet.GetSoftCurrency();
    EXPECT_TRUE(mall.Purchase(0));
    EXPECT_TRUE(bought->IsCardOwned());
    EXPECT_EQ(wallet.GetSoftCurrency(), coins - static_cast<uint64_t>(cost));
    EXPECT_GT(mall.GetCost(0), cost);

    Heliport& heliport = Landmarks().GetHeliport();
    const auto ordered = CardDatabase::GetCardByIdentificationName("Flat_MerryGoRound");
    const int32_t before = ordered->ownedCard ? ordered->ownedCard->amount : 0;
    ASSERT_TRUE(heliport.SendHelicopter(ordered));
    Open(LandmarkMarkerEnum::Heliport);
    SavePicture("HeliportFlight");
    EXPECT_TRUE(heliport.SpeedUpTime());
    while (heliport.CurrentState() == HeliportViewState::InProgress) Pass(600);
    SavePicture("HeliportClaim");
    heliport.ClaimCard();
    EXPECT_GT(ordered->ownedCard->amount, before);
    EXPECT_EQ(heliport.CurrentState(), HeliportViewState::ReadyToUse);

    CasinoWheel& wheel = Landmarks().GetCasinoWheel();
    wheel.GenerateWheel();
    EXPECT_TRUE(wheel.CostsHearts() && wheel.CanSpin());
    const size_t won = wheel.GetRandomReward();
    EXPECT_TRUE(wheel.Slots()[won].isUsed && !wheel.CostsHearts());
    Pass(3);
    Reopen();
    EXPECT_EQ(Landmarks().GetCasinoWheel().NumberSlotsUsed(), 1);
    EXPECT_EQ(Landmarks().GetMall().GetCard(0)->identificationName, bought->identificationName);
}

}  // namespace
}  // namespace Kelvane::Orvo

// Each kind of missions is drawn, done by what a player does, and claimed on the missions' screen.
#include <algorithm>
#include <functional>

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/AI/PeepThoughtBubbleComponent.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Packs/CardPackOpeningUtilities.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/HUD/ThoughtBubblesView.h"
#include "game/Missions/MissionManager.h"
#include "game/Missions/MissionView.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/CasinoView.h"
#include "game/Park/Landmarks/Heliport.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/Mall.h"
#include "game/Park/Landmarks/TradingFairTradePopupView.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/Player/Account.h"
#include "game/Player/LevelUpView.h"
#include "game/Player/Wallet.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

class MissionKindsTest : public HUDTest {
protected:
    using Act = std::function<void()>;

    void OpenParkOfLevel(int32_t level) {
        OpenBusyPark();
        Account::Instance()->playerLevel = level;
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 50'000'000);
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Heart, 2000);
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 2000);
        for (const auto& card : CardInventory::Instance()->Cards()) card->amount = 300;
        Pass(10);
    }

    // As the game chooses them, until it is there.
    static std::shared_ptr<Mission> Draw(const std::string& name) {
        for (int i = 0; i < 60; ++i) {
            for (const auto& mission : MissionManager::Instance()->Missions())
                if (mission && mission->IsOpen() && mission->Row().missionId.starts_with(name + "_")) return mission;
            MissionManager::Instance()->RegenerateMissions();
        }
        return nullptr;
    }
    void Play(const std::string& name, const Act& act, int times = 40) {
        SCOPED_TRACE(name);
        const auto mission = Draw(name);
        if (!mission) return (void)(ADD_FAILURE() << "it is never drawn");
        for (int i = 0; i < times && mission->IsOpen(); ++i) {
            act();
            Pass(0.3);
        }
        EXPECT_TRUE(mission->IsClaimable()) << mission->GetDisplayName() << ": " << mission->GetProgressText();
        if (mission->IsClaimable()) Claim(*mission);
    }
    void Claim(const Mission& mission) {
        ClearScreen();
        MissionView::Open();
        Pass(0.5);
        for (int i = 0; i < 3 && mission.IsClaimable(); ++i) TapElement(View::MissionView, "claimButton");
        EXPECT_EQ(mission.State(), MissionState::Closed);
        ClearScreen();
    }
    void ClearScreen() {  // the ceremonies of packs are for other tests
        for (int i = 0; i < 20 && (IsOpen(View::CeremonyView) || IsOpen(View::MissionView) || IsOpen(View::LevelUpView) || i == 0); ++i) {
            CardCeremonies::Instance().Clear();
            MissionView::CloseIfOpen();
            if (IsOpen(View::CeremonyView)) Host().Tap({640, 640});
            if (IsOpen(View::LevelUpView)) TapElement(View::LevelUpView, "go");
            PlayScript();
        }
    }

    // ---- What the player does
    static void EmptyTills() {
        for (const auto& entity : Park::Instance()->GetAllCollectableEntities())
            if (auto* const till = entity->GetBrick<CollectableBrick>()) till->CollectCash(true);
    }
    void Earn() {
        Host().Sleep(600);
        Pass(0.2);
        EmptyTills();
    }
    static void Upgrade(const std::function<bool(const BaseCardData&)>& isWanted) {
        const auto cards = CardInventory::Instance()->Cards();
        for (const auto& card : cards)
            if (isWanted(*card->entityData) && card->TryUpgradeCard()) return;
    }
    static void UpgradeType(CardTypeEnum type) {
        Upgrade([type](const BaseCardData& card) { return card.cardType == type; });
    }
    void BuildOne(const std::string& card) {
        for (Point tile{4, 24}; tile.y < 44; tile = tile.x < 56 ? Point{tile.x + 4, tile.y} : Point{4, tile.y + 4})
            if (World::Instance()->CanEntityBePlaced({4, 4}, tile)) {
                LookAt(tile);
                return BuildAt(card, tile);
            }
    }
    void ReadThought() {
        Pass(0.5);
        const auto* const thoughts = ViewManager::Instance().GetActiveView<BaseView>(View::ThoughtBubblesView);
        if (auto* const one = thoughts ? thoughts->Host().GetBelow<PeepThoughtBubbleComponent>() : nullptr) one->OnIconTapped();
    }
};

TEST_F(MissionKindsTest, OfMoneyAndGuests) {
    OpenParkOfLevel(12);
    Play("CollectBuilding", [&] { Earn(); });
    Play("GatherCoins", [&] { Earn(); }, 100);
    Play("SpendCoins", [&] { Upgrade([](const BaseCardData&) { return true; }); }, 100);
    Play("Tap", [&] { ReadThought(); }, 60);
    Play("GatherHearts", [&] { ReadThought(); }, 600);
    for (const auto& ride : Park::Instance()->GetAllRides()) ride->GetBrick<BreakableBrick>()->BreakRide(true);
    Play("FixRide", [&] {
        for (const auto& ride : Park::Instance()->GetAllRides()) ride->GetBrick<BreakableBrick>()->Repair();
    });
}

TEST_F(MissionKindsTest, OfCards) {
    OpenParkOfLevel(12);
    Play("Upgrade", [] { Upgrade([](const BaseCardData&) { return true; }); });
    Play("UpgradeCommon", [] { Upgrade([](const BaseCardData& card) { return card.cardRarity == CardRarityEnum::Common; }); });
    Play("UpgradeRide", [] { UpgradeType(CardTypeEnum::FlatRide); });
    Play("UpgradeResto", [] { UpgradeType(CardTypeEnum::Resto); });
    Play("UpgradeShop", [] { UpgradeType(CardTypeEnum::Shop); });
    const auto openPack = [] { CardPackOpeningUtilities::OpenCardPackWithCeremony("CardPack_02"); };
    for (const char* const name : {"OpenPack", "AcquireCard", "AcquireRide", "AcquireResto"}) Play(name, openPack);
    Play("PlayerLevel", [] { Upgrade([](const BaseCardData&) { return true; }); }, 200);
}

TEST_F(MissionKindsTest, OfBuildings) {
    OpenParkOfLevel(12);
    Play("Place", [&] { BuildOne("Flat_MerryGoRound"); });
    Play("PlaceFlatRide", [&] { BuildOne("Flat_MerryGoRound"); });
    Play("PlaceShop", [&] { BuildOne("Shop_BalloonBunch"); });
    Play("PlaceProp", [&] { BuildOne("Prop_OakTree"); });
    Play("ItemPlaced", [&] { BuildOne("Prop_OakTree"); });
    Play("Expand", [] {
        for (const auto& land : ParkExpansionManager::Instance()->GetParkExpansions())
            if (land && land->IsLocked() && land->IsPurchasable())
                return ParkExpansionManager::Instance()->BuyParkExpansion(*land, CurrencyTypeEnum::Coin);
    });
}

TEST_F(MissionKindsTest, OfLandmarks) {
    OpenParkOfLevel(20);
    LandmarksManager& landmarks = *LandmarksManager::Instance();
    MarketingCampaignsManager& campaigns = *MarketingCampaignsManager::Instance();
    Play("PeepTrain", [&] { campaigns.StartTrainStationCampaign(); });
    Play("Marketing", [&] { campaigns.StartMarketingCampaign(MarketingCampaignState::Paid); });
    Play("Mall", [&] {
        for (int32_t slot = 0; slot < Mall::SLOT_COUNT; ++slot) landmarks.GetMall().Purchase(slot);
    });
    Play("Helicopter", [&] { landmarks.GetHeliport().SendHelicopter(CardDatabase::GetCardByIdentificationName("Flat_MerryGoRound")); });
    Play("HireParkExpert", [&] {
        for (const ExpertIdEnum id : {ExpertIdEnum::Ride, ExpertIdEnum::Shop}) {
            ExpertsManager::Instance()->GetExpertFromId(id)->ExpertCard->EnsureCardOwnership();
            if (ExpertsManager::Instance()->TryToHire(id)) return;
        }
    });
    Play("Casino", [&] {
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CasinoView});
        Pass(1);
        TapElement(View::CasinoView, "spinButton");
        Pass(10);
        ClearScreen();
    });
}

}  // namespace
}  // namespace Kelvane::Orvo

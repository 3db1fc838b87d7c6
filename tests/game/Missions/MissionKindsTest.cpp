// Each kind of missions is drawn, done by what a player does, and claimed on the missions' screen.
#include <algorithm>
#include <functional>
#include <set>

#include "engine/records/EnumMember.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/AI/PeepThoughtBubbleComponent.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/HUD/ThoughtBubblesView.h"
#include "game/MiniGames/MiniGamesSelectionView.h"
#include "game/Missions/MissionManager.h"
#include "game/Missions/MissionTables.h"
#include "game/Missions/MissionView.h"
#include "game/Missions/ObjectiveTargets.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/CasinoView.h"
#include "game/Park/Landmarks/Heliport.h"
#include "game/Park/Landmarks/LandmarkIconMarker.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/Mall.h"
#include "game/Park/Landmarks/TradingFairTradePopupView.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Player/Settings/RateTheAppPopupView.h"
#include "game/Player/Wallet.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Views/SendaGiftDialogView.h"
#include "game/Social/Views/SocialFriendData.h"
#include "game/Social/Views/SocialView.h"
#include "game/Social/Views/SocialViewButton.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/MiniGames/MiniGamesTest.h"
#include "tests/game/Park/PretendPlayer.h"
#include "tests/game/Social/SocialTest.h"

namespace Kelvane::Orvo {

// A kind as a feature brings it along: nothing else has heard of it.
ENUM_MEMBER(ObjectiveEnum, WaveAtGuests, 201)
static const bool waving = ObjectiveKind::Add(WaveAtGuests, {.draw = &ObjectiveTargets::DrawInRange});

namespace {

// As the game chooses them, until it is there.
std::shared_ptr<Mission> Draw(const std::string& name) {
    // Up to 60 sets of missions are drawn; if the wanted one is in none of them, the result is
    // null. It is a free function because two fixtures below use it.
    for (int i = 0; i < 60; ++i) {
        // Begun anew for each set: the same text may come back in a later set, but not twice in
        // one, where insert would report that it was there already.
        std::set<std::string> texts;
        for (const auto& mission : MissionManager::Instance()->Missions())
            EXPECT_TRUE(!mission || texts.insert(mission->GetDisplayName()).second) << mission->GetDisplayName() << " twice";
        // The underscore keeps longer names out: "Upgrade" finds Upgrade_1 but not UpgradeShop_1.
        // Empty places and missions that are no longer open are passed over.
        for (const auto& mission : MissionManager::Instance()->Missions())
            if (mission && mission->IsOpen() && mission->Row().missionId.starts_with(name + "_")) return mission;
        MissionManager::Instance()->RegenerateMissions();
    }
    return nullptr;
}

// Each test opens a park and calls Play for its kinds one after another. Play draws a mission,
// repeats an act until it is done, and claims it on the screen. The acts under the line further
// down are what a player might do, and most of them do a single thing per call and nothing when
// there is nothing to do.
class MissionKindsTest : public SocialTest {
protected:
    using Act = std::function<void()>;
    // Ten frames a second are enough here and keep the long waits short: Pass(10) takes about 100
    // of them.
    MissionKindsTest() { secondsAFrame = 0.1; }

    // Tests that must not start rich pass fewer coins; hearts and tickets are the same for all of
    // them.
    void OpenParkOfLevel(int32_t level, uint64_t coins = 50'000'000) {
        OpenBusyPark();
        Account::Instance()->playerLevel = level;
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, coins);
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Heart, 2000);
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 2000);
        // Enough copies that upgrades are held back by coins or level rather than by a lack of
        // cards.
        for (const auto& card : CardInventory::Instance()->Cards()) card->amount = 300;
        Pass(10);
    }

    void Play(const std::string& name, const Act& act, int times = 40) {
        SCOPED_TRACE(name);
        const auto mission = Draw(name);
        // Not fatal, so the other kinds of the same test are still played; the cast is there
        // because Play returns nothing.
        if (!mission) return (void)(ADD_FAILURE() << "it is never drawn");
        // The number of times only bounds the loop, which ends with the act that completes the
        // mission. Kinds that need many small steps are given more.
        for (int i = 0; i < times && mission->IsOpen(); ++i) {
            act();
            Pass(0.3);
        }
        EXPECT_TRUE(mission->IsClaimable()) << mission->GetDisplayName() << ": " << mission->GetProgressText();
        // A mission that was not completed has failed above and would only fail again here.
        if (mission->IsClaimable()) Claim(*mission);
    }
    void Claim(const Mission& mission) {
        for (int i = 0; i < 5 && mission.IsClaimable(); ++i) {  // a new level's feast may come first, and others may be claimed before it
            ClearScreen();
            MissionView::Open();
            Pass(0.5);
            if (IsShown(View::MissionView, "claimButton")) TapElement(View::MissionView, "claimButton");
        }
        // Closed is what a mission becomes when its reward was taken, so this also fails when five
        // rounds did not get as far as its button.
        EXPECT_EQ(mission.State(), MissionState::Closed);
        ClearScreen();
    }
    // Packs, new levels and whatever else comes then are for other tests.
    void ClearScreen() {
        MissionView::CloseIfOpen();
        CardCeremonies::Instance().Clear();
        Pass(0.3);
        PassCelebrations();
        ModalPanelsManager::Instance()->CloseDisplay(View::RateTheAppPopupView);  // it asks after a new level
        MissionView::CloseIfOpen();
        Pass(0.3);
    }

    // ---- What the player does
    static void EmptyTills() {
        // Not everything that can be collected from need have this brick, so those without it are
        // skipped.
        for (const auto& entity : Park::Instance()->GetAllCollectableEntities())
            if (auto* const till = entity->GetBrick<CollectableBrick>()) till->CollectCash(true);
    }
    void Earn() {
        // Ten minutes asleep give the tills something to hold before they are emptied.
        Host().Sleep(600);
        Pass(0.2);
        EmptyTills();
    }
    // Upgrades one card at most: the first that is wanted and for which the upgrade succeeds. With
    // none left it does nothing, and the loop in Play runs out.
    static void Upgrade(const std::function<bool(const BaseCardData&)>& isWanted) {
        const auto cards = CardInventory::Instance()->Cards();
        for (const auto& card : cards)
            if (isWanted(*card->entityData) && card->TryUpgradeCard()) return;
    }
    static void UpgradeType(CardTypeEnum type) {
        Upgrade([type](const BaseCardData& card) { return card.cardType == type; });
    }
    // Buys one piece of land per call, the first that is still locked and may be bought, and pays
    // with coins.
    static void BuyLand() {
        for (const auto& land : ParkExpansionManager::Instance()->GetParkExpansions())
            if (land && land->IsLocked() && land->IsPurchasable())
                return ParkExpansionManager::Instance()->BuyParkExpansion(*land, CurrencyTypeEnum::Coin);
    }
    // Any that the player may still have and pays for, on land that is bought for it where there is no room.
    void BuildOne(CardTypeEnum type) {
        // What can be placed for nothing is left out, since the missions do not count it.
        const auto counts = [type](const BaseCardData& card) { return card.cardType == type && card.GetPlacingCost(false) > 0; };
        std::shared_ptr<const BaseCardData> card;
        const auto mayStand = [](const OwnedCard& owned) {
            // A limit of 0 or less means none. With a limit of 3, two standing leave room for one
            // more, three do not.
            const int32_t most = owned.GetPlacingLimitations()[0];
            return most <= 0 || most > owned.GetPlacingNumber();
        };
        // Runs through to the end, so the last card that fits is taken, not the first.
        for (const auto& owned : CardInventory::Instance()->Cards())
            if (counts(*owned->entityData) && mayStand(*owned)) card = owned->entityData;
        if (!card) {  // better ones may stand more often
            Upgrade(counts);
            // Nothing is built this time. The upgrade may have raised the limit, and the next call
            // looks again.
            return ClearScreen();
        }
        const World& world = *World::Instance();
        const Point size = dynamic_cast<const BaseParkEntityData&>(*card).GetSize();
        // Asked for the first tile and for the one just past the opposite corner, so that the
        // building does not reach over into land that is not the player's.
        const auto isMine = [&](Point tile) { return world.GetBlock(tile)->IsUserEditable(); };
        // Keeps 8 tiles from the far edges, because the tile at the end is looked up as well: with
        // a size of up to 8 it still lies in the world.
        for (int32_t y = 2; y < world.Size().y - 8; ++y)
            for (int32_t x = 2; x < world.Size().x - 8; ++x)
                if (const Point tile{x, y}, end = tile + size; isMine(tile) && isMine(end) && world.CanEntityBePlaced(size, tile)) {
                    // The middle of the place comes into view first; for a size of 3 by 3 at {10,
                    // 10} that is {11, 11}.
                    LookAt({x + size.x / 2, y + size.y / 2});
                    Build(card->identificationName);
                    // Only the confirmation makes it a building that counts.
                    return Press("confirmButton");
                }
        // No room anywhere: the land is bought now, and the next call can build on it.
        BuyLand();
    }
    void PaintOne() {
        const auto buildings = Park::Instance()->GetAllCollectableEntities();
        // Whatever has no main color yet, so that repeated calls paint one building after the
        // other.
        const auto unpainted = std::ranges::find_if(buildings, [](const auto& one) { return one->colors.mainColorCardId.empty(); });
        if (unpainted == buildings.end()) return;
        ColorSelectionHUDView::Open(**unpainted);
        Pass(2);
        // The first color of the catalogue; the player has to own it, which the test sees to
        // before.
        TapCard(View::ColorVariationSelectionHUDView, CardDatabase::Catalogue().colorDatabase[0]->identificationName);
        TapElement(View::ColorVariationSelectionHUDView, "doneButton");
        Pass(1);
    }
    // One minute of a park that is looked after: the pretend player acts, one card is upgraded,
    // and what that brings up is cleared away before the guests get their time.
    void GrowWith(PretendPlayer& player) {
        player.Look();
        Upgrade([](const BaseCardData&) { return true; });
        ClearScreen();
        Host().Sleep(60);
        Pass(0.7);
    }
    void ReadThoughts() {
        Pass(0.5);
        // The view need not be open, and then there is nothing to read.
        if (const auto* const thoughts = ViewManager::Instance().GetActiveView<BaseView>(View::ThoughtBubblesView))
            for (auto* const one : thoughts->Host().GetAllBelow<PeepThoughtBubbleComponent>()) one->OnIconTapped();
    }
};

TEST_F(MissionKindsTest, OfThoughts) {
    OpenParkOfLevel(12);
    // One thought brings little, so this kind and the next get far more rounds than the usual 40.
    Play(
        "Tap", [&] { ReadThoughts(); }, 200);
    Play(
        "GatherHearts", [&] { ReadThoughts(); }, 1500);
}

TEST_F(MissionKindsTest, OfMoneyAndRepairs) {
    OpenParkOfLevel(12);
    Play("CollectBuilding", [&] { Earn(); });
    Play(
        "GatherCoins", [&] { Earn(); }, 100);
    // Upgrades are the simplest way to spend, as they need no room in the park.
    Play(
        "SpendCoins", [&] { Upgrade([](const BaseCardData&) { return true; }); }, 100);
    // Broken before the mission is drawn, as there must be something to repair. One act then
    // repairs them all.
    for (const auto& ride : Park::Instance()->GetAllRides()) ride->GetBrick<BreakableBrick>()->BreakRide(true);
    Play("FixRide", [&] {
        for (const auto& ride : Park::Instance()->GetAllRides()) ride->GetBrick<BreakableBrick>()->Repair();
    });
}

TEST_F(MissionKindsTest, OfCards) {
    OpenParkOfLevel(12);
    // First what there are few cards for.
    Play("UpgradeResto", [] { UpgradeType(CardTypeEnum::Resto); });
    Play("UpgradeShop", [] { UpgradeType(CardTypeEnum::Shop); });
    Play("UpgradeRide", [] { UpgradeType(CardTypeEnum::FlatRide); });
    Play("UpgradeCommon", [] { Upgrade([](const BaseCardData& card) { return card.cardRarity == CardRarityEnum::Common; }); });
    // Any card will do here, so this comes after the narrower kinds, which would find fewer cards
    // left.
    Play("Upgrade", [] { Upgrade([](const BaseCardData&) { return true; }); });
    const auto openPack = [] { Reward{.cardPacks = {"CardPack_02", "CardPack_03"}}.Give(RewardOrigin::Purchase); };
    // The four kinds share one act, since packs bring both the opening and the new cards.
    for (const char* const name : {"OpenPack", "AcquireCard", "AcquireRide", "AcquireResto"}) Play(name, openPack, 100);
    // The level is not set by hand but rises by upgrading cards.
    Play(
        "PlayerLevel", [] { Upgrade([](const BaseCardData&) { return true; }); }, 200);
}

TEST_F(MissionKindsTest, OfBuildings) {
    OpenParkOfLevel(12);
    // Free buildings don't count, and the busy park's only restaurants are free.
    const auto place = std::make_shared<MissionTable>();
    place->objective = ObjectiveEnum::Place;
    // Equal bounds leave nothing to chance but the target, which is what is looked at here.
    place->minObjective1 = place->maxObjective1 = 1;
    // The target is drawn at random, so one try would say little. For each one the player must own
    // a matching card that costs something.
    for (int i = 0; i < 40; ++i) {
        const std::string wanted = Mission::Make(place)->GetObjective().param;
        EXPECT_TRUE(std::ranges::any_of(CardInventory::Instance()->Cards(), [&](const auto& owned) {
            return ObjectiveTargets::Matches(*owned->entityData, wanted) && owned->entityData->GetPlacingCost(false) > 0;
        })) << wanted;
    }
    // What is to be placed may be of any of these types, so an act builds one of each.
    Play("Place", [&] {
        for (const CardTypeEnum type : {CardTypeEnum::FlatRide, CardTypeEnum::Shop, CardTypeEnum::Resto}) BuildOne(type);
    });
    Play("PlaceFlatRide", [&] { BuildOne(CardTypeEnum::FlatRide); });
    Play("PlaceShop", [&] { BuildOne(CardTypeEnum::Shop); });
    // Props are asked for in larger numbers.
    Play(
        "PlaceProp", [&] { BuildOne(CardTypeEnum::Prop); }, 100);
    Play("ItemPlaced", [&] {
        for (const CardTypeEnum type : {CardTypeEnum::Prop, CardTypeEnum::Shop, CardTypeEnum::FlatRide}) BuildOne(type);
    });
    Play("Expand", &BuyLand);
}

TEST_F(MissionKindsTest, OfTheParksWorth) {
    OpenParkOfLevel(12);
    // Both new buildings and better cards raise the value, so an act does both.
    Play("ParkValue", [&] {
        for (const CardTypeEnum type : {CardTypeEnum::FlatRide, CardTypeEnum::Shop, CardTypeEnum::Prop}) BuildOne(type);
        Upgrade([](const BaseCardData&) { return true; });
        ClearScreen();
    });
}

// How many guests there are, and how they like it.
TEST_F(MissionKindsTest, OfGuests) {
    OpenParkOfLevel(12, 100'000);  // who is rich is asked for more
    // The pretend player decides what is built; GrowWith adds the upgrades and the time for guests
    // to come.
    PretendPlayer player(PretendPlayer::Habit::Greedy);
    Play(
        "PeepCount", [&] { GrowWith(player); }, 80);
}

TEST_F(MissionKindsTest, OfTheWholePark) {
    OpenParkOfLevel(12, 0);
    PretendPlayer player(PretendPlayer::Habit::Decorator);
    for (const char* const name : {"PeepSatisfaction", "DecorationValue"}) {
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 100'000);  // without money to spend they ask for nothing
        Play(
            name, [&] { GrowWith(player); }, 80);
    }

    // Dear means four times the present price, not four times the default, so a second call would
    // make it sixteen. The simulation is started again and given time, because the guests judge by
    // the new prices only then.
    const auto priceAll = [&](bool isDear) {
        for (const auto& entity : Park::Instance()->GetAllCollectableEntities())
            if (auto* const till = entity->GetBrick<CollectableBrick>())
                isDear ? till->SetCurrentPrice(4 * till->CurrentPrice()) : till->ResetPriceToDefault();
        SimulationManager::Instance()->StartSimulation();
        Pass(4);
    };
    // Comes before the draw: the mission begins with unhappy guests, and going back to the default
    // prices is what improves it.
    priceAll(true);
    Play(
        "BuildingSatisfaction", [&] { priceAll(false); }, 4);
}

TEST_F(MissionKindsTest, OfLandmarks) {
    OpenParkOfLevel(30);
    LandmarksManager& landmarks = *LandmarksManager::Instance();
    MarketingCampaignsManager& campaigns = *MarketingCampaignsManager::Instance();
    Play("PeepTrain", [&] { campaigns.StartTrainStationCampaign(); });
    Play("Marketing", [&] { campaigns.StartMarketingCampaign(MarketingCampaignState::Paid); });
    // Buys from all slots in one act.
    Play("Mall", [&] {
        for (int32_t slot = 0; slot < Mall::SLOT_COUNT; ++slot) landmarks.GetMall().Purchase(slot);
    });
    Play("Helicopter", [&] { landmarks.GetHeliport().SendHelicopter(CardDatabase::GetCardByIdentificationName("Flat_MerryGoRound")); });
    // Only experts whose cards are owned can be hired, so the cards come first.
    for (const Expert& expert : ExpertsManager::Instance()->Experts()) expert.ExpertCard->EnsureCardOwnership();
    Play("HireParkExpert", [&] {
        // Hires one at most; the second is tried only when the first cannot be hired.
        for (const ExpertIdEnum id : {ExpertIdEnum::Ride, ExpertIdEnum::Shop})
            if (ExpertsManager::Instance()->TryToHire(id)) return;
    });
    Play(
        "Office",
        [&] {
            // Each round starts with tills that have just been filled, so that there is money for
            // the office to collect.
            EmptyTills();
            for (const auto& entity : Park::Instance()->GetAllCollectableEntities()) entity->GetBrick<CollectableBrick>()->FillCash();
            Pass(2);
            const engine::Vector3 place = landmarks.GetIconPosition(LandmarkMarkerEnum::Office);
            // The marker is tapped on the screen, so the camera has to bring its place into view
            // and be given time to get there.
            CameraUtils::GetParkCamera()->SetDestinationPosition({place.x, place.z});
            Pass(3);
            LandmarkIconMarker* const marker = LandmarksIconMarkerManager::Instance()->GetLandmarkIconMarker(LandmarkMarkerEnum::Office);
            // The first tap opens the marker, and only then can the button below be found and
            // tapped. PlayScript lets each touch finish before the next step.
            Host().Tap(marker->Rect()->WorldRect().Center());
            PlayScript();
            Pass(1);
            for (const engine::RectTransform* const part : marker->Host().GetAllBelow<engine::RectTransform>())
                if (part->Host().Name() == "collectButton") Host().Tap(part->WorldRect().Center());
            PlayScript();
            // The collecting takes some seconds, and only then does the mission count.
            Pass(6);
        },
        4);
    // One trade serves two kinds: it counts as a trade, and it is paid for with hearts.
    const auto trade = [&] {
        ModalPanelsManager::Instance()->RequestImmediateDisplay(
            {.viewID = View::TradingFairTradePopupView, .viewParameters = CardDatabase::GetCardByIdentificationName("Flat_MerryGoRound")});
        Pass(1);
        TapElement(View::TradingFairTradePopupView, "tradeButton");
        ClearScreen();
    };
    Play("TradingFair", trade);
    Play("SpendHearts", trade);
    // PaintOne takes a color from the catalogue without asking whether the player has it.
    for (const auto& color : CardDatabase::Catalogue().colorDatabase) color->EnsureCardOwnership();
    Play(
        "Color", [&] { PaintOne(); }, 8);
    Play("Casino", [&] {
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CasinoView});
        Pass(1);
        TapElement(View::CasinoView, "spinButton");
        // The wheel has to come to rest before the screen is cleared.
        Pass(10);
        ClearScreen();
    });
}

TEST_F(MissionKindsTest, OfFriends) {
    // Named in full, because the method of the same name in this fixture hides it.
    SocialTest::OpenParkOfLevel(12);
    CardInventory::Instance()->GivePhotoBoothCard(false);  // else it comes with the first friend
    for (const char* const name : {"Ada Sprocket", "Ben Marble", "Cleo Whistle"}) Befriend(Meet(name, 20, 900'000));
    Friends::Instance()->Refresh();
    Pass(2);
    // Each act sends to another friend: three acts for the three friends above.
    size_t next = 0;
    Play(
        "Send",
        [&] {
            TapHudButton<SocialViewButton>();
            Pass(3);
            // Leaves only this act; the next one tries again.
            ASSERT_TRUE(IsOpen(View::SocialView));
            // Looked up anew each time, as the view was closed after the act before.
            const auto friends = ViewManager::Instance().GetActiveView<BaseView>(View::SocialView)->Host().GetAllBelow<SocialFriendData>();
            TapObject(friends.at(next++)->Host());
            Pass(2);
            TapElement(View::SendaGiftDialogView, "sendButton");
            Pass(2);
            TapElement(View::SocialView, "closeButton");
            Pass(1);
        },
        3);
}

class MiniGameMissionTest : public MiniGamesTest {};

TEST_F(MiniGameMissionTest, CountsWhatIsPlayed) {
    OpenWithStreet();
    // Draw gives up after its 60 sets, which is what is wanted here.
    EXPECT_FALSE(Draw("CompleteMiniGame")) << "there is nothing to play";
    // Beside the street at x 32, so that guests and the game can use it.
    ParkBuilder::Place("Flat_WackAMole", {33, 9});
    Pass(2);
    const auto mission = Draw("CompleteMiniGame");
    ASSERT_TRUE(mission);
    const auto wanted = static_cast<int>(mission->GetObjective().objective1);
    for (int i = 0; i < wanted; ++i) {
        // Checked before each round, so that a mission that counts one game twice is noticed.
        ASSERT_TRUE(mission->IsOpen());
        MiniGamesManager::OpenSelection(MiniGameTypeEnum::WhackAMole);
        Pass(1);
        PressPlay(MiniGameTypeEnum::WhackAMole);
        // Even a poor game counts, as the mission asks only that it be played to the end.
        PlayToTheEnd(MiniGameTypeEnum::WhackAMole, MiniGameHand::Poor);
        TapResult();
        // The next round opens the choice again, so it must not stand there already.
        ViewManager::Instance().GetActiveView<BaseView>(View::MinigamesSelectionView)->Close();
        Pass(1);
    }
    EXPECT_TRUE(mission->IsClaimable()) << mission->GetProgressText();
}

TEST_F(MissionKindsTest, NewOnesEnterThemselves) {
    OpenPark();
    // 201 is the number given to WaveAtGuests above, and equal bounds make it exactly two waves.
    const auto rows = engine::ReadRecords<MissionTable>(R"({"missionId":"Wave_1","objective":201,"minObjective1":2,"maxObjective1":2})");
    ASSERT_TRUE(rows);
    const auto mission = Mission::Make(std::make_shared<MissionTable>(rows->front()));
    ASSERT_TRUE(mission);
    mission->Start();
    // The kind itself is the event, and each one sent counts as a wave.
    EventSystem::Dispatch<WaveAtGuests>();
    EXPECT_EQ(mission->GetProgressText(), "1 / 2");
    EventSystem::Dispatch<WaveAtGuests>();
    EXPECT_TRUE(mission->IsClaimable());
}

}  // namespace
}  // namespace Kelvane::Orvo

/*
 * Plays the landmarks as a player meets them: go to the building, tap its marker, then use the
 * screen or bubble that opens. OpenRichPark brings the wallet up to known amounts, and the tests
 * work out what should be left from HEARTS, TICKETS and the rules in LandmarkDatabase. Where
 * something has to last, the park is reopened and the landmark is asked again. A bubble can be
 * touched once TouchMarker has opened it, so that call comes first.
 */
#include <functional>

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/AI/PeepTrainStationComponent.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Corporations/Mall/CorpMallView.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/ThoughtBubblesView.h"
#include "game/L10N/Localization.h"
#include "game/MiniGames/MiniGamesSelectionView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/Billboard.h"
#include "game/Park/Landmarks/CasinoView.h"
#include "game/Park/Landmarks/CasinoWheel.h"
#include "game/Park/Landmarks/FireworkShowView.h"
#include "game/Park/Landmarks/FireworksShow.h"
#include "game/Park/Landmarks/Heliport.h"
#include "game/Park/Landmarks/HeliportView.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarkErrorUtils.h"
#include "game/Park/Landmarks/LandmarkIconMarker.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/Mall.h"
#include "game/Park/Landmarks/MallView.h"
#include "game/Park/Landmarks/Office.h"
#include "game/Park/Landmarks/TradingFairTradePopupView.h"
#include "game/Park/Landmarks/TradingFairView.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "services/Ads/RewardedVideos.h"
#include "tests/game/GameDatabase/ChangedTables.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char* RIDE = "Flat_MerryGoRound";

// A player of some weeks, who goes to a landmark and touches its marker.
class LandmarksTest : public ChangedTables<HUDTest> {
protected:
    // The tests expect exact balances such as HEARTS minus a price. That holds as long as the
    // opened park has no more than this of its own and nothing else pays out meanwhile.
    static constexpr uint64_t HEARTS = 500, TICKETS = 200;
    // Has to be set before the park is opened, because PrepareServices hands it on to the video
    // service.
    bool hasVideos = true;
    void PrepareServices() override {
        static_cast<services::EmbeddedVideos&>(services::RewardedVideos::Instance()).mood.offline = !hasVideos;
    }
    void OpenRichPark() {
        Open();
        // Setting the level directly tells nobody, so the markers are refreshed by hand to show
        // the landmarks it unlocks.
        Account::Instance()->playerLevel = 30;
        LandmarksIconMarkerManager::Instance()->UpdateAllLandmarkIcons();
        GiveTo(CurrencyTypeEnum::Heart, HEARTS);
        GiveTo(CurrencyTypeEnum::Ticket, TICKETS);
        GiveTo(CurrencyTypeEnum::Coin, 100000);
        Pass(12);  // what is told of done missions lies over markers
    }
    // Tops up to the amount instead of adding it: with 120 hearts and 500 wanted it adds 380, with
    // 600 it adds nothing. The comparison also keeps the unsigned difference from wrapping round.
    static void GiveTo(CurrencyTypeEnum currency, uint64_t amount) {
        Wallet& wallet = *Wallet::Instance();
        if (wallet.GetCurrencyOfType(currency) < amount) wallet.AddCurrencyOfType(currency, amount - wallet.GetCurrencyOfType(currency));
    }
    static uint64_t Hearts() { return Wallet::Instance()->GetHeartCurrency(); }
    static uint64_t Tickets() { return Wallet::Instance()->GetHardCurrency(); }
    static LandmarksManager& Landmarks() { return *LandmarksManager::Instance(); }

    // The park's ground is x and z, so the height of the icon is dropped. The camera travels to
    // its destination, and a marker's place on the screen is of use only once it has arrived.
    void LookAtLandmark(LandmarkMarkerEnum landmark) {
        const engine::Vector3 place = Landmarks().GetIconPosition(landmark);
        CameraUtils::GetParkCamera()->SetDestinationPosition({place.x, place.z});
        Pass(3);
    }
    // The marker's rectangle is read after the camera has come to rest, since it moves on the
    // screen with the building. A failed ASSERT leaves this helper but not the test that called
    // it.
    void TouchMarker(LandmarkMarkerEnum landmark) {
        LookAtLandmark(landmark);
        const LandmarkIconMarker* const marker = LandmarksIconMarkerManager::Instance()->GetLandmarkIconMarker(landmark);
        ASSERT_TRUE(marker && marker->Host().IsActiveInScene());
        Host().Tap(marker->Rect()->WorldRect().Center());
        PlayScript();
        Pass(1);
    }
    // Searches everything below the marker for a part of exactly this name and taps the first one
    // found. A wrong name, or a bubble without that button, fails here and not at some later
    // balance.
    void TouchBubble(LandmarkMarkerEnum landmark, std::string_view button) {
        const LandmarkIconMarker* const marker = LandmarksIconMarkerManager::Instance()->GetLandmarkIconMarker(landmark);
        for (const engine::RectTransform* const part : marker->Host().GetAllBelow<engine::RectTransform>())
            if (part->Host().Name() == button) {
                Host().Tap(part->WorldRect().Center());
                return PlayScript();
            }
        FAIL() << "the bubble has no " << button;
    }
    // Opens the menu at the junior rides without tapping through it, so it finds only cards that
    // are listed there, as RIDE is.
    void TouchCardOfMenu(const std::string& name) {
        ParkEntitySelectionView::OpenAt(CategoryEnum::Attraction, SubCategoryEnum::Ride, FilterEnum::Junior);
        Pass(1);
        TapCard(View::ParkEntitySelectionHUDView, name);
        Pass(1);
    }
    // The card must be owned already, since its ownedCard is followed without a check. The tests
    // call Own first.
    static int32_t Copies() { return CardDatabase::GetCardByIdentificationName(RIDE)->ownedCard->amount; }
};

TEST_F(LandmarksTest, TheMallSellsCards) {
    OpenRichPark();
    TouchMarker(LandmarkMarkerEnum::Mall);
    ASSERT_TRUE(IsOpen(View::MallView));
    Picture("Mall");
    const Mall& mall = Landmarks().GetMall();
    const auto card = mall.GetCard(0);
    // Taken before the purchase, because buying a card raises the price of the next copy in the
    // same slot.
    const auto cost = static_cast<uint64_t>(mall.GetCost(0));
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    TapElement(View::MallView, "cardButtons");
    EXPECT_TRUE(card->IsCardOwned());
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins - cost);
    // The raised price is the measure for the second purchase, which is made on the card's own
    // page and must raise it again.
    const int32_t dearer = mall.GetCost(0);
    EXPECT_GT(dearer, static_cast<int32_t>(cost));
    Picture("MallBought");

    TapElement(View::MallView, "cards");  // it can be bought on its page too
    Pass(1);
    TapElement(View::ParkEntityInfoView, "mallPurchaseCardButton");
    Pass(1);
    Picture("MallCardPage");
    EXPECT_GT(mall.GetCost(0), dearer);
    TapElement(View::ParkEntityInfoView, "closeButton");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::MallView));

    // New cards cost tickets, so the game asks first. The dialog has to be accepted before
    // anything changes.
    TapElement(View::MallView, "rerollButton");
    Pass(1);
    TapElement(View::GameDialogView, "acceptButton");
    EXPECT_LT(Tickets(), TICKETS);
    EXPECT_NE(mall.GetCard(0), card);
    Picture("MallNewCards");
    // Kept as names, because they have to be compared with the cards of the reopened game. The
    // mall is fetched anew there as well.
    std::vector<std::string> offers;
    for (int32_t slot = 0; slot < Mall::SLOT_COUNT; ++slot) offers.push_back(mall.GetCard(slot)->identificationName);
    TapElement(View::MallView, "closeButton");
    EXPECT_FALSE(IsOpen(View::MallView));
    Reopen();
    for (int32_t slot = 0; slot < Mall::SLOT_COUNT; ++slot)
        EXPECT_EQ(Landmarks().GetMall().GetCard(slot)->identificationName, offers[static_cast<size_t>(slot)]);
}

TEST_F(LandmarksTest, AHelicopterBringsCards) {
    OpenRichPark();
    Own(RIDE, 2);
    TouchMarker(LandmarkMarkerEnum::Heliport);
    Picture("Heliport");
    TapElement(View::HeliportView, "choose");
    TouchCardOfMenu(RIDE);
    Picture("HeliportCard");
    TapElement(View::ParkEntityInfoView, "actionButton");
    Pass(1);
    // A copy, so that the rules can still be used after the park has been reopened.
    const HeliportData rules = LandmarkDatabase::GetHeliportData();
    EXPECT_EQ(Landmarks().GetHeliport().CurrentState(), HeliportViewState::InProgress);
    EXPECT_EQ(Hearts(), HEARTS - static_cast<uint64_t>(rules.costCommon));
    Picture("HeliportOrdered");
    // The view may have closed by itself when the order was given. It must be out of the way for
    // the pictures of the helicopter leaving.
    if (IsOpen(View::HeliportView)) TapElement(View::HeliportView, "closeButton");
    for (int i = 0; i < 6; ++i) {
        Pass(1.5);
        Picture("HelicopterLeaves" + std::to_string(i));
    }

    Reopen();
    ASSERT_EQ(Landmarks().GetHeliport().CurrentState(), HeliportViewState::InProgress);
    TouchMarker(LandmarkMarkerEnum::Heliport);
    const uint64_t tickets = Tickets();
    // The time left is noted before the first speed-up. The park is then reopened before it is
    // compared, so the skipped time must have been saved too.
    const engine::TimeSpan left = *Landmarks().GetHeliport().GetHelicopterEndsIn();
    TapElement(View::HeliportView, "speedUpButton");
    Reopen();
    // One minute of slack is left: if a step skips 30 minutes, more than 29 must be gone.
    EXPECT_LT(*Landmarks().GetHeliport().GetHelicopterEndsIn(), left - engine::TimeSpan::FromMinutes(rules.timeSkipped - 1));
    TouchMarker(LandmarkMarkerEnum::Heliport);
    // Starts at 1 for the step already paid before the reopening. Three more taps in the loop make
    // 4, and the tickets must have fallen by 4 times the price of a step.
    int32_t steps = 1;
    for (; Landmarks().GetHeliport().CurrentState() == HeliportViewState::InProgress; ++steps)
        TapElement(View::HeliportView, "speedUpButton");
    EXPECT_EQ(Tickets(), tickets - static_cast<uint64_t>(steps * rules.costToSkip));
    // Whole steps are enough for the whole flight, as some time has gone by on its own. A flight
    // of 90 with steps of 30 needs at most 3.
    EXPECT_LE(steps, rules.fetchTime / rules.timeSkipped);
    Pass(1);
    Picture("HeliportArrived");
    TapElement(View::HeliportView, "closeButton");
    for (int i = 0; i < 6; ++i) {
        Pass(3.5);
        Picture("HelicopterReturns" + std::to_string(i));
    }
    TouchMarker(LandmarkMarkerEnum::Heliport);
    // Counted just before the claim, so that the difference is the helicopter's load alone.
    const int32_t before = Copies();
    TapElement(View::HeliportView, "claimButton");
    EXPECT_EQ(Copies(), before + rules.amountOfCommon);
    EXPECT_EQ(Landmarks().GetHeliport().CurrentState(), HeliportViewState::ReadyToUse);
    Pass(3);
    Picture("HeliportClaimed");
}

TEST_F(LandmarksTest, AHelicopterReturnsItsPriceWhereItsCardHasGone) {
    AllowErrors();
    OpenRichPark();
    const uint64_t hearts = Wallet::Instance()->GetHeartCurrency();
    // The order is given directly, without the screens, and for a ride other than RIDE, whose row
    // can then be taken out of the table.
    ASSERT_TRUE(Landmarks().GetHeliport().SendHelicopter(CardDatabase::GetCardByIdentificationName("Flat_Teacups"), true));
    EXPECT_LT(Wallet::Instance()->GetHeartCurrency(), hearts);
    // The card disappears from the published tables while the helicopter is under way. The saved
    // order then names a card the game no longer knows.
    Change("ParkEntityRides", [](Rows& rows) { Remove(rows, "identificationName", "Flat_Teacups"); });
    Publish();
    // A day later the flight is over, so the reopened park finds something to claim.
    hoursLater = 24;
    Reopen();
    // The first claim gives the hearts back. The second must give nothing, which is why the
    // balance is compared exactly.
    for (int claim = 0; claim < 2; ++claim) Landmarks().GetHeliport().ClaimCard();
    EXPECT_EQ(Wallet::Instance()->GetHeartCurrency(), hearts);
}

TEST_F(LandmarksTest, TheFairTradesCards) {
    OpenRichPark();
    const auto rule = LandmarkDatabase::GetTradingFairData(CardRarityEnum::Common);
    // Enough for two trades but not for three: if a trade takes 8, there are 17 copies, two trades
    // take 16, and a third would need 24. The second tap on the plus button must therefore change
    // nothing, and exactly two trades are paid for.
    const int32_t before = Own(RIDE, rule->amountGiven * 2 + 1)->amount;
    TouchMarker(LandmarkMarkerEnum::TradingFair);
    Picture("Fair");
    TapElement(View::TradingFairView, "choose");
    TouchCardOfMenu(RIDE);
    Picture("FairCard");
    TapElement(View::ParkEntityInfoView, "actionButton");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::TradingFairTradePopupView));
    TapElement(View::TradingFairTradePopupView, "plusButton");
    TapElement(View::TradingFairTradePopupView, "plusButton");  // there are no more
    Picture("FairTrade");
    TapElement(View::TradingFairTradePopupView, "tradeButton");
    EXPECT_EQ(Copies(), before - 2 * rule->amountGiven);
    EXPECT_EQ(Hearts(), HEARTS - static_cast<uint64_t>(2 * rule->heartCost));
    Pass(3);
    Picture("FairTraded");
    EXPECT_TRUE(IsOpen(View::CeremonyView));
    PassCelebrations();
    Picture("FairAfter");
}

TEST_F(LandmarksTest, TheFairExplainsEmptySeasonsOfItsMenu) {
    OpenRichPark();
    TouchMarker(LandmarkMarkerEnum::TradingFair);
    TapElement(View::TradingFairView, "choose");
    Pass(1);
    for (const FilterEnum season : {FilterEnum::Xmas, FilterEnum::Medieval, FilterEnum::CNY, FilterEnum::Glimmet}) {
        // The error is raised directly for each season, not by choosing a filter in the menu. All
        // four must lead to the same text.
        LandmarkErrorUtils::DisplayInvalidMenuFilterError(season);
        Pass(0.2);
        const auto* const warning = ViewManager::Instance().GetActiveView<GameWarningMessageView>(View::GameWarningMessageView);
        ASSERT_TRUE(warning);
        EXPECT_EQ(warning->Host().GetBelow<engine::Label>()->GetText(),
                  Localized("view__trading_fair__landmark__error__card_seasonal_outside_season"))
            << engine::ToText(season);
        Pass(4);  // until it has gone: they are shown one at a time
    }
}

TEST_F(LandmarksTest, TheCasinoRafflesPrizes) {
    OpenRichPark();
    TouchMarker(LandmarkMarkerEnum::Casino);
    ASSERT_TRUE(IsOpen(View::CasinoView));
    Picture("Casino");
    const CasinoWheel& wheel = Landmarks().GetCasinoWheel();
    // Read before the spin, because the price changes with it: the next spin no longer costs
    // hearts.
    const auto hearts = static_cast<uint64_t>(wheel.SpinCost());
    TapElement(View::CasinoView, "spinButton");
    // The exact balance is left open and only its limits are checked. With 500 hearts and a price
    // of 20 it must lie from 480 to 500.
    EXPECT_LE(Hearts(), HEARTS);
    EXPECT_GE(Hearts() + hearts, HEARTS);
    EXPECT_EQ(wheel.NumberSlotsUsed(), 1);
    Pass(3);
    Picture("CasinoSpinning");
    Pass(6);
    Picture("CasinoWon");
    PassCelebrations();
    Pass(3);
    Picture("CasinoAfter");
    EXPECT_FALSE(wheel.CostsHearts());
    Reopen();
    // The slot that was won must still count as used after reopening, or the same prize could be
    // won again.
    EXPECT_EQ(Landmarks().GetCasinoWheel().NumberSlotsUsed(), 1);
}

TEST_F(LandmarksTest, TheCountersTellOfAPrizeWhenTheWheelStops) {
    OpenRichPark();
    TouchMarker(LandmarkMarkerEnum::Casino);
    // Joins the text of every label in the coin counter, so the test sees what the player sees and
    // not what the wallet holds.
    const auto coins = [] {
        std::string text;
        for (const auto* const label : FindElement(View::MainHUDView, "softResourcesInfoBar")->GetAllBelow<engine::Label>())
            text += label->GetText() + " ";
        return text;
    };
    int32_t seenPrizes = 0;
    // Prizes are drawn by chance and many are not coins. Up to 40 spins are made until three coin
    // prizes have been seen, and the check after the loop fails if luck did not bring them.
    for (int spins = 0; spins < 40 && seenPrizes < 3; ++spins) {
        Landmarks().GetCasinoWheel().GenerateWheel();  // the first spin of each is paid with hearts
        const std::string before = coins();
        // The wallet is the judge of whether coins were won, while the counter is what is being
        // tested.
        const uint64_t money = Wallet::Instance()->GetSoftCurrency();
        TapElement(View::CasinoView, "spinButton");
        Pass(3);
        // The wheel is still turning here. The counter must not give the prize away, even if the
        // wallet has it already.
        EXPECT_EQ(coins(), before);
        Pass(6);
        PassCelebrations();
        Pass(3);
        // Any other prize leaves the coins as they were and says nothing about the counter.
        if (Wallet::Instance()->GetSoftCurrency() == money) continue;
        EXPECT_NE(coins(), before);
        ++seenPrizes;
    }
    EXPECT_EQ(seenPrizes, 3);
}

TEST_F(LandmarksTest, TheOfficeCollectsEverything) {
    OpenBusyPark();
    Account::Instance()->playerLevel = 30;
    LandmarksIconMarkerManager::Instance()->UpdateAllLandmarkIcons();
    GiveTo(CurrencyTypeEnum::Heart, HEARTS);
    Pass(20);  // the simulation has found out what the rides earn
    // Gives the rides time to gather earnings for the office to collect.
    Host().Sleep(300);
    Pass(2);
    // Both balances are read after the waiting, so that what came in until then does not count as
    // collected.
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency(), hearts = Hearts();
    TouchMarker(LandmarkMarkerEnum::Office);
    Picture("Office");
    TouchBubble(LandmarkMarkerEnum::Office, "collectButton");
    Pass(1);
    Picture("OfficeCurtain");
    Pass(5);
    Picture("OfficeCollected");
    EXPECT_EQ(Hearts(), hearts - static_cast<uint64_t>(LandmarkDatabase::GetOfficeData().heartCost));
    // How much the rides have earned depends on the simulation, so more is all that can be asked.
    // The price in hearts, in contrast, is exact.
    EXPECT_GT(Wallet::Instance()->GetSoftCurrency(), coins);
}

// An advertiser whose videos are watched to their end.
class WatchedVideos final : public RewardVideosManager {
public:
    bool CanPlayVideos() const override { return true; }
    // The reward comes through onSeen, which is called after the wait and before the task reports
    // success. The arguments are taken by value, so they live in the coroutine and are still there
    // when the video ends.
    engine::Task<bool> ShowVideo(RewardVideoType, std::string, engine::Callback<> onSeen) override {
        co_await engine::RealSeconds(seconds);
        onSeen();
        co_return true;
    }
    // How long a video lasts, in real seconds. At 0 the reward is there right after the tap, as
    // VideosPay expects.
    double seconds = 0;
};

TEST_F(LandmarksTest, VideosPay) {
    hasVideos = false;
    OpenRichPark();
    TouchMarker(LandmarkMarkerEnum::Billboard);
    Picture("Billboard");
    TouchBubble(LandmarkMarkerEnum::Billboard, "watchBubble");  // there is none to be seen yet
    // A video that could not be shown must neither pay nor start the rest period, or the player
    // would wait for nothing.
    EXPECT_FALSE(Landmarks().GetBillboard().IsBillboardOnCooldown());
    EXPECT_EQ(Tickets(), TICKETS);
    EXPECT_TRUE(IsOpen(View::GameWarningMessageView)) << "nobody says why";
    Pass(5);

    // Replaces the manager while the park is open, so the same bubble that had no video a moment
    // ago now has one.
    RewardVideosManager::Own(engine::Make<WatchedVideos>());
    TouchBubble(LandmarkMarkerEnum::Billboard, "watchBubble");
    EXPECT_EQ(Tickets(), TICKETS + static_cast<uint64_t>(LandmarkDatabase::GetTicketBillboardData().ticketGain));
    Pass(2);
    Picture("BillboardResting");
    TouchMarker(LandmarkMarkerEnum::Office);
    TouchBubble(LandmarkMarkerEnum::Office, "watchBubble");
    EXPECT_EQ(Hearts(), HEARTS) << "the video is the price";
    Pass(6);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::FireworkShowView});
    Pass(1);
    Picture("FireworksOffer");
    TapElement(View::FireworkShowView, "watchButton");
    // Still reckoned from HEARTS, which works because the office was paid with a video and took no
    // hearts.
    EXPECT_EQ(Hearts(), HEARTS + static_cast<uint64_t>(LandmarkDatabase::GetFireworksShowData().heartDropCount));
    Pass(4);
    Picture("FireworksShow");
    engine::Vector3 pixel{0, 0, 0};
    // The fireworks burst high above the entrance. The camera must have that point in view with a
    // margin of 100 at the top. The pixel is filled in by the call and not used further.
    const engine::Vector3 burst = Park::Instance()->GetParkEntrance().Host().Position() + engine::Vector3(0, 120, 0);
    EXPECT_TRUE(CameraUtils::Is2DObjectOnCamera(burst, {.top = -100}, pixel)) << "that is where one has to look, below the counters";

    // All three rest periods must be saved, otherwise reopening the park would bring the videos
    // back at once.
    Reopen();
    EXPECT_TRUE(Landmarks().GetBillboard().IsBillboardOnCooldown());
    EXPECT_TRUE(Landmarks().GetOffice().IsOfficeAdCoolingDown());
    EXPECT_TRUE(Landmarks().GetFireworksShow().IsFireworksShowOnCooldown());
}

TEST_F(LandmarksTest, VideosPayWhenTheParkHasClosedMeanwhile) {
    OpenRichPark();
    const auto videos = engine::Make<WatchedVideos>();
    // Long enough for both videos to be still running when the player has left the park.
    videos->seconds = 30;
    RewardVideosManager::Own(videos);
    TouchMarker(LandmarkMarkerEnum::Billboard);
    TouchBubble(LandmarkMarkerEnum::Billboard, "watchBubble");
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::FireworkShowView});
    Pass(1);
    TapElement(View::FireworkShowView, "watchButton");
    GoToHub();
    // Neither video has ended yet, so nothing may have been paid. The way to the hub has to take
    // less than the 30 seconds for this to hold.
    ASSERT_EQ(Hearts(), HEARTS);
    // Now both end, with the park they were started in gone. Their rewards must reach the wallet
    // all the same.
    Pass(30);
    EXPECT_GT(Hearts(), HEARTS);
    EXPECT_GT(Tickets(), TICKETS);
}

TEST_F(LandmarksTest, GuestsArriveByTrain) {
    OpenRichPark();
    TouchMarker(LandmarkMarkerEnum::TrainStation);
    Picture("Train");
    TouchBubble(LandmarkMarkerEnum::TrainStation, "sendTrainButtonGameObject");
    EXPECT_TRUE(MarketingCampaignsManager::Instance()->IsTrainStationSent());
    // Counts guests by the component that marks them as come by train, inactive ones included, so
    // nobody is missed for being hidden.
    const auto arrived = [] {
        return Park::Instance()->GetPeepSpawner().Host().GetAllBelow<PeepTrainStationComponent>(engine::Inactive::Include).size();
    };
    for (int i = 0; i < 8; ++i) {
        Pass(3);
        Picture("Train" + std::to_string(i));
    }
    EXPECT_GT(arrived(), 5u);
    LookAt({32, 0});
    Pass(40);
    Picture("TrainGuestsAtTheGate");
    // Ends the supply of new guests first. Those on their way then have time to leave, and a count
    // of 0 shows that none is left behind.
    MarketingCampaignsManager::Instance()->StopCurrentTrainStationCampaign();
    Pass(100);
    EXPECT_EQ(arrived(), 0u);  // they walk to the end
}

// Who paints, moves something or studies the park sees no markers of landmarks; who then opens one sees it alone.
TEST_F(LandmarksTest, TheirMarkersLeaveWhoIsBusyAlone) {
    OpenRichPark();
    OpenBusyPark();
    // The same marker is watched throughout. It is switched off and on, so the reference stays
    // good across the modes.
    const LandmarkIconMarker& fair = *LandmarksIconMarkerManager::Instance()->GetLandmarkIconMarker(LandmarkMarkerEnum::TradingFair);
    ParkEntity& ride = *EntityOf("Flat_BumperCars");
    // Each mode is entered in its own way, by a button, an event or a ride's panel, and is left
    // with a single press of back.
    const std::pair<const char*, std::function<void()>> modes[] = {
        {"painting", [this] { Touch("terraformButton"); }},
        {"studying", [] { EventSystem::Dispatch<UIEvent::FinanceButtonPressed>(); }},
        {"moving", [&] {
             InfoPanelView::Open(ride);
             TapElement(View::InfoPanel, "moveButton");
         }}};
    for (const auto& [mode, enter] : modes) {
        // Also proves that the mode before has given the marker back. In the first round it shows
        // that the marker was there at all.
        EXPECT_TRUE(fair.Host().IsActiveInScene()) << "before " << mode;
        enter();
        Pass(1);
        EXPECT_FALSE(fair.Host().IsActiveInScene()) << mode;
        EXPECT_FALSE(IsOpen(View::ThoughtBubblesView)) << mode;
        Host().PressBack();
        PlayScript();
        Pass(1);
    }
    // A ride's panel is open when the landmark is opened. The landmark must take its place, not
    // lie beside it.
    InfoPanelView::Open(ride);
    LandmarksIconMarkerManager::Instance()->OpenIconMarkerBubbles(LandmarkMarkerEnum::TradingFair);  // as a tap on the building does
    EXPECT_TRUE(IsOpen(View::TradingFairView));
    EXPECT_FALSE(IsOpen(View::InfoPanel));
}

TEST_F(LandmarksTest, TheCorporationsMallOpens) {
    OpenRichPark();
    TouchMarker(LandmarkMarkerEnum::CorpMall);
    EXPECT_TRUE(IsOpen(View::CorpMallView));
}

// The marker has no bubble to go through here: the tap itself must bring up the choice of
// mini-games.
TEST_F(LandmarksTest, TheArcadePalaceHasTheMiniGames) {
    OpenRichPark();
    TouchMarker(LandmarkMarkerEnum::ArcadePalace);
    EXPECT_TRUE(IsOpen(View::MinigamesSelectionView));
}

}  // namespace
}  // namespace Kelvane::Orvo

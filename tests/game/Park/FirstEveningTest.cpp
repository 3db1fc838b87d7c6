/*
 * Plays the start of a new park through the interface and checks what has come of it. Each round
 * of Play clears the news off the screen, empties the tills, buys until money or ideas run out,
 * upgrades at most one card and sleeps until the next look is due. The rounds share running
 * figures: Collect turns takings into an income per minute and an upgrade budget, and the choice
 * of cards, the saving for coasters and the upgrades all go by them. The plan supplies streets and
 * sites, so a street is paved before anything is built along it.
 */
#include <algorithm>
#include <cstdlib>
#include <set>

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/GameDatabase/SettingsProvider.h"
#include "game/Gfx/LightSystem.h"
#include "game/Gfx/QualitySettings.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkersView.h"
#include "game/HUD/Markers/ParkEntityIconMarker.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/CelebrationManager.h"
#include "game/Player/Wallet.h"
#include "game/Shop/Views/ShopView.h"
#include "game/Simulation/SimulationManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/HUD/HUDTest.h"
#include "tests/game/Park/ParkPlan.h"

namespace Kelvane::Orvo {
namespace {

// A new player with taste, who plays by touches alone: opens packs, draws paths, builds by a plan, upgrades cards, and empties the tills by
// their icons, three times a minute.
class FirstEveningTest : public HUDTest {
protected:
    // Zoom distances: from FAR the icons are tapped and the paths are drawn, while CLOSE serves
    // one picture only.
    static constexpr float FAR = 24, CLOSE = 15;  // the camera
    static constexpr double SECONDS_BETWEEN_LOOKS = 20;
    static constexpr uint64_t LAND_PRICE = 13000;  // of two squares
    static constexpr double UPGRADES = 0.35;       // of all that is earned

    static uint64_t Coins() { return Wallet::Instance()->GetSoftCurrency(); }
    static PresimulationResults Guests() { return SimulationManager::Instance()->GetPresimulationResults(); }

    // ---- What comes by itself

    // Packs, new levels and other news wait until the player goes on.
    void GoOn() {
        // The bound of 60 rounds turns a dialog or celebration that never goes away into a failure
        // instead of an endless test.
        for (int i = 0; i < 60; ++i) {
            if (IsOpen(View::GameDialogView)) {  // a new fence
                TapElement(View::GameDialogView, "acceptButton");
            } else if (IsOpen(View::ShopView)) {  // led there by what was missing
                Host().PressBack();
                PlayScript();
            } else if (!TouchCelebration() && !CelebrationManager::LevelUpCeremonyOngoing()) {  // else one is about to come
                // Reached only when no dialog or shop is open, no celebration took a touch and no
                // ceremony is still running.
                return;
            }
            Pass(0.5);
        }
        FAIL() << "a celebration does not end";
    }

    // Sets the camera directly instead of by drags, then lets two frames run before the caller
    // reads positions on the screen.
    void JumpTo(Point tile, float zoom) {
        ParkCamera& camera = *CameraUtils::GetParkCamera();
        const engine::Vector3 place = ParkUtils::CalculatePosition(tile, {1, 1});
        camera.SetZoomDistance(zoom);
        camera.ApplyCameraTargetPosition({place.x, 0, place.z});
        Frames(2);
    }
    // Visits the park in steps of 10 rows at two columns, as far as the paved streets reach, and
    // measures the takings by the difference in coins. Nothing may be bought between the two
    // readings, or the purchase would count as lost income.
    void Collect() {
        const uint64_t before = Coins();
        for (int32_t y = 0; y < ParkPlan::RowOf(streets); y += 10)
            for (const int32_t x : {24, 40}) {
                JumpTo({x, y}, FAR);
                TapIcons();
            }
        const double now = Host().SteadySeconds(), earned = static_cast<double>(Coins() - before);
        // A moving average that leans on the past: with an income of 100, a look that brings 50
        // coins after 20 seconds counts as 150 a minute and gives 0.8 * 100 + 0.2 * 150 = 110. The
        // exchange stores the time of this look and yields that of the last one. The lower bound
        // of 20 seconds keeps a very short gap from blowing up the figure.
        income = 0.8 * income + 0.2 * 60 * earned / std::max(SECONDS_BETWEEN_LOOKS, now - std::exchange(lastLook, now));
        // This is a permission to spend, not money set aside: 200 coins earned add 70 here, yet
        // building may still use those coins.
        forUpgrades += UPGRADES * earned;
    }
    void TapIcons() {
        GoOn();
        auto& icons = *ViewManager::Instance().GetActiveView<BaseView>(View::ParkEntitiesIconMarkersView);
        for (const ParkEntityIconMarker* const icon : icons.Host().GetAllBelow<ParkEntityIconMarker>()) {
            using enum ParkEntityMarker;
            const ParkEntityMarker shown = icon->CurrentMarker();
            const engine::Vector2 place = icon->Host().Rect()->WorldRect().Center();
            // Parts of the screen where a tap would hit a button instead of the icon: a place at
            // (600, 650) or (200, 100) is left out, one at (600, 100) is not.
            const bool isBelowButton = place.y > 610 || place.x > 1130 || (place.y < 170 && (place.x < 320 || place.x > 1000));
            if (isBelowButton || !icon->IsVisibleOnScreen() || (shown != Collect && shown != CollectFull && shown != Broken)) continue;
            // The tap is a script that takes frames to play, so the next icon waits until it is
            // over.
            Host().Tap(place);
            while (Host().HasScript()) Frames();
        }
    }

    // ---- Building

    void Pave(int32_t street) {
        // The zoom comes first because LookAt and the drags after it work with the view it gives.
        CameraUtils::GetParkCamera()->SetZoomDistance(FAR);
        LookAt({32, ParkPlan::RowOf(street) - 3});
        GoOn();
        Touch("terraformButton");
        Pass(0.5);
        GoOn();
        for (const auto& [from, to] : plan->PathsOf(street)) DragOver(from, to);
        TapElement(View::TerraformToolSelectionHUDView, "closeButton");
        Pass(0.5);
        // Checked in a loop of its own, once all paths are drawn, as one may reach the entrance
        // only through another that is drawn later.
        for (const auto& [from, to] : plan->PathsOf(street)) EXPECT_TRUE(Tile(to).IsConnectedToEntrance()) << to.x << ", " << to.y;
    }
    void BuyLand() {
        for (const Point land : {Point{37, 40}, Point{27, 40}}) {
            LookAt({land.x, land.y - 4});
            TapTile(land);
            Pass(1);
            TapElement(View::ParkEntitiesIconMarkersView, "coins");
            Pass(1);
        }
        EXPECT_EQ(ParkExpansionManager::Instance()->CountUnlockedParkExpansions(), 6);
        // Opens the remaining streets to buildings, and also makes the condition in BuildOne
        // false, so that the land is bought only once.
        streetsOnLand = ParkPlan::STREETS;
        // Cards that found no room before may find it on the new land.
        full.clear();
    }

    // Ownership is tested first because the limits are read through ownedCard. A first limit of
    // zero or less means no limit; with a limit of 3, the third one placed is the last. BYO cards
    // are left to BuildCoaster.
    static bool IsForSale(const BaseCardData& card) {
        if (!card.IsCardOwned() || card.cardType == CardTypeEnum::BYO) return false;
        const OwnedCard::Limits limits = card.ownedCard->GetPlacingLimitations();
        return limits[0] <= 0 || card.ownedCard->GetPlacingNumber() < limits[0];
    }
    // Coins a minute with a guest in every seat, or a little for what earns nothing.
    static double WorthOf(const BaseCardData& card) {
        const auto* const building = dynamic_cast<const CollectiblePEData*>(&card);
        int32_t guests = 0;
        // Twelve seats at a price of 5 are worth 60. The 1 for all else keeps the value above
        // zero, so that such cards compete by price and by how many stand already.
        return building && card.TryGetStatValue(StatEnum::MaxCapacity, card.GetLevel(), guests)
                   ? guests * building->DefaultPrice(card.GetLevel())
                   : 1;
    }
    // What pays back soonest, but rather something new. It may have to be saved for.
    std::shared_ptr<BaseCardData> Choose(std::initializer_list<CardTypeEnum> types) const {
        std::shared_ptr<BaseCardData> found;
        double best = 0;
        for (const auto& card : CardDatabase::Catalogue().allCardDatabase) {
            if (std::ranges::find(types, card->cardType) == types.end() || !IsForSale(*card) || full.contains(card->identificationName))
                continue;
            const auto price = static_cast<double>(card->GetPlacingCost(true));
            // A card worth 60 at a price of 250 scores 60 / 300 = 0.2, and 0.1 once one of its
            // kind stands. The 50 added keeps very cheap cards from winning by price alone, and a
            // free one from dividing by zero.
            const double value = WorthOf(*card) / (price + 50) / (1 + ParkEntity::CountPlaced(*card));
            // Up to two minutes of income may be missing: with 400 coins and 100 a minute, cards
            // up to 600 are considered. If nothing qualifies, the result is null.
            if (price <= static_cast<double>(Coins()) + 2 * income && value > best) found = card, best = value;
        }
        return found;
    }
    // What the guests miss, and four plants for each ride.
    std::shared_ptr<BaseCardData> ChooseNext() const {
        using enum CardTypeEnum;
        // The order below is the order of urgency, and a kind for which Choose finds nothing gives
        // way to the next. Without rides every earlier condition fails, so a new park begins with
        // a FlatRide.
        const auto count = [](CardTypeEnum type) { return Park::Instance()->GetParkEntitiesByType(type).size(); };
        const size_t rides = count(FlatRide);
        std::shared_ptr<BaseCardData> card;
        // The division is whole: two rides ask for no Utilities by number, only by poor hygiene,
        // while six rides ask for two.
        if (rides > 1 && (Guests().hygieneSatisfaction < 75 || count(Utilities) < rides / 3)) card = Choose({Utilities});
        if (!card && rides > 0 && (Guests().foodSatisfaction < 60 || count(Resto) < (rides + 1) / 3)) card = Choose({Resto});
        if (!card && rides > 2 && count(Shop) < rides / 3) card = Choose({Shop});
        if (!card && count(Prop) < 4 * rides) card = Choose({Prop});
        if (!card) card = Choose({FlatRide});
        // The last resort when no ride can be had: anything else that is for sale, whatever the
        // counts say.
        return card ? card : Choose({Resto, Shop, Utilities, Prop});
    }
    // True means that another try in the same look makes sense, false that the player must wait
    // for money or that something failed.
    bool BuildOne() {
        if (wantsLand && streetsOnLand < ParkPlan::STREETS && Coins() >= LAND_PRICE) BuyLand();
        const auto card = ChooseNext();
        // Choose may name a card that is still too dear. Stopping here saves for it instead of
        // spending the coins on something lesser.
        if (!card || card->GetPlacingCost(true) > Coins()) return false;
        const auto* const building = dynamic_cast<const BaseParkEntityData*>(card.get());
        const bool isProp = card->cardType == CardTypeEnum::Prop;
        const Point size = building ? building->GetSize() : Point{100, 100};
        // Props are searched for along paved streets only, but buildings along all streets on
        // owned land, so it is a building that causes the next street to be paved.
        ParkPlan::Site* const site = ParkPlan::FindSite(!isProp               ? plan->buildings
                                                        : size == Point{1, 1} ? plan->plants
                                                                              : plan->ornaments,
                                                        size, isProp ? streets : streetsOnLand);
        if (!site) {
            // From now on Choose passes over this card, so the next try comes to another one. The
            // list is emptied when a street or land is added.
            full.insert(card->identificationName);
            // Six cards without room are the sign that the land is used up. The value is set anew
            // each time, so it falls back to false after the list was emptied.
            wantsLand = full.size() > 5;
            return true;  // something else
        }
        while (streets <= site->street) Pave(streets++), full.clear();
        // Marked before building, so that no later search is given the same site.
        site->isTaken = true;
        const Point place = site->PlaceFor(size);
        LookAt(place);
        BuildAt(card->identificationName, place);
        if (HasFailure()) Picture("FirstParkFailure");
        return !HasFailure();
    }
    // False while it is saved for. How a track is bent by touches is tested with the coaster builder: these come ready.
    bool BuildCoaster() {
        // The first finished coaster that does not stand yet decides. Each is built once at most,
        // on a yard of its own.
        for (const auto& card : CardDatabase::Catalogue().byoCoasterDatabase) {
            if (plan->yards.empty() || streets <= ParkPlan::COASTER_STREET) break;
            if (card->IsCoasterIncompleted() || ParkEntity::CountPlaced(*card) > 0) continue;
            const uint64_t price = card->GetPlacingCost(true);
            // Saving pays only when the goal is near: at 300 a minute, a price of 3000 stops other
            // building, while one of 5000 is more than 12 minutes' income and lets it go on.
            if (price > Coins()) return static_cast<double>(price) > 12 * income;
            const Point station = plan->yards.front() + ParkBuilder::COASTER_STATION;
            // The yard is used up, and may be removed only after the station has been worked out
            // from it.
            plan->yards.erase(plan->yards.begin());
            ParkBuilder::PaintPaths({station - Point{0, 1}, station - Point{0, 2}});
            ParkBuilder::PlaceCoaster(card, station);
            // The coaster was placed by the builder and not bought by touches, so its price is
            // taken from the wallet here.
            Wallet::Instance()->Buy({{CurrencyTypeEnum::Coin, price}}, [] {});
            break;
        }
        return true;
    }

    void UpgradeOne() {
        for (const auto& card : CardDatabase::Catalogue().allCardDatabase) {
            const auto price = static_cast<double>(card->GetCostToMerge());
            // The price must fit both the upgrade budget and the coins at hand, since building may
            // have spent what the budget still allows.
            if (!card->IsCardOwned() || !card->ownedCard->CanUpgrade() || price > forUpgrades || card->GetCostToMerge() > Coins()) continue;
            forUpgrades -= price;
            const int32_t level = card->GetLevel();
            ParkEntityInfoView::Show({.cardData = card, .allowUpgrade = true});
            Pass(0.5);
            TapElement(View::ParkEntityInfoView, "upgradeButton");
            Pass(1.5);
            // At least two rounds, even if the view is not open at first, then until it is closed,
            // with 20 as the limit. GoOn comes first because a celebration may lie over the close
            // button.
            for (int i = 0; i < 20 && (i < 2 || IsOpen(View::ParkEntityInfoView)); ++i) {
                GoOn();
                if (IsShown(View::ParkEntityInfoView, "closeButton")) TapElement(View::ParkEntityInfoView, "closeButton");
                Pass(0.5);
            }
            EXPECT_EQ(card->GetLevel(), level + 1) << card->identificationName;
            // One upgrade for each look; the rest of the budget is kept for the next.
            return;
        }
    }

    // ---- The evening

    void Play(int minutes) {
        // The time is counted from the start and not from this call: Play(60) after Play(10) goes
        // on for 50 minutes more.
        while (Host().SteadySeconds() < minutes * 60 && !HasFailure()) {
            const double begin = Host().SteadySeconds();
            GoOn();
            Collect();
            // BuildCoaster is asked first, so that saving for a coaster also holds back the other
            // purchases. Eight tries at most keep one look from taking too long.
            for (int i = 0; i < 8 && BuildCoaster() && BuildOne(); ++i) GoOn();
            UpgradeOne();
            // A round that took 5 seconds sleeps for 15; one that took more than 20 starts the
            // next at once.
            if (const double rest = begin + SECONDS_BETWEEN_LOOKS - Host().SteadySeconds(); rest > 0) Host().Sleep(rest);
            Frames(2);
            if (const int minute = static_cast<int>(Host().SteadySeconds() / 60); minute >= nextWord && getenv("MINUTES_PLAYED"))
                Tell(minute);
        }
    }
    void Tell(int minute) {
        std::printf("minute %d: level %d, %llu coins, %.0f a minute, %d guests, fun %.0f, food %.0f, hygiene %.0f, %zu buildings\n", minute,
                    Account::GetPlayerLevel(), static_cast<unsigned long long>(Coins()), income,
                    SimulationManager::Instance()->GetPeepsInThePark(), Guests().funSatisfaction, Guests().foodSatisfaction,
                    Guests().hygieneSatisfaction, Park::Instance()->GetParkEntities().size());
        std::fflush(stdout);
        nextWord = minute + 5;
    }
    // As good as a strong device shows them. The frames of this test are too long for it.
    void TakePictures(const std::string& name) {
        if (!MakesPictures()) return;
        GoOn();
        const std::pair<const char*, std::pair<Point, float>> VIEWS[] = {{"Gate", {{32, 3}, 20}},
                                                                         {"", {{32, 8}, FAR}},
                                                                         {"Street", {{38, 11}, CLOSE}},
                                                                         {"Back", {{32, 20}, FAR}},
                                                                         {"New", {{32, 36}, FAR}}};
        for (const auto& [view, where] : VIEWS) {
            // Views beyond the last paved street would show empty land.
            if (where.first.y > ParkPlan::RowOf(streets)) continue;
            JumpTo(where.first, where.second);
            Pass(4);
            QualitySettings::Instance()->ApplySettings(SettingsProvider::Instance()->GetSettingsByName("High"));
            SavePicture("FirstPark" + name + view);
        }
    }

    std::unique_ptr<ParkPlan> plan;
    std::set<std::string> full;  // cards for which there is no room
    // The number of paved streets is also the index of the next one to pave. Buildings may go as
    // far as streetsOnLand, which BuyLand raises.
    int32_t streets = 0, streetsOnLand = ParkPlan::STREETS_ON_FIRST_LAND, nextWord = 5;
    // The 300 at the start allow a first cheap upgrade before much has been earned.
    double income = 0, forUpgrades = 300, lastLook = 0;  // coins a minute, coins, seconds
    bool wantsLand = false;
};

// MINUTES_PLAYED=120 plays two hours.
TEST_F(FirstEveningTest, APlayerWithTasteGetsAParkByTouchesAlone) {
    const char* const asked = getenv("MINUTES_PLAYED");
    // Without the variable it is 10. The first ten minutes are played whatever it says; it only
    // decides which of the hours follow.
    const int minutes = asked ? atoi(asked) : 10;
    seesFirstPack = true;
    secondsAFrame = 0.15;
    Open();
    // The plan is laid out from the entrance, so the park must be open by now.
    plan = std::make_unique<ParkPlan>(World::Instance()->EntranceBlock()->index);
    Pass(3);
    Play(10);
    TakePictures("10Minutes");
    EXPECT_GE(Account::GetPlayerLevel(), 4);
    EXPECT_GE(Park::Instance()->GetParkEntities().size(), 30u);
    // Guests must be able to reach everything but props, which may stand away from the paths.
    for (const auto& entity : Park::Instance()->GetParkEntities())
        EXPECT_TRUE(entity->card->cardType == CardTypeEnum::Prop || entity->ConnectedToEntrance()) << entity->card->identificationName;
    for (const int hour : {1, 2}) {
        // With 60 only the first hour is played, with 120 both, and with 90 again only the first.
        if (minutes < hour * 60) break;
        Play(hour * 60);
        TakePictures(std::to_string(hour) + "Hours");
    }
    Park::Instance()->GetLightSystem().SetDayNightCycleMode(true);
    Park::Instance()->GetLightSystem().SetDayState(DayNightState::Night);
    // The long wait is for the pictures alone, so a run without them is spared it.
    Pass(MakesPictures() ? 30 : 1);
    TakePictures("Night");
}

}  // namespace
}  // namespace Kelvane::Orvo

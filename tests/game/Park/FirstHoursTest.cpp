#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <map>
#include <set>

#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/CoasterBuilder/Track/CoasterTrackManipulator.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/ParkEntrance.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Sound/SoundManager.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

enum class Habit { Careful, Greedy, Decorator };

// Somebody who empties the tills three times a minute and puts all coins into the park: what its guests miss most, and better cards.
class FirstHoursTest : public BusyParkTest {
protected:
    static constexpr double SECONDS_BETWEEN_LOOKS = 20;
    struct Report {
        double longestWait = 0;
        int level = 0;
        std::set<std::string> built;
        int upgrades = 0;
        double firstCoaster = 0;
    };

    static uint64_t Coins() { return Wallet::Instance()->GetSoftCurrency(); }
    static void Collect() {
        Park& park = *Park::Instance();
        for (const auto& entity : park.GetAllCollectableEntities()) {
            if (auto* const breakable = entity->GetBrick<BreakableBrick>(); breakable && breakable->IsBroken())
                breakable->RepairWithoutChangingPark();
            if (auto* const till = entity->GetBrick<CollectableBrick>()) till->CollectCash(false, true);
        }
        park.GetParkEntrance().CollectCash(false, true);
    }

    static constexpr int32_t STREET = 4, STREETS_APART = 8;  // tiles from the gate, and from each other
    static bool IsStreetSite(Point tile) {
        return tile.x == World::Instance()->EntranceBlock()->index.x || tile.y % STREETS_APART == STREET;
    }

    // The next stretch of street: three cross streets near the gate, then further on each, then beyond them.
    bool PaveStreet() {
        const World& world = *World::Instance();
        const Point gate = world.EntranceBlock()->index;
        constexpr int32_t REACH = 7;
        const int32_t row = STREET + STREETS_APART * (stretches / 6 * 3 + stretches % 3), reach = REACH * (1 + stretches % 6 / 3);
        ++stretches;
        std::vector<Point> street;
        const auto add = [&](Point tile) {
            const WorldBlock* const ground = world.GetBlock(tile);
            if (ground && ground->IsUserEditable() && !ground->HasParkEntity() && !ground->IsWalkablePath()) street.push_back(tile);
        };
        for (int32_t y = 0; y <= row; ++y) add({gate.x, y});
        for (int32_t x = gate.x - reach; x <= gate.x + reach; ++x) add({x, row});
        PaintPaths(street);
        return !street.empty();
    }
    static bool IsBesideStreet(Point tile, Point size) {
        const World& world = *World::Instance();
        const auto isStreet = [&](int32_t x, int32_t y) {
            const WorldBlock* const block = world.GetBlock({x, y});
            return block && block->IsWalkablePath();
        };
        for (int32_t x = tile.x; x < tile.x + size.x; ++x)
            if (isStreet(x, tile.y - 1) || isStreet(x, tile.y + size.y)) return true;
        return false;
    }
    static bool IsFree(Point tile, Point size) {
        const World& world = *World::Instance();
        if (tile.x < 0 || tile.y < 1 || tile.x + size.x >= world.Size().x || tile.y + size.y >= world.Size().y) return false;
        for (int32_t x = tile.x; x < tile.x + size.x; ++x)
            for (int32_t y = tile.y; y < tile.y + size.y; ++y)
                if (IsStreetSite({x, y}) || !world.GetBlock({x, y})->IsUserEditable()) return false;
        return world.CanEntityBePlaced(size, tile);
    }
    // Decorations go where most rides see them, all else beside the streets from the gate on, and services apart from each other.
    static std::optional<Point> FindSite(const ParkEntity& entity) {
        const CardTypeEnum type = entity.card->cardType;
        const Point size = entity.GetCurrentSizing();
        if (type == CardTypeEnum::Prop) return FindSiteForProp(size, entity.GetStatValue(StatEnum::CoverageRange));
        const int32_t apart = type == CardTypeEnum::Utilities || type == CardTypeEnum::Resto ? 8 : 0;
        const auto site = FindSiteBesideStreet(size, [&](Point tile) {
            return apart == 0 || std::ranges::none_of(Park::Instance()->GetParkEntities(), [&](const auto& other) {
                       const Point at = other->PositionInGrid();
                       return (type == CardTypeEnum::Resto ? other->card->cardType == type : other->card == entity.card) &&
                              std::abs(at.x - tile.x) < apart && std::abs(at.y - tile.y) < apart;
                   });
        });
        return site || apart == 0 ? site : FindSiteBesideStreet(size, [](Point) { return true; });
    }
    template <class Test>
    static std::optional<Point> FindSiteBesideStreet(Point size, const Test& isGood) {
        const World& world = *World::Instance();
        const int32_t middle = world.EntranceBlock()->index.x;
        for (int32_t y = 1; y + size.y < world.Size().y; ++y)
            for (int32_t step = 1; step < 32; ++step)
                for (const Point tile : {Point{middle + step, y}, Point{middle - step - size.x + 1, y}})
                    if (IsFree(tile, size) && IsBesideStreet(tile, size) && isGood(tile)) return tile;
        return {};
    }
    static std::optional<Point> FindSiteForProp(Point size, int32_t range) {
        std::map<std::pair<int32_t, int32_t>, int> seen;  // rides, by the corner of the decoration
        for (const auto& ride : Park::Instance()->GetAllRides()) {
            const Point at = ride->PositionInGrid(), extent = ride->GetCurrentSizing();
            for (int32_t x = at.x - range - size.x + 1; x < at.x + extent.x + range; ++x)
                for (int32_t y = at.y - range - size.y + 1; y < at.y + extent.y + range; ++y) ++seen[{x, y}];
        }
        std::vector<std::pair<int, Point>> sites;
        for (const auto& [tile, count] : seen) sites.push_back({count, {tile.first, tile.second}});
        std::ranges::stable_sort(sites, std::greater{}, &std::pair<int, Point>::first);
        for (const auto& [count, tile] : sites)
            if (IsFree(tile, size)) return tile;
        return {};
    }

    static bool IsForSale(const BaseCardData& card) {
        if (const auto* const coaster = dynamic_cast<const BYOCoasterData*>(&card))
            return !coaster->IsCoasterIncompleted() && ParkEntity::CountPlaced(card) < coaster->placingLimitation.front();
        const bool isBuilding = card.cardType == CardTypeEnum::FlatRide || card.cardType == CardTypeEnum::Resto ||
                                card.cardType == CardTypeEnum::Shop || card.cardType == CardTypeEnum::Utilities ||
                                card.cardType == CardTypeEnum::Prop;
        if (!isBuilding || !card.IsCardOwned()) return false;
        const OwnedCard::Limits limits = card.ownedCard->GetPlacingLimitations();
        return limits[0] <= 0 || card.ownedCard->GetPlacingNumber() < limits[0];
    }
    static uint64_t PriceOf(const BaseCardData& card) { return card.GetPlacingCost(true); }
    // Coins a minute with a guest in every seat.
    static double EarningsOf(const BaseCardData& card) {
        if (const auto* const coaster = dynamic_cast<const BaseCoasterData*>(&card))
            return coaster->maxCapacityTotal * coaster->DefaultPrice(coaster->GetAverageCoasterLevel());
        const auto* const building = dynamic_cast<const CollectiblePEData*>(&card);
        int32_t guests = 0;
        return building && card.TryGetStatValue(StatEnum::MaxCapacity, card.GetLevel(), guests)
                   ? guests * building->DefaultPrice(card.GetLevel())
                   : 0;
    }

    // What guests miss most, and of it what the habit likes. It may have to be saved for.
    std::shared_ptr<BaseCardData> Choose(Habit habit) const {
        const PresimulationResults& park = SimulationManager::Instance()->GetPresimulationResults();
        const auto best = [&](const std::set<CardTypeEnum>& types) {
            std::shared_ptr<BaseCardData> found;
            double most = 0;
            const uint64_t budget = Coins() + (habit == Habit::Greedy ? 1 : 2) * lastIncome;
            for (const auto& card : CardDatabase::Catalogue().allCardDatabase) {
                if (!types.contains(card->cardType) || !IsForSale(*card) || full.contains(card->identificationName)) continue;
                const auto price = static_cast<double>(PriceOf(*card));
                if (price > static_cast<double>(budget)) continue;
                double value = 1 / (1.0 + ParkEntity::CountPlaced(*card));  // of services and decorations some of each
                if (const double earnings = EarningsOf(*card); earnings > 0)
                    value = habit == Habit::Greedy ? earnings / (price + 1) : earnings;
                if (value > most) found = card, most = value;
            }
            return found;
        };
        std::shared_ptr<BaseCardData> card;
        const double share = habit == Habit::Decorator ? 0.33 : habit == Habit::Careful ? 0.1 : 0.05;
        if (spentOnProps < share * spent) card = best({CardTypeEnum::Prop});
        const float fun = park.funSatisfaction, food = park.foodSatisfaction, hygiene = park.hygieneSatisfaction;
        if (!card && hygiene < 80 && hygiene <= std::min(fun, food)) card = best({CardTypeEnum::Utilities});
        if (!card && food < 80 && food <= fun) card = best({CardTypeEnum::Resto});
        return card ? card : best({CardTypeEnum::FlatRide, CardTypeEnum::BYO, CardTypeEnum::Resto, CardTypeEnum::Shop});
    }
    bool BuildOne(Habit habit, Report& report) {
        const auto card = Choose(habit);
        if (!card || PriceOf(*card) > Coins()) return false;
        const auto entity = ParkManager::CreateParkEntity(card, {});
        auto site = FindSite(*entity);
        while (!site && card->cardType != CardTypeEnum::Prop && PaveStreet()) site = FindSite(*entity);
        if (!site) {
            entity->Dispose();
            full.insert(card->identificationName);
            return true;  // something smaller
        }
        const uint64_t price = entity->GetPlacingCost(true);
        entity->SetPositionInGrid(*site);
        entity->GetComponent()->Host().SetPosition(ParkUtils::CalculatePosition(*site, entity->GetCurrentSizing()));
        ParkManager::Instance()->AddParkEntity(entity);
        if (card->cardType == CardTypeEnum::BYO) {
            if (report.firstCoaster == 0) report.firstCoaster = Host().SteadySeconds();
            const auto track =
                std::dynamic_pointer_cast<BlueprintCoasterData>(CardDatabase::GetCardByIdentificationName("Wooden_BluePrint_01"));
            track->ComputeBlueprintStats(false);
            CoasterTrackManipulator::ReplaceCoasterTrackWithCustomBlueprint(*entity, track);
            CoasterTrackManipulator::UpdateSupports(*entity, true);
        }
        Wallet::Instance()->ConsumeCurrencyOfType(CurrencyTypeEnum::Coin, price);
        spent += static_cast<double>(price);
        if (card->cardType == CardTypeEnum::Prop) spentOnProps += static_cast<double>(price);
        report.built.insert(card->identificationName);
        return true;
    }
    // While it saves for a building, a cheap upgrade now and then.
    bool UpgradeOne(Habit habit, Report& report) {
        const auto next = Choose(habit);
        const uint64_t most = next ? PriceOf(*next) / 3 : Coins();
        if (next && Host().SteadySeconds() < nextUpgrade) return false;
        for (const auto& card : CardDatabase::Catalogue().allCardDatabase) {
            if (!card->IsCardOwned() || !card->ownedCard->CanUpgrade() || card->GetCostToMerge() > std::min(most, Coins())) continue;
            if (!card->ownedCard->TryUpgradeCard()) continue;
            ++report.upgrades;
            nextUpgrade = Host().SteadySeconds() + 20;
            return true;
        }
        return false;
    }

    static void Tell(int minute, uint64_t earned) {
        const PresimulationResults& park = SimulationManager::Instance()->GetPresimulationResults();
        std::map<std::string, int> standing;
        int cut = 0;
        double most = 0;
        for (const auto& entity : Park::Instance()->GetParkEntities()) {
            ++standing[entity->card->identificationName];
            cut += !entity->ConnectedToEntrance();
            const auto* const till = entity->GetBrick<CollectableBrick>();
            if (till) most += till->GetDefaultPrice() * entity->GetStatValue(StatEnum::MaxCapacity);
        }
        std::printf("minute %d level %d coins %llu earned %llu of %.0f, guests %d fun %.0f food %.0f hygiene %.0f cut off %d:", minute,
                    Account::GetPlayerLevel(), static_cast<unsigned long long>(Coins()), static_cast<unsigned long long>(earned), most,
                    SimulationManager::Instance()->GetPeepsInThePark(), park.funSatisfaction, park.foodSatisfaction,
                    park.hygieneSatisfaction, cut);
        for (const auto& [name, count] : standing) std::printf(" %dx%s", count, name.c_str());
        std::printf("\n");
        std::fflush(stdout);
    }

    Report Play(Habit habit, int minutes) {
        Report report;
        full.clear();
        stretches = 0;
        PaveStreet();
        SoundManager::Instance()->StopBGMusic();
        Spawner().ActivatePeeps(false);
        double lastDeed = 0;
        uint64_t earned = 0;
        for (double second = 0; second < minutes * 60; second += SECONDS_BETWEEN_LOOKS) {
            // The park is counted again some frames after the last change. Then nothing is to be seen until the next look.
            Frames(15);
            Host().Sleep(SECONDS_BETWEEN_LOOKS - 16 * secondsAFrame);
            Frames(1);
            CardCeremonies::Instance().Clear();
            Host().Tap({640, 640});  // whatever asks for it
            const uint64_t before = Coins();
            Collect();
            earned += Coins() - before;
            bool hasDone = false;
            for (int deeds = 0; deeds < 20 && (BuildOne(habit, report) || UpgradeOne(habit, report)); ++deeds) hasDone = true;
            if (hasDone) {
                report.longestWait = std::max(report.longestWait, second - lastDeed);
                lastDeed = second;
            }
            const int minute = static_cast<int>(second / 60);
            if (second + SECONDS_BETWEEN_LOOKS >= (minute + 1) * 60) {
                if (getenv("MINUTES_PLAYED") && (minute + 1) % 5 == 0) Tell(minute + 1, earned);
                lastIncome = earned;
                earned = 0;
            }
        }
        report.level = Account::GetPlayerLevel();
        return report;
    }

    // ---- What a park is worth

    // Coins a minute. Guests come by what the run before has found: two of them bring the park up to date.
    double SettledIncome() {
        SimulationManager::Instance()->StartSimulation();
        Pass(4);
        Host().Sleep(125);
        Frames(2);
        double income = 0;
        for (const auto& entity : Park::Instance()->GetParkEntities())
            if (const auto* const brick = entity->GetBrick<BasicBrick>()) income += brick->GetSimulation().cashFlowPresimulation / 60;
        return income;
    }
    static void RemoveServicesAndDecorations() {
        const auto entities = Park::Instance()->GetParkEntities();
        for (const auto& entity : entities)
            if (entity->card->cardType == CardTypeEnum::Utilities || entity->card->cardType == CardTypeEnum::Prop)
                ParkManager::Instance()->RemoveParkEntity(*entity, false, true);
    }

    double nextUpgrade = 0;
    int32_t stretches = 0;
    double spent = 0, spentOnProps = 0;
    uint64_t lastIncome = 0;     // in a minute
    std::set<std::string> full;  // cards for which there is no room
};

// MINUTES_PLAYED=120 plays two hours, and tells how the park grows.
class FirstHoursOf : public FirstHoursTest, public testing::WithParamInterface<Habit> {};
TEST_P(FirstHoursOf, AlwaysHoldSomethingToDoAndPayForAGoodPark) {
    const char* const minutes = getenv("MINUTES_PLAYED");
    secondsAFrame = 0.2;
    OpenPark(true);
    const Report report = Play(GetParam(), minutes ? atoi(minutes) : 10);
    EXPECT_LE(report.longestWait, 300);
    EXPECT_GE(report.level, 4);
    EXPECT_GE(report.built.size(), 8u);

    const double good = SettledIncome();
    EXPECT_GE(good, 350);
    RemoveServicesAndDecorations();
    const double poor = SettledIncome();
    EXPECT_GT(good, 1.3 * poor);
    if (minutes)
        std::printf("longest wait %.0f seconds, first coaster after %.0f minutes, %d upgrades, %.0f coins a minute, %.0f in a poor park\n",
                    report.longestWait, report.firstCoaster / 60, report.upgrades, good, poor);
}
INSTANTIATE_TEST_SUITE_P(Players, FirstHoursOf, testing::Values(Habit::Careful, Habit::Greedy, Habit::Decorator));

}  // namespace
}  // namespace Kelvane::Orvo

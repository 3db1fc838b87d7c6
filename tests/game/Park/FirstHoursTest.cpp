#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <map>
#include <set>

#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/ParkEntrance.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Shop/Wallet.h"
#include "game/Simulation/SimulationManager.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

enum class Habit { Careful, Greedy, Decorator };

// Somebody who empties the tills every ten seconds and puts all coins into the park: buildings beside the streets, and better cards.
class FirstHoursTest : public BusyParkTest {
protected:
    static constexpr double SECONDS_BETWEEN_LOOKS = 10;
    struct Report {
        double longestWait = 0;
        int level = 0;
        std::set<std::string> built;
        int upgrades = 0;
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

    // The next cross street, and the way to it: one that nothing stands beside only makes the park look empty.
    bool PaveStreet() {
        const World& world = *World::Instance();
        const Point gate = world.EntranceBlock()->index;
        streetsEnd += streetsEnd == 0 ? 4 : 8;
        std::vector<Point> street;
        const auto add = [&](Point tile) {
            const WorldBlock* const block = world.GetBlock(tile);
            if (block && block->IsUserEditable() && !block->HasParkEntity() && !block->IsWalkablePath()) street.push_back(tile);
        };
        for (int32_t y = 0; y <= streetsEnd; ++y) add({gate.x, y});
        for (int32_t x = gate.x - 10; x <= gate.x + 10; ++x) add({x, streetsEnd});
        PaintPaths(street);
        return std::ranges::any_of(street, [&](Point tile) { return tile.y == streetsEnd && tile.x != gate.x; });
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
    static std::optional<Point> FindSite(Point size) {
        const World& world = *World::Instance();
        const int32_t middle = world.EntranceBlock()->index.x;
        for (int32_t y = 1; y + size.y < world.Size().y; ++y)
            for (int32_t step = 1; step < 32; ++step)
                for (const int32_t x : {middle + step, middle - step - size.x + 1}) {
                    if (x < 0 || x + size.x >= world.Size().x || !IsBesideStreet({x, y}, size) || !world.CanEntityBePlaced(size, {x, y}))
                        continue;
                    bool isFree = true;
                    for (int32_t i = x; i < x + size.x; ++i)
                        for (int32_t j = y; j < y + size.y; ++j)
                            isFree = isFree && world.GetBlock({i, j})->IsUserEditable() && !world.GetBlock({i, j})->IsWalkablePath();
                    if (isFree) return Point{x, y};
                }
        return {};
    }

    static bool IsForSale(const BaseCardData& card) {
        const bool isBuilding = card.cardType == CardTypeEnum::FlatRide || card.cardType == CardTypeEnum::Resto ||
                                card.cardType == CardTypeEnum::Shop || card.cardType == CardTypeEnum::Utilities ||
                                card.cardType == CardTypeEnum::Prop;
        if (!isBuilding || !card.IsCardOwned()) return false;
        const OwnedCard::Limits limits = card.ownedCard->GetPlacingLimitations();
        return limits[0] <= 0 || card.ownedCard->GetPlacingNumber() < limits[0];
    }
    static uint64_t PriceOf(const BaseCardData& card) { return card.GetPlacingCost(true); }

    // What the park lacks most, and of it what the habit likes. It may have to be saved for.
    std::shared_ptr<BaseCardData> Choose(Habit habit) const {
        std::map<CardTypeEnum, int> standing;
        for (const auto& entity : Park::Instance()->GetParkEntities()) ++standing[entity->card->cardType];
        const int earning = standing[CardTypeEnum::FlatRide] + standing[CardTypeEnum::Resto] + standing[CardTypeEnum::Shop];
        const PresimulationResults& park = SimulationManager::Instance()->GetPresimulationResults();
        const auto best = [&](const std::set<CardTypeEnum>& types) {
            std::shared_ptr<BaseCardData> found;
            const uint64_t budget = Coins() + 3 * lastIncome;
            for (const auto& card : CardDatabase::Catalogue().allCardDatabase) {
                if (!types.contains(card->cardType) || !IsForSale(*card) || full.contains(card->identificationName)) continue;
                const uint64_t price = PriceOf(*card), other = found ? PriceOf(*found) : 0;
                if (price <= budget && (!found || (habit == Habit::Greedy ? price < other : price > other))) found = card;
            }
            return found;
        };
        std::shared_ptr<BaseCardData> card;
        if (standing[CardTypeEnum::Utilities] < earning / 4 && park.hygieneSatisfaction < 70) card = best({CardTypeEnum::Utilities});
        if (!card && standing[CardTypeEnum::Prop] < earning * (habit == Habit::Decorator ? 2 : 1)) card = best({CardTypeEnum::Prop});
        if (!card && park.foodSatisfaction < park.funSatisfaction - 10) card = best({CardTypeEnum::Resto});
        if (!card && standing[CardTypeEnum::FlatRide] <= earning / 2) card = best({CardTypeEnum::FlatRide});
        return card ? card : best({CardTypeEnum::FlatRide, CardTypeEnum::Resto, CardTypeEnum::Shop});
    }
    bool BuildOne(Habit habit, Report& report) {
        const auto card = Choose(habit);
        if (!card || PriceOf(*card) > Coins()) return false;
        const auto entity = ParkManager::CreateParkEntity(card, {});
        auto site = FindSite(entity->GetCurrentSizing());
        while (!site && PaveStreet()) site = FindSite(entity->GetCurrentSizing());
        if (!site) {
            entity->Dispose();
            full.insert(card->identificationName);
            return true;  // something smaller
        }
        const uint64_t price = entity->GetPlacingCost(true);
        entity->SetPositionInGrid(*site);
        entity->GetComponent()->Host().SetPosition(ParkUtils::CalculatePosition(*site, entity->GetCurrentSizing()));
        ParkManager::Instance()->AddParkEntity(entity);
        Wallet::Instance()->ConsumeCurrencyOfType(CurrencyTypeEnum::Coin, price);
        report.built.insert(card->identificationName);
        return true;
    }
    // While it saves for a building, one cheap upgrade a minute.
    bool UpgradeOne(Habit habit, Report& report) {
        const auto next = Choose(habit);
        const uint64_t most = next ? PriceOf(*next) / 6 : Coins();
        if (next && Host().SteadySeconds() < nextUpgrade) return false;
        for (const auto& card : CardDatabase::Catalogue().allCardDatabase) {
            if (!card->IsCardOwned() || !card->ownedCard->CanUpgrade() || card->GetCostToMerge() > std::min(most, Coins())) continue;
            if (!card->ownedCard->TryUpgradeCard()) continue;
            ++report.upgrades;
            nextUpgrade = Host().SteadySeconds() + 60;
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
        streetsEnd = 0;
        PaveStreet();
        Spawner().ActivatePeeps(false);
        double lastDeed = 0;
        uint64_t earned = 0;
        for (double second = 0; second < minutes * 60; second += SECONDS_BETWEEN_LOOKS) {
            Pass(SECONDS_BETWEEN_LOOKS);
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
    double nextUpgrade = 0;
    int32_t streetsEnd = 0;
    uint64_t lastIncome = 0;     // in a minute
    std::set<std::string> full;  // cards for which there is no room
};

// MINUTES_PLAYED makes it two hours, and tells how the park grows.
class FirstHoursOf : public FirstHoursTest, public testing::WithParamInterface<Habit> {};
TEST_P(FirstHoursOf, AlwaysHoldSomethingToDo) {
    const char* const minutes = getenv("MINUTES_PLAYED");
    OpenPark();
    const Report report = Play(GetParam(), minutes ? atoi(minutes) : 5);
    EXPECT_LE(report.longestWait, 300);
    EXPECT_GE(report.level, 2);
    EXPECT_GE(report.built.size(), 8u);
    EXPECT_GE(lastIncome, 150u);  // coins a minute
}
INSTANTIATE_TEST_SUITE_P(Players, FirstHoursOf, testing::Values(Habit::Careful, Habit::Greedy, Habit::Decorator));

}  // namespace
}  // namespace Kelvane::Orvo

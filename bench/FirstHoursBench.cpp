// The first two hours of new players with different habits, played on virtual time. `HOURS=2 orvo_bench "first hours"` prints them.
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <optional>
#include <string>
#include <vector>

#include "bench/Bench.h"
#include "engine/app/Engine.h"
#include "engine/host/TestHost.h"
#include "engine/resources/Assets.h"
#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Shop/Wallet.h"
#include "game/Simulation/SimulationManager.h"
#include "services/EmbeddedServices.h"

extern const char ORVO_ASSETS[];
extern const char ORVO_FONTS[];

using namespace Kelvane::Orvo;

namespace {

enum class Habit { Careful, Greedy, Decorator, Slovenly };  // the last one builds rides alone
// Indexed by the value of a Habit, so both lists must keep the same order.
constexpr const char* NAMES[] = {"careful", "greedy", "decorator", "slovenly"};
constexpr double MINUTE = 60, GLANCE = 5;  // seconds; so often the player looks what can be done

// Builds what can be afforded, collects, repairs and upgrades.
class Player {
public:
    // The streets are laid in the current World, so a Player can be made only once the park is
    // there; Play waits for that.
    explicit Player(Habit habit) : habit(habit) { LayStreets(); }

    // Answers whether there was something to do beside collecting.
    bool Act() {
        // Comes first so that its coins can be spent in the same look. After it at most one thing
        // is done, in this order of preference, and BuyLand relies on the isFull that Build sets
        // when it finds no place.
        Collect();
        return Upgrade() || Build() || BuyLand();
    }
    // builtCount also steers IsWanted, and Build raises it at times without building. The printed
    // number of buildings is therefore taken from the park.
    size_t builtCount = 0, upgradeCount = 0, landCount = 0;

private:
    static uint64_t Coins() { return Wallet::Instance()->GetSoftCurrency(); }
    // What costs nothing succeeds without asking the wallet.
    static bool Pay(uint64_t cost) { return cost == 0 || Wallet::Instance()->ConsumeCurrencyOfType(CurrencyTypeEnum::Coin, cost); }

    // A street from the gate, and others across it, over all land that is owned.
    static void LayStreets() {
        // Chooses all tiles before changing one. In a world 40 tiles wide the main street is x =
        // 20, and the others lie at y = 4, 12, 20 and so on. Tiles that are paths already are left
        // out, so it can run again after each purchase of land.
        World& world = *World::Instance();
        const Point size = world.Size();
        std::vector<Point> tiles;
        for (int32_t y = 0; y < size.y; ++y)
            for (int32_t x = 0; x < size.x; ++x)
                if (const WorldBlock* const block = world.GetBlock({x, y});
                    (x == size.x / 2 || y % 8 == 4) && block->IsUserEditable() && !block->IsWalkablePath() && block->CanPlacePathOn())
                    tiles.push_back({x, y});
        for (const Point tile : tiles) world.SetBlockTileType(world.GetPositionFromBlockIndex(tile), TileTextureType::Path, 1, true);
        // Told once, after all the tiles have become paths.
        world.UpdatePathFindingBlocks(tiles, {});
    }

    // Also repairs what is broken, which like collecting doesn't count as something done in Act's
    // answer.
    static void Collect() {
        if (ParkEntrance& gate = Park::Instance()->GetParkEntrance(); gate.IsFilledToCollect()) gate.CollectCash(false);
        for (const auto& entity : Park::Instance()->GetParkEntities()) {
            if (auto* const breakable = entity->GetBrick<BreakableBrick>(); breakable && breakable->IsBroken()) breakable->Repair();
            auto* const till = entity->GetBrick<CollectableBrick>();
            if (till && till->IsFilledToCollect() != CollectableBrick::CollectStatus::NotCollectable) till->CollectCash(false);
        }
    }

    bool Upgrade() {
        const auto& cards = CardInventory::Instance()->Cards();
        for (const auto& card : cards) {
            // An upgrade may take half of the coins at most, so that some stay for building: with
            // 1,001 coins the limit is 500.
            if (!card->CanUpgrade() || card->entityData->GetCostToMerge() > Coins() / 2) continue;
            if (!card->TryUpgradeCard()) continue;
            ++upgradeCount;
            return true;
        }
        return false;
    }

    // Sets the mix by turns. The decorator wants no props at a builtCount of 0 and 1 and nothing
    // but props at 2; the careful and the greedy one want them at 5, 11 and so on. The slovenly
    // one takes flat rides at any count.
    bool IsWanted(const BaseCardData& card) const {
        const bool isProp = card.cardType == CardTypeEnum::Prop;
        if (habit == Habit::Slovenly) return card.cardType == CardTypeEnum::FlatRide;
        if (habit == Habit::Decorator) return isProp == (builtCount % 3 == 2);
        return isProp == (builtCount % 6 == 5);
    }
    static double Price(const OwnedCard& card) { return static_cast<double>(card.entityData->GetPlacingCost(true)); }

    // The careful one takes the dearest that is within reach, the others the cheapest.
    bool Build() {
        std::vector<std::shared_ptr<OwnedCard>> choice;
        for (const auto& card : CardInventory::Instance()->Cards()) {
            const auto* const row = dynamic_cast<const BaseParkEntityData*>(card->entityData.get());
            // Leaves out cards that aren't park entities, for which the cast gives null, as well
            // as BYO cards and rows without a length.
            if (!row || card->entityData->cardType == CardTypeEnum::BYO || row->length == 0) continue;
            if (card->GetPlacingNumber() < card->GetPlacingLimitations()[0] && IsWanted(*row) && Price(*card) <= static_cast<double>(Coins()))
                choice.push_back(card);
        }
        // Stable, so cards of the same price stay in the order of the inventory.
        std::ranges::stable_sort(choice, [&](const auto& a, const auto& b) {
            return habit == Habit::Careful ? Price(*a) > Price(*b) : Price(*a) < Price(*b);
        });
        // A card that fits nowhere gives way to the next in price, so a smaller one may still be
        // built.
        for (const auto& card : choice)
            if (const auto place = FindPlace(dynamic_cast<const BaseParkEntityData&>(*card->entityData).GetSize())) {
                Place(card->entityData, *place);
                return true;
            }
        // Something could be paid for but found no place, so land is what is missing. This stays
        // set until BuyLand succeeds, even if a later building fits.
        isFull = isFull || !choice.empty();
        // Nothing of the wanted kind can be had now. At a builtCount of 5 without an affordable
        // prop, it becomes 6, and the next look asks for other things than props.
        if (choice.empty() && CardInventory::Instance()->Cards().size() > 0) ++builtCount;  // something else next time
        return false;
    }
    // Searches row by row from (0, 0) and takes the first spot that is free for this size and
    // touches a path; nothing if there is none.
    static std::optional<Point> FindPlace(Point size) {
        const World& world = *World::Instance();
        for (int32_t y = 0; y < world.Size().y; ++y)
            for (int32_t x = 0; x < world.Size().x; ++x) {
                if (!world.CanEntityBePlaced(size, {x, y})) continue;
                const auto around = world.GetBlockNeighbours({x, y}, size);
                if (std::ranges::any_of(around, [](const WorldBlock* tile) { return tile && tile->IsWalkablePath(); })) return Point{x, y};
            }
        return {};
    }
    void Place(const std::shared_ptr<BaseCardData>& card, Point place) {
        const auto entity = ParkManager::CreateParkEntity(card, {});
        // The entity is made before it is paid for, because it names the price itself. If the
        // payment fails it is disposed of and never joins the park.
        if (!Pay(entity->GetPlacingCost(true))) return entity->Dispose();
        // The place in the grid and the one in the scene are set separately, both before the
        // entity is added.
        entity->SetPositionInGrid(place);
        entity->GetComponent()->Host().SetPosition(ParkUtils::CalculatePosition(place, entity->GetCurrentSizing()));
        ParkManager::Instance()->AddParkEntity(entity);
        ++builtCount;
    }

    bool BuyLand() {
        // Keeps the coins for building as long as there is room.
        if (!isFull) return false;
        for (const auto& land : ParkExpansionManager::Instance()->GetParkExpansions()) {
            if (!land->IsLocked() || !land->IsPurchasable() || land->CostToPurchase() > Coins()) continue;
            Pay(land->CostToPurchase());
            ParkExpansionManager::Instance()->BuyParkExpansion(*land, CurrencyTypeEnum::Coin);
            // New land needs streets at once, because FindPlace accepts only spots beside a path.
            // With isFull taken back, Build has to fail for want of room again before more land is
            // bought.
            LayStreets();
            isFull = false;
            ++landCount;
            return true;
        }
        return false;
    }

    const Habit habit;
    bool isFull = false;
};

void Play(Habit habit, double hours) {
    engine::Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    engine::TestHost host;
    engine::Engine engine(host);
    services::InstallEmbeddedServices("", [&host] { return host.UtcNow(); });
    engine.World().Load("Start");
    // Gives up after 10,000 frames. The ratio of 1000 against a goal of 1 then makes the run count
    // as missed.
    for (int frame = 0; !Park::IsCurrentlyInPark() && frame < 10000; ++frame) engine.Frame();
    if (!Park::IsCurrentlyInPark()) return bench::Report("the first hours", 1, 1000, ": no park");

    Player player(habit);
    const double begin = host.SteadySeconds();
    // As glance and report begin at the start, the first frame already acts and prints a line.
    double last = begin, longestWait = 0, glance = begin, report = begin;
    while (host.SteadySeconds() < begin + hours * 60 * MINUTE) {
        engine.Frame();
        const double now = host.SteadySeconds();
        if (now < glance) continue;
        glance = now + GLANCE;
        if (player.Act()) {
            // A wait is counted when something ends it. One that spans a printed line appears in a
            // later one at its full length, since last isn't reset there.
            longestWait = std::max(longestWait, now - last);
            last = now;
        }
        // Reached only on a look, so a line can come some seconds after its ten minutes are over.
        if (now < report) continue;
        report = now + 10 * MINUTE;
        std::printf("  %-10s %3.0f min: level %2d, %8llu coins, %3zu built, %3zu upgrades, %2zu land, %3d guests, %3d %% content, waited %3.0f s at most\n",
                    NAMES[static_cast<int>(habit)], (now - begin) / MINUTE, Account::GetPlayerLevel(),
                    static_cast<unsigned long long>(Wallet::Instance()->GetSoftCurrency()), Park::Instance()->GetParkEntities().size(),
                    player.upgradeCount, player.landCount, SimulationManager::Instance()->GetPeepsInThePark(),
                    SimulationManager::GetPeepsSatisfaction(), longestWait);
        longestWait = 0;
        std::fflush(stdout);
    }
}

void FirstHours() {
    // Without HOURS each habit plays 15 minutes. Text that isn't a number gives 0 from atof, and
    // then the loop in Play ends before its first look.
    const char* const hours = std::getenv("HOURS");
    for (const Habit habit : {Habit::Careful, Habit::Greedy, Habit::Decorator, Habit::Slovenly}) Play(habit, hours ? std::atof(hours) : 0.25);
}
const bench::Bench entry("first hours", FirstHours);

}  // namespace

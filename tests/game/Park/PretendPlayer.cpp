/*
 * Plays the park as a person with a certain habit might. Look is one turn: it empties the tills,
 * which also measures the income, and then spends by trying Build, Upgrade, BuyLand and BuyCard in
 * this order. Choose picks the next building from what the guests miss and the habit likes, and
 * TryToPlace finds it a site, laying more street where needed. tooLarge and needsLand remember
 * what found no room, and the sums spent so far keep decorations, services and upgrades in
 * proportion.
 */
#include "tests/game/Park/PretendPlayer.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numeric>
#include <vector>

#include "engine/core/Format.h"
#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/CoasterBuilder/Track/CoasterTrackManipulator.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Missions/Mission.h"
#include "game/Missions/MissionManager.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/Mall.h"
#include "game/Park/Park.h"
#include "game/Park/ParkDatabase.h"
#include "game/Park/ParkEntrance.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Simulation/SimulationManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr double LONGEST_SAVING = 4;  // minutes for one building
constexpr double UPGRADES = 0.25;     // of all that is spent
constexpr double SERVICES = 0.08;     // of what is built, beside those that the guests' needs ask for
constexpr double SATISFIED = 80;      // per cent
constexpr int MOST_PURCHASES = 20;    // at a time

double Coins() { return static_cast<double>(Wallet::Instance()->GetSoftCurrency()); }
// No result comes back from here, so Build, BuildOneOf and BuyLand compare the price with Coins()
// first. Fractions of a coin are cut off.
void Pay(double price) {
    Wallet::Instance()->Buy({{CurrencyTypeEnum::Coin, static_cast<uint64_t>(price)}}, [] {});
}

// ---- Cards

double PriceOf(const BaseCardData& card) { return static_cast<double>(card.GetPlacingCost(true)); }

bool IsForSale(const BaseCardData& card) {
    if (const auto* const coaster = dynamic_cast<const BYOCoasterData*>(&card))
        return !coaster->IsCoasterIncompleted() && ParkEntity::CountPlaced(card) < coaster->placingLimitation.front();
    const bool isBuilding = card.cardType == CardTypeEnum::FlatRide || card.cardType == CardTypeEnum::Resto ||
                            card.cardType == CardTypeEnum::Shop || card.cardType == CardTypeEnum::Utilities ||
                            card.cardType == CardTypeEnum::Prop;
    if (!isBuilding || !card.IsCardOwned()) return false;
    const OwnedCard::Limits limits = card.ownedCard->GetPlacingLimitations();
    // A first limit of 0 or less means no limit; with 3, the third is still sold and the fourth is
    // not.
    return limits[0] <= 0 || card.ownedCard->GetPlacingNumber() < limits[0];
}

// Coins a minute with a guest in every seat.
double EarningsOf(const BaseCardData& card) {
    // 20 seats at a price of 3 earn 60. What is neither a coaster nor a building with a capacity
    // earns 0, and WorthOf then weighs it by its number instead.
    if (const auto* const coaster = dynamic_cast<const BaseCoasterData*>(&card))
        return coaster->maxCapacityTotal * coaster->DefaultPrice(coaster->GetAverageCoasterLevel());
    const auto* const building = dynamic_cast<const CollectiblePEData*>(&card);
    int32_t guests = 0;
    return building && card.TryGetStatValue(StatEnum::MaxCapacity, card.GetLevel(), guests)
               ? guests * building->DefaultPrice(card.GetLevel())
               : 0;
}

// ---- Streets: one from the gate, and others across it

bool IsPath(Point tile) {
    const WorldBlock* const block = World::Instance()->GetBlock(tile);
    return block && block->IsWalkablePath();
}

// The streets across lie in rows 4, 12, 20 and so on, which leaves seven rows between two of them.
constexpr int32_t FIRST_STREET = 4, STREETS_APART = 8, STRETCH = 7;  // tiles; the last are paved at once

// Where nobody may lay paths, those that there are must do.
bool IsStreetSite(Point tile) {
    if (!ScenarioManager::CanBuildPaths()) return IsPath(tile);
    // True for ground that is not paved yet, too: PaveStreet follows it, and IsFree keeps
    // buildings off it so that the streets can still grow.
    return tile.x == World::Instance()->EntranceBlock()->index.x || tile.y % STREETS_APART == FIRST_STREET;
}
int32_t CountPathsThatMayCome() {
    const auto scenario = ScenarioManager::GetPlayedScenario();
    if (!ScenarioManager::CanBuildPaths()) return 0;
    // With a limit of 50 and 47 laid, 3 remain, and PaveStreet lays a stretch of 3 instead of 7.
    return scenario && scenario->LimitedPathAmount() > 0 ? scenario->LimitedPathAmount() - World::Instance()->GetPathFindingBlocksCount()
                                                         : STRETCH;
}
bool CanBePaved(Point tile) {
    const WorldBlock* const ground = World::Instance()->GetBlock(tile);
    return ground && ground->IsUserEditable() && !ground->HasParkEntity() && !ground->IsWalkablePath();
}

// The next stretch: where a street ends nearest to the gate.
bool PaveStreet() {
    const int32_t longest = std::min(STRETCH, CountPathsThatMayCome());
    const World& world = *World::Instance();
    const Point gate = world.EntranceBlock()->index;
    Point start, step;
    // Finds the unpaved street tile nearest to the gate that continues a path, and paves on from
    // there until the stretch is full or something is in the way. On bare ground with the gate at
    // x 20 in row 0, that gives column 20 from row 0 to 6, then row 4 from 19 to 13, then row 4
    // from 21 to 27.
    int32_t nearest = INT32_MAX;
    for (int32_t y = 0; y < world.Size().y; ++y)
        for (int32_t x = 0; x < world.Size().x; ++x) {
            const int32_t distance = std::abs(x - gate.x) + y;
            if (distance >= nearest || !IsStreetSite({x, y}) || !CanBePaved({x, y})) continue;
            // Ways back towards row 0 are not tried. At the gate itself there is no path to
            // continue, so the way up may start without one.
            for (const Point way : {Point{0, 1}, Point{1, 0}, Point{-1, 0}})
                if (IsPath({x - way.x, y - way.y}) || (distance == 0 && way.y == 1)) start = {x, y}, step = way, nearest = distance;
        }
    std::vector<Point> street;
    for (Point tile = start; nearest < INT32_MAX && std::ssize(street) < longest && IsStreetSite(tile) && CanBePaved(tile);
         tile = tile + step)
        street.push_back(tile);
    ParkBuilder::PaintPaths(street);
    return !street.empty();
}

// ---- Sites

bool IsBesideStreet(Point tile, Point size) {
    // Only the rows below and above count: a building that merely has the street from the gate at
    // its side does not pass.
    for (int32_t x = tile.x; x < tile.x + size.x; ++x)
        if (IsPath({x, tile.y - 1}) || IsPath({x, tile.y + size.y})) return true;
    return false;
}
bool IsFree(Point tile, Point size) {
    const World& world = *World::Instance();
    // Row 0 and the last row and column stay empty. The bounds have to be checked before the
    // blocks are looked up below.
    if (tile.x < 0 || tile.y < 1 || tile.x + size.x >= world.Size().x || tile.y + size.y >= world.Size().y) return false;
    for (int32_t x = tile.x; x < tile.x + size.x; ++x)
        for (int32_t y = tile.y; y < tile.y + size.y; ++y)
            if (IsStreetSite({x, y}) || !world.GetBlock({x, y})->IsUserEditable()) return false;
    return world.CanEntityBePlaced(size, tile);
}

template <class Test>
std::optional<Point> FindSiteBesideStreet(Point size, const Test& isGood) {
    const World& world = *World::Instance();
    const int32_t middle = world.EntranceBlock()->index.x;
    // Row by row from the gate, and outwards in each row, the right side before the left. For a
    // width of 3 and the middle at 20, step 1 tries 21 to 23 and then 17 to 19. The first good
    // site wins.
    for (int32_t y = 1; y + size.y < world.Size().y; ++y)
        for (int32_t step = 1; step < world.Size().x / 2; ++step)
            for (const Point tile : {Point{middle + step, y}, Point{middle - step - size.x + 1, y}})
                if (IsFree(tile, size) && IsBesideStreet(tile, size) && isGood(tile)) return tile;
    return {};
}
// Where most rides see it.
std::optional<Point> FindSiteForDecoration(Point size, int32_t range) {
    std::map<std::pair<int32_t, int32_t>, int> seen;  // rides, by the corner of the decoration
    for (const auto& ride : Park::Instance()->GetAllRides()) {
        const Point at = ride->PositionInGrid(), extent = ride->GetCurrentSizing();
        // Every corner from which the decoration, with its range around it, still touches the
        // ride. For a decoration of 1, a range of 2 and a ride on 10 to 12, x runs from 8 to 14.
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
}  // namespace

PretendPlayer::PretendPlayer(Habit habit) : habit(habit) {
    // Without a first street nothing could stand beside one. The loop ends at this corner, or when
    // PaveStreet has nothing left to lay, as where paths are forbidden.
    const Point corner{World::Instance()->EntranceBlock()->index.x + STRETCH, FIRST_STREET};
    while (!IsPath(corner) && PaveStreet()) {
    }
}

std::optional<Point> PretendPlayer::FindSite(const ParkEntity& entity) {
    constexpr int32_t APART = 8;
    const CardTypeEnum type = entity.card->cardType;
    const Point size = entity.GetCurrentSizing();
    if (type == CardTypeEnum::Prop) return FindSiteForDecoration(size, entity.GetStatValue(StatEnum::CoverageRange));
    if (type == CardTypeEnum::Utilities || type == CardTypeEnum::Resto) {
        // Restaurants keep away from each other, services only from those of the same card. Near
        // means less than 8 tiles off in both directions: 7 across and 7 up is too near, 8 across
        // is not. If no site is far enough, the one nearest to the gate has to do.
        const auto isApart = [&](Point tile) {
            return std::ranges::none_of(Park::Instance()->GetParkEntities(), [&](const auto& other) {
                const Point at = other->PositionInGrid();
                return (type == CardTypeEnum::Resto ? other->card->cardType == type : other->card == entity.card) &&
                       std::abs(at.x - tile.x) < APART && std::abs(at.y - tile.y) < APART;
            });
        };
        if (const auto site = FindSiteBesideStreet(size, isApart)) return site;
    }
    return FindSiteBesideStreet(size, [](Point) { return true; });
}

// ---- Money comes in

double PretendPlayer::Income() const { return std::max(1.0, std::accumulate(std::begin(earned), std::end(earned), 0.0)); }

void PretendPlayer::EmptyTills() {
    Park& park = *Park::Instance();
    // Taken before anything is collected, so that the difference at the end is what the tills
    // gave, without what was spent since the last look.
    const double before = Coins();
    for (const auto& entity : park.GetAllCollectableEntities()) {
        if (auto* const breakable = entity->GetBrick<BreakableBrick>(); breakable && breakable->IsBroken())
            breakable->RepairWithoutChangingPark();
        if (auto* const till = entity->GetBrick<CollectableBrick>()) till->CollectCash(false, true);
    }
    ParkEntrance& gate = park.GetParkEntrance();
    gate.CollectCash(false, true);
    gate.SetCurrentPrice(engine::RoundToInteger(SimulationManager::Instance()->GetParkValues().parkEntranceDefaultPrice));
    // Moves the oldest look to the end, where it is overwritten: 5, 7, 9 becomes 7, 9, 5 and then
    // 7, 9 and the new one.
    std::rotate(std::begin(earned), std::begin(earned) + 1, std::end(earned));
    earned[LOOKS_A_MINUTE - 1] = Coins() - before;
}

// ---- And goes out

bool PretendPlayer::Look() {
    EmptyTills();
    if (habit == Habit::Clever) FinishMissions();
    // While land is needed the list stays, as the same cards would fail again; BuyLand clears it.
    if (!needsLand) tooLarge.clear();  // something may have gone, or a street come
    bool hasBought = false;
    savesForLand = false;
    // Each round makes one purchase, by the first of the four that can, since it changes the coins
    // and the needs by which the next is chosen.
    for (int i = 0; i < MOST_PURCHASES && (Build() || Upgrade() || BuyLand() || BuyCard()); ++i) hasBought = true;
    return hasBought;
}

// What earns nothing is worth the more the fewer of it there are.
double PretendPlayer::WorthOf(const BaseCardData& card, double price) const {
    const double earnings = EarningsOf(card);
    if (earnings == 0) return 1 / (1.0 + ParkEntity::CountPlaced(card));
    // The price counts less than the earnings: 60 a minute for 899 coins gives 2, and so does 120
    // for 3599.
    if (habit == Habit::Careful) return earnings / std::sqrt(price + 1);
    // Minutes until it can be bought, and then until it has paid for itself. With 300 coins and
    // 100 a minute, a ride for 600 that earns 60 takes 3 + 10 minutes and is worth 1 / 13.1. The
    // 0.1 keeps the worth finite for what is free.
    const double saving = std::max(0.0, price - Coins()) / Income();
    return 1 / (saving + price / earnings + 0.1);
}

std::shared_ptr<BaseCardData> PretendPlayer::ChooseAmong(const Test& isWanted) const {
    std::shared_ptr<BaseCardData> best;
    double most = 0;
    for (const auto& card : CardDatabase::Catalogue().allCardDatabase) {
        if (!isWanted(*card) || (mayBuild && !mayBuild(*card)) || !IsForSale(*card) || tooLarge.contains(card->identificationName))
            continue;
        const double price = PriceOf(*card);
        // With 100 coins and 50 a minute, cards up to 200 are considered. The card returned may
        // thus cost more than there is, and the caller has to check.
        if (price > std::max(Coins(), LONGEST_SAVING * Income())) continue;
        if (const double worth = WorthOf(*card, price); worth > most) best = card, most = worth;
    }
    return best;
}

// What the habit likes and the guests miss. It may have to be saved for.
std::shared_ptr<BaseCardData> PretendPlayer::Choose() const {
    const auto ofType = [this](CardTypeEnum type) { return ChooseAmong([&](const BaseCardData& card) { return card.cardType == type; }); };
    const auto named = [this](const char* name) {
        return ChooseAmong([&](const BaseCardData& card) { return card.identificationName == name; });
    };
    // Each step below is tried only if those before gave no card: decorations, hygiene, services,
    // food, and at last whatever earns. At equal satisfaction hygiene goes before food, and food
    // before fun.
    const PresimulationResults& guests = SimulationManager::Instance()->GetPresimulationResults();
    const double decorations = habit == Habit::Decorator ? 0.33 : habit == Habit::Careful ? 0.1 : 0.05;
    std::shared_ptr<BaseCardData> card;
    // With nothing spent yet, 0 < 0 is false, so the first building is not a decoration chosen for
    // its share. Later a Decorator who has spent 1000 looks for decorations until they make up
    // 330.
    if (spentOnDecorations < decorations * spent) card = ofType(CardTypeEnum::Prop);
    if (!card && guests.hygieneSatisfaction < SATISFIED &&
        guests.hygieneSatisfaction <= std::min(guests.funSatisfaction, guests.foodSatisfaction)) {
        card = named("Utilities_Toilets");
        if (!card) card = named("Utilities_Janitor");
    }
    if (!card && spentOnServices < SERVICES * spent) card = ofType(CardTypeEnum::Utilities);
    if (!card && guests.foodSatisfaction < SATISFIED && guests.foodSatisfaction <= guests.funSatisfaction)
        card = ofType(CardTypeEnum::Resto);
    return card ? card : ChooseAmong([](const BaseCardData& other) { return EarningsOf(other) > 0; });
}

bool PretendPlayer::Build() {
    while (const auto card = Choose()) {
        // Saves up for the best card rather than buying a cheaper one that can be paid now.
        if (PriceOf(*card) > Coins()) return false;
        // A card without room goes into tooLarge, which ChooseAmong leaves out, so the loop comes
        // to another card each time and ends.
        if (TryToPlace(card)) return true;
    }
    return false;
}
bool PretendPlayer::BuildOneOf(const Test& isWanted) {
    // Considers only what can be paid now, so unlike Build it does not save up.
    while (const auto card = ChooseAmong([&](const BaseCardData& one) { return isWanted(one) && PriceOf(one) <= Coins(); }))
        if (TryToPlace(card)) return true;
    return false;
}
bool PretendPlayer::HasForSale(const Test& isWanted) {
    tooLarge.clear();
    return ChooseAmong([&](const BaseCardData& one) { return isWanted(one) && PriceOf(one) <= Coins(); }) != nullptr;
}
// Where there is no room, it is not tried again before something has changed.
bool PretendPlayer::TryToPlace(const std::shared_ptr<BaseCardData>& card) {
    const auto entity = ParkManager::CreateParkEntity(card, {});
    const bool isFull = Park::Instance()->GetTotalParkEntitiesAmount() >= ParkDatabase::MaxNumberOfEntities();
    // Each further stretch of street may open a site, so paving and looking take turns until a
    // site is found or no street can grow. Decorations need no street beside them.
    auto site = isFull ? std::nullopt : FindSite(*entity);
    while (!site && !isFull && card->cardType != CardTypeEnum::Prop && PaveStreet()) site = FindSite(*entity);
    if (site) {
        Place(entity, *site);
        return true;
    }
    // The entity has not joined the park, so it has to be disposed of here.
    entity->Dispose();
    tooLarge.insert(card->identificationName);
    needsLand |= card->cardType != CardTypeEnum::Prop;
    return false;
}
void PretendPlayer::Place(const std::shared_ptr<ParkEntity>& entity, Point tile) {
    const auto price = static_cast<double>(entity->GetPlacingCost(true));
    entity->SetPositionInGrid(tile);
    entity->GetComponent()->Host().SetPosition(ParkUtils::CalculatePosition(tile, entity->GetCurrentSizing()));
    ParkManager::Instance()->AddParkEntity(entity);
    const CardTypeEnum type = entity->card->cardType;
    if (type == CardTypeEnum::BYO) {
        const auto track = engine::Make<BlueprintCoasterData>();  // in scenarios there is no card of it
        track->coasterType = likesCoasters ? entity->card->GetCoasterType() : CoasterTypeEnum::Wooden;
        track->identificationName = engine::Format("{0}_BluePrint_01", engine::NameOf(track->coasterType));
        track->ComputeBlueprintStats(false);
        CoasterTrackManipulator::ReplaceCoasterTrackWithCustomBlueprint(*entity, track);
        CoasterTrackManipulator::UpdateSupports(*entity, true);
    }
    Pay(price);
    spent += price;
    if (type == CardTypeEnum::Prop) spentOnDecorations += price;
    if (type == CardTypeEnum::Utilities) spentOnServices += price;
    built.insert(entity->card->identificationName);
}
bool PretendPlayer::HasCoaster() const {
    // Looks at the cards this player has placed, not at what stands in the park.
    return std::ranges::any_of(built, [](const std::string& name) { return name.ends_with("_BYO"); });
}

// For the experience, the cheapest first. Without anything to build all money goes there.
bool PretendPlayer::Upgrade() {
    std::shared_ptr<BaseCardData> cheapest;
    for (const auto& card : CardDatabase::Catalogue().allCardDatabase)
        if (card->IsCardOwned() && card->ownedCard->CanUpgrade() && (!cheapest || card->GetCostToMerge() < cheapest->GetCostToMerge()))
            cheapest = card;
    if (!cheapest) return false;
    const auto price = static_cast<double>(cheapest->GetCostToMerge());
    // With 300 spent on the rest, a first upgrade for 100 is just within a quarter of 400, and one
    // for 101 is not.
    const bool isTooMuch = spentOnUpgrades + price > UPGRADES * (spent + spentOnUpgrades + price);
    // Too large a share only matters while Choose has something to build. TryUpgradeCard comes
    // last because it does the upgrade itself.
    if (price > Coins() || (isTooMuch && Choose()) || !cheapest->ownedCard->TryUpgradeCard()) return false;
    spentOnUpgrades += price;
    return true;
}

static ParkExpansion* FindCheapestLand() {
    if (!ParkExpansionManager::Instance()) return nullptr;  // this park never grows
    ParkExpansion* cheapest = nullptr;
    for (const auto& land : ParkExpansionManager::Instance()->GetParkExpansions())
        if (land->IsLocked() && land->IsPurchasable() && (!cheapest || land->CostToPurchase() < cheapest->CostToPurchase()))
            cheapest = land.Get();
    return cheapest;
}

bool PretendPlayer::BuyLand() {
    ParkExpansion* const cheapest = FindCheapestLand();
    needsLand &= cheapest != nullptr;  // else the player makes do with what there is
    const double price = cheapest ? static_cast<double>(cheapest->CostToPurchase()) : 0;
    savesForLand = needsLand && price > Coins();
    // Land that is not needed is bought only when Choose finds nothing to build.
    if (!cheapest || price > Coins() || (!needsLand && Choose())) return false;
    Pay(price);
    ParkExpansionManager::Instance()->BuyParkExpansion(*cheapest, CurrencyTypeEnum::Coin);
    spentOnLand += price;
    tooLarge.clear();
    needsLand = false;
    return true;
}

// At the mall, once there is nothing else to build: copies for upgrades, and what the packs have not brought.
// Who saves for land takes small ones.
bool PretendPlayer::BuyCard() {
    if (!SystemManager::IsPlayingMainPark() || Account::GetPlayerLevel() < LandmarkDatabase::GetMallOtherVariables().unlockLevel ||
        Choose())
        return false;
    constexpr double SMALL = 0.01;  // of the coins
    const ParkExpansion* const land = FindCheapestLand();
    // Land that four minutes of income can pay for needs no saving. For dearer land, a player with
    // 50000 coins spends at most 500 on a card.
    savesForLand = land && static_cast<double>(land->CostToPurchase()) > LONGEST_SAVING * Income();
    const double most = savesForLand ? SMALL * Coins() : Coins();
    Mall& mall = LandmarksManager::Instance()->GetMall();
    mall.Refresh();
    for (int32_t slot = 0; slot < Mall::SLOT_COUNT; ++slot) {
        const int32_t cost = mall.GetCost(slot);
        // One card at a time: Look comes back here only after trying to build, upgrade and buy
        // land again.
        if (cost >= 0 && cost <= most && mall.GetCostType(slot) == CurrencyTypeEnum::Coin && mall.Purchase(slot)) return true;
    }
    return false;
}

// What brings most experience for its tickets, as long as there are any.
void PretendPlayer::FinishMissions() {
    constexpr int MOST = 3;
    const auto worth = [](const std::shared_ptr<Mission>& mission) {
        const MissionTable* const row = mission && mission->IsOpen() ? &mission->Row() : nullptr;
        const bool isPayable = row && row->completeCost > 0 &&
                               Wallet::Instance()->HasEnough(CurrencyTypeEnum::Ticket, static_cast<uint64_t>(row->completeCost));
        // The mission's own tickets are taken off its cost: 60 experience at a cost of 10 with 4
        // tickets is worth 60 / 6 = 10. If nothing is left of the cost, the divisor stays at 0.5.
        return isPayable ? row->xp / std::max(0.5, static_cast<double>(row->completeCost - row->ticket)) : 0;
    };
    for (int i = 0; i < MOST; ++i) {
        // Asked again in each round, as completing a mission may change the list and the tickets
        // left.
        const auto missions = MissionManager::Instance()->Missions();
        const auto best = std::ranges::max_element(missions, {}, worth);
        // An empty list has no best one, and a worth of 0 means that nothing payable brings
        // experience.
        if (best == missions.end() || worth(*best) == 0) return;
        MissionManager::Instance()->Complete(*best);
    }
}

std::string PretendPlayer::Describe() const {
    const PresimulationResults& guests = SimulationManager::Instance()->GetPresimulationResults();
    // The map puts the names in alphabetical order, and counts all that stands in the park,
    // whoever placed it.
    std::map<std::string, int> standing;
    for (const auto& entity : Park::Instance()->GetParkEntities()) ++standing[entity->card->identificationName];
    std::string text = engine::Format("level {0}, {1} coins, {2} a minute; guests {3}, fun {4}, food {5}, hygiene {6}; ",
                                      Account::GetPlayerLevel(), static_cast<int64_t>(Coins()), static_cast<int64_t>(Income()),
                                      guests.peepGeneration, static_cast<int32_t>(guests.funSatisfaction),
                                      static_cast<int32_t>(guests.foodSatisfaction), static_cast<int32_t>(guests.hygieneSatisfaction));
    text += engine::Format("spent {0}, of that decorations {1}, services {2}; upgrades {3}, land {4};", static_cast<int64_t>(spent),
                           static_cast<int64_t>(spentOnDecorations), static_cast<int64_t>(spentOnServices),
                           static_cast<int64_t>(spentOnUpgrades), static_cast<int64_t>(spentOnLand));
    for (const auto& [name, count] : standing) text += engine::Format(" {0} {1}", count, name);
    return text;
}

}  // namespace Kelvane::Orvo

REFLECT_ENUM(Kelvane::Orvo::PretendPlayer::Habit, Careful, Greedy, Decorator, Clever)

/*
 * Works out the results of the park simulation a second time and compares them with the game's.
 * SecondCalculation sums up from the tables what the cards allow at most, takes in each building
 * through Add and then derives needs, guests and loads in Run. CompareResults lets the game
 * simulate first, feeds the same entities to the second calculation and checks the totals and each
 * building. The tests do this for one ride, for twenty things and for a full park.
 */
#include <algorithm>
#include <cmath>
#include <filesystem>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/ParkEntrance.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Simulation/CoverageSystem.h"
#include "game/Simulation/SimulationManager.h"
#include "tests/content/Tables.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::Json;

// A share in a park without any capacity is 0 / 0, and std::clamp would pass that NaN on, so it
// becomes 0 here.
double Clamp01(double value) { return std::isnan(value) ? 0 : std::clamp(value, 0., 1.); }

// What the simulation should find out, worked out a second time from the rows of the tables and a map of the park alone. Only what the
// services reach is asked from the game.
class SecondCalculation {
public:
    // Describe fills in the first fields from the tables; decorated and load are found by Run. For
    // services dirt is negative, so that they take away from the sum of the others.
    struct Building {
        std::shared_ptr<ParkEntity> entity;
        CardTypeEnum type{};
        double capacity = 0, price = 0, quality = 0, dirt = 0, decoration = 0, wheel = 0, range = 0;  // dirt: what it does to hygiene
        bool countsForHygiene = false, isInfoBooth = false, isWheel = false;
        int64_t cost = 0, foodType = 0;
        double decorated = 0, load = 0;
    };

    SecondCalculation() {
        for (const std::string& file : Tables::Files())
            if (file.starts_with("JSONFiles/ParkEntity")) AddRows(std::filesystem::path(file).stem().string());
        // A coaster's room and thrill come from the parts that the player has.
        for (const Json& coaster : tables["ParkEntityCoasterBYO"]) {
            // The last value of the limit is how many may stand there in the end. The name is cut
            // before "_BYO" to find the coaster's parts: "X_BYO" leads to "X_BasicTrain" and
            // "X_BasePiecesSet". Room comes from the first value of the train, thrill from the
            // last value of the set.
            const double limit = Last(coaster, "placingLimitation");
            const std::string type =
                Tables::Text(coaster, "identificationName").substr(0, Tables::Text(coaster, "identificationName").find("_BYO"));
            for (const Json& train : tables["ParkEntityCoasterBaseTrain"])
                if (Tables::Text(train, "identificationName") == type + "_BasicTrain") maxRides += limit * First(train, "maxCapacity");
            for (const Json& set : tables["ParkEntityCoasterBaseSet"])
                if (Tables::Text(set, "identificationName") == type + "_BasePiecesSet") maxFun += limit * Last(set, "excitement");
        }
    }

    // Buildings act on each other, so all of them must be added before Run.
    void Add(const std::shared_ptr<ParkEntity>& entity) { buildings.push_back(Describe(entity)); }

    // Goes from what buildings give each other to the three needs, from those to the number of
    // guests, and from that to each building's load. It adds to decorated and overwrites quality
    // in place, so it may run only once for each object.
    void Run(double companyValue) {
        for (Building& one : buildings) {
            double bonus = 0;
            // Looks at each pair. Only decoration and wheel are taken from the other building, and
            // neither is changed here, so the order of the buildings doesn't matter. A wheel gets
            // no bonus from other wheels.
            for (const Building& other : buildings) {
                if (!Reaches(other, one)) continue;
                if (other.type == CardTypeEnum::Prop) one.decorated += other.decoration;
                if (!one.isWheel) bonus += other.wheel;
            }
            one.decorated = std::min(100., one.decorated);
            // Rounded up: a quality of 30 with a bonus of 15 gives 34.5 and so 35. The sums of
            // quality below rely on this being done first.
            if (one.type == CardTypeEnum::FlatRide) one.quality = std::ceil(one.quality * (100 + bonus) / 100);
        }
        const double rides = Sum(CardTypeEnum::FlatRide, &Building::capacity), restos = Sum(CardTypeEnum::Resto, &Building::capacity);
        const double shops = Sum(CardTypeEnum::Shop, &Building::capacity), toilets = Sum(CardTypeEnum::Utilities, &Building::capacity);
        capacity = rides + restos + shops + toilets;
        const double maxCapacity = maxRides + maxRestos + maxShops + maxToilets;
        // Compares a kind's part of this park with its part of the largest possible one. With 60
        // of 200 places here and 300 of 1500 there, 0.3 / 0.2 gives 1.5; the same mix gives 1.
        const auto share = [&](double current, double most) { return current / capacity / (most / maxCapacity); };

        using enum CoverageTypeEnum;
        const auto covered = [](CoverageTypeEnum type) { return static_cast<double>(CoverageSystem::GetCoverageForType(type)); };
        // Coverage can be below zero, which must not turn the bonus into a loss.
        const double informed = std::max(0., covered(Infobooth)) * Bonus("InfoBooth");
        // One row serves for all buildings, as their prices are taken to be the default ones; a
        // price changed in the game is not looked at.
        const double usualPrice = Number(tables["PriceRatioBonus"].at(2), "priceRatioBonus");

        const Json &toilet = tables["AdjustmentValues"].at(0), &resto = tables["AdjustmentValues"].at(1);
        const Json &ride = tables["AdjustmentValues"].at(2), &shop = tables["AdjustmentValues"].at(3);
        // Rises in a straight line from the adjustment at no coverage to 1 at full coverage. With
        // an adjustment of 0.4, half coverage gives 0.4 + 0.5 * 0.6 = 0.7.
        const auto reached = [](const Json& row, double coverage) {
            return Number(row, "coverageAdjustment") + coverage * (1 - Number(row, "coverageAdjustment"));
        };
        // A park worth nothing yet has fixed needs. At 50 each, half of the capacity is filled
        // before the entrance bonus.
        if (companyValue <= 1) {
            food = fun = hygiene = 50;
        } else {
            // Food value and room are added up and scaled: shares of 0.8 and 0.6 with a scaling of
            // 2 give 0.7.
            const double fed = Clamp01((share(Sum(CardTypeEnum::Resto, &Building::quality), maxFood * Number(resto, "needAdjustment")) +
                                        share(restos, maxRestos * Number(resto, "capacityAdjustment"))) /
                                       Number(resto, "scalingAdjustment"));
            // Without a resto only the middle term falls away.
            food = informed + (restos > 0 ? usualPrice : 0) * fed * reached(resto, covered(Restos)) +
                   (IsFoodDiverse() ? Bonus("RestoDiversity") : 0);

            // Rides and shops are judged together. Capacity and need are adjusted by the shop's
            // row, while scaling here and coverage below use the ride's.
            const double amused =
                Clamp01((share(rides + shops, (maxRides + maxShops) * Number(shop, "capacityAdjustment")) +
                         share(Sum(CardTypeEnum::FlatRide, &Building::quality) + Sum(CardTypeEnum::Shop, &Building::quality),
                               maxFun * Number(shop, "needAdjustment"))) /
                        Number(ride, "scalingAdjustment"));
            const CardInventory& cards = *CardInventory::Instance();
            // The mean of five coverages. For a kind of ride that the player doesn't own an
            // initial value steps in, so the divisor stays 5.
            const double coverage = (CoverageSystem::GetPathCoverageForType(Fun) + covered(AllFlatRidesAndCoasters) + covered(Junior) +
                                     (cards.OwnsFamilyRides() ? covered(Family) : Number(tables["InitialValue"].at(0), "value")) +
                                     (cards.OwnsThrillRides() ? CoverageSystem::GetThrillAndCoasterCoverage()
                                                              : Number(tables["InitialValue"].at(1), "value"))) /
                                    5;
            // The mean over the rides, brought to 0 to 1: two rides decorated with 100 and 40 give
            // 0.7. Without rides it is 0, which also avoids dividing by zero.
            const double rideCount = HowMany(CardTypeEnum::FlatRide);
            const double decoration = rideCount > 0 ? Sum(CardTypeEnum::FlatRide, &Building::decorated) / rideCount / 100 : 0;
            fun = std::max(0., covered(Entertainer)) * Bonus("Entertainer") + informed + decoration * Bonus("DecoSatisfaction") +
                  usualPrice * amused * reached(ride, coverage);

            double dirt = 0, sources = 0;
            // Services that clean lower the sum and also raise the number it is divided by.
            for (const Building& one : buildings) dirt += one.dirt, sources += one.countsForHygiene;
            const double clean =
                Clamp01(share(toilets, maxToilets * Number(toilet, "capacityAdjustment")) / Number(toilet, "scalingAdjustment"));
            // No coverage gives -1, half gives 0 and full gives 1, so janitors who reach too
            // little cost hygiene. A negative coverage counts as full.
            const double janitors = covered(Janitor) < 0 ? 1 : (covered(Janitor) - 0.5) * 2;
            // What dirt remains is spread over its sources: 90 from 3 of them takes away 0.3. More
            // cleaning than dirt brings nothing extra.
            hygiene = informed + janitors * Bonus("Janitor") + clean * reached(toilet, covered(Bathroom)) -
                      (sources > 0 ? std::max(0., dirt) / sources / 100 : 0);
            // Up to here 1 means fully met; now the needs become percentages, as the fixed 50 of
            // the other branch already is.
            for (double* const need : {&food, &fun, &hygiene}) *need = 100 * Clamp01(*need);
        }
        // The sum of three percentages over 300 is their mean as a share. A capacity of 200 with
        // needs of 60, 70 and 80 gives 140 guests before the entrance bonus.
        guests = std::floor(capacity * (food + fun + hygiene) / 300 * EntranceBonus(companyValue));

        for (Building& one : buildings) {
            const bool isRide = one.type == CardTypeEnum::FlatRide, isShop = one.type == CardTypeEnum::Shop,
                       isResto = one.type == CardTypeEnum::Resto;
            // Whatever is no ride, shop or resto is measured against the toilets.
            const double current = isRide ? rides : isShop ? shops : isResto ? restos : toilets;
            const double most = isRide ? maxRides : isShop ? maxShops : isResto ? maxRestos : maxToilets;
            // Props and others without room keep a load of 0. Going on could divide by a share of
            // zero.
            if (one.capacity == 0) continue;
            // Guests spread evenly over all places, then corrected by how common the kind is. With
            // 140 guests, 20 of 200 places get 14; a share of 1.4 makes that 10. Decoration adds
            // to it for rides only.
            one.load = (isRide ? 1 + one.decorated / 100 * Bonus("DecoLoad") : 1) * (one.price > 0 ? usualPrice : 1) *
                       (one.capacity * guests / capacity / share(current, most));
            // Added once on top, however many booths reach the building, and only where something
            // is charged.
            const bool isInformed = std::ranges::any_of(buildings, [&](const Building& o) { return o.isInfoBooth && Reaches(o, one); });
            if (isInformed && one.price > 0) one.load += Bonus("InfoBoothLoad");
        }
    }

    std::vector<Building> buildings;
    double capacity = 0, food = 0, fun = 0, hygiene = 0, guests = 0;

private:
    // A field that is missing or holds no number counts as 0, so tables without that column need
    // no special case.
    static double Number(const Json& row, std::string_view field) {
        const Json* const value = engine::Find(row, field);
        return value && value->is_number() ? value->to_number<double>() : 0;
    }
    // Lists hold one value for each level; this is the first level, and Last is the highest. An
    // empty list gives 0.
    static double First(const Json& row, std::string_view field) {
        const std::vector<int64_t> values = Tables::Numbers(row, field);
        return values.empty() ? 0 : static_cast<double>(values.front());
    }
    static double Last(const Json& row, std::string_view field) {
        const std::vector<int64_t> values = Tables::Numbers(row, field);
        return values.empty() ? 0 : static_cast<double>(values.back());
    }
    // An unknown type gives 0, so a mistyped name makes its term vanish without an error.
    double Bonus(const std::string& type) {
        for (const Json& row : tables["BonusValues"])
            if (Tables::Text(row, "bonusType") == type) return Number(row, "bonus");
        return 0;
    }

    // The most that the player's cards allow in the end
    void AddRows(const std::string& table) {
        for (const Json& row : tables[table]) {
            rows[Tables::Text(row, "identificationName")] = row;
            // Skipped only after the row is stored: a seasonal building can be described when it
            // stands in the park, but adds nothing to the most that is possible.
            if (Tables::Number(row, "seasonal") != 0) continue;
            // A final limit of 3 with a final capacity of 40 makes room for 120.
            const double limit = Last(row, "placingLimitation"), room = limit * Last(row, "maxCapacity");
            const auto type = static_cast<CardTypeEnum>(Tables::Number(row, "cardType"));
            if (type == CardTypeEnum::FlatRide) maxRides += room, maxFun += limit * Last(row, "excitement");
            if (type == CardTypeEnum::Shop) maxShops += room, maxFun += limit * Last(row, "fun");
            if (type == CardTypeEnum::Resto) maxRestos += room, maxFood += limit * Last(row, "food");
            if (type == CardTypeEnum::Utilities)
                if (const auto perLevel = FromBricks(row, StatEnum::MaxCapacity); !perLevel.empty())
                    maxToilets += limit * static_cast<double>(perLevel.back());
        }
    }
    // Services have their numbers in modifiers.
    std::vector<int64_t> FromBricks(const Json& row, StatEnum stat) {
        // A brick of the card fits when a modifier has its id and changes the stat asked for. The
        // first hit wins, and without one the list is empty.
        for (const int64_t brick : Tables::Numbers(row, "brickIds"))
            for (const Json& modifier : tables["StatModifier"])
                if (Tables::Number(modifier, "modifierId") == brick &&
                    Tables::Number(modifier, "affectedStat") == static_cast<int64_t>(stat))
                    return Tables::Numbers(modifier, "level");
        return {};
    }

    Building Describe(const std::shared_ptr<ParkEntity>& entity) {
        // Throws if the card is in none of the tables read. The values are those of the first
        // level, so the result fits only a park whose cards are at that level.
        const Json& row = rows.at(entity->card->identificationName);
        Building b{.entity = entity, .type = static_cast<CardTypeEnum>(Tables::Number(row, "cardType"))};
        b.capacity = First(row, "maxCapacity"), b.price = First(row, "defaultPrice"), b.range = First(row, "range");
        b.cost = Tables::Number(row, "placingCost"), b.foodType = Tables::Number(row, "foodType");
        switch (b.type) {
            case CardTypeEnum::FlatRide:
                b.quality = First(row, "excitement"), b.dirt = First(row, "nausea"), b.countsForHygiene = true;
                // A ride is a wheel if it raises the excitement of others, and then its range of
                // influence replaces the plain one.
                b.wheel = First(row, "excitementBonus"), b.isWheel = b.wheel > 0;
                if (b.isWheel) b.range = First(row, "influenceRange");
                break;
            case CardTypeEnum::Resto:
                b.quality = First(row, "food"), b.dirt = First(row, "hygiene"), b.countsForHygiene = true;
                break;
            case CardTypeEnum::Shop:
                b.quality = First(row, "fun");
                break;
            case CardTypeEnum::Prop:
                b.decoration = First(row, "decoration");
                break;
            case CardTypeEnum::Utilities: {
                const auto first = [&](StatEnum stat) {
                    const std::vector<int64_t> values = FromBricks(row, stat);
                    return values.empty() ? 0. : static_cast<double>(values.front());
                };
                // Replaces the capacity read above, as services have theirs in a modifier. Only
                // those that clean count among the sources of hygiene.
                b.capacity = first(StatEnum::MaxCapacity), b.dirt = -first(StatEnum::Hygiene), b.countsForHygiene = b.dirt < 0;
                b.isInfoBooth = first(StatEnum::InfoBoothInfluenceCount) > 0, b.range = std::max(b.range, first(StatEnum::CoverageRange));
                break;
            }
            default:
                break;
        }
        return b;
    }

    // Its tiles and those around it touch the other's.
    static bool Reaches(const Building& from, const Building& to) {
        // Compares addresses, so both must be elements of the list and not copies; otherwise a
        // building could reach itself. A range of 0 reaches nothing, not even a neighbour.
        if (&from == &to || from.range == 0) return false;
        const Point a = from.entity->PositionInGrid(), b = to.entity->PositionInGrid();
        const Point sizeA = from.entity->GetCurrentSizing(), sizeB = to.entity->GetCurrentSizing();
        // Both edges are exclusive. From x = 10 with a size of 2 and a range of 3, a building at
        // 14 is reached and one at 15 is not.
        return b.x < a.x + sizeA.x + from.range && b.x + sizeB.x > a.x - from.range && b.y < a.y + sizeA.y + from.range &&
               b.y + sizeB.y > a.y - from.range;
    }

    // The field to add up is given as a pointer to a member, so one function serves for capacity,
    // quality and decoration.
    double Sum(CardTypeEnum type, double Building::*what) const {
        double sum = 0;
        for (const Building& one : buildings)
            if (one.type == type) sum += one.*what;
        return sum;
    }
    double HowMany(CardTypeEnum type) const { return static_cast<double>(std::ranges::count(buildings, type, &Building::type)); }
    // All six kinds of food, and none much rarer than another
    bool IsFoodDiverse() const {
        // A kind that is missing leaves fewest at 0 and fails. Counts of 1 and 3 still pass, 1 and
        // 4 do not.
        int64_t fewest = INT64_MAX, most = 0;
        for (int64_t kind = 1; kind <= 6; ++kind) {
            const int64_t count = std::ranges::count(buildings, kind, &Building::foodType);
            fewest = std::min(fewest, count), most = std::max(most, count);
        }
        return fewest > 0 && most - fewest <= 2;
    }
    double EntranceBonus(double companyValue) {
        const Json& rule = tables["DefaultPrice"].at(0);
        // The usual price is a root of the company's value, kept from 1 up to the highest base
        // price. With a root of 2 a value of 400 gives 20, and a price of 25 is then a ratio of
        // 0.25.
        const double usual = std::clamp(std::pow(companyValue, 1 / Number(rule, "rootValue")), 1., Number(rule, "maxBasePrice"));
        const double ratio = (Park::Instance()->GetParkEntrance().GetCurrentPrice() - usual) / usual;
        // The first band that is wide enough wins, so the rows must be in rising order. A price
        // above the last band gives 0, and with it no guests.
        for (const Json& band : tables["EntrancePriceBonus"])
            if (Number(band, "parkPriceRatioTresholdMax") >= ratio) return Number(band, "entrancePriceBonus");
        return 0;
    }

    Tables tables{{"JSONFiles"}};
    std::map<std::string, Json> rows;
    double maxRides = 0, maxRestos = 0, maxShops = 0, maxToilets = 0, maxFun = 0, maxFood = 0;
};

class SimulationTest : public BusyParkTest {
protected:
    // The player has each card at its first level. Who builds more than that allows is given a better one.
    void OpenParkWithCards() {
        OpenPark();
        for (const auto& card : CardDatabase::Catalogue().placeableDatabase) card->EnsureCardOwnership();
    }

    void CompareResults() {
        for (int i = 0; i < 4; ++i) {  // buildings are filled with the guests of the run before
            SimulationManager::Instance()->StartSimulation();
            Pass(1.2);
        }
        const SimulationManager& simulation = *SimulationManager::Instance();
        const PresimulationResults& results = simulation.GetPresimulationResults();
        SecondCalculation second;
        uint64_t cost = 0;
        for (const auto& entity : Park::Instance()->GetParkEntities()) {
            // The second calculation doesn't look at the paths, so a building cut off from the
            // entrance would make the two disagree. Only decoration may stand apart.
            EXPECT_TRUE(entity->ConnectedToEntrance() || entity->IsDecoration()) << entity->GetParkEntityName();
            second.Add(entity);
            cost += static_cast<uint64_t>(second.buildings.back().cost);
        }
        EXPECT_EQ(simulation.GetParkValues().parkValueFromItemsPlaced, cost);
        // The company's value is taken over from the game and so is not checked here.
        second.Run(static_cast<double>(simulation.GetParkValues().companyValue));

        EXPECT_EQ(results.parkCapacity, second.capacity);
        EXPECT_NEAR(results.foodSatisfaction, second.food, 0.01);
        EXPECT_NEAR(results.funSatisfaction, second.fun, 0.01);
        EXPECT_NEAR(results.hygieneSatisfaction, second.hygiene, 0.01);
        EXPECT_EQ(results.peepGeneration, second.guests);
        for (const SecondCalculation::Building& one : second.buildings) {
            const BuildingSimulation& found = one.entity->GetBrick<BasicBrick>()->GetSimulation();
            // A load above the capacity brings nobody in. With a capacity of 20 and a load of 25,
            // 1200 guests come in an hour; at a price of 3 they pay 3600.
            const double guestsAnHour = std::min(one.capacity, one.load) * 60;  // each stays for a minute
            EXPECT_NEAR(found.loadPresimulation, one.load, 0.01) << one.entity->card->identificationName;
            EXPECT_NEAR(found.peepsPerHourPresimulation, guestsAnHour, 0.1) << one.entity->card->identificationName;
            EXPECT_NEAR(found.cashFlowPresimulation, guestsAnHour * one.price, 1) << one.entity->card->identificationName;
        }
    }

    // Streets with buildings on both sides: each card of the park, over and over.
    static void FillPark() {
        for (int32_t tile = 0; tile < World::Instance()->Blocks().Length(); ++tile)
            World::Instance()->Blocks().Get(tile)->Unlock();  // the player has bought all the land
        std::vector<Point> streets;
        // The main street runs up column 32 and four streets cross it. The crossings are in the
        // list already, so the loop below leaves them out.
        for (int32_t y = 0; y <= 44; ++y) streets.push_back({32, y});
        for (const int32_t y : {8, 20, 32, 44})
            for (int32_t x = 6; x < 58; ++x)
                if (x != 32) streets.push_back({x, y});
        PaintPaths(streets);

        std::vector<std::string> cards;
        Tables tables({"JSONFiles"});
        for (const char* table :
             {"ParkEntityRides", "ParkEntityGiantWheel", "ParkEntityResto", "ParkEntityShop", "ParkEntityUtilities", "ParkEntityProp"})
            for (const Json& row : tables[table]) cards.push_back(Tables::Text(row, "identificationName"));
        size_t next = 0;
        for (const int32_t y : {8, 20, 32, 44})
            for (const bool isAbove : {true, false})
                for (int32_t x = 6;;) {
                    const std::string& card = cards[next % cards.size()];
                    // Created only to learn its size, which both the fit and the place below the
                    // street depend on.
                    const Point size =
                        ParkEntity::Create(CardDatabase::GetCardByIdentificationName(card), *World::Instance())->GetCurrentSizing();
                    // A building may end at column 32 but not cover it: at 30 a width of 2 stays,
                    // at 31 it moves on to 33.
                    if (x <= 32 && x + size.x > 32) x = 33;  // across the main street
                    // Leaves before next is raised, so a card that no longer fits comes first on
                    // the next side.
                    if (x + size.x > 58) break;
                    // Above the street it starts one tile further up; below, it is set back by its
                    // own depth, so that it ends right at the street.
                    Place(card, {x, isAbove ? y + 1 : y - size.y});
                    x += size.x;
                    ++next;
                }
    }
};

TEST_F(SimulationTest, AgreesWithASecondCalculationForOneRide) {
    OpenParkWithCards();
    PaintPaths(Streets());
    // With a single ride the sums for food, shops and toilets are all zero, which tries the
    // branches for what is missing.
    Place("Flat_MerryGoRound", {33, 9});
    CompareResults();
}

TEST_F(SimulationTest, AgreesWithASecondCalculationForTwentyThings) {
    OpenParkWithCards();
    BuildPark();
    Place("Utilities_Information", {33, 17});
    Place("Utilities_Janitor", {21, 17});
    for (const auto& [card, x] :
         {std::pair{"Resto_LeafyGreens", 22}, {"Resto_PizzaVolcano", 24}, {"Resto_TacoTaxi", 27}, {"Resto_NoodleKnot", 29}})
        Place(card, {x, 20});
    Place("Resto_BrainFreeze", {38, 20});
    for (const Point place : {Point{37, 9}, {37, 10}, {26, 9}}) Place("Prop_OakTree", place);
    // Ten of these are placed above. The count makes sure that none was left out before the
    // results are compared.
    EXPECT_EQ(Park::Instance()->GetParkEntities().size(), 20u);
    CompareResults();
}

TEST_F(SimulationTest, AgreesWithASecondCalculationForAFullPark) {
    OpenParkWithCards();
    FillPark();
    // Guards against a park that stayed nearly empty, where the comparison would pass but prove
    // little.
    EXPECT_GT(Park::Instance()->GetParkEntities().size(), 100u);
    CompareResults();
}

}  // namespace
}  // namespace Kelvane::Orvo

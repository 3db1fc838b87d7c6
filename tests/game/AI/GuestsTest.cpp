#include <map>

#include "engine/scene/SceneObject.h"
#include "game/AI/GuestPeepComponent.h"
#include "game/AI/PeepSpawner.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "engine/records/Enum.h"
#include "game/Simulation/CoverageSystem.h"
#include "game/Simulation/SimulationManager.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

class GuestsTest : public ParkTest {
protected:
    static void PaintPaths(const std::vector<Point>& tiles, TileTextureType type = TileTextureType::Path) {
        World& world = *World::Instance();
        for (const Point tile : tiles) world.SetBlockTileType(world.GetPositionFromBlockIndex(tile), type, 1, true);
        type == TileTextureType::Path ? world.UpdatePathFindingBlocks(tiles, {}) : world.UpdatePathFindingBlocks({}, tiles);
    }
    // A street from the gate with a ring around it.
    static std::vector<Point> Streets() {
        std::vector<Point> tiles;
        for (int32_t y = 0; y < 20; ++y) tiles.push_back({32, y});
        for (int32_t x = 20; x < 45; ++x) tiles.push_back({x, 8}), tiles.push_back({x, 19});
        for (int32_t y = 9; y < 19; ++y) tiles.push_back({20, y}), tiles.push_back({44, y});
        return tiles;
    }
    std::shared_ptr<ParkEntity> Place(const std::string& id, Point tile) {
        const auto card = CardDatabase::GetCardByIdentificationName(id);
        EXPECT_TRUE(card) << id;
        const auto entity = ParkManager::CreateParkEntity(card, {});
        entity->SetPositionInGrid(tile);
        entity->GetComponent()->Host().SetPosition(ParkUtils::CalculatePosition(tile, entity->GetCurrentSizing()));
        ParkManager::Instance()->AddParkEntity(entity);
        return entity;
    }
    static PeepSpawner& Spawner() { return Park::Instance()->GetPeepSpawner(); }
    static std::vector<GuestPeepComponent*> Guests() {
        return Spawner().Host().GetAllBelow<GuestPeepComponent>(engine::Inactive::Include);
    }
};

TEST_F(GuestsTest, WalkOnThePathsOfAnEmptyPark) {
    OpenPark(true);
    PaintPaths(Streets());
    for (int i = 0; i < 60; ++i) Spawner().SpawnPeep(true);
    for (int i = 0; i < 10; ++i) Spawner().SpawnPeep(false);
    EXPECT_EQ(Spawner().GetCurrentAmountOfVisualPeeps(), 70);
    Pass(4);
    SavePicture("Guests");
}

TEST_F(GuestsTest, ComeForWhatIsBuilt) {
    OpenPark(true);
    PaintPaths(Streets());
    Place("Flat_BumperCars", {33, 9});
    Place("Resto_BurgerStand", {30, 9});
    Place("Utilities_Toilets", {33, 6});
    Pass(3);
    const SimulationManager& simulation = *SimulationManager::Instance();
    printf("guests %d of %d, satisfied %d, price %f storage %ld\n", simulation.GetPeepsInThePark(), simulation.RealParkCapacity(),
           SimulationManager::GetPeepsSatisfaction(), simulation.GetParkValues().parkEntranceDefaultPrice,
           simulation.GetParkValues().parkEntranceStorage);
    const auto& r = simulation.GetPresimulationResults();
    const auto st = Park::Instance()->GetParkStatistics();
    printf("food %f fun %f hygiene %f value %ld\n", r.foodSatisfaction, r.funSatisfaction, r.hygieneSatisfaction, simulation.GetParkValues().companyValue);
    printf("cap toilets %f/%f resto %f/%f ride %f/%f shop %f/%f food %f/%f ridefun %f/%f shopfun %f/%f nausea %f\n", st.currentToiletCapacity, st.maxToiletCapacity,
           st.currentRestoCapacity, st.maxRestoCapacity, st.currentRideCapacity, st.maxRideCapacity, st.currentShopCapacity, st.maxShopCapacity,
           st.currentFood, st.maxFood, st.currentRideFun, st.maxRideFun, st.currentShopFun, st.maxShopFun, st.GetAverageNauseaAndHygiene());
    for (int i = 1; i < static_cast<int>(CoverageTypeEnum::Count); ++i)
        printf("%s %.2f  ", std::string(engine::NameOf(static_cast<CoverageTypeEnum>(i))).c_str(), CoverageSystem::GetCoverageForType(static_cast<CoverageTypeEnum>(i)));
    for (const auto& entity : Park::Instance()->GetParkEntities()) {
        const auto& s = entity->GetBrick<BasicBrick>()->GetSimulation();
        printf("%s load %f peeps %f cash %f sat %f connected %d\n", entity->GetParkEntityName().c_str(), s.loadPresimulation,
               s.peepsPerHourPresimulation, s.cashFlowPresimulation, entity->GetBrick<BasicBrick>()->AverageSatisfaction(),
               entity->ConnectedToEntrance());
    }
    for (int i = 0; i < 10; ++i) {
        Pass(20);
        std::map<const ParkEntity*, int> inside;
        for (GuestPeepComponent* guest : Guests())
            if (guest->GetGuestActor().usingRide) ++inside[guest->GetGuestActor().destinationEntity.Get()];
        printf("%zu guests;", Guests().size());
        for (const auto& entity : Park::Instance()->GetParkEntities())
            printf(" %d/%d", entity->GetBrick<BasicBrick>()->PeepsInEntity(), inside[entity.get()]);
        printf("\n");
    }
    SavePicture("GuestsAndRides");
}

}  // namespace
}  // namespace Kelvane::Orvo

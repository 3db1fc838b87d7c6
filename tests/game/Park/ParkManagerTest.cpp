/*
 * Opens, leaves and reopens the main park in many ways and checks that nothing of the player's is
 * lost and nothing of the park's is left over. Describe turns wallet, buildings, box, cards and
 * paths into one text; a test takes it, leaves by one of WaysOut, returns with ComeBack and
 * compares the two texts. Other tests look at a new player's park, at cards that are missing for
 * standing buildings, and at objects and tasks that remain in the hub.
 */
#include <map>

#include "engine/core/Format.h"
#include "engine/scene/SceneWorld.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/Player/Wallet.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

class ParkManagerTest : public BusyParkTest {
protected:
    static void PaintPath(Point tile) {
        PaintPaths({tile});
        Park::Instance()->RequestSave();
    }
    static bool IsPath(Point tile) { return World::Instance()->GetBlock(tile)->IsWalkablePath(); }
    static std::string Describe();  // all that the player would miss

    // Whatever is open: the park, the hub, or what leads from one to the other.
    struct WayOut {
        const char* name;
        std::function<void()> leave;
    };
    // Two of the actions capture the fixture, so the list must not outlive the test that asked for
    // it.
    std::vector<WayOut> WaysOut() {
        // The way out may be taken while no park manager exists; then there is nothing to leave
        // and the action does nothing. It takes a plain function pointer, so the lambdas given to
        // it cannot capture.
        const auto inPark = [](void (*leave)(ParkManager&)) {
            return [leave] {
                if (ParkManager* const park = ParkManager::Instance()) leave(*park);
            };
        };
        return {{"loading the game again", [] { SystemManager::Instance()->ReloadGame(); }},
                {"going to the hub", inPark([](ParkManager& park) { park.GoToParkHub(true); })},
                {"minimising",
                 [this] {
                     Host().Minimise();
                     Frames(3);
                     Host().Restore();
                 }},
                {"closing the window", [this] {
                     Host().CloseWindow();
                     Frames(2);
                     StartGame();
                 }}};
    }
    // A failed ASSERT_TRUE ends only this function, not the test that called it.
    void ComeBack() {
        ASSERT_TRUE(PassUntil([] { return Park::IsCurrentlyInPark() || IsInHub(); }));
        if (IsInHub()) OpenFromHub();
    }
};

// Buildings and cards are listed in the order their owners hold them, so a changed order counts as
// a difference too.
std::string ParkManagerTest::Describe() {
    std::string all = engine::Format("{0} coins\n", Wallet::Instance()->GetSoftCurrency());
    for (const auto& entity : Park::Instance()->GetParkEntities()) {
        // Not every building has a register; without one the price is written as 0.
        const auto* const cashRegister = entity->GetBrick<CollectableBrick>();
        all += engine::Format("{0} {1} at {2},{3} for {4}\n", entity->card->identificationName, entity->InstanceNumber(),
                              entity->PositionInGrid().x, entity->PositionInGrid().y, cashRegister ? cashRegister->CurrentPrice() : 0);
    }
    for (const auto& boxed : CardInventory::Instance()->GetAllBoxedParkEntities())
        all += engine::Format("{0} {1} in the box\n", boxed->identificationName, boxed->parkEntityInstanceNumber);
    for (const auto& card : CardInventory::Instance()->Cards())
        all += engine::Format("{0} x{1}, level {2}\n", card->entityData->identificationName, card->amount, card->Level());
    const Point size = World::Instance()->Size();
    for (int32_t y = 0; y < size.y; ++y)
        for (int32_t x = 0; x < size.x; ++x)
            if (IsPath({x, y})) all += engine::Format("path {0},{1}\n", x, y);
    return all;
}

TEST_F(ParkManagerTest, ANewPlayerFindsAnEmptyParkWithCoins) {
    OpenPark(true);
    SavePicture("ParkEmpty");
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), 3000u);
    EXPECT_EQ(World::Instance()->Size(), (Point{64, 64}));
    EXPECT_TRUE(World::Instance()->EntranceBlock()->IsWalkablePath());
    EXPECT_EQ(Park::Instance()->GetTotalParkEntitiesAmount(), 0);
    GoToHub();
    SavePicture("ParkHub");
}

// Its file may be lost, or a scenario's park come from a template. At the next opening what is beyond a card's limit would be left out.
TEST_F(ParkManagerTest, WhoeverHasABuildingKeepsItsCard) {
    const std::string card = "Flat_BumperCars";
    OpenPark();
    for (int32_t i = 0; i < 3; ++i) Place(card, {20 + 5 * i, 10});
    // One card must allow fewer than three, or all would fit anyway and the test would prove
    // nothing.
    ASSERT_GT(3, OwnedCard::GetPlacingLimitations(1, CardDatabase::GetCardByIdentificationName(card).get())[0]);
    Pass(4);
    ASSERT_TRUE(CardInventory::Instance()->Contains(card));
    // The second round shows that what was saved after the first return is whole as well.
    for (int visit = 0; visit < 2; ++visit) {
        GoToHub();
        OpenFromHub();
        EXPECT_TRUE(CardInventory::Instance()->Contains(card));
        EXPECT_EQ(Park::Instance()->GetParkEntitiesCountById(card), 3);
    }
}

// A park from elsewhere, whose cards a developer lacks.
TEST_F(ParkManagerTest, ADevelopersVersionGivesTheCardsWhileTheParkOpens) {
    const std::string card = "Flat_BumperCars";
    OpenPark();
    Host().device.applicationVersion = "3.51.0";
    Pass(4);  // the park has looked for missing cards
    for (int32_t i = 0; i < 3; ++i) Place(card, {20 + 5 * i, 10});
    // Shows that the card can only come from the reopening below.
    ASSERT_FALSE(CardInventory::Instance()->Contains(card));
    GoToHub();
    OpenFromHub();
    const auto data = CardDatabase::GetCardByIdentificationName(card);
    ASSERT_TRUE(data->IsCardOwned());
    // The limit has to cover all three that stand, while the amount stays at 0.
    EXPECT_GE(data->ownedCard->GetPlacingLimitations()[0], 3);
    EXPECT_EQ(data->ownedCard->amount, 0);
}

// What there is besides the hub must be the same after each visit to the park.
TEST_F(ParkManagerTest, NothingStaysBehindInTheHub) {
    // Counted by name, so that growth of one thing is not hidden by the loss of another.
    const auto count = [] {
        std::map<std::string, size_t> things{{"tasks", engine::RunningTaskCount()}};
        engine::SceneWorld::Get().ForEach([&](const engine::SceneObject& object) { ++things[object.Name()]; });
        return things;
    };
    OpenPark();
    BuildPark();
    GoToHub();
    Pass(5);
    // Taken after a first visit, so that what is made once and kept does not count as left behind.
    // Both counts follow the same five seconds in the hub.
    const auto before = count();
    OpenFromHub();
    Pass(10);  // guests come, and the simulation runs
    GoToHub();
    Pass(5);
    // Fewer than before is fine. A name that was not there before is allowed 0, so any new thing
    // fails.
    for (const auto& [thing, number] : count()) {
        const auto earlier = before.find(thing);
        EXPECT_LE(number, earlier == before.end() ? 0 : earlier->second) << thing;
    }
}

// At moments spread over the opening and the first seconds.
TEST_F(ParkManagerTest, AnyWayOutWhileItOpensLeadsBackToTheSamePark) {
    OpenPark();
    BuildPark();
    Pass(5);
    GoToHub();
    // The park is described after a full round trip, so the text to compare with is itself of a
    // park that was opened from the hub.
    OpenFromHub();
    const std::string park = Describe();
    int shift = 0;
    for (const WayOut& way : WaysOut()) {
        // The shift moves the moments for each way out: the first leaves after 1, 35 and 130
        // frames, the second, with a shift of 6, after 7, 53 and 160, and the last, with 18, after
        // 19, 89 and 220.
        for (const int frames : {1 + shift, 35 + 3 * shift, 130 + 5 * shift}) {
            SCOPED_TRACE(engine::Format("{0} after {1} frames", way.name, frames));
            GoToHub();
            // The frames until leaving are counted from here, so the opening is begun directly and
            // not through the helper that the other visits use.
            ParkHubManager::Instance()->OpenMainPark();
            Frames(frames);
            way.leave();
            ComeBack();
            // Stops at the first difference, since all later rounds would start from the changed
            // park.
            ASSERT_EQ(Describe(), park);
        }
        shift += 6;
    }
}

// Bought, paid, put away, painted and priced, and gone at once.
TEST_F(ParkManagerTest, WhatWasJustDoneOutlastsAnyWayOut) {
    OpenPark();
    PaintPaths(Streets());
    for (const char* const card : {"Utilities_Toilets", "Flat_BumperCars", "Prop_OakTree"})  // as many as the test wants
        CardDatabase::GetCardByIdentificationName(card)->EnsureCardOwnership()->SetLevel(10);
    // Describe lists the levels too, so they have to be saved before the first way out.
    CardInventory::Instance()->SaveCardInventory();
    // Runs from 0 to 11, over four ways out with three waits each, and gives each round its own
    // tiles: the toilets stand at x 2, 5, 8 and so on up to 35, well inside the 64 tiles.
    int32_t round = 0;
    for (const WayOut& way : WaysOut())
        for (const int frames : {0, 1, 30}) {
            SCOPED_TRACE(engine::Format("{0} after {1} frames", way.name, frames));
            Place("Utilities_Toilets", {2 + 3 * round, 30});
            Wallet::Instance()->Buy({{CurrencyTypeEnum::Coin, 10}}, [] {});
            const auto tree = Place("Prop_OakTree", {2 + 3 * round, 40});
            // The box is filled from the tree itself, so this comes before the tree is removed
            // from the park.
            CardInventory::Instance()->AddParkEntityInBox(*tree);
            ParkManager::Instance()->RemoveParkEntity(*tree);
            // Rounds 0, 5 and 10 place a ride, at x 2, 17 and 32, with prices 1, 6 and 11. Each
            // price differs, so one that is lost or mixed up shows in the text.
            if (round % 5 == 0) {
                Place("Flat_BumperCars", {2 + 3 * round, 44})->GetBrick<CollectableBrick>()->SetCurrentPrice(round + 1);
                Park::Instance()->RequestSave();
            }
            PaintPath({2 + round, 50});
            ++round;
            Frames(frames);
            // Described before leaving, while the park is surely still there. With 0 frames not
            // even one has run since the last change.
            const std::string park = Describe();
            way.leave();
            // Without the wait ComeBack could take the old park for the new one, because its
            // condition already holds while that park stands, and the comparison would prove
            // nothing.
            Pass(3);  // the park stands until it is saved
            ComeBack();
            ASSERT_EQ(Describe(), park);
        }
}

}  // namespace
}  // namespace Kelvane::Orvo

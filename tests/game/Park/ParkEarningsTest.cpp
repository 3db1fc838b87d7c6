/*
 * Lets money gather in a ride, at the gate and as hearts, then collects each while an observer
 * collects again on every event it hears. The wallet must grow by the waiting amount once, and the
 * park's and the wallet's files must both have changed afterwards.
 */
#include "game/Park/ParkEarnings.h"

#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Bricks/Brick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/ParkEntrance.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/SaveManager.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

class ParkEarningsTest : public BusyParkTest {};

// Collects again whenever it hears of money or of a collected building.
struct Greedy final : engine::Object, IEventObserver {
    // Must be set before the first event arrives, as an empty std::function throws when called.
    std::function<void()> collect;
    int buildings = 0;

    void HandleEvent(const Event& event, const engine::Data&) override {
        buildings += event == ObjectiveEnum::CollectBuilding;
        // Runs inside the collection that raised the event. A source that paid before emptying its
        // register would pay again here.
        collect();
    }
};

// Each as its own: a building, the gate, and who makes hearts. All of it comes once, and is on the disk together with the empty register.
TEST_F(ParkEarningsTest, WhatWaitsComesOnce) {
    OpenPark();
    PaintPaths(Streets());
    const auto ride = Place("Flat_BumperCars", {33, 9}), swans = Place("Prop_KissingSwans", {33, 12});
    ParkEntrance& gate = Park::Instance()->GetParkEntrance();
    Pass(10);
    Host().Sleep(4 * 3600);
    Pass(4);
    const struct {
        const char* name;
        CurrencyTypeEnum currency;
        uint64_t waiting;
        int buildings;
        std::function<void()> collect;
    } cases[]{
        {"ride", CurrencyTypeEnum::Coin, static_cast<uint64_t>(ride->parkEntityConstruction->Cash()), 1,
         [&] { ride->parkEntityConstruction->Give(Taking::BySign); }},
        {"gate", CurrencyTypeEnum::Coin, static_cast<uint64_t>(gate.Cash()), 1, [&] { gate.CollectCash(true); }},
        {"swans", CurrencyTypeEnum::Heart, 2, 0, [&] { swans->parkEntityConstruction->Give(Taking::BySign); }},
    };
    // The queue is written first, so that the files hold the present state. The pair is the park,
    // then the wallet.
    const auto disk = [&] {
        SaveManager::Instance()->WriteQueue();
        AtomicFolder folder(Host().Faults(), "SaveFolder");
        return std::pair(folder.GetJsonFileAsString("Park.gd", true), folder.GetJsonFileAsString("Wallet.gd", true));
    };
    // Registered only after the park is built and the hours have passed, since events from then
    // would meet an empty collect.
    const auto greedy = engine::Make<Greedy>();
    EventSystem::Register<ObjectiveEnum, WalletEvents>(greedy.get());
    for (const auto& source : cases) {
        SCOPED_TRACE(source.name);
        ASSERT_GT(source.waiting, 0u);
        const auto before = disk();
        const uint64_t money = Wallet::Instance()->GetCurrencyOfType(source.currency);
        // The count would otherwise carry over from the source before.
        greedy->buildings = 0;
        greedy->collect = source.collect;
        source.collect();
        // With 2 hearts waiting, a second payment would show as money + 4.
        EXPECT_EQ(Wallet::Instance()->GetCurrencyOfType(source.currency), money + source.waiting);
        EXPECT_EQ(greedy->buildings, source.buildings);
        const auto after = disk();
        // If the wallet alone were written, the next start would find the same money waiting
        // again.
        EXPECT_NE(before.first, after.first);
        EXPECT_NE(before.second, after.second);
    }
}

}  // namespace
}  // namespace Kelvane::Orvo

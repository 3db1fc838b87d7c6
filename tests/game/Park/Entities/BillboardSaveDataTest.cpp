/*
 * Reads billboard data for several parks, changes the one of the current park and checks that the
 * others are kept, also when it is written out again.
 */
#include "game/Park/Entities/BillboardSaveData.h"

#include "game/Core/Start/SystemManager.h"
#include "tests/EngineTest.h"

using namespace Kelvane::Orvo;

class BillboardSaveDataTest : public EngineTest {};

TEST_F(BillboardSaveDataTest, SavingOneParkKeepsTheOthers) {
    const auto system = engine::Make<SystemManager>();
    BillboardSaveData read;
    // Keys and values belong together by their order: 2 has A and 5 has B. The third key has no
    // value and is dropped.
    ASSERT_TRUE(read.FromJson(R"({"billboardDataKeys":[2,5,3],"billboardDataValues":[
        {"isBillboardOnCooldown":true,"billboardCooldownStartDateTime":"A"},
        {"isBillboardOnCooldown":true,"billboardCooldownStartDateTime":"B"}]})"));  // the scenario's value is lost
    system->SetCurrentGameStatus(GameStatusEnum::WaterPark);
    // What is returned is a reference, so this replaces the entry under key 5.
    read.GetBillboardDataForCurrentParkContext() = {false, ""};
    EXPECT_EQ(read.ToJson(),
              R"({"billboardDataKeys":[2,5],"billboardDataValues":[{"isBillboardOnCooldown":true,"billboardCooldownStartDateTime":"A"},)"
              R"({"isBillboardOnCooldown":false,"billboardCooldownStartDateTime":""}]})");

    system->SetCurrentGameStatus(GameStatusEnum::MainPark);
    EXPECT_EQ(read.GetBillboardDataForCurrentParkContext().billboardCooldownStartDateTime, "A");
    // With no entry left for it, the scenario gets one without a cooldown.
    system->SetCurrentGameStatus(GameStatusEnum::Scenario);
    EXPECT_FALSE(read.GetBillboardDataForCurrentParkContext().isBillboardOnCooldown);
}

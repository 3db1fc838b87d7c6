// What the player owns lives in the open park's file.
#include "game/Cardulum/Cards/CardInventory.h"

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventorySaveData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/PropData.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

class CardInventoryTest : public ParkTest {
protected:
    // Asks for the instance each time, because it goes when the park closes and another comes with
    // the next. A reference kept across GoToHub would dangle.
    static CardInventory& Inventory() { return *CardInventory::Instance(); }
};

TEST_F(CardInventoryTest, GoesAndComesWithItsPark) {
    OpenPark();
    ASSERT_TRUE(CardInventory::GiveCard("Prop_OakTree", 2) && CardInventory::GiveCard("Prop_OakTree", 3));
    ExpectError("Prop_NobodyKnowsIt");
    EXPECT_FALSE(CardInventory::GiveCard("Prop_NobodyKnowsIt", 1));
    const auto tree = Inventory().GetOwnedCardById("Prop_OakTree");
    // The number is read from the card, not taken as 2 + 3, so it also holds if the park starts
    // with some trees.
    const int32_t copies = tree->amount;
    ExpectError("already added");
    // A second entry for the same card is refused, not merged: the 9 copies must not show up in
    // the amount after reopening.
    EXPECT_FALSE(Inventory().AddCard(engine::Make<OwnedCard>(tree->entityData, 9)));
    tree->SetLevel(3);
    Inventory().AddUpgradeValue(70);
    Inventory().SaveCardInventory();
    GoToHub();
    EXPECT_FALSE(CardInventory::HasInstance());
    OpenFromHub();
    EXPECT_EQ(Inventory().GetOwnedCardById("Prop_OakTree")->amount, copies);
    EXPECT_EQ(Inventory().GetOwnedCardById("Prop_OakTree")->Level(), 3);
    EXPECT_EQ(Inventory().UpgradedCardsTotalValue(), 70u);
}

// A card may be taken out of the game for a while.
TEST_F(CardInventoryTest, KeepsCardsThatTheGameDoesNotKnowToday) {
    OpenPark();
    // This card is made by hand and is in no table. The inventory takes it, but on reopening the
    // database cannot find it by its name.
    const auto retired = std::make_shared<PropData>();
    retired->identificationName = "Prop_Retired";
    Inventory().AddCard(engine::Make<OwnedCard>(retired, 7, 1));
    Inventory().SaveCardInventory();
    ExpectError("Prop_Retired");
    Reopen();
    EXPECT_FALSE(Inventory().Contains("Prop_Retired"));
    // The inventory changes and some frames pass before the record is read, so the unknown card
    // has to outlast more than the loading itself.
    CardInventory::GiveCard("Prop_OakTree", 1);
    Frames(3);
    const auto record = CardInventorySaveData::LoadSaveData();
    ASSERT_TRUE(record);
    const auto found = std::ranges::find(record->parkIDs, "Prop_Retired");
    ASSERT_NE(found, record->parkIDs.end());
    // Ids and amounts are two lists side by side, so the place of an id is also the place of its
    // amount.
    EXPECT_EQ(record->amounts[static_cast<size_t>(found - record->parkIDs.begin())], 7);
}

}  // namespace
}  // namespace Kelvane::Orvo

/*
 * Lets the player reach levels by XP and follows what comes of it: the celebration, the card pack
 * of the level and the shop offer. ReachNextLevel adds just the XP that is missing, and time is
 * then passed so that the game can react. Packs are counted either by the events of their opening
 * or by the copies in the card inventory. Changes to the tables count after Publish and Reopen.
 */
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/HUD/MainHUDView.h"
#include "game/Missions/MissionTypes.h"
#include "game/Player/Account.h"
#include "game/Player/CelebrationManager.h"
#include "game/Player/LevelMap/ProgressionMapView.h"
#include "game/Player/LevelUpView.h"
#include "game/Player/PlayerLevel.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopOffers.h"
#include "game/Shop/ShopTables.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/GameDatabase/ChangedTables.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

class LevelUpTest : public ChangedTables<HUDTest> {
protected:
    // Adds the gap between the XP the level asks for and what the player has: with 30 of 100 it
    // adds 70. Tests may therefore set playerLevel by hand first, as the gap is worked out from
    // the total.
    static void ReachNextLevel() {
        Account& account = *Account::Instance();
        account.AddXP(PlayerLevel::GetXpNeeded(account.playerLevel) - account.PlayerXP());
    }
};

// The feast comes when the screen is free, then what the level brings, and then the player is back in the park.
TEST_F(LevelUpTest, IsAFeastAndLeavesTheWayFree) {
    Open();
    Account::Instance()->playerLevel = 4;
    TapElement(View::MainHUDView, "buildMenuButton");
    Pass(1);
    ReachNextLevel();
    Pass(1);
    // The XP is already there, but the open build menu holds the celebration back. It has to come
    // after the menu is closed.
    EXPECT_FALSE(IsOpen(View::LevelUpView)) << "the player is choosing a building";
    Host().PressBack();
    PlayScript();
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::LevelUpView); }, 10));
    Pass(0.6);
    Picture("LevelUpBegins");
    Pass(2);
    Picture("LevelUp");
    TapElement(View::LevelUpView, "go");
    EXPECT_FALSE(CelebrationManager::LevelUpCeremonyOngoing());
    Pass(2);
    Picture("LevelUpPack");
    PassCelebrations();
    Pass(2);
    Picture("LevelUpOver");
    EXPECT_TRUE(IsShown(View::MainHUDView, "buildMenuButton"));
    TapElement(View::MainHUDView, "playerLevel");
    Pass(1);
    EXPECT_TRUE(IsOpen(View::ProgressionMapView));
}

// Counts opened packs from its creation on. The comparison yields 0 or 1, so other objectives add
// nothing.
class OpenedPacks final : public engine::Object, public IEventObserver {
public:
    OpenedPacks() { EventSystem::Register<ObjectiveEnum>(this); }
    void HandleEvent(const Event& gameEvent, const engine::Data&) override { count += gameEvent == ObjectiveEnum::OpenPack; }
    int count = 0;
};

// However many are reached at once, and wherever: the main park's collection gets them, since no other has a use for them.
TEST_F(LevelUpTest, EachLevelBringsItsPack) {
    Open();
    Account& account = *Account::Instance();
    const auto packs = engine::Make<OpenedPacks>();
    // Raises the XP to where level 4 begins. Levels 2, 3 and 4 are reached in one call, hence
    // three packs.
    account.AddXP(PlayerLevel::GetPreviousXpNeeded(4) - account.PlayerXP());
    EXPECT_EQ(account.playerLevel, 4);
    Pass(5);
    EXPECT_EQ(packs->count, 3);

    // Set by hand, this brings no packs, so the count stays at 3 until levels are reached by XP.
    account.playerLevel = 8;
    GoToHub();
    OpenFromHub(GameStatusEnum::WaterPark);
    ReachNextLevel();
    Pass(5);
    // The level reached in the water park has not opened its pack yet. It is still owed, and comes
    // with that of the level reached in the hub once the main park opens: 3 + 2 = 5.
    EXPECT_EQ(packs->count, 3);
    GoToHub();
    ReachNextLevel();
    OpenFromHub();
    Pass(5);
    EXPECT_EQ(packs->count, 5);
    EXPECT_TRUE(Shop::Instance()->ShouldShowPack(*Shop::GetShopPackOfId(ShopOffers::LEVEL_UP))) << "begun in the water park";
}

// Sums the copies over the whole inventory, because a pack may draw different cards each time and
// any of them has to count.
static int64_t CountCopies() {
    int64_t copies = 0;
    for (const auto& card : CardInventory::Instance()->Cards()) copies += card->amount;
    return copies;
}

TEST_F(LevelUpTest, APackWaitsUntilTheTablesKnowItAgain) {
    Open();
    Change("CardPackPerLevel", [](Rows& rows) { Remove(rows, "identificationName", "CardPack_Levelup"); });
    Publish();
    Reopen();
    const int64_t before = CountCopies();
    // The level is reached while the table has no row for its pack. Nothing may be paid now, nor
    // at the next start.
    Account::Instance()->playerLevel = 3;
    ReachNextLevel();
    Pass(5);
    EXPECT_EQ(CountCopies(), before);
    Reopen();
    EXPECT_EQ(CountCopies(), before);

    Restore();
    Publish();
    Reopen();
    // No level is reached after the row is back, so the extra copies can come just from the pack
    // that was still owed. The next start must find that debt settled.
    const int64_t paid = CountCopies();
    EXPECT_GT(paid, before);
    Reopen();
    EXPECT_EQ(CountCopies(), paid) << "it came twice";
}

}  // namespace
}  // namespace Kelvane::Orvo

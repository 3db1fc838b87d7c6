// What a corporation's challenge asks its members for: done by what they do for each other.
#include <algorithm>
#include <functional>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/Challenge/CorpChallengeMissionManager.h"
#include "game/Corporations/Challenge/CorpChallengeMissionView.h"
#include "game/Corporations/Challenge/CorpChallengeTables.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/Corporations/Donations/CardDonations.h"
#include "game/Corporations/Mall/CorpMall.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/MainHUDView.h"
#include "game/Missions/Mission.h"
#include "game/Park/ParkManager.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "tests/game/Corporations/CorporationTest.h"

namespace Kelvane::Orvo {
namespace {

// The player is in a group with Ben, who acts on the server only and has no game of his own here.
// Missions are made straight from the challenge's tables by Begin, without waiting for the
// challenge to draw them.
class CorpMissionsTest : public CorporationTest {
protected:
    // The first is a card that the missions for corporation cards count, the second one that they
    // must not count.
    static constexpr const char *OWN = "Prop_WaterCooler", *OTHER = "Flat_Teacups";

    void OpenAsMember() {
        OpenForCorporations();
        Account::Instance()->playerLevel = 20;
        ben = LogIn("Ben");
        group = ben.Found("Night Owls");
        // The player joins on the server, behind the game's back, so the game has to ask for its
        // group on the next line.
        Other{Player()}.Join(group);
        Corporations().RefreshGroupId({}, true);
        // Both must be owned before they can be built, given away or upgraded.
        for (const char* const card : {OWN, OTHER}) CardDatabase::GetCardByIdentificationName(card)->EnsureCardOwnershipAndLevel(60, 1);
        CardInventory::Instance()->SaveCardInventory();
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 1'000'000);
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::CorpCoin, 1000);
        Pass(3);
    }
    // As the challenge draws it from its tables.
    static std::shared_ptr<Mission> Begin(const std::string& id) {
        // The daily missions are searched first, and the first row with the id wins; without any
        // the result is null.
        for (const char* const table : {"CorpChallengeDailyMissions", "CorpChallengeEventMissions"}) {
            const auto rows = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<CorpChallengeMissionTable>(table);
            const auto row = std::ranges::find(rows, id, &CorpChallengeMissionTable::missionId);
            if (row == rows.end()) continue;
            // The search finds a place in the table, while the mission is made from the row with
            // that index.
            const auto mission = Mission::Make(rows.Row(static_cast<size_t>(row - rows.begin())));
            if (mission) mission->Start();
            return mission;
        }
        return nullptr;
    }
    // Repeats the act until the mission is no longer open, at most the given number of times. A
    // mission that is fulfilled before the first act would prove nothing, so that fails as well.
    void Play(const std::string& id, const std::function<void()>& act, int times = 10) {
        SCOPED_TRACE(id);
        const auto mission = Begin(id);
        // This leaves only Play; the test goes on with its next mission.
        ASSERT_TRUE(mission) << "it is never drawn";
        EXPECT_TRUE(mission->IsOpen()) << "done at birth";
        for (int i = 0; i < times && mission->IsOpen(); ++i) {
            act();
            Pass(1);
        }
        EXPECT_TRUE(mission->IsClaimable()) << mission->GetDisplayName() << ": " << mission->GetProgressText();
        // Let go before the next mission begins, as both would otherwise listen to the same acts.
        mission->Dispose();
    }
    void AskForCards(int32_t amount) { CardDonations::Instance().Request({OTHER, amount}, {}); }

    Other ben;
    std::string group;
};

TEST_F(CorpMissionsTest, AreDoneForTheOthers) {
    OpenAsMember();
    Play("Day_DonateACard", [&] {
        // Ben's request goes to the server, and the player then answers one with the same card and
        // amount.
        ben.Run("CreateTradeRequest", {{"sharedGroupId", group}, {"itemID", OTHER}, {"amount", 6}});
        const TradeRequestItemData request{.requesterID = ben.id, .tradeItemID = OTHER, .amountRequested = 6};
        // Cards are given one at a time, as by six taps, and sent together.
        for (int i = 0; i < 6; ++i) CardDonations::Instance().Give(request);
        CardDonations::Instance().Send();
    });
    CorpMall::Instance()->HasBeenDailyReset();
    Play("Day_PurchaseCorpStationCard", [] {
        // Buys one of whatever each slot holds.
        for (size_t slot = 0; slot < CorpMall::Instance()->Slots().size(); ++slot) CorpMall::Instance()->Purchase(slot);
    });
    // A single request has to be enough.
    Play(
        "Day_RequestACard", [&] { AskForCards(5); }, 1);
}

// Who has asked already need not ask again.
TEST_F(CorpMissionsTest, CountOpenRequests) {
    OpenAsMember();
    // Asked before the mission exists, so it can only be counted by looking at what is open when
    // it starts.
    AskForCards(5);
    Pass(2);
    const auto mission = Begin("Day_RequestACard");
    ASSERT_TRUE(mission);
    Pass(2);
    EXPECT_TRUE(mission->IsClaimable()) << mission->GetProgressText();
}

TEST_F(CorpMissionsTest, AreDoneWithItsOwnCards) {
    OpenAsMember();
    BuildAt(OWN, {30, 10});  // that stood before does not count
    const auto mission = Begin("Long_PlaceCorpBuilding");
    ASSERT_TRUE(mission);
    const uint64_t wanted = mission->GetObjective().objective1;
    // Below, wanted - 2 is compared with an unsigned counter; with less than two it would wrap
    // round to a huge number.
    ASSERT_GE(wanted, 2u);
    BuildAt(OTHER, {36, 10});
    // One less than wanted, side by side to the left: for 3 these stand at x 28 and 26. The one at
    // x 30 was there before and the other card is of the wrong kind, so the counter is at 2.
    for (int32_t i = 1; i < static_cast<int32_t>(wanted); ++i) BuildAt(OWN, {30 - 2 * i, 10});
    EXPECT_EQ(mission->GetObjective().counter1, wanted - 1);
    GoToHub();
    // Opening the park again must count its buildings neither twice nor as lost.
    OpenFromHub();
    EXPECT_EQ(mission->GetObjective().counter1, wanted - 1) << "closing the park takes nothing away";
    ParkManager::Instance()->RemoveParkEntity(*EntityOf(OWN), false, true);
    Pass(0.5);
    EXPECT_EQ(mission->GetObjective().counter1, wanted - 2) << "what is sold counts no more";
    // Two more make up for the one that was sold: with 3 wanted the counter goes from 1 to 2,
    // which is still open, and then to 3.
    BuildAt(OWN, {30, 14});
    EXPECT_TRUE(mission->IsOpen());
    BuildAt(OWN, {28, 14});
    EXPECT_TRUE(mission->IsClaimable());
    mission->Dispose();

    const auto upgrade = [](const char* card) { return CardDatabase::GetCardByIdentificationName(card)->ownedCard->TryUpgradeCard(); };
    const auto upgrades = Begin("Long_UpgradeACorpCard");
    ASSERT_TRUE(upgrades);
    // The upgrade itself succeeds, so a counter at 0 means that the card was not counted, not that
    // nothing happened.
    EXPECT_TRUE(upgrade(OTHER));
    EXPECT_EQ(upgrades->GetObjective().counter1, 0u);
    while (upgrades->IsOpen() && upgrade(OWN)) Pass(1);
    // The loop above also ends when the card cannot be upgraded any further, and then this fails.
    EXPECT_TRUE(upgrades->IsClaimable()) << upgrades->GetProgressText();
    upgrades->Dispose();
}

TEST_F(CorpMissionsTest, AreToldOfAndLeadToTheirScreen) {
    // Has to come before the park opens, so that the challenge is already running when it does.
    BeginOn({2026, 5, 26, 12});  // a challenge is on
    OpenAsMember();
    MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToFullView);
    const auto& missions = CorpChallengeMissionManager::Instance()->DailyMissions();
    ASSERT_FALSE(missions.empty());
    const auto mission = missions.front();
    // Set as done directly, since only the notice matters here.
    mission->Resolve();
    // Other notices may come first, so the labels are searched for this mission's name until it is
    // its turn.
    const auto isTold = [&] {
        const auto* const notice = FindElement(View::MainHUDView, "taskNotice");
        for (const auto* const label : notice->GetAllBelow<engine::Label>())
            if (label->GetText() == mission->GetDisplayName()) return true;
        return false;
    };
    ASSERT_TRUE(PassUntil(isTold, 60));
    Pass(1);
    Picture("CorpMission_Told");
    TapElement(View::MainHUDView, "bubble");
    EXPECT_TRUE(PassUntil([] { return IsOpen(View::CorpChallengeMissionView); }, 5));
}

}  // namespace
}  // namespace Kelvane::Orvo

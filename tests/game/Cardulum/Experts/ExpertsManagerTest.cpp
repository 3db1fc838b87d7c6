// An expert is hired, works, is upgraded, leaves and rests.
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Experts/ExpertsManager.h"

#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Core/Time/TimeManager.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class ExpertsManagerTest : public EditorTest {
protected:
    static ExpertsManager& Manager() { return *ExpertsManager::Instance(); }
    // Looked up afresh at each call, so a check made after Reopen reads the expert as the game has
    // it then.
    static const Expert& Rosie() { return *Manager().GetExpertFromId(ExpertIdEnum::Ride); }
    static ExpertState State() { return Manager().GetState(Rosie(), TimeManager::Instance().GetDateTime()); }
    static int32_t Guests() { return EntityOf("Flat_Teacups")->GetStatValue(StatEnum::MaxCapacity); }
    // Moves the clock on by minutes, handed to Sleep in seconds, so 91 become 5460. The game then
    // runs on for a while, so that it can take in the new time before a check follows.
    void PassMinutes(double minutes) {
        Host().Sleep(minutes * 60);
        Pass(3);
    }
};

TEST_F(ExpertsManagerTest, ARideHasRoomForMoreWhileItsExpertIsAtWork) {
    OpenPark();
    Account::Instance()->playerLevel = 20;
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 100);
    Rosie().ExpertCard->EnsureCardOwnershipAndLevel(200, 1);
    CardInventory::Instance()->SaveCardInventory();
    BuildAt("Flat_Teacups", {30, 12});
    // The capacity without help is the yardstick twice: hiring must raise it, and once the
    // contract has run out it must be back at exactly this number.
    const int32_t alone = Guests();
    const std::shared_ptr<ParkExpert> card = Rosie().ExpertCard;

    ASSERT_TRUE(Manager().TryToHire(ExpertIdEnum::Ride));
    const int32_t helped = Guests();
    EXPECT_GT(helped, alone);
    EXPECT_FALSE(Manager().TryToHire(ExpertIdEnum::Ride)) << "at work already";
    BuildAt("Flat_Teacups", {20, 12});
    InfoPanelView::Open(*EntityOf("Flat_Teacups"));
    Pass(1);
    TapElement(View::InfoPanel, "parkExpertIconButton");
    Pass(1);
    EXPECT_TRUE(IsOpen(View::ParkExpertsView)) << "who helps here is a touch away";
    Reopen();
    // State and capacity have to be the same after the game was closed in the middle of the
    // contract.
    EXPECT_EQ(State(), ExpertState::Active);
    EXPECT_EQ(Guests(), helped);

    // The contract becomes as long as if it had begun with the new level.
    const engine::DateTime end = Rosie().TerminationDate;
    // The old end was copied before, as the upgrade moves it: an end at 10:00 has to become 10:30.
    ASSERT_TRUE(Rosie().ExpertCard->ownedCard->TryUpgradeCard());
    EXPECT_EQ(Rosie().TerminationDate, end + engine::TimeSpan::FromMinutes(30));
    EXPECT_GE(Guests(), helped);

    PassMinutes(91);
    EXPECT_EQ(State(), ExpertState::Cooldown);
    EXPECT_EQ(Guests(), alone);
    EXPECT_FALSE(Manager().TryToHire(ExpertIdEnum::Ride)) << "they rest";
    // The expert is idle 111 minutes further on, so less than two full hours of rest are left
    // here. The second hour counts whole, and four tickets for two hours make two an hour.
    EXPECT_EQ(Manager().GetExpertWakeupCost(Rosie(), TimeManager::Instance().GetDateTime()).amount, 4u) << "two hours begun";
    PassMinutes(111);
    EXPECT_EQ(State(), ExpertState::Idle);
}

}  // namespace
}  // namespace Kelvane::Orvo

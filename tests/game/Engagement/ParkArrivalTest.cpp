// What the player is told who enters the park, and how often.
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/DailyLogin/DailyLoginInfoView.h"
#include "game/DynamicPopups/DynamicPopupView.h"
#include "game/Engagement/PlayfabNewsPopupView.h"
#include "game/Shop/Shop.h"
#include "services/Store/PlatformStore.h"
#include "tests/game/Engagement/VisitTest.h"

namespace Kelvane::Orvo {
namespace {

// Can start the game with a finger already on the screen. The flag has to be set before OpenAt,
// because the press is made while the services are prepared.
class ParkArrivalTest : public VisitTest {
protected:
    static constexpr engine::Vector2 FINGER{640, 380};
    void PrepareServices() override {
        if (comesWithFinger) Host().Press(FINGER);
    }
    bool comesWithFinger = false;  // which lies on the ground when the park opens
};

TEST_F(ParkArrivalTest, SpeaksLittleInTenVisits) {
    engine::DateTime time(2026, 7, 1, 12);
    size_t all = 0;
    for (int visit = 1; visit <= 10; ++visit) {
        // The first visit sets up the player at level 17, and the others move the clock on by 15
        // minutes each, so the tenth is at 14:15.
        if (visit == 1)
            OpenAt(time, 17);
        else
            ComeBackAt(time += engine::TimeSpan::FromMinutes(15));
        const auto seen = ReadAll("Visit" + std::to_string(visit));
        std::string names;
        for (const std::string& name : seen) names += " " + name;
        std::printf("visit %d:%s\n", visit, names.c_str());
        EXPECT_LE(seen.size(), 3u) << names;
        all += seen.size();
    }
    // Six screens in ten visits mean that at least four visits pass without one.
    EXPECT_LE(all, 6u);
}

TEST_F(ParkArrivalTest, TellsOneAfterTheOther) {
    OpenAt({2026, 7, 1, 12}, 17);
    for (int32_t i = 0; i < 8; ++i) Account::Instance()->RegisterCompletedMission();
    EventSystem::Dispatch(Event(GameplayEvent::MissionCompleted));
    // Saved before the restart, so that the eight missions are in the account the next start
    // reads.
    Account::Instance()->SaveAccount();
    ComeBackAt({2026, 8, 20, 12});  // what is left of the last season, the day's gift, and the next season
    std::vector<std::string> seen = ReadAll("Arrival");
    // Ceremonies are taken out wherever they came, which leaves the order of the other three
    // screens to be compared.
    std::erase(seen, ViewName(View::CeremonyView));
    EXPECT_EQ(seen,
              std::vector({ViewName(View::DynamicPopupView), ViewName(View::DailyLoginInfoView), ViewName(View::PlayfabNewsPopupView)}));
    // Two hours later on the same day, the gift and the news must not come again.
    ComeBackAt({2026, 8, 20, 14});
    EXPECT_EQ(ReadAll(), std::vector({ViewName(View::DynamicPopupView)}));
}

// Each once: on the first day, and another some days later.
TEST_F(ParkArrivalTest, BringsNews) {
    const engine::DateTime first(2026, 6, 1, 13);
    OpenAt(first, 5);
    std::string days;
    for (const double day : {0., 0.1, 1., 3.1, 4.}) {
        // Day 0 was opened above. The others count from the first start and not from the visit
        // before, so 3.1 is 3 June in the afternoon or later, whatever came between.
        if (day > 0) ComeBackAt(first + engine::TimeSpan::FromDays(day));
        const auto seen = ReadAll("News" + std::to_string(day));
        // The day is cut to a whole number: 3.1 is noted as 3, and news repeated at 0.1 would show
        // as a second 0.
        if (std::ranges::count(seen, ViewName(View::PlayfabNewsPopupView))) days += " " + std::to_string(static_cast<int>(day));
    }
    EXPECT_EQ(days, " 0 3");
}

// Not only with the first payment.
TEST_F(ParkArrivalTest, BringsSubscribersAPackEachMonth) {
    OpenAt({2026, 7, 1, 12}, 17);
    // Packs are counted by the number of this card the player owns; no such card counts as 0.
    const auto collectors = [] {
        const auto card = CardInventory::Instance()->GetOwnedCardById("Utilities_Collector");
        return card ? card->amount : 0;
    };
    services::PlatformStore::Instance().Buy(Shop::SUBSCRIPTION_VIP);
    ReadAll();
    ASSERT_TRUE(Account::Instance()->IsVIP());
    // Taken after the purchase has been read through, so what the payment itself brought is not
    // counted below.
    const int32_t first = collectors();
    // The packs are totals since the purchase, not gains per visit. 30 July brings none although
    // 29 days have passed, 2 August brings the first, 3 August no other, and 10 September the
    // second.
    const struct {
        engine::DateTime time;
        int32_t packs;
    } visits[]{{{2026, 7, 30, 12}, 0}, {{2026, 8, 2, 12}, 1}, {{2026, 8, 3, 12}, 1}, {{2026, 9, 10, 12}, 2}};
    for (const auto& [time, packs] : visits) {
        ComeBackAt(time);
        ReadAll();
        EXPECT_EQ(collectors(), first + packs) << engine::ToText(time);
    }
}

TEST_F(ParkArrivalTest, LeavesAloneWhoHasBegun) {
    comesWithFinger = true;
    OpenAt({2026, 7, 1, 12}, 17);
    Pass(5);
    EXPECT_FALSE(ModalPanelsManager::Instance()->IsPanelDisplayed());
    // The login screen has to come between two and four seconds after the finger is lifted, not at
    // once.
    Host().Release(FINGER);
    Pass(2);
    EXPECT_FALSE(ModalPanelsManager::Instance()->IsPanelDisplayed());
    Pass(2);
    EXPECT_TRUE(IsOpen(View::DailyLoginInfoView));
}

}  // namespace
}  // namespace Kelvane::Orvo

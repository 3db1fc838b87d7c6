/*
 * Plays visits to the park and looks at the notes that the device holds for the time after them.
 * Minimising the game fills the list and restoring it empties it, so a test sets its scene,
 * leaves, and then reads what was sent. Notes are recognised by their text in the language of the
 * moment, so a change of language also changes what a lookup finds. Times are measured against the
 * host's clock, which the fixture can move between visits or set ahead.
 */
#include "game/Notifications/GameNotificationService.h"

#include <gmock/gmock.h>

#include <set>

#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Time/TimeManager.h"
#include "game/DailyLogin/DailyLoginManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/UI/Widgets/DeletionChecker.h"
#include "services/Notifications/LocalNotifications.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::TimeSpan;
using testing::DoubleNear, testing::ElementsAre, testing::Gt;

class GameNotificationServiceTest : public EditorTest {
protected:
    // The cast is unchecked, so these tests need the embedded service as the instance.
    static auto& Device() { return static_cast<services::EmbeddedNotifications&>(services::LocalNotifications::Instance()); }
    void Leave() {
        Host().Minimise();
        PlayScript();
    }
    // One entry for each note with this text, in hours with fractions, and none if it was not
    // sent. ElementsAre with a single matcher therefore also proves that the note comes only once.
    std::vector<double> HoursUntil(const char* note) {
        std::vector<double> hours;
        for (const auto& sent : Device().sent)
            if (sent.text == Localized(note)) hours.push_back((sent.time - Host().UtcNow()).TotalHours());
        return hours;
    }
    static std::set<std::string> Texts() {
        std::set<std::string> texts;
        for (const auto& note : Device().sent) texts.insert(note.text);
        return texts;
    }
};

// Seven visits in a day: the device holds what is still to come, each once, and nothing while the player is there.
TEST_F(GameNotificationServiceTest, ADayOfVisitsLeavesOneListOfWhatIsStillToCome) {
    for (int visit = 0; visit < 7; ++visit) {
        Open();
        EXPECT_TRUE(Device().sent.empty());
        LookAt({32, 20});
        if (visit == 0) BuildAt("Flat_MerryGoRound", {32, 18});
        Pass(2);
        Leave();
        // The same text may come on several days but not twice in one: 26 and 50 hours ahead are
        // days 1 and 2, while 26 and 30 are both day 1 and fail.
        std::set<std::pair<std::string, int32_t>> days;
        for (const auto& note : Device().sent) {
            EXPECT_GT(note.time, Host().UtcNow());
            EXPECT_FALSE(note.title.empty() || note.text.empty());
            EXPECT_EQ(note.text.find("__"), std::string::npos) << note.text << ": a key in place of its text";
            EXPECT_TRUE(days.emplace(note.text, (note.time - Host().UtcNow()).Days()).second) << note.text << " comes twice";
        }
        EXPECT_GE(Device().sent.size(), 5u) << "the reminders of 1, 3, 7, 14 and 28 days";
        EXPECT_LE(Device().sent.size(), 12u);
        Host().Restore();
        PlayScript();
        EXPECT_TRUE(Device().sent.empty());
        // Moves the clock for the next Open, so the seven visits lie 0 to 12 hours after the
        // first.
        hoursLater += 2;
        End();
    }
}

TEST_F(GameNotificationServiceTest, TheParkCallsThatThePlayerHasLeft) {
    Open();
    for (const GameStatusEnum park : {GameStatusEnum::MainPark, GameStatusEnum::WaterPark}) {
        GoToHub();
        OpenFromHub(park);
        Leave();
        // Both texts are checked for each park, so a note from the park visited before would be
        // noticed.
        EXPECT_EQ(Texts().contains(Localized("pushnotes__d1")), park == GameStatusEnum::MainPark);
        EXPECT_EQ(Texts().contains(Localized("pushnotes__waterpark__d1")), park == GameStatusEnum::WaterPark);
        Host().Restore();
        PlayScript();
    }
}

TEST_F(GameNotificationServiceTest, SpeaksThePlayersLanguageAndKeepsSilentWhereTold) {
    Open();
    Leave();
    const auto english = Texts();
    Host().Restore();
    PlayScript();
    Localization::Instance()->ChangeLanguage(Language::German);
    Pass(1);
    Leave();
    EXPECT_EQ(Texts().size(), english.size());
    // The count alone would also hold for an unchanged list, so no English text may be left in it.
    for (const std::string& text : Texts()) EXPECT_FALSE(english.contains(text)) << text;
    Host().Restore();
    PlayScript();
    EventSystem::Dispatch<NotificationEvent::ChangeChannelState>(ChangeChannelState{NotificationChannel::Park, false});
    Leave();
    for (const auto& note : Device().sent) EXPECT_NE(note.channelId, "Park") << note.text;
}

// A clock that somebody has set ahead brings them by the same clock.
TEST_F(GameNotificationServiceTest, ComeInTimeByAWrongClock) {
    clockIsAhead = 5;
    Open();
    // Taken an hour ago by the game's own clock. The note is due 4 hours after that, so 3 remain.
    Account::Instance()->SetLastDailyRewards(TimeManager::Instance().GetDateTime() - TimeSpan::FromHours(1));
    Leave();
    EXPECT_THAT(HoursUntil("pushnotes__pack"), ElementsAre(DoubleNear(3, 0.1)));
}

// What only the park can tell holds on the map and over the next start, in the language of then.
TEST_F(GameNotificationServiceTest, WhatTheParkSaidHoldsUntilItOpensAgain) {
    Open();
    MarketingCampaignsManager::Instance()->StartMarketingCampaign(MarketingCampaignState::Premium);
    // The campaign's time is in minutes; dividing by 60.0 keeps the fraction, so 90 gives 1.5
    // hours.
    const double hours = MarketingCampaignsManager::GetCampaignTime(MarketingCampaignState::Premium) / 60.0;
    GoToHub();
    End();
    StartGame();
    // Waits only for the service and does not open the park, so the note must come from what was
    // kept.
    ASSERT_TRUE(PassUntil([] { return GameNotificationService::HasInstance(); }));
    Localization::Instance()->ChangeLanguage(Language::German);
    Leave();
    EXPECT_THAT(HoursUntil("pushnotes__marketing"), ElementsAre(DoubleNear(hours, 0.1)));
}

TEST_F(GameNotificationServiceTest, NobodyIsCalledForAGiftThatTheyHave) {
    Open();
    Account::Instance()->playerLevel = 10;
    Account::Instance()->ForceSave();
    for (size_t day = 0; day < 2; ++day) {
        // The first gift is claimed from the hub and the second in the park, as both places must
        // call off the reminder.
        if (day == 0) GoToHub();  // the calendar leads to it there too
        ASSERT_TRUE(DailyLoginManager::Instance()->Claim(day));
        Leave();
        // At 15:00 there are 9 hours left, so the one note must lie more than 9 hours ahead, which
        // is tomorrow.
        const double untilMidnight = 24 - Host().UtcNow().TimeOfDay().TotalHours();
        EXPECT_THAT(HoursUntil("pushnotes__daily_login"), ElementsAre(Gt(untilMidnight))) << "tomorrow's alone";
        hoursLater += 18;  // before any reminder of that day
        Reopen();
    }
}

// The park says goodbye once, and is silent from then on.
TEST_F(GameNotificationServiceTest, AnAccountThatIsGoneCallsNobody) {
    Open();
    TapElement(View::MainHUDView, "settingsButton");
    Pass(1);
    TapElement(View::SettingsView, "deleteAccountButton");
    Pass(1);
    TapElement(View::ConfirmationView, "inputField");
    Host().Type("delete");
    PlayScript();
    TapElement(View::ConfirmationView, "deleteButton");
    Pass(5);
    // A failed ASSERT leaves only this lambda and not the test, so the text is read only if there
    // is exactly one note.
    const auto expectGoodbye = [](const char* when) {
        ASSERT_EQ(Device().sent.size(), 1u) << when;
        EXPECT_EQ(Device().sent[0].text.find("{0}"), std::string::npos) << Device().sent[0].text;
    };
    expectGoodbye("at once");
    Leave();
    expectGoodbye("while the player is away");
    TapElement(View::ConfirmationView, "actionSucceededButton");
    Frames(3);
    // Frame gives false once the game is to end, and the goodbye has to outlast that.
    EXPECT_FALSE(Engine().Frame()) << "the game goes on";
    expectGoodbye("after the end");
}

}  // namespace
}  // namespace Kelvane::Orvo

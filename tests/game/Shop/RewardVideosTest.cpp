/*
 * Plays videos through the game's manager against services that can be made to fail, stall or lose
 * the connection. Watch and AskForMore run as tasks and write their outcome into an optional,
 * which stays empty until the flow has ended; so an unfinished video differs from one that did not
 * pay. The tests let time pass until it is filled and then look at the result, the warning and the
 * loading overlay. It is written through a reference, so it must live as long as the task.
 */
#include "game/Shop/RewardVideosManager.h"

#include <optional>

#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Player/Account.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/Player/Wallet.h"
#include "game/Shop/DoubleRewardAdView.h"
#include "game/Shop/VideoRewards.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/Ads/RewardedVideos.h"
#include "services/Consent/AdConsent.h"
#include "services/Web/WebRequests.h"
#include "tests/game/GameDatabase/TestTables.h"
#include "tests/game/ParkEditor/EditorTest.h"
#include "tests/game/Shop/HeldVideos.h"

namespace Kelvane::Orvo {
namespace {

class RewardVideosTest : public EditorTest {
protected:
    static services::EmbeddedVideos& Videos() { return dynamic_cast<services::EmbeddedVideos&>(services::RewardedVideos::Instance()); }
    static services::EmbeddedWeb& Web() { return dynamic_cast<services::EmbeddedWeb&>(services::WebRequests::Instance()); }
    void AnswerConnectionDialog() {
        if (triesAgain) {
            // The connection is back before the button is tapped, so that the new attempt already
            // finds it.
            Web().outcome = services::WebOutcome::Answered;
            TapElement(View::InternetConnectionCheckView, "acceptButton");
        } else {
            ModalPanelsManager::Instance()->CloseDisplay(View::InternetConnectionCheckView);
        }
    }
    static engine::Task<> Watch(std::optional<bool>& wasSeen) {
        auto video = VideoRewards::Watch({.reward = "Billboard"});
        wasSeen = co_await video;
    }

    static engine::Task<> AskForMore(std::optional<bool>& wasSeen) {
        auto offer = DoubleRewardAdView::Ask({.video = {.reward = "MiniGame"}});
        wasSeen = co_await offer;
    }

    bool triesAgain = false;
};

// However it goes, it ends, and only what was seen to its end pays.
TEST_F(RewardVideosTest, AlwaysEnd) {
    OpenPark();
    Pass(2);
    const struct {
        const char* name;
        std::function<void()> prepare;
        bool isPaid, readsThatThereIsNone;
    } cases[]{
        {"seen to its end", [] {}, true, false},
        {"broken off", [] { Videos().isWatchedToTheEnd = false; }, false, false},
        {"fails", [] { Videos().mood.failures = 1; }, false, true},
        {"without a connection", [] { Web().outcome = services::WebOutcome::NoAnswer; }, false, true},
        {"with a connection that comes back", [this] { Web().outcome = services::WebOutcome::NoAnswer, triesAgain = true; }, true, false},
        {"begins when nobody expects it any more", [] { Videos().mood.seconds = 12; }, true, true},
        {"fails when nobody expects it any more", [] { Videos().mood = {.seconds = 12, .failures = 1}; }, false, true},
    };
    for (const auto& [name, prepare, isPaid, readsThatThereIsNone] : cases) {
        SCOPED_TRACE(name);
        ASSERT_TRUE(PassUntil([] { return RewardVideosManager::Instance().CanPlayVideos(); }, 10));
        // A warning left from the case before would be counted for this one.
        ASSERT_TRUE(PassUntil([] { return !IsOpen(View::GameWarningMessageView); }, 10));
        // Everything is put back before prepare, so each case has to name only what differs from a
        // video that goes well.
        Videos().mood = {};
        Videos().isWatchedToTheEnd = true;
        triesAgain = false;
        prepare();
        std::optional<bool> wasSeen;
        const auto watching = engine::StartTask(Watch(wasSeen));
        bool hasRead = false;
        EXPECT_TRUE(PassUntil(
            [&] {
                if (IsOpen(View::InternetConnectionCheckView)) AnswerConnectionDialog();
                // Remembered over all frames, because the warning can be gone before the flow
                // ends. With a delay of 12 seconds the warning comes first and the video still
                // pays later, so both are true.
                hasRead |= IsOpen(View::GameWarningMessageView) && !IsOpen(View::OverlayLoadingView);  // who waits no longer plays on
                return wasSeen.has_value();
            },
            20));
        // An empty optional equals neither true nor false, so a flow that has not ended fails here
        // in each case.
        EXPECT_EQ(wasSeen, isPaid);
        hasRead |= IsOpen(View::GameWarningMessageView);
        EXPECT_EQ(hasRead, readsThatThereIsNone);
        EXPECT_FALSE(IsOpen(View::OverlayLoadingView));
        Videos().mood = {};
        Web().outcome = services::WebOutcome::Answered;
        Pass(3);
    }
}

// The screen that has asked is closed in the middle of the first video, and the next one does not come at once.
TEST_F(RewardVideosTest, AreThereAgainAfterABadMoment) {
    OpenPark();
    const auto hasVideos = [] { return RewardVideosManager::Instance().CanPlayVideos(); };
    ASSERT_TRUE(PassUntil(hasVideos, 10));
    std::optional<bool> wasSeen;
    const auto watching = engine::StartTask(Watch(wasSeen));
    // While a video runs no other can be played, so this tells that the first one has begun.
    ASSERT_TRUE(PassUntil([&] { return !hasVideos(); }, 5));
    // Set only now, so that it hits the loading of the next video and not the one that is running.
    Videos().mood.failures = 1;
    watching.Stop();
    Pass(5);
    EXPECT_FALSE(IsOpen(View::OverlayLoadingView));
    EXPECT_FALSE(hasVideos());
    ASSERT_TRUE(PassUntil(hasVideos, 60));
    // The stopped task has never written its outcome, so the same optional is still empty and can
    // serve again.
    engine::StartTask(Watch(wasSeen));
    ASSERT_TRUE(PassUntil([&] { return wasSeen.has_value(); }, 20));
    EXPECT_EQ(wasSeen, true);
}

// Who puts the device away in the middle comes back to a game that loads again.
TEST_F(RewardVideosTest, PayWhenTheGameHasLoadedAgain) {
    OpenPark();
    Pass(2);
    HeldVideos& videos = HeldVideos::Install();
    std::optional<bool> wasSeen;
    const auto watching = engine::StartTask(Watch(wasSeen));
    ASSERT_TRUE(PassUntil([&] { return videos.IsAskedFor(); }, 5));
    videos.Begin();
    SystemManager::Instance()->ReloadGame();
    // The wallet is gone in the middle of the reload, and the video ends just then, when there is
    // nothing to pay into.
    ASSERT_TRUE(PassUntil([] { return !Wallet::HasInstance(); }, 5));
    videos.EndSeen();
    ASSERT_TRUE(PassUntil(
        [&] {
            // Checked at each look: the outcome may be told only once there is a wallet again.
            EXPECT_TRUE(!wasSeen || Wallet::HasInstance());
            return wasSeen.has_value();
        },
        30));
    EXPECT_EQ(wasSeen, true);
}

// Where the law wants it, no advertiser is asked for a video before the player has answered.
TEST_F(RewardVideosTest, WaitForThePlayersConsent) {
    const auto hasVideos = [] { return RewardVideosManager::Instance().CanPlayVideos(); };
    OpenPark();
    ASSERT_TRUE(PassUntil(hasVideos, 10));
    TestTables tables{{"FeatureStates", R"([{"feature":22,"enabled":true}])"}};
    FeatureStateManager::Instance().Initialize(tables, {{.feature = FeatureEnum::GoogleAdsConsentForm, .enabled = true}});
    auto& consent = dynamic_cast<services::EmbeddedConsent&>(services::AdConsent::Instance());
    consent.requirement = services::AdConsent::Requirement::Required;
    consent.isGiven = false;
    // The question for consent can't be put without a connection, so the player has not answered
    // and no video may be loaded. Leaving the park and coming back gives the occasion to ask
    // again.
    consent.mood.offline = true;
    GoToHub();
    OpenFromHub();
    Pass(3);
    EXPECT_FALSE(hasVideos());
    consent.mood.offline = false;
    GoToHub();
    OpenFromHub();
    EXPECT_TRUE(PassUntil(hasVideos, 10));

    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::SettingsView});
    Pass(1);
    // The answer takes two seconds, so that the time without videos can be seen right after the
    // tap.
    consent.mood.seconds = 2;
    TapElement(View::SettingsView, "adConsentButton");
    EXPECT_FALSE(hasVideos());
    EXPECT_TRUE(PassUntil(hasVideos, 10));
}

// A video doubles what was won, but new players are left alone.
TEST_F(RewardVideosTest, OfferTheSameAgainFromTheFifthLevelOn) {
    OpenPark();
    ASSERT_TRUE(PassUntil([] { return RewardVideosManager::Instance().CanPlayVideos(); }, 10));
    for (const int32_t level : {4, 5}) {
        SCOPED_TRACE(level);
        Account::Instance()->playerLevel = level;
        std::optional<bool> wasSeen;
        engine::StartTask(AskForMore(wasSeen));
        Pass(1);
        EXPECT_EQ(IsOpen(View::DoubleRewardAdView), level == 5);
        // At level 4 the flow ends at once, without a dialog and with false. At level 5 it waits
        // for the player, and closing the dialog brings the same false.
        EXPECT_EQ(wasSeen.has_value(), level == 4);
        ModalPanelsManager::Instance()->CloseDisplay(View::DoubleRewardAdView);
        Pass(1);
        EXPECT_EQ(wasSeen, false);
    }
}

}  // namespace
}  // namespace Kelvane::Orvo

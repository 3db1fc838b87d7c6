/*
 * Runs the login, the player's name, the spacing of reads, the lookup of another account and the
 * title news against the backend of OnlineTest. The fixture counts both outcomes of
 * OnPlayFabAuthenticated, so that a test can demand exact numbers of logins and refusals. Answers
 * arrive later than the calls, so the tests let frames run or wait for a condition before they
 * look.
 */
#include "game/Backend/SocialPlatformsManager.h"

#include "engine/core/Clock.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/SaveManager/Compression.h"
#include "game/SaveManager/SaveManager.h"
#include "tests/game/Backend/OnlineTest.h"

namespace Kelvane::Orvo {
namespace {

class SocialPlatformsManagerTest : public OnlineTest {
protected:
    void SetUp() override {
        OnlineTest::SetUp();
        SocialPlatformsManager::OnPlayFabAuthenticated().Add({this, [this](bool success) { (success ? logins : refusals)++; }});
    }
    SocialPlatformsManager& Account() { return *SocialPlatformsManager::Instance(); }
    PlayerBasicInfo& Player() { return *Account().playerBasicInfo; }
    // Stores the payload as it stands, without compressing it, so that a test can publish
    // malformed records too. The frames let the backend take the update before anyone reads it.
    void StorePublicRecord(const std::string& payload) {
        services::UpdateUserDataRequest request;
        request.Data["PlayerBasicInfoSaveData.gd0"] = payload;
        request.Permission = services::UserDataPermission::Public;
        backend->UpdateUserData(request, {}, {});
        Frames(3);
    }
    int logins = 0, refusals = 0;
};

TEST_F(SocialPlatformsManagerTest, LogsInToTheSameAccountAtEachStart) {
    EXPECT_EQ(SocialPlatformsManager::GetPlayerPlayfabId(), "N/A");
    ASSERT_TRUE(LogIn());
    const std::string id = SocialPlatformsManager::GetPlayerPlayfabId();
    EXPECT_EQ(id, backend->PlayerId());
    EXPECT_EQ(SocialPlatformsManager::GetPlayerTitleEntityID(), id + "-title");
    // With a new device id and a fresh session, only an identity kept elsewhere can lead back to
    // the same account.
    Host().device.uniqueId = "another one";  // some platforms change it with an update
    backend->LogOut();
    ASSERT_TRUE(LogIn());
    EXPECT_EQ(SocialPlatformsManager::GetPlayerPlayfabId(), id);
    EXPECT_EQ(logins, 2);
}

TEST_F(SocialPlatformsManagerTest, SavesMayBeUploadedFromTheHubOn) {
    Account().Initialize(SaveManager::Instance());
    EXPECT_TRUE(Account().IsInLoadingScreen);
    EventSystem::Dispatch<GameStateEvent::ParkHubEntered>();
    EXPECT_FALSE(Account().IsInLoadingScreen);
}

TEST_F(SocialPlatformsManagerTest, TakesTheNameThatTheBackendHas) {
    ASSERT_TRUE(LogIn());
    // An account without a display name shows its id.
    EXPECT_EQ(Account().GetPlayerName(), backend->PlayerId());
    backend->UpdateUserTitleDisplayName({"Anna#"}, {}, {});
    Frames(3);
    ASSERT_TRUE(LogIn());
    EXPECT_EQ(Account().GetPlayerName(), "Anna");
    EXPECT_EQ(Account().GetFullPlayerName(), "Anna#");
}

TEST_F(SocialPlatformsManagerTest, ClosesTheGameWhenTheLoginFails) {
    AllowErrors();
    // One failed request is enough to end the login, and it is reported exactly once.
    backend->mood.failures = 1;
    EXPECT_FALSE(LogIn());
    EXPECT_TRUE(HasClosed("SocialPlatformsManager:LoginWithDeviceID"));
    EXPECT_EQ(refusals, 1);
    EXPECT_EQ(logins, 0);
}

TEST_F(SocialPlatformsManagerTest, ClosesTheGameWithoutAConnection) {
    AllowErrors();
    backend->mood.offline = true;
    EXPECT_FALSE(LogIn());
    EXPECT_TRUE(HasClosed("SocialPlatformsManager:LoginWithDeviceID"));
}

TEST_F(SocialPlatformsManagerTest, SpacesReadsOfPlayersData) {
    const double start = engine::Clock::UnscaledTime();
    std::vector<double> times;
    // The list comes in as a parameter, which the coroutine's frame copies. A capture would live
    // in the lambda object and depend on its lifetime.
    const auto ask = [](std::vector<double>* list) -> engine::Task<> {
        auto turn = SocialPlatformsManager::WaitToGetUserData();
        co_await turn;
        list->push_back(engine::Clock::UnscaledTime());
    };
    for (int i = 0; i < 3; ++i) engine::StartTask(ask(&times));
    ASSERT_TRUE(PassUntil([&] { return times.size() == 3; }, 10));
    // Even the first read waits for its turn, and the others follow 2 seconds apart: counted from
    // the start they come at about 2, 4 and 6, well within the 10 allowed.
    EXPECT_GT(times[0] - start, 1.8);
    for (int i : {1, 2}) EXPECT_NEAR(times[i] - times[i - 1], 2, 0.1);
}

TEST_F(SocialPlatformsManagerTest, FetchesWhatAnotherAccountHas) {
    AllowErrors();  // there is no screen for the choice that follows
    ASSERT_TRUE(LogIn());
    const std::string id = backend->PlayerId(), record = R"({"playerLevel":7,"coinsUL":900,"playerName":"Bo#"})";
    const std::string nonsense = Compression::Compress64String("no record");
    // The same record must be understood compressed, compressed behind a "1", and plain. The last
    // two hold no usable record and still have to yield an object, with level 0.
    const std::pair<std::string, int> cases[]{{Compression::Compress64String(record), 7},
                                              {"1" + Compression::Compress64String(record), 7},
                                              {record, 7},
                                              {nonsense, 0},
                                              {"2H4sIA", 0}};
    for (const auto& [payload, level] : cases) {
        StorePublicRecord(payload);
        // A new answer is told by its being another object. Comparing levels would not do, since
        // the first three cases all give 7.
        const auto before = Account().onlinePlayerBasicInfo;
        Account().GetPlayfabBasicUserInformation(id, {this, [] { FAIL(); }});
        ASSERT_TRUE(PassUntil([&] { return Account().onlinePlayerBasicInfo != before; }, 5));
        EXPECT_EQ(Account().onlinePlayerBasicInfo->Level, level) << payload;
        EXPECT_EQ(Account().onlinePlayerBasicInfo->PlayfabId(), id);
    }
}

TEST_F(SocialPlatformsManagerTest, TellsWhoeverWaitsThatAnotherAccountCannotBeAsked) {
    AllowErrors();
    ASSERT_TRUE(LogIn());
    // Set after the login, which would otherwise use up the failure itself.
    backend->mood.failures = 1;
    bool failed = false;
    Account().GetPlayfabBasicUserInformation("", {this, [&] { failed = true; }});
    EXPECT_TRUE(PassUntil([&] { return failed; }, 5));
}

TEST_F(SocialPlatformsManagerTest, KeepsTheNewestTitleNews) {
    ASSERT_TRUE(LogIn());
    // Added out of order, so that the newest, day 3, is neither the first nor the last to arrive.
    for (int day : {2, 3, 1}) backend->AddNews({std::to_string(day), "Title", "Body", engine::DateTime(2026, 7, day)});
    Account().GetTitleNews();
    Frames(3);
    ASSERT_TRUE(Account().TitleNews);
    EXPECT_EQ(Account().TitleNews->NewsId, "3");
}

}  // namespace
}  // namespace Kelvane::Orvo

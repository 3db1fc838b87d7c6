/*
 * Checks the queue that stands between the game and the backend: calls go out one at a time with a
 * pause between them, and updates of user data are split or merged to keep to ten keys a call.
 * Enqueue() gives back the ids under which a request will be sent, and RequestSent() names each id
 * when its turn has come. The fixture notes those ids with their times and counts the answers, and
 * the tests compare order, distance and content.
 */
#include "game/Backend/PlayFabRequestDispatcher.h"

#include "engine/core/Clock.h"
#include "tests/game/Backend/OnlineTest.h"

namespace Kelvane::Orvo {
namespace {

using UserDataUpdate = PlayFabRequestDispatcher::UserDataUpdate;
using TitleDataRequest = PlayFabRequestContainer<services::GetTitleDataRequest, services::GetTitleDataResult>;

class PlayFabRequestDispatcherTest : public OnlineTest {
protected:
    void SetUp() override {
        OnlineTest::SetUp();
        // Uses unscaled time, so the distances measured don't depend on the speed of the game.
        PlayFabRequestDispatcher::RequestSent().Add({this, [this](uint32_t id) { sent.emplace_back(id, engine::Clock::UnscaledTime()); }});
        Pass(1);
    }
    // A delay belongs to the single request and comes on top of its wait in the queue.
    std::shared_ptr<TitleDataRequest> Request(float delay = 0) {
        auto request = engine::Make<TitleDataRequest>(&services::PlayFabClientAPI::GetTitleData);
        request->Delay = delay;
        request->SuccessCallback = {this, [this](const services::GetTitleDataResult&) { ++answers; }};
        request->FailureCallback = {this, [this](const services::PlayFabError&) { ++failures; }};
        return request;
    }
    // With the keys "a", "b" and so on up to `last`, each with the value.
    static std::shared_ptr<UserDataUpdate> Update(char first, char last, const std::string& value) {
        auto update = engine::Make<UserDataUpdate>(&services::PlayFabClientAPI::UpdateUserData);
        for (char key = first; key <= last; ++key) update->Request.Data[std::string(1, key)] = value;
        return update;
    }
    // at() throws when fewer calls were sent than the test expects.
    double TimeOf(size_t i) const { return sent.at(i).second; }

    // Made together with the fixture and so before SetUp() runs.
    std::shared_ptr<PlayFabRequestDispatcher> dispatcher = engine::Make<PlayFabRequestDispatcher>(0.4f, 0.2f);
    std::vector<std::pair<uint32_t, double>> sent;
    int answers = 0, failures = 0;
};

TEST_F(PlayFabRequestDispatcherTest, SendsOneCallAtATimeWithTimeBetween) {
    ASSERT_TRUE(LogIn());
    const double start = engine::Clock::UnscaledTime();
    std::vector<uint32_t> queued;
    for (const float delay : {0.0f, 1.5f, 0.0f}) queued.push_back(dispatcher->Enqueue(Request(delay)).at(0));
    // Enqueue() sends nothing itself, not even for an empty queue.
    EXPECT_TRUE(sent.empty());
    ASSERT_TRUE(PassUntil([&] { return answers == 3; }, 5));
    EXPECT_LT(TimeOf(0) - start, 0.1);
    // The 0.6 is the sum of the two times given to the constructor. With the request's own 1.5
    // this one goes out about 2.1 seconds after the start.
    EXPECT_NEAR(TimeOf(1) - start, 0.6 + 1.5, 0.2);  // its turn, then its own delay
    EXPECT_NEAR(TimeOf(2) - TimeOf(1), 0.2, 0.1);    // which holds up nobody
    for (size_t i = 0; i < queued.size(); ++i) EXPECT_EQ(sent[i].first, queued[i]);
    Pass(1);
    EXPECT_FALSE(dispatcher->IsRunning());
    // The queue has run dry and stopped, so this has to set it going again.
    dispatcher->Enqueue(Request());
    EXPECT_TRUE(PassUntil([&] { return answers == 4; }, 5));
}

TEST_F(PlayFabRequestDispatcherTest, SendsWhatWaitsAfterItsOwnerHasGone) {
    ASSERT_TRUE(LogIn());
    for (int i = 0; i < 3; ++i) dispatcher->Enqueue(Request());
    // The three requests are still waiting here. They must be sent and answered without anyone
    // holding the dispatcher.
    dispatcher.reset();
    EXPECT_TRUE(PassUntil([&] { return answers == 3; }, 5));
}

TEST_F(PlayFabRequestDispatcherTest, GoesOnAfterACallThatCannotBeMade) {
    ASSERT_TRUE(LogIn());
    Pass(1);  // until the backend has answered what the login reports to it
    ExpectError("a service was asked that nobody installed");
    // Without a service the call itself throws. That must reach the request's failure callback and
    // may not end the queue.
    services::PlayFabClientAPI::Install(nullptr);
    dispatcher->Enqueue(Request());
    ASSERT_TRUE(PassUntil([&] { return failures == 1; }, 5));
    EXPECT_TRUE(dispatcher->IsRunning());
}

TEST_F(PlayFabRequestDispatcherTest, SplitsUpdatesThatAreTooLarge) {
    const auto update = Update('a', 'y', "1");
    // The 25 keys from a to y make calls of 10, 10 and 5. The request passed in is cut down to the
    // first ten, and the others travel under ids of their own.
    EXPECT_EQ(dispatcher->Enqueue(update).size(), 3u);
    EXPECT_EQ(update->Request.Data.size(), 10u);
    ASSERT_TRUE(LogIn());
    ASSERT_TRUE(PassUntil([&] { return sent.size() == 3; }, 5));
    // An id is noted when its call goes out, so the last one needs a moment until its keys are
    // stored.
    Frames(2);
    int stored = 0;
    backend->Storage().Query("SELECT COUNT(*) FROM userData", {}, [&](const auto& row) { stored = static_cast<int>(row.Number(0)); });
    EXPECT_EQ(stored, 25);
}

TEST_F(PlayFabRequestDispatcherTest, FillsAWaitingUpdateWithANewerOne) {
    const auto old = Update('a', 'g', "old");
    const uint32_t id = dispatcher->Enqueue(old).at(0);
    // The waiting update has the seven keys a to g. Here g is overwritten and h added, which makes
    // eight, so no new request is needed and the old id comes back.
    EXPECT_EQ(dispatcher->Enqueue(Update('g', 'h', "new")), std::vector{id});  // taken in whole
    const auto newer = Update('h', 'm', "newer");
    // Of h to m, h is overwritten while i and j fill the old update up to ten. The other three
    // don't fit and stay in the newer request, under its own id.
    EXPECT_EQ(dispatcher->Enqueue(newer), std::vector{newer->Id});
    EXPECT_EQ(old->Request.Data.size(), 10u);
    EXPECT_EQ(old->Request.Data["g"], "new");
    EXPECT_EQ(old->Request.Data["h"], "newer");
    EXPECT_EQ(newer->Request.Data.size(), 3u);  // k, l and m
}

}  // namespace
}  // namespace Kelvane::Orvo

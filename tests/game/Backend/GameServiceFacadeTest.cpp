/*
 * Checks that calls through the static facade come back to whoever asked, with and without a
 * connection behind it. Most answers arrive later, so the tests pass time until a callback has set
 * a local variable. Calls that need no backend are answered within the call itself.
 */
#include "game/Backend/GameServiceFacade.h"

#include "tests/game/Backend/OnlineTest.h"

namespace Kelvane::Orvo {
namespace {

class GameServiceFacadeTest : public OnlineTest {
public:
    // Public because each test is a derived class, and C++ doesn't let one form
    // &GameServiceFacadeTest::Take for a protected member.
    void Take(ServerError serverError, const services::PlayFabError& error) { failures.emplace_back(serverError, error); }
    std::vector<std::pair<ServerError, services::PlayFabError>> failures;
};

TEST_F(GameServiceFacadeTest, AnswersWhoeverAsksWithoutAConnection) {
    AllowErrors();
    GameServiceFacade::SetCloudDatabaseWrapper(nullptr);
    GameServiceFacade::GetCloudUserDataset("me", {"World.gd0"}, {this, [](const std::string&, const DataEntries&) { FAIL(); }},
                                           {this, &GameServiceFacadeTest::Take});
    // No time has passed since the call, so the failure must have come before it returned.
    ASSERT_EQ(failures.size(), 1u);
    EXPECT_EQ(failures[0].first, ServerError::UnknownError);
}

TEST_F(GameServiceFacadeTest, WhatThePlayerUploadsCanBeReadBack) {
    ASSERT_TRUE(LogIn());
    bool uploaded = false;
    GameServiceFacade::UploadUserData({{"Support", "hello"}}, {this, [&] { uploaded = true; }}, {});
    ASSERT_TRUE(PassUntil([&] { return uploaded; }));
    std::string read;
    GameServiceFacade::GetCloudUserDataset(backend->PlayerId(), {"Support"},
                                           {this, [&](const std::string&, const DataEntries& entries) { read = entries.at("Support"); }},
                                           {});
    // The result of the wait isn't needed: after a timeout `read` is still empty and the
    // comparison fails.
    PassUntil([&] { return !read.empty(); });
    EXPECT_EQ(read, "hello");
}

TEST_F(GameServiceFacadeTest, ReadsAndWritesByKey) {
    ASSERT_TRUE(LogIn());
    bool answeredAtOnce = false;
    // Without keys there is nothing to fetch, so success with no entries comes at once.
    GameServiceFacade::GetCloudDataset({}, {this, [&](const DataEntries& entries) { answeredAtOnce = entries.empty(); }}, {});
    EXPECT_TRUE(answeredAtOnce);

    ExpectError("Could not obtain entry Missing");
    bool answered = false;
    // Keys that can't be obtained don't make the whole call fail. It succeeds without them, and
    // the wait ends when an empty set has come.
    GameServiceFacade::GetCloudUserDataset(backend->PlayerId(), {"Missing", "000KnownPlayfabIds"},
                                           {this, [&](const std::string&, const DataEntries& entries) { answered = entries.empty(); }},
                                           {this, &GameServiceFacadeTest::Take});
    ASSERT_TRUE(PassUntil([&] { return answered; }, 3));

    std::string name;
    GameServiceFacade::UpdateCurrentPlayerDisplayName("Anna#", {this, [&](const std::string& stored) { name = stored; }}, {});
    ASSERT_TRUE(PassUntil([&] { return !name.empty(); }, 3));
    EXPECT_EQ(name, "Anna#");
}

}  // namespace
}  // namespace Kelvane::Orvo

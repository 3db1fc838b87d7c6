/*
 * Puts the embedded backend through what the game asks of PlayFab: accounts, player data, title
 * data, profiles and cloud functions. Most requests go through Ask, which sends one, lets frames
 * pass and returns a result or an error code; LogIn, Write, Read and Run wrap it. The accounts
 * live in a database file in a temporary folder, while the login lives in the backend object, so
 * Restart keeps the former and ends the latter. Failures are brought about through the backend's
 * mood, its storage or an answer that can't be read.
 */
#include "services/PlayFab/EmbeddedPlayFab.h"

#include "tests/EngineTest.h"
#include "tests/engine/files/TemporaryFolder.h"

namespace services {
namespace {

class EmbeddedPlayFabTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Restart();
    }
    void TearDown() override {
        End();  // requests on their way end before their service
        backend.reset();
        EngineTest::TearDown();
    }
    void Restart() {
        // The old backend has to let go of the file first. The assignment alone would build the
        // new one while the old one still held it.
        backend.reset();
        backend = std::make_unique<EmbeddedPlayFab>(folder.Path() + "/Backend.db", [this] { return Host().UtcNow(); });
    }

    // Either the result is set and the error stays 0, or there is no result and the error holds
    // the code.
    template <class Result>
    struct Answer {
        std::optional<Result> result;
        int error = 0;
    };
    // Waits for the answer, which must come once and not inside the call.
    template <class Request, class Result>
    Answer<Result> Ask(void (PlayFabClientAPI::*call)(const Request&, engine::Callback<const Result&>, PlayFabClientAPI::Failure),
                       const Request& request) {
        Answer<Result> answer;
        int answers = 0;
        const auto succeeded = [&](const Result& result) {
            ++answers;
            answer.result = result;
        };
        const auto failed = [&](const PlayFabError& error) {
            ++answers;
            answer.error = error.Error;
        };
        (backend.get()->*call)(request, {this, succeeded}, {this, failed});
        EXPECT_EQ(answers, 0);
        Frames(3);
        EXPECT_EQ(answers, 1);
        return answer;
    }
    Answer<LoginResult> LogIn(const std::string& id, bool createAccount = true) {
        return Ask(&PlayFabClientAPI::LoginWithCustomID, {.CustomId = id, .CreateAccount = createAccount});
    }
    Answer<UpdateUserDataResult> Write(std::map<std::string, std::string> data,
                                       UserDataPermission permission = UserDataPermission::Private) {
        return Ask(&PlayFabClientAPI::UpdateUserData, {.Data = std::move(data), .Permission = permission});
    }
    // An empty player stands for the one logged in. A request that fails gives one entry named
    // "failed", so a test that expects no data doesn't pass by mistake.
    std::map<std::string, UserDataRecord> Read(const std::string& player, std::vector<std::string> keys = {}) {
        const auto answer = Ask(&PlayFabClientAPI::GetUserData, {.PlayFabId = player, .Keys = std::move(keys)});
        return answer.result ? answer.result->Data : std::map<std::string, UserDataRecord>{{"failed", {}}};
    }
    ExecuteCloudScriptResult Run(const std::string& function) {
        return Ask(&PlayFabClientAPI::ExecuteCloudScript, {.FunctionName = function}).result.value_or(ExecuteCloudScriptResult());
    }

    engine::TemporaryFolder folder;
    std::unique_ptr<EmbeddedPlayFab> backend;
};

TEST_F(EmbeddedPlayFabTest, AnAccountIsFoundAgainAfterARestart) {
    EXPECT_EQ(LogIn("ada", false).error, AccountNotFound);
    EXPECT_FALSE(backend->IsClientLoggedIn());
    EXPECT_EQ(Ask(&PlayFabClientAPI::GetTitleData, {}).error, NotAuthenticated);

    const auto created = LogIn("ada");
    ASSERT_TRUE(created.result);
    EXPECT_TRUE(created.result->NewlyCreated);
    EXPECT_EQ(created.result->Entity.Type, "title_player_account");
    Write({{"save", "1"}});

    Restart();
    EXPECT_FALSE(backend->IsClientLoggedIn());
    const auto again = LogIn("ada", false);
    ASSERT_TRUE(again.result);
    EXPECT_FALSE(again.result->NewlyCreated);
    EXPECT_EQ(again.result->PlayFabId, created.result->PlayFabId);
    EXPECT_EQ(Read("")["save"].Value, "1");
    // The same text names somebody else among the devices.
    const auto device = Ask(&PlayFabClientAPI::LoginWithAndroidDeviceID, {.AndroidDeviceId = "ada", .CreateAccount = true});
    EXPECT_TRUE(device.result && device.result->NewlyCreated);
}

TEST_F(EmbeddedPlayFabTest, OthersSeeOnlyWhatIsPublic) {
    const std::string ada = LogIn("ada").result->PlayFabId;
    Write({{"secret", "s"}, {"gone", "g"}});
    Write({{"name", "Ada"}}, UserDataPermission::Public);
    Ask(&PlayFabClientAPI::UpdateUserData, {.KeysToRemove = {"gone", "never there"}});
    // Of the three keys asked for, "gone" has been removed. The owner sees the private "secret" as
    // well as the public "name".
    EXPECT_EQ(Read("", {"secret", "gone", "name"}).size(), 2u);
    LogIn("ben");
    EXPECT_EQ(Read("").size(), 0u);
    // Keys that are private to Ada or don't exist are left out of the answer without an error.
    const auto seen = Read(ada, {"secret", "name", "missing"});
    ASSERT_EQ(seen.size(), 1u);
    EXPECT_EQ(seen.at("name").Value, "Ada");
}

TEST_F(EmbeddedPlayFabTest, AnUpdateIsKeptAsAWholeOrReportedAsFailed) {
    LogIn("ada");
    std::map<std::string, std::string> eleven;
    // From 'a' to 'k' makes eleven keys, too many for one update.
    for (char key = 'a'; key <= 'k'; ++key) eleven[{key}] = "1";
    EXPECT_EQ(Write(eleven).error, InvalidParams);
    // The map is in order of its keys, so "a" is written before the trigger stops "b". The data is
    // empty afterwards only if "a" is taken back too.
    backend->Storage().Run("CREATE TRIGGER full BEFORE INSERT ON userData WHEN NEW.key='b' BEGIN SELECT RAISE(ABORT, 'full'); END");
    ExpectError("full");
    EXPECT_EQ(Write({{"a", "1"}, {"b", "1"}, {"c", "1"}}).error, ServiceUnavailable);
    EXPECT_TRUE(Read("").empty());
    // Unreadable data must not look like no data: the game would begin anew and write over it.
    backend->Storage().Run("DROP TABLE userData");
    ExpectError("no such table");
    EXPECT_EQ(Ask(&PlayFabClientAPI::GetUserData, {}).error, ServiceUnavailable);
}

TEST_F(EmbeddedPlayFabTest, ARequestBelongsToWhoeverSentIt) {
    LogIn("ada");
    const std::string ada = backend->PlayerId();
    backend->mood.seconds = 1;
    // Sent without Ask, which waits three frames only, while this answer takes a second.
    backend->UpdateUserData({.Data = {{"a", "1"}}, .Permission = UserDataPermission::Public}, {}, {});
    // Back to no delay, so that Ben's login overtakes Ada's update, which is still on its way.
    backend->mood.seconds = 0;
    LogIn("ben");
    Pass(2);
    // Ben can read this because Ada's update was public, and it must be found under her id, not
    // his.
    EXPECT_EQ(Read(ada).size(), 1u);
    EXPECT_TRUE(Read("").empty());
    EXPECT_NE(backend->PlayerId(), ada);
}

TEST_F(EmbeddedPlayFabTest, ARequestThatFailsHasChangedNothing) {
    LogIn("ada");
    backend->mood.failures = 1;
    EXPECT_EQ(Write({{"a", "1"}}).error, ServiceUnavailable);
    backend->mood.offline = true;
    EXPECT_EQ(Write({{"a", "1"}}).error, ConnectionError);
    backend->mood.offline = false;
    // Also shows that the one failure was used up: a Read that failed would return an entry and
    // not be empty.
    EXPECT_TRUE(Read("").empty());
}

TEST_F(EmbeddedPlayFabTest, CloudFunctionsFailInsideASuccessfulAnswer) {
    LogIn("ada");
    const auto time = Run("GetDateTime");
    // The 27 characters are 17 of JSON and the ten digits of whole seconds. The milliseconds
    // behind them are left out of the comparison.
    EXPECT_EQ(time.FunctionResult.substr(0, 27), R"({"messageValue":"1780315200)") << "the first of June 2026 at noon, in milliseconds";
    ASSERT_TRUE(time.Request);
    EXPECT_EQ(time.Request->FunctionName, "GetDateTime");

    // What a function throws must reach the caller as the Error of its result, while the request
    // itself counts as answered.
    backend->SetCloudFunction("Break", [](const std::string&) -> std::string { throw std::runtime_error("it broke"); });
    ASSERT_TRUE(Run("Break").Error);
    EXPECT_EQ(Run("Break").Error->Message, "it broke");
    EXPECT_TRUE(Run("NobodyWroteThis").Error);
}

TEST_F(EmbeddedPlayFabTest, OnlyTheOwnAccountIsDeleted) {
    LogIn("ada");
    Write({{"a", "1"}});
    LogIn("ben");
    EXPECT_EQ(Run("DeletePlayerMasterAccount").FunctionResult, R"({"hasSucceeded":true,"response":""})");
    EXPECT_FALSE(backend->IsClientLoggedIn());
    EXPECT_EQ(LogIn("ben", false).error, AccountNotFound);
    // Ada's account must still be there without creating it, and this login also makes the Read
    // below hers.
    EXPECT_TRUE(LogIn("ada", false).result);
    EXPECT_EQ(Read("").size(), 1u);
}

TEST_F(EmbeddedPlayFabTest, TitleDataAndProfilesAreRead) {
    backend->SetTitleData("greeting", "Hello");
    backend->SetTitleData("other", "x");
    LogIn("ada");
    const auto title = Ask(&PlayFabClientAPI::GetTitleData, {.Keys = {"greeting", "missing"}});
    EXPECT_EQ(title.result->Data, (std::map<std::string, std::string>{{"greeting", "Hello"}}));
    // Taken after the first login was answered and an hour before the second, so it lies between
    // Created and LastLogin.
    const auto created = Host().UtcNow();
    Host().Sleep(3600);
    Frames();
    LogIn("ada");
    const PlayerProfileModel profile = Ask(&PlayFabClientAPI::GetPlayerProfile, {}).result->PlayerProfile;
    EXPECT_EQ(profile.PlayerId, backend->PlayerId());
    EXPECT_LT(engine::DateTime(*profile.Created), created);
    EXPECT_GT(engine::DateTime(*profile.LastLogin), created);
    EXPECT_EQ(Ask(&PlayFabClientAPI::GetPlayerProfile, {.PlayFabId = "nobody"}).error, AccountNotFound);
}

// As whatever stands between the game and a distant backend may answer.
TEST_F(EmbeddedPlayFabTest, AnAnswerThatIsNoRecordIsAFailure) {
    // The typed calls of the API end in Send as plain text. Overriding it shows what would be sent
    // and lets the test answer with something that isn't JSON.
    struct Garbler final : PlayFabClientAPI {
        const PlayFabSettings& Settings() const override { return settings; }
        bool IsClientLoggedIn() const override { return true; }
        void Send(Call call) override {
            sent = call.request;
            call.succeeded("<html>");
        }
        PlayFabSettings settings;
        std::string sent;
    } garbler;
    AllowErrors();
    int error = 0;
    // The garbler answers inside the call, so the error is known as soon as this returns.
    garbler.GetUserData({.PlayFabId = "A", .Keys = {"World.gd0"}}, {this, [](const GetUserDataResult&) { FAIL(); }},
                        {this, [&](const PlayFabError& refusal) { error = refusal.Error; }});
    EXPECT_EQ(garbler.sent, R"({"PlayFabId":"A","Keys":["World.gd0"]})");
    EXPECT_EQ(error, ServiceUnavailable);
}

}  // namespace
}  // namespace services

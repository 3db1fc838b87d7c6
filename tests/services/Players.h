#pragma once
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/EngineTest.h"
#include "tests/engine/files/TemporaryFolder.h"

namespace services {

// Several players at one backend, each with a client of his own.
class PlayersTest : public EngineTest {
protected:
    // How a call was answered: with a result, or an error code.
    template <class Result>
    struct Answer {
        std::optional<Result> result;
        int error = 0;
    };
    struct Player {
        PlayersTest& test;
        EmbeddedPlayFab client;
        std::string id;

        // Waits for the answer, which must come once and not inside the call.
        template <class Request, class Result>
        Answer<Result> Ask(void (PlayFabClientAPI::*call)(const Request&, engine::Callback<const Result&>, PlayFabClientAPI::Failure),
                           const Request& request = {}) {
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
            (client.*call)(request, {&test, succeeded}, {&test, failed});
            EXPECT_EQ(answers, 0);
            test.Frames(3);
            EXPECT_EQ(answers, 1);
            return answer;
        }
        // The JSON text that a function answers, or "failed: " and why.
        std::string Run(const std::string& function, const engine::JsonMap& arguments = {}) {
            const auto answer =
                Ask(&PlayFabClientAPI::ExecuteCloudScript, {.FunctionName = function, .FunctionParameter = engine::WriteJson(arguments)});
            if (!answer.result) return "failed: " + std::to_string(answer.error);
            return answer.result->Error ? "failed: " + answer.result->Error->Error : answer.result->FunctionResult;
        }
        engine::Json Read(const std::string& function, const engine::JsonMap& arguments = {}) {
            return engine::ParseJson(Run(function, arguments)).value_or(nullptr);
        }
    };

    void SetUp() override {
        EngineTest::SetUp();
        backend = std::make_shared<Backend>(folder.Path() + "/Backend.db", [this] { return Host().UtcNow(); });
    }
    void TearDown() override {
        End();  // requests on their way end before their service
        backend.reset();
        EngineTest::TearDown();
    }
    std::unique_ptr<Player> LogIn(const std::string& name) {
        auto player = std::make_unique<Player>(Player{*this, EmbeddedPlayFab(std::make_shared<Session>(Session{backend, ""})), ""});
        player->id = player->Ask(&PlayFabClientAPI::LoginWithCustomID, {.CustomId = name, .CreateAccount = true}).result->PlayFabId;
        player->Ask(&PlayFabClientAPI::UpdateUserTitleDisplayName, {.DisplayName = name});
        return player;
    }
    // Days without anybody there.
    void Wait(double days) {
        Host().Sleep(days * 24 * 3600);
        Frames();
    }

    engine::TemporaryFolder folder;
    std::shared_ptr<Backend> backend;
};

}  // namespace services

/*
 * Plays the engagement service to the handler. Game events become questions, which are recorded in
 * asked, and the text in answer comes back as flags, rewards, overrides or popups. Questions go
 * out one at a time and only when the timer ticks, so a test has to call Tick, and let time pass
 * as well if the service is slow. Receive does all of this for a single answer.
 */
#include "game/Engagement/EngagementHandler.h"

#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/TimerManager.h"
#include "game/Engagement/EngagementPopupSystem.h"
#include "game/Engagement/EngagementRewardSystem.h"
#include "game/GameDatabase/EngagementParameterOverrideSystem.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "tests/game/Engagement/EngagementGame.h"

namespace Kelvane::Orvo {
namespace {

class EngagementHandlerTest : public EngagementGame {
protected:
    void SetUp() override {
        EngagementGame::SetUp();
        auto made = std::make_unique<services::EmbeddedEngagement>();
        // The service is handed over to Install below; this plain pointer remains to steer its
        // mood and owns nothing.
        service = made.get();
        service->respond = [this](const std::string& request) {
            asked.push_back(request);
            // The text is read when the service responds, so a test can change it between two
            // questions.
            return answer;
        };
        services::EngagementService::Install(std::move(made));
        Account::Create();
        Wallet::Create();
        handler = EngagementHandler::Create();
        handler->SetParameterOverrideSystem(overrides);
        // No reward system is set here. The test of handed requests relies on that for its first
        // error and sets one itself.
        handler->SetPopupSystem(EngagementPopupSystem::Create(panels));
    }
    void TearDown() override {
        // The handler goes first, while the panels and the system it was set up with still exist.
        handler.reset();
        EngagementGame::TearDown();
    }
    // The clock is offline, so the handler's timer ticks only here.
    void Tick() {
        TimerManager::Update(TimeManager::Instance().GetDateTime());
        Frames(2);
    }
    void Receive(const std::string& parameters) {
        // Takes only what stands between the inner braces: an empty text makes {"parameters":{}},
        // a valid answer that changes nothing.
        answer = R"({"parameters":{)" + parameters + "}}";
        EventSystem::Dispatch<GameEngagement::ParkLoaded>();
        Tick();
    }

    services::EmbeddedEngagement* service = nullptr;
    std::string answer = "{}";
    std::vector<std::string> asked;
    std::shared_ptr<EngagementParameterOverrideSystem> overrides = EngagementParameterOverrideSystem::Create();
    std::shared_ptr<EngagementHandler> handler;
};

TEST_F(EngagementHandlerTest, AsksTheNextQuestionOnceTheLastIsAnswered) {
    // Answers take a second, so the events below come while a question is still open.
    service->mood.seconds = 1;
    EventSystem::Dispatch<GameEngagement::ParkLoaded>(Params().AddParam("level", 3));
    EventSystem::Dispatch<GameEngagement::GameLaunched>();
    // This event leads to no question: only the two before it turn up in asked.
    EventSystem::Dispatch<GameStateEvent::ParkEntered>();
    Tick();
    // The first answer is still on its way, so this second tick must not send the next question.
    Tick();
    Pass(1.5);
    EXPECT_EQ(asked, std::vector<std::string>{R"({"decisionPoint":"parkLaunch","flavour":"engagement","parameters":{"level":3}})"});
    Tick();
    Pass(1.5);
    ASSERT_EQ(asked.size(), 2u);
    EXPECT_EQ(asked.back(), R"({"decisionPoint":"gameLaunched","flavour":"engagement","parameters":{}})");

    Receive(R"("abTestCanadaDayPackPrice":false)");
    // Receive has sent the third question, and its answer needs a second. Arriving after Dispose,
    // it must not switch the price, and the event below must not be asked about, so the count
    // stays at three.
    handler->Dispose();  // its answer is on its way
    EventSystem::Dispatch<GameEngagement::ParkLoaded>();
    Pass(1.5);
    Tick();
    EXPECT_EQ(asked.size(), 3u);
    EXPECT_FALSE(handler->IsCanadaDayPriceAActive);
}

TEST_F(EngagementHandlerTest, GoesOnAfterEveryFailure) {
    ExpectError("EngagementHandler.OnEngagementRequestFailed - Engagement Failed with decision point (parkLaunch). Error: ");
    service->mood.offline = true;
    // The answer itself would be valid, so the failure comes from the service's mood alone.
    Receive("");
    service->mood.offline = false;
    ExpectError("EngagementHandler.OnEngagementRequestCompleted(Engagement) - Error requesting engagement from decision point: parkLaunch");
    service->mood.failures = 1;
    Receive("");
    ExpectError("Error requesting engagement from decision point: parkLaunch. Error: ");
    // The quote is never closed, which makes the whole answer unreadable.
    Receive("\"no JSON");
    Receive(R"("abTestCanadaDayPackPrice":false)");
    // The fourth question is asked and its answer applied, so none of the three failures has left
    // the handler waiting. The flag is reversed: false turns price A on.
    EXPECT_TRUE(handler->IsCanadaDayPriceAActive);
}

TEST_F(EngagementHandlerTest, SwitchesWhatThePlayerIsOffered) {
    EXPECT_FALSE(handler->IsAdActive());
    Account::Instance()->playerLevel = 5;
    EXPECT_TRUE(handler->IsAdActive());
    // A flag may come as true, as the text "True" or as the number 0. A parameter the handler does
    // not know, such as abTestNext, causes no error.
    Receive(R"("abTestGet2ndPackByWatchingAd":true,"abTestDay0Offer":"True","abTestCanadaDayPackPrice":0,"abTestNext":"B")");
    // The ad is offered while its flag is false, so true switches it off.
    EXPECT_FALSE(handler->IsAdActive());
    EXPECT_TRUE(handler->IsDayZeroTripleBundleActive);
    EXPECT_FALSE(handler->IsDayZeroAllInOneBundleActive);
    EXPECT_TRUE(handler->IsCanadaDayPriceAActive);

    ExpectError("The engagement parameter abTestCanadaDayPackPrice is no flag: null");
    Receive(R"("abTestGet2ndPackByWatchingAd":false,"abTestDay0Offer":false,"abTestCanadaDayPackPrice":null)");
    EXPECT_TRUE(handler->IsAdActive());
    EXPECT_FALSE(handler->IsDayZeroTripleBundleActive);
    EXPECT_TRUE(handler->IsDayZeroAllInOneBundleActive);
    // null is no flag: it is reported, and the price keeps the value from the answer before.
    EXPECT_TRUE(handler->IsCanadaDayPriceAActive);
}

TEST_F(EngagementHandlerTest, HandsRequestsToTheirSystems) {
    // The request is text inside the JSON and is itself JSON, hence the escaped quotes. The
    // popup's value further down is nested once more.
    const std::string reward = R"("rewardRequest":"{\"requests\":[{\"rewardType\":1,\"amount\":5}]}")";
    ExpectError(
        "EngagementHandler.HandleEngagementParameters - Engagement Reward System was not initialized! Please use the "
        "SetRewardSystem function.");
    // With nobody to take it, this reward is lost; it is not made up for once the system is set.
    Receive(reward);
    handler->SetRewardSystem(EngagementRewardSystem::Create(panels));
    ExpectError("JSON Conversion failed (json: \"{\"requests\":[{\"amount\":\"much\"}]}\", Details: ");
    // The reward cannot be read, as its amount is no number, but the override and the popup in the
    // same answer must still reach their systems.
    Receive(R"("rewardRequest":"{\"requests\":[{\"amount\":\"much\"}]}",)"
            R"("parameterOverrideRequest":"{\"requests\":[{\"tableName\":\"VideoAdReward\",\"key\":\"A\",\"row\":\"{}\"}]}",)"
            R"("popupRequest":"{\"popupId\":1,\"popupValue\":\"{\\\"title\\\":\\\"Hello\\\"}\"}")");
    Receive(reward);
    EXPECT_TRUE(overrides->HasOverrides("VideoAdReward"));
    EXPECT_EQ(Title(), "Hello");
    Press("closeButton");
    Frames(2);
    // Three rewards were received, and only the last one counts: the first had no system and the
    // second was unreadable. Had the first been kept, there would be ten coins.
    EXPECT_EQ(Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Coin), 5u);
}

}  // namespace
}  // namespace Kelvane::Orvo

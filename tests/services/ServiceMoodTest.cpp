/*
 * Checks that a simulated service answers each request later, once and in order.
 */
#include "services/ServiceMood.h"

#include "engine/core/Clock.h"
#include "tests/EngineTest.h"

namespace services {
namespace {

class ServiceMoodTest : public EngineTest {
protected:
    void Ask() {
        mood.Answer([this](Outcome outcome) { outcomes.push_back(outcome); });
    }
    ServiceMood mood;
    std::vector<Outcome> outcomes;
};

TEST_F(ServiceMoodTest, AnswersEachRequestOnceAndNeverInsideTheCall) {
    mood.failures = 1;
    Ask();
    Ask();
    // The first two requests are still waiting, but their outcomes were settled when they were
    // made.
    mood.offline = true;
    Ask();
    EXPECT_TRUE(outcomes.empty());
    Frames(3);
    EXPECT_EQ(outcomes, (std::vector{Outcome::Failed, Outcome::Answered, Outcome::Offline}));
}

TEST_F(ServiceMoodTest, ASlowServiceTakesRealTime) {
    // Game time stands still, so only real time can end the two seconds.
    engine::Clock::SetTimeScale(0);
    mood.seconds = 2;
    Ask();
    Pass(1.9);
    EXPECT_TRUE(outcomes.empty());
    Pass(0.3);
    EXPECT_EQ(outcomes.size(), 1u);
}

}  // namespace
}  // namespace services

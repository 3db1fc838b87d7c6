/*
 * Runs loading steps in the order of their dependencies and follows the weighted progress that the
 * manager reports. Add wraps each step in an action that notes its start and leaves its callbacks
 * in a map, so that a test can complete it or move its progress by hand. All steps are added
 * before Start, which begins those without dependencies; each completion can then release others.
 */
#include "game/Core/Start/LoadingManager.h"

#include <gtest/gtest.h>

#include "engine/core/Log.h"

namespace Kelvane::Orvo {
namespace {

using enum LoadingStepId;

class LoadingManagerTest : public testing::Test, public engine::Object {
protected:
    // A test may install a sink that refers to its own local string, so the sink has to be reset
    // before the next test logs.
    ~LoadingManagerTest() override { engine::SetLogSink({}); }

    // A step that completes at once, or when the test calls what it left in `running`.
    void Add(LoadingStepId id, float weight, std::vector<LoadingStepId> dependencies, bool atOnce) {
        manager->Add(
            engine::Make<LoadingStep>(id, weight,
                                      LoadingStep::Action{this,
                                                          [=, this](engine::Callback<> complete, engine::Callback<float> progress) {
                                                              started.push_back(id);
                                                              // Completing here happens inside the step's own
                                                              // action, so the following steps may already run
                                                              // before this call returns.
                                                              if (atOnce) complete();
                                                              running[id] = {std::move(complete), std::move(progress)};
                                                          }},
                                      std::move(dependencies)));
    }
    void Start() {
        // Counting the calls, rather than setting a flag, would reveal a finish that is told
        // twice.
        manager->Start({this, [this] { ++finished; }}, {this, [this](float value) { total = value; }});
    }

    struct Running {
        engine::Callback<> complete;
        engine::Callback<float> progress;
    };
    std::shared_ptr<LoadingManager> manager = engine::Make<LoadingManager>();
    std::vector<LoadingStepId> started;
    std::map<LoadingStepId, Running> running;
    int finished = 0;
    // No reported total is negative, so -1 shows that none was reported.
    float total = -1;
};

TEST_F(LoadingManagerTest, StepsThatCompleteAtOnceAllRunWithinTheStart) {
    // The steps are added in reverse, so that the order of the starts can come only from the
    // dependencies.
    Add(InitializeStore, 1, {CheckSaveValidity}, true);
    Add(CheckSaveValidity, 1, {StartSaveManager}, true);
    Add(StartSaveManager, 1, {}, true);
    Start();
    EXPECT_EQ(started, (std::vector{StartSaveManager, CheckSaveValidity, InitializeStore}));
    EXPECT_EQ(finished, 1);
    EXPECT_EQ(total, 1);
}

TEST_F(LoadingManagerTest, AStepWaitsForAllThatItDependsOnAndTheTotalIsWeighted) {
    Add(StartSaveManager, 1, {}, false);
    Add(SetupSession, 2, {}, false);
    Add(InitializeStore, 1, {StartSaveManager, SetupSession}, false);
    Start();
    EXPECT_EQ(started, (std::vector{StartSaveManager, SetupSession}));

    running[SetupSession].progress(0.5f);
    // The weights add up to 4, so half of the step with weight 2 gives 2 * 0.5 / 4 = 0.25.
    EXPECT_EQ(total, 0.25f);
    // Progress beyond 1 counts as 1: the total is 2 / 4 = 0.5 and not 0.85.
    running[SetupSession].progress(1.7f);
    EXPECT_EQ(total, 0.5f);
    running[SetupSession].complete();
    // A second completion and any progress after it are ignored, so the total can't fall back and
    // the waiting step isn't released early.
    running[SetupSession].complete();
    running[SetupSession].progress(0);
    EXPECT_EQ(total, 0.5f);
    EXPECT_EQ(started.size(), 2u);

    running[StartSaveManager].complete();
    EXPECT_EQ(started.size(), 3u);
    EXPECT_EQ(finished, 0);
    running[InitializeStore].complete();
    EXPECT_EQ(finished, 1);
}

TEST_F(LoadingManagerTest, AnEmptyGraphIsFinishedAtOnce) {
    Start();
    EXPECT_EQ(finished, 1);
    // Without steps the end is told, but no progress.
    EXPECT_EQ(total, -1);
}

TEST_F(LoadingManagerTest, AStepWhoseDependencyNobodyAddedIsNamedInTheLog) {
    std::string log;
    engine::SetLogSink([&](engine::LogLevel level, std::string_view text) {
        if (level == engine::LogLevel::Error) log += text;
    });
    Add(CheckSaveValidity, 1, {StartSaveManager}, true);
    Start();
    // A step with an unknown dependency never starts, even though it would complete at once, and
    // so the loading doesn't finish either.
    EXPECT_TRUE(started.empty());
    EXPECT_EQ(finished, 0);
    EXPECT_TRUE(log.ends_with("[LoadingManager] Dependency missing (StartSaveManager) for CheckSaveValidity")) << log;
}

}  // namespace
}  // namespace Kelvane::Orvo

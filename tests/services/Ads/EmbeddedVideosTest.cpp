/*
 * Checks what a rewarded video tells whoever shows it: Failed if none was loaded, otherwise
 * Displayed, then Rewarded if it was watched to the end, then Closed.
 */
#include "services/Ads/RewardedVideos.h"

#include "engine/core/Clock.h"
#include "tests/EngineTest.h"

namespace services {
namespace {

class EmbeddedVideosTest : public EngineTest {
protected:
    void TearDown() override {
        End();
        EngineTest::TearDown();
    }
    // What is told of one video, in its order.
    std::vector<RewardedVideos::Event> Watch() {
        std::vector<RewardedVideos::Event> events;
        videos.Show("RewardVideo", {this, [&](RewardedVideos::Event event) { events.push_back(event); }});
        // Nothing may be told from inside Show; the events come while time passes.
        EXPECT_TRUE(events.empty());
        Pass(5);
        return events;
    }
    EmbeddedVideos videos;
};

TEST_F(EmbeddedVideosTest, OnlyWhoWatchesToTheEndIsRewarded) {
    using enum RewardedVideos::Event;
    EXPECT_EQ(Watch(), std::vector{Failed}) << "none was loaded";
    videos.Load({});
    Pass(1);
    engine::Clock::SetTimeScale(0);  // the game may stand still behind it
    EXPECT_EQ(Watch(), (std::vector{Displayed, Rewarded, Closed}));
    EXPECT_FALSE(videos.IsReady());
    // Showing has used the video up, so the next one needs a Load of its own.
    videos.Load({});
    Pass(1);
    videos.isWatchedToTheEnd = false;
    EXPECT_EQ(Watch(), (std::vector{Displayed, Closed}));
}

}  // namespace
}  // namespace services

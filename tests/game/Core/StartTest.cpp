/*
 * Follows a new player's start from the splash over the loading view into the main park and takes
 * a picture of each. The run draws from the beginning, because SetUp passes its options on to
 * Begin.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "engine/scene/SceneWorld.h"
#include "game/Core/SystemManager.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"
#include "services/EmbeddedServices.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

// Plays the start as a player sees it, with the whole game and all services.
class StartTest : public EngineTest {
protected:
    void SetUp() override {
        engine::TestHost::Options options;
        options.draws = true;
        Begin(options);
    }
    // The host is started first, as the services read their time from it, and the scene is loaded
    // last, when the services are in place.
    void Begin(const engine::TestHost::Options& options = {}) {
        Start(options);
        services::InstallEmbeddedServices("", [this] { return Host().UtcNow(); });
        Engine().World().Load("Start");
    }
    // A park still covered by the loading view or the splash doesn't count.
    static bool IsInPark() {
        return SystemManager::IsPlayingMainPark() && !ViewManager::Instance().IsActiveView(View::InterstitialLoadingView) &&
               !ViewManager::Instance().IsActiveView(View::SplashView);
    }
};

TEST_F(StartTest, LeadsANewPlayerIntoTheMainPark) {
    Pass(1);
    SavePicture("StartSplash");
    EXPECT_TRUE(PassUntil([] { return ViewManager::Instance().IsActiveView(View::InterstitialLoadingView); }));
    Pass(1);
    SavePicture("StartLoading");
    EXPECT_TRUE(PassUntil(IsInPark)) << "still at " << ViewManager::Instance().GetActiveViews().size();
    Pass(1);
    SavePicture("StartPark");
}

}  // namespace
}  // namespace Kelvane::Orvo

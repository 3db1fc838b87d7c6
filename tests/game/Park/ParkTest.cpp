#include "tests/game/Park/ParkTest.h"

#include <filesystem>

#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/ViewManager/ViewManager.h"
#include "services/EmbeddedServices.h"

namespace Kelvane::Orvo {

void ParkTest::SetUp() {
    folder = (std::filesystem::temp_directory_path() / ("orvo-park-" + std::to_string(getpid()))).string();
    std::filesystem::create_directories(folder + "/services");
}
void ParkTest::TearDown() {
    EngineTest::TearDown();
    std::filesystem::remove_all(folder);
}

void ParkTest::StartGame(bool draws) {
    isDrawing = draws;
    engine::TestHost::Options options;
    options.draws = draws;
    options.screen = screen;
    options.secondsAFrame = secondsAFrame;
    options.dataFolder = folder + "/game";
    Start(options);
    services::InstallEmbeddedServices(folder + "/services/Backend.db", [this] { return Host().UtcNow(); });
    Engine().World().Load("Start");
}
bool ParkTest::PassUntilInPark() { return PassUntil([] { return Park::IsCurrentlyInPark(); }); }

void ParkTest::OpenPark(bool draws) {
    StartGame(draws);
    ASSERT_TRUE(PassUntilInPark()) << "the park does not open";
    for (int frame = 0; frame < 10; ++frame) {
        if (!seesFirstPack) CardCeremonies::Instance().Clear();
        Frames(1);
    }
}
void ParkTest::Reopen() {
    End();
    OpenPark(isDrawing);
}

void ParkTest::GoToHub() {
    ParkManager::Instance()->GoToParkHub(false);
    ASSERT_TRUE(PassUntil([] { return ParkHubManager::HasInstance() && ViewManager::Instance().IsActiveView(View::ParkHubView); }))
        << "the hub does not open";
    Frames(2);
}
void ParkTest::OpenFromHub(GameStatusEnum park) {
    ParkHubManager::Instance()->LoadPark(park);
    ASSERT_TRUE(PassUntilInPark()) << "the park does not open from the hub";
    Frames(2);
}

}  // namespace Kelvane::Orvo

/*
 * Sets up a run of the game against an embedded backend and takes it down again. Begin() can be
 * called a second time within a test to play a restart, and LogIn() and HasClosed() then show how
 * that run went.
 */
#include "tests/game/Backend/OnlineTest.h"

#include "game/Backend/GameServiceFacade.h"
#include "game/Backend/PlayFabDatabaseWrapper.h"
#include "game/Backend/PlayFabRequestDispatcher.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Backend/TitleDataManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

void OnlineTest::SetUp() { Begin(); }

void OnlineTest::Begin(const std::string& dataFolder) {
    // The old system must go before Start() replaces the host it ran on.
    system.reset();
    Start({.dataFolder = dataFolder});
    // The database lies in the data folder, so a run on the same folder finds its players again.
    // Its time is that of the test's host.
    auto made = std::make_unique<services::EmbeddedPlayFab>(Host().DataFolder() + "/backend.db", [this] { return Host().UtcNow(); });
    backend = made.get();
    services::PlayFabClientAPI::Install(std::move(made));
    system = engine::Make<SystemManager>();
    // Some managers may be there already, so just the missing ones are created.
    if (!EventSystem::HasInstance()) EventSystem::Create({});
    if (!ModalPanelsManager::HasInstance()) ModalPanelsManager::Create();
    if (!SocialPlatformsManager::HasInstance()) SocialPlatformsManager::Create();
    if (!TitleDataManager::HasInstance()) TitleDataManager::Create();
    GameServiceFacade::SetCloudDatabaseWrapper(engine::Make<PlayFabDatabaseWrapper>(engine::Make<PlayFabRequestDispatcher>(0.4f, 0.2f)));
}

void OnlineTest::TearDown() {
    system.reset();
    EngineTest::TearDown();
}

bool OnlineTest::LogIn() {
    // Shared with the callback, which may still come after the wait has given up and this function
    // has returned.
    const auto done = std::make_shared<bool>(false);
    engine::StartTask(SocialPlatformsManager::Instance()->InitializeSocialNetwork({this, [done] { *done = true; }}, {}));
    return PassUntil([&] { return *done; }, 5);
}

bool OnlineTest::HasClosed(std::string_view place) const {
    return std::ranges::any_of(LogLines(),
                               [&](const std::string& line) { return line.find("close") != line.npos && line.find(place) != line.npos; });
}

}  // namespace Kelvane::Orvo

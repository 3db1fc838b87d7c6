#pragma once
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {

class SystemManager;

// The base of tests that talk to the backend: it stands with a new database, the game's managers are there, and nobody is logged in.
class OnlineTest : public EngineTest {
protected:
    void SetUp() override;
    void TearDown() override;

    // A new run, on the same device when its folder is given.
    void Begin(const std::string& dataFolder = {});
    // The start-up's login; answers whether it went through.
    bool LogIn();
    // Whether the game closed with a dialog that names this place.
    bool HasClosed(std::string_view place) const;

    std::shared_ptr<SystemManager> system;
    services::EmbeddedPlayFab* backend = nullptr;
};

}  // namespace Kelvane::Orvo

/*
 * Keeps one system object for the run, hands it out through Instance(), and turns a request to
 * close the game into a warning in the log.
 */
#include "game/Core/SystemManager.h"

#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<engine::Ref<SystemManager>> instance;
}

// The instance is set before BuildProviders, so code that runs in there can already reach this
// object through Instance().
SystemManager::SystemManager() {
    *instance = this;
    BuildProviders();
}
SystemManager::~SystemManager() = default;
SystemManager* SystemManager::Instance() { return instance->Get(); }

void SystemManager::HandleEvent(const Event&, const engine::Data&) {}

void SystemManager::CloseGame(const std::string& message, const std::string& info, const std::string&, const std::string&) {
    NOT_BUILT_YET("the dialog that closes the game");
    engine::LogWarning("The game must close: " + message + " " + info);
}

void SystemManager::CloseGameWithTitleMessage(const std::string& title, const std::string& message) { CloseGame(message, {}, title); }

}  // namespace Kelvane::Orvo

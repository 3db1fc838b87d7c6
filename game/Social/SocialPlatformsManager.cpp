/*
 * Gives access to the current SocialPlatformsManager and to the callbacks for a backend login, and
 * asks the PlayFab client itself whether it is logged in, keeping no copy of that state.
 */
#include "game/Social/SocialPlatformsManager.h"

#include "engine/core/PerRun.h"
#include "game/Core/NotBuiltYet.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<engine::Ref<SocialPlatformsManager>> instance;
// Lives outside the object, so its callbacks don't depend on one manager's life.
engine::PerRun<engine::CallbackList<bool>> authenticated;
}  // namespace

// Registers itself: the one built last is what Instance() gives.
SocialPlatformsManager::SocialPlatformsManager() { *instance = this; }
SocialPlatformsManager::~SocialPlatformsManager() = default;
SocialPlatformsManager* SocialPlatformsManager::Instance() { return instance->Get(); }

bool SocialPlatformsManager::IsPlayfabConnected() { return services::PlayFabClientAPI::Instance().IsClientLoggedIn(); }
std::string SocialPlatformsManager::GetPlayerPlayfabId() {
    NOT_BUILT_YET("the player's id at the backend");
    return "N/A";
}
engine::CallbackList<bool>& SocialPlatformsManager::OnPlayFabAuthenticated() { return *authenticated; }

void SocialPlatformsManager::ExecuteChecksBeforeForcedReload() { NOT_BUILT_YET("leaving the social network before a reload"); }

}  // namespace Kelvane::Orvo

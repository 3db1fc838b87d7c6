#pragma once
#include <string>

#include <string>

#include "engine/core/Callback.h"

namespace Kelvane::Orvo {

// The player's account at the game's backend. Owned by the system manager for the whole run.
class SocialPlatformsManager final : public engine::Object {
public:
    SocialPlatformsManager();
    ~SocialPlatformsManager() override;
    static SocialPlatformsManager* Instance();  // none before the system manager has made it

    static bool IsPlayfabConnected();
    static std::string GetPlayerPlayfabId();  // "N/A" without a connection
    // Hears whether a login to the backend succeeded.
    static engine::CallbackList<bool>& OnPlayFabAuthenticated();
    void ExecuteChecksBeforeForcedReload();

    std::string playfabId;  // the player's id at the backend, a hexadecimal text; empty before the login
};

}  // namespace Kelvane::Orvo

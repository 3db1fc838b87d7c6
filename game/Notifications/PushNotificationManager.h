#pragma once
#include <string>

#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Tells the backend how the operators' messages reach this player: the language, and the device's token once there is one. Both may fail in
// silence: nothing waits for them. A new one is made each time the player logs in.
class PushNotificationManager final : public engine::Object, public IEventObserver, public Manager<PushNotificationManager> {
public:
    PushNotificationManager();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // LanguageChanged

private:
    void SendLanguage() const;
    void OnTokenReceived(const std::string& token);
};

}  // namespace Kelvane::Orvo

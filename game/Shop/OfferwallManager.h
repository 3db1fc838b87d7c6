#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// The wall of advertisers' offers, for which players earn tickets. What they have earned is paid when a park is entered, when they come
// back to the game, and when the wall closes.
class OfferwallManager final : public engine::Object, public Manager<OfferwallManager>, public IEventObserver {
public:
    OfferwallManager();
    bool IsReady() const;  // it has offers. The shop sells it only then
    void ShowOfferWall();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void Connect();  // for who plays now, and asks what they have earned
    void RequestContent();
    void AskBalance();
    engine::Task<> Pay(int32_t tickets);  // with a message, which waits until the wall has closed

    std::string player;  // for whom it is connected
    int32_t paidUnseen = 0;
    bool isShown = false;
};

}  // namespace Kelvane::Orvo

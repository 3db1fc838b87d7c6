#pragma once
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "services/PlayFab/InventoryRecords.h"

namespace Kelvane::Orvo {

// The pop-up that brings a prize of the mini-games' event.
struct MiniGameEventEndingPopup {
    REFLECTED;
    std::string PopupName;
};

// Hands the player what waits in their inventory at the backend: purchases that never arrived, prizes of the mini-games' event, gifts. It
// asks when the main park opens and after each such event; what comes later than the player waits for the next entry. An item is used up
// only once the player has what it stands for, and what nobody knows stays where it is.
class InventoryDelivery final : public engine::Object, public Manager<InventoryDelivery, Lifetime::Park>, public IEventObserver {
public:
    InventoryDelivery();
    void Dispose();
    engine::Task<> Deliver();                                                     // ends when the screen of gifts has closed, if it opened
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // MiniGameEventEvent::EventCompleted

private:
    void Ask(bool deliversAtOnce);

    std::vector<services::ItemInstance> items;  // as last answered
};

}  // namespace Kelvane::Orvo

#pragma once
#include <deque>
#include <memory>

#include "engine/core/Task.h"
#include "game/Core/Start/Manager.h"
#include "game/Engagement/PopupRequest.h"

namespace Kelvane::Orvo {

class ModalPanelsManager;

// Shows the pop-ups that the engagement service asks for in the main park, one after the other, each when it is its turn.
class EngagementPopupSystem final : public engine::Object, public Manager<EngagementPopupSystem, Lifetime::Login> {
public:
    explicit EngagementPopupSystem(engine::Ref<ModalPanelsManager> modalPanelsManager);

    void AddPopupRequest(PopupRequest popupRequest);

private:
    engine::Task<> SendAll();
    void SendPopupRequest(const PopupRequest& request);

    engine::Ref<ModalPanelsManager> modalPanelsManager;
    std::deque<PopupRequest> requestQueue;
    engine::TaskHandle sending;
};

}  // namespace Kelvane::Orvo

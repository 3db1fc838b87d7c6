#pragma once
#include <deque>
#include <memory>

#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Engagement/PopupRequest.h"

namespace Kelvane::Orvo {

class ModalPanelsManager;

// Shows the pop-ups that the engagement service asks for, one each time the main park comes back to its normal state outside of the
// tutorial. Belongs to the run.
class EngagementPopupSystem final : public engine::Object, public Manager<EngagementPopupSystem, Lifetime::Login>, public IEventObserver {
public:
    explicit EngagementPopupSystem(engine::Ref<ModalPanelsManager> modalPanelsManager);
    void Dispose();

    void AddPopupRequest(PopupRequest popupRequest) { requestQueue.push_back(std::move(popupRequest)); }
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void SendPopupRequest(const PopupRequest& request);

    engine::Ref<ModalPanelsManager> modalPanelsManager;
    std::deque<PopupRequest> requestQueue;
};

}  // namespace Kelvane::Orvo

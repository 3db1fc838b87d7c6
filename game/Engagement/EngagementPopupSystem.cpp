/*
 * Queues pop-up requests and passes them to the modal panels one at a time. A single task drains
 * the queue: before each request it waits until the main park is being played and the pop-up turn
 * is free. A request without a usable dialog object is dropped with a warning, and the task goes
 * on with the next.
 */
#include "game/Engagement/EngagementPopupSystem.h"

#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

EngagementPopupSystem::EngagementPopupSystem(engine::Ref<ModalPanelsManager> panels) : modalPanelsManager(std::move(panels)) {}

void EngagementPopupSystem::AddPopupRequest(PopupRequest popupRequest) {
    requestQueue.push_back(std::move(popupRequest));
    // A request added while the task runs is picked up by its loop, so two tasks never compete for
    // the front of the queue.
    if (!sending.IsRunning()) sending = engine::StartTask(SendAll());
}

engine::Task<> EngagementPopupSystem::SendAll() {
    while (!requestQueue.empty()) {
        co_await engine::Until([] { return SystemManager::IsPlayingMainPark() && ScreenTurns::IsFree(Turn::PopUp); });
        const PopupRequest request = std::move(requestQueue.front());
        requestQueue.pop_front();
        SendPopupRequest(request);
    }
}

void EngagementPopupSystem::SendPopupRequest(const PopupRequest& request) {
    auto* const dialog = request.popupRequestObject.As<GameDialog>();
    if (!dialog) {
        // Dynamic pop-ups come from the game data alone, so that this one has no layout.
        engine::LogWarning("A dynamic pop-up of the engagement service is not shown: " + request.popupValue);
        return;
    }
    // For this kind the three texts serve as localization keys. They are overwritten in the dialog
    // object itself, which is the one displayed below.
    if (request.popupId == static_cast<int32_t>(PopupTypeEnum::GameDialog))
        for (std::string* text : {&dialog->message, &dialog->title, &dialog->acceptButtonString}) *text = Localized(*text);
    modalPanelsManager->RequestImmediateDisplay({View::GameDialogView, request.popupRequestObject, {}, false});
}

}  // namespace Kelvane::Orvo

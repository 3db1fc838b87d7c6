#include "game/Engagement/EngagementPopupSystem.h"

#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DynamicPopups/DynamicPopupView.h"
#include "game/L10N/Localization.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

EngagementPopupSystem::EngagementPopupSystem(engine::Ref<ModalPanelsManager> panels) : modalPanelsManager(std::move(panels)) {
    EventSystem::Register<GameStateEvent>(this);
}

void EngagementPopupSystem::Dispose() {
    requestQueue.clear();
    EventSystem::Unregister<GameStateEvent>(this);
}

void EngagementPopupSystem::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent != GameStateEvent::NormalGameState || requestQueue.empty()) return;
    if (!SystemManager::IsPlayingMainPark() || TutorialManager::IsInStep()) return;
    if (ViewManager::Instance().IsActiveView(View::DynamicPopupView)) return;
    const PopupRequest request = std::move(requestQueue.front());
    requestQueue.pop_front();
    SendPopupRequest(request);
}

void EngagementPopupSystem::SendPopupRequest(const PopupRequest& request) {
    auto* const dialog = request.popupRequestObject.As<GameDialog>();
    if (!dialog) {
        // Dynamic pop-ups come from the game data alone, so that this one has no layout.
        engine::LogWarning("A dynamic pop-up of the engagement service is not shown: " + request.popupValue);
        return;
    }
    if (request.popupId == static_cast<int32_t>(PopupTypeEnum::GameDialog))
        for (std::string* text : {&dialog->message, &dialog->title, &dialog->acceptButtonString}) *text = Localized(*text);
    modalPanelsManager->RequestImmediateDisplay({View::GameDialogView, request.popupRequestObject, {}, false});
}

}  // namespace Kelvane::Orvo

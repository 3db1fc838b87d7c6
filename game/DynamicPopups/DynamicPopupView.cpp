#include "game/DynamicPopups/DynamicPopupView.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/DynamicPopups/DynamicPopup.h"
#include "game/HUD/MainHUDViewTypes.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(DynamicPopupView, popupAnchor)
REFLECT_BASE(DynamicPopupView, BaseView)
REFLECT_OPERATIONS(DynamicPopupView, UI_CloseButton)

void DynamicPopupView::TransitionIn() {
    ViewManager::Instance().UpdateView(View::MainHUDView, UpdateViewCommand::LoseFocus);
    BaseView::TransitionIn();
}

void DynamicPopupView::UpdateView(const engine::Data& data) {
    if (auto* const popup = data.As<DynamicPopup>()) popup->Host().SetParent(popupAnchor, engine::Keep::Local);
}

void DynamicPopupView::CloseView() {
    if (EventSystem::Instance()) EventSystem::Dispatch<GameStateEvent::NormalGameState>();
    if (ModalPanelsManager* const popups = ModalPanelsManager::Instance())
        popups->CloseDisplay(View::DynamicPopupView);
    else
        Close();
}

}  // namespace Kelvane::Orvo

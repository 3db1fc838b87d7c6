#include "game/DynamicPopups/DynamicPopupView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/MainHUDViewTypes.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(DynamicPopupView, title, background, topBar, sideBar, subtitleBar, bottomBar, brisella, topText, sideText, subtitleText, bottomText,
        closeButton, bottomButton)
REFLECT_BASE(DynamicPopupView, BaseView)
REFLECT_OPERATIONS(DynamicPopupView, UI_CloseButton, UI_Accept)

void DynamicPopupView::TransitionIn() {
    ViewManager::Instance().UpdateView(View::MainHUDView, UpdateViewCommand::LoseFocus);
    BaseView::TransitionIn();
}

void DynamicPopupView::CloseView() {
    ViewManager::Instance().UpdateView(View::MainHUDView, UpdateViewCommand::GainFocus);
    if (ModalPanelsManager* const popups = ModalPanelsManager::Instance())
        popups->CloseDisplay(View::DynamicPopupView);
    else
        Close();
}

void DynamicPopupView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void DynamicPopupView::UI_Accept() { NOT_BUILT_YET(""); }
void DynamicPopupView::Leave(bool) { NOT_BUILT_YET(""); }
void DynamicPopupView::Follow(const DynamicPopupInfo&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

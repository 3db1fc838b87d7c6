#include "game/Park/Landmarks/MallView.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Events/EventSystem.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/Markers/ParkMarkers.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {

REFLECT(MallView)
REFLECT_BASE(MallView, BaseView)
REFLECT_OPERATIONS(MallView, CloseUi)

void MallView::TransitionIn() {
    MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToTopHudOnly);
    ParkMarkers::Hide();
    SoundManager::Play(&SoundBank::MenuOpen);
    EventSystem::Dispatch<TutorialEvent::Tutorial>("OpenMall");
    BaseView::TransitionIn();
}
void MallView::TransitionOut(ViewTransitionComplete onOutComplete) {
    SoundManager::Play(&SoundBank::MenuClose);
    BaseView::TransitionOut(std::move(onOutComplete));
}
void MallView::CloseUi() {
    Close();
    MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToFullView);
    ParkMarkers::Show();
}

}  // namespace Kelvane::Orvo

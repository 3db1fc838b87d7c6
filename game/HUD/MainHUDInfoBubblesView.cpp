/*
 * Keeps track of which button has its bubble open and closes that bubble when another opens, on a
 * command, on the back button or when the layer goes. Closing runs through the button, which
 * reports back here.
 */
#include "game/HUD/MainHUDInfoBubblesView.h"

#include <utility>

#include "game/HUD/MainHUDBubbleButton.h"

namespace Kelvane::Orvo {

REFLECT(MainHUDInfoBubblesView)
REFLECT_BASE(MainHUDInfoBubblesView, BaseView)

void MainHUDInfoBubblesView::SetCurrentMainHUDBubbleOpen(MainHUDBubbleButton& bubble) {
    ResetCurrentMainHUDBubbleOpen(&bubble);
    currentMainHUDBubbleOpen = &bubble;
}
void MainHUDInfoBubblesView::ResetCurrentMainHUDBubbleOpen(const MainHUDBubbleButton* bubble) {
    // Emptied before the call, so that the button's own report finds nothing here and the two
    // don't call each other forever.
    MainHUDBubbleButton* const open = std::exchange(currentMainHUDBubbleOpen, {}).Get();
    if (open && open != bubble) open->CloseBubble(true);
}

void MainHUDInfoBubblesView::UpdateView(const engine::Data& data) {
    if (data.As<UpdateCommand>()) ResetCurrentMainHUDBubbleOpen(nullptr);
}
void MainHUDInfoBubblesView::OnBackButtonPressedCallBack() {
    currentMainHUDBubbleOpen ? ResetCurrentMainHUDBubbleOpen(nullptr) : BaseView::OnBackButtonPressedCallBack();
}
void MainHUDInfoBubblesView::TransitionOut(ViewTransitionComplete onOutComplete) {
    ResetCurrentMainHUDBubbleOpen(nullptr);
    BaseView::TransitionOut(std::move(onOutComplete));
}

}  // namespace Kelvane::Orvo

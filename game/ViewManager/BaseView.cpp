#include "game/ViewManager/BaseView.h"

#include <algorithm>

#include "engine/ui/Button.h"
#include "game/Core/Device/InputSystem.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialView.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(BaseView)

// ---- Opening and closing

void BaseView::TransitionIn() { SetOnBackButtonPressed({this, &BaseView::OnBackButtonPressedAction}); }

bool BaseView::TransitionIn(const engine::Data&) {
    TransitionIn();
    return false;
}

void BaseView::TransitionOut(ViewTransitionComplete onOutComplete) {
    const engine::CallbackList<> heard = std::exchange(onCloseCallbacks, {});  // a view that is kept opens with a new list
    heard();
    UnregisterBackButtonAction();
    onOutComplete();
}

void BaseView::Close() { ViewManager::Instance().RemoveView(id); }

// ---- The back button

void BaseView::SetOnBackButtonPressed(engine::Callback<> handler) {
    UnregisterBackButtonAction();
    onBackButtonPressed = std::move(handler);
    RegisterBackButtonAction();
}

void BaseView::RegisterBackButtonAction() {
    if (!onBackButtonPressed || backButtonRegistered) return;
    InputSystem::Events().onBackButtonPressed.Add(onBackButtonPressed);
    backButtonRegistered = true;
}

void BaseView::UnregisterBackButtonAction() {
    if (!backButtonRegistered) return;
    InputSystem::Events().onBackButtonPressed.Remove(onBackButtonPressed);
    backButtonRegistered = false;
}

void BaseView::OnBackButtonPressedAction() {
    const ViewManager& views = ViewManager::Instance();
    if (!views.IsCanvasActive()) return;
    const ParkEditor* const editor = ParkEditor::Instance();
    if (editor && editor->IsReloadingOrQuitting()) return;
    if (!TutorialManager::Instance()) return;
    const TutorialView* const tutorial = views.GetActiveView<TutorialView>(View::TutorialView);
    if (TutorialManager::IsInSequence() && tutorial && (tutorial->IsHudActive() || views.IsFading())) return;
    if (views.IsActiveView(View::SkipTutoPopupView)) return;
    OnBackButtonPressedCallBack();
}

// ---- Buttons

void BaseView::InitButton(engine::Button* button, engine::Callback<> onClick) {
    if (!button || std::ranges::any_of(buttonCooldownListeners, [&](const ButtonListener& l) { return l.button == button; })) return;
    const engine::Callback<> listener{this, [this, button] { multiActionCooldown.ExecuteIfAllowed(*button); }};
    buttonCooldownListeners.push_back({button, listener});
    button->OnClick().Add(listener);
    multiActionCooldown.AddAction(*button, std::move(onClick));
}

void BaseView::TerminateButton(engine::Button* button) {
    const auto found = std::ranges::find_if(buttonCooldownListeners, [&](const ButtonListener& l) { return l.button == button; });
    if (!button || found == buttonCooldownListeners.end()) return;
    button->OnClick().Remove(found->listener);
    multiActionCooldown.RemoveAction(*button);
    buttonCooldownListeners.erase(found);
}

}  // namespace Kelvane::Orvo

/*
 * Keeps one list of opened views, shared between them, and passes the back button along it from
 * front to back. TransitionIn puts a view at the end and lets it hear the button; TransitionOut
 * tells those who wait for the close, ends the hearing and reports that it is done. Clicks on a
 * view's buttons run through a cooldown that they share.
 */
#include "game/ViewManager/BaseView.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "engine/ui/Button.h"
#include "game/Core/Device/InputSystem.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(BaseView)

static engine::PerRun<std::vector<engine::Ref<BaseView>>> openedViews;  // the last one at the end

// ---- Opening and closing

void BaseView::TransitionIn() {
    // A view that opens again moves to the end and does not stand in the list twice; entries whose
    // view is gone are dropped.
    std::erase_if(*openedViews, [this](const auto& view) { return !view || view == this; });
    openedViews->emplace_back(this);
    auto& backButton = InputSystem::Events().onBackButtonPressed;
    // Removed first, so that one press is passed on once, however many views have opened.
    backButton.Remove(&BaseView::PassOnBackButton);
    backButton.Add(&BaseView::PassOnBackButton);
    RegisterBackButtonAction();
}

bool BaseView::TransitionIn(const engine::Data&) {
    TransitionIn();
    return false;
}

void BaseView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // The list is emptied before the calls, so a callback registered during them waits for the
    // next close.
    const engine::CallbackList<> heard = std::exchange(onCloseCallbacks, {});  // a view that is kept opens with a new list
    heard();
    UnregisterBackButtonAction();
    onOutComplete();
}

// Returns true, where the default TransitionIn returns false, so that an override can return its
// result directly.
bool BaseView::Refuse() {
    Close();
    return true;
}

void BaseView::Close() { ViewManager::Instance().RemoveView(id); }

// ---- The back button

static bool IsDialog(const engine::Ref<BaseView>& view) {
    // A view that is on none of the occupied layers counts as a dialog.
    const ViewManager& manager = ViewManager::Instance();
    return view && std::ranges::none_of(manager.GetOccupiedLayers(),
                                        [&](int32_t layer) { return manager.GetViewIDOnLayer(layer) == view->viewID(); });
}

void BaseView::PassOnBackButton() {
    // Works on a copy, since a handler may open a view and so change the shared list during the
    // loop.
    auto views = *openedViews;
    // Dialogs lie in front, also of what was opened later: one from before the park is there.
    std::ranges::stable_partition(views, [](const auto& view) { return !IsDialog(view); });
    for (size_t i = views.size(); i-- > 0;) {
        BaseView* const view = views[i].Get();
        // Tested at each step, because a handler before it may have destroyed this view or taken
        // its focus.
        if (!view || !view->hearsBackButton) continue;
        // Cleared before each call; only a handler that sets it again lets the press go on to the
        // next view.
        view->leavesBackButtonToNext = false;
        view->OnBackButtonPressedAction();
        if (!view->leavesBackButtonToNext) return;
    }
}

// Each early return here uses up the press: the flag stays false, so the views behind do not get
// it either.
void BaseView::OnBackButtonPressedAction() {
    const ViewManager& views = ViewManager::Instance();
    if (!views.IsCanvasActive()) return;
    const ParkEditor* const editor = ParkEditor::Instance();
    if (editor && editor->IsReloadingOrQuitting()) return;
    if (views.IsActiveView(View::SkipTutoPopupView)) return;
    OnBackButtonPressedCallBack();
}

// ---- Buttons

void BaseView::InitButton(engine::Button* button, engine::Callback<> onClick) {
    if (!button || std::ranges::any_of(buttonCooldownListeners, [&](const ButtonListener& l) { return l.button == button; })) return;
    // A click reaches onClick only through the cooldown. The listener is stored beside its button,
    // since TerminateButton needs it to remove exactly this one.
    const engine::Callback<> listener{this, [this, button] { multiActionCooldown.ExecuteIfAllowed(*button); }};
    buttonCooldownListeners.push_back({button, listener});
    button->OnClick().Add(listener);
    multiActionCooldown.AddAction(*button, std::move(onClick));
}

// Undoes InitButton and leaves the button's other listeners in place; a button without a guard is
// ignored.
void BaseView::TerminateButton(engine::Button* button) {
    const auto found = std::ranges::find_if(buttonCooldownListeners, [&](const ButtonListener& l) { return l.button == button; });
    if (!button || found == buttonCooldownListeners.end()) return;
    button->OnClick().Remove(found->listener);
    multiActionCooldown.RemoveAction(*button);
    buttonCooldownListeners.erase(found);
}

}  // namespace Kelvane::Orvo

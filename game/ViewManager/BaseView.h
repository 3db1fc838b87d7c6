#pragma once
#include <cstdint>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Time/MultiActionCooldown.h"
#include "game/ViewManager/IClosable.h"
#include "game/ViewManager/IView.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

// The base of every screen: its id, the device's back button while it has the focus, who waits for its end, and a guard that lets a quick
// second press on its buttons do nothing. A screen overrides what it needs.
class BaseView : public engine::Component, public IView, public IClosable {
public:
    REFLECTED;

    int32_t viewID() const override { return id; }
    void SetViewID(int32_t newId) override { id = newId; }
    void Close() override;
    void RegisterOnCloseComponent(engine::Callback<> onClose) override { onCloseCallbacks.Add(std::move(onClose)); }
    void DestroyView() override {}
    void TransitionIn() override;
    bool TransitionIn(const engine::Data& data) override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data&) override {}
    // Called by whoever covers the view and uncovers it again.
    virtual void ViewLostFocus() { UnregisterBackButtonAction(); }
    virtual void ViewGainedFocus() { RegisterBackButtonAction(); }

protected:
    // For TransitionIn, where the opening data are not what the view needs: it closes at once.
    bool Refuse();

    // A press of the back button is for the screen that was opened last and has the focus. The first one decides whether it counts; the
    // other is what it does, by default to leave it to the screen behind.
    virtual void OnBackButtonPressedAction();
    virtual void OnBackButtonPressedCallBack() { leavesBackButtonToNext = true; }
    void RegisterBackButtonAction() { hearsBackButton = true; }
    void UnregisterBackButtonAction() { hearsBackButton = false; }

    // Its clicks go through the guard, which all buttons of the view share. One that is missing is passed over, one that has its action
    // already keeps it.
    void InitButton(engine::Button* button, engine::Callback<> onClick);
    void TerminateButton(engine::Button* button);
    void SetMultiActionCooldownDuration(float seconds) { multiActionCooldown.SetCooldownDuration(seconds); }

private:
    struct ButtonListener {
        engine::Ref<engine::Button> button;
        engine::Callback<> listener;
    };
    static constexpr float INITIAL_BUTTON_COOLDOWN = 0.1f;
    static void PassOnBackButton();

    int32_t id = 0;
    engine::CallbackList<> onCloseCallbacks;
    MultiActionCooldown multiActionCooldown{INITIAL_BUTTON_COOLDOWN};
    std::vector<ButtonListener> buttonCooldownListeners;
    bool hearsBackButton = false, leavesBackButtonToNext = false;
};

}  // namespace Kelvane::Orvo

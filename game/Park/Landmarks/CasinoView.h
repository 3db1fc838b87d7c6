/*
 * Declares the screen that hosts the wheel's panel and forwards entering and leaving to it.
 */
#pragma once
#include <cstdint>
#include <vector>

#include "game/Core/Events/IEventObserver.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class SpinWheelPanel;

// The casino's screen with its wheel.
class CasinoView final : public BaseView {
public:
    REFLECTED;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;

    void UI_CloseCasinoView() { Close(); }
    void ShowHelpPanel();

private:
    // The back button takes the same way out as the close button.
    void OnBackButtonPressedCallBack() override { UI_CloseCasinoView(); }

    // Bound through reflection; the transitions allow for null.
    SpinWheelPanel* panel = nullptr;
};

VIEW_ID(CasinoView)

}  // namespace Kelvane::Orvo

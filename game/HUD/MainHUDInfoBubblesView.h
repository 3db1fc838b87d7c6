#pragma once
#include <cstdint>

#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class MainHUDBubbleButton;

// The layer in which the bubbles of the park's screen are to be seen. One is open at a time.
class MainHUDInfoBubblesView final : public BaseView {
public:
    REFLECTED;
    enum class UpdateCommand : int32_t { CloseBubble };

    void SetCurrentMainHUDBubbleOpen(MainHUDBubbleButton& bubble);          // another one closes
    void ResetCurrentMainHUDBubbleOpen(const MainHUDBubbleButton* bubble);  // unless it is this one, it closes

    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // an UpdateCommand: the bubble closes

private:
    void OnBackButtonPressedCallBack() override;
    engine::Ref<MainHUDBubbleButton> currentMainHUDBubbleOpen;
};

VIEW_ID(MainHUDInfoBubblesView)

}  // namespace Kelvane::Orvo

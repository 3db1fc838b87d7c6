#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// Holds the whole screen while an answer from outside is awaited. Opened with a text, it shows that.
class OverlayLoadingView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    bool TransitionIn(const engine::Data& data) override;
    void UpdateView(const engine::Data& data) override;
    static void CloseIfOpen();

private:
    void OnBackButtonPressedCallBack() override {}  // it holds that, too
    engine::Label* text = nullptr;
};

VIEW_ID(OverlayLoadingView)

// Keeps it open for as long as this lives. In a task, it goes however the task ends.
struct LoadingOverlay {
    LoadingOverlay();
    ~LoadingOverlay();
    LoadingOverlay(const LoadingOverlay&) = delete;
};

}  // namespace Kelvane::Orvo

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

private:
    void OnBackButtonPressedCallBack() override {}  // it holds that, too
    engine::Label* text = nullptr;
};

VIEW_ID(OverlayLoadingView)

// Whoever waits holds one. The picture stands for as long as the last of them lives. In a task, it goes however the task ends:
//
//     const LoadingOverlay overlay;
//     co_await answer;
class LoadingOverlay {
public:
    LoadingOverlay();
    ~LoadingOverlay();
    LoadingOverlay(const LoadingOverlay&) = delete;

    static void GiveWay();  // the player is asked something, and must reach it: those who wait now are covered no longer
    static void Return();   // it was answered, and they still wait
};

}  // namespace Kelvane::Orvo

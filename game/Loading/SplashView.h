#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
}

namespace Kelvane::Orvo {

// The logos at the start of the game, for at least a second of real time.
class SplashView final : public BaseView {
public:
    REFLECTED;
    static constexpr float SPLASH_TIMEOUT_MILLISECONDS = 1000;

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;

private:
    engine::Task<> CloseAfterTimeout();

    engine::Image* logo1 = nullptr;
    engine::Image* logo2 = nullptr;
    engine::Image* bg = nullptr;
};

VIEW_ID(SplashView)

}  // namespace Kelvane::Orvo

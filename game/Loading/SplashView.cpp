/*
 * Shows the splash for a fixed time and then closes it. TransitionIn starts the timer, whose Close
 * is meant to lead to TransitionOut, where the three pictures are unloaded.
 */
#include "game/Loading/SplashView.h"

#include "engine/resources/Assets.h"
#include "engine/ui/Image.h"
#include "game/Core/Time/CoroutineRunner.h"

namespace Kelvane::Orvo {

REFLECT(SplashView, logo1, logo2, bg)
REFLECT_BASE(SplashView, BaseView)

void SplashView::TransitionIn() {
    CoroutineRunner::RunCoroutine(CloseAfterTimeout());
    BaseView::TransitionIn();
}

engine::Task<> SplashView::CloseAfterTimeout() {
    // The constant is a float, so the division keeps fractions: 1000 gives 1 second, 1500 would
    // give 1.5.
    co_await engine::RealSeconds(SPLASH_TIMEOUT_MILLISECONDS / 1000);
    Close();
}

// The pictures are large, and nobody else shows them.
void SplashView::TransitionOut(ViewTransitionComplete onOutComplete) {
    for (engine::Image* image : {logo1, logo2, bg}) {
        // After the first pass the pictures are null, so a second call unloads nothing twice.
        if (!image || !image->GetPicture()) continue;
        engine::Assets::Unload(image->GetPicture());
        image->SetPicture(nullptr);
    }
    BaseView::TransitionOut(std::move(onOutComplete));
}

}  // namespace Kelvane::Orvo

/*
 * Fades the image to the two alphas in turn, starting with `minAlpha`, and ends when there is no
 * image.
 */
#include "game/UI/Animations/PulseAlpha.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"

namespace Kelvane::Orvo {

REFLECT(PulseAlpha, duration, minAlpha, maxAlpha)

engine::Task<> PulseAlpha::Pulse() {
    const engine::Ref<engine::Image> image = Host().Get<engine::Image>();
    for (float alpha = minAlpha; image; alpha = alpha == minAlpha ? maxAlpha : minAlpha) {
        image->FadeAlpha(alpha, duration);
        co_await engine::Seconds(duration);  // until it has faded
        // Holds the reached alpha as long again: with 2 seconds a full cycle takes 8.
        co_await engine::Seconds(duration);
    }
}

}  // namespace Kelvane::Orvo

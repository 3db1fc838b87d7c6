/*
 * Waits for the end of the frame, then takes the reference element's size within bounds and lays
 * out the parent again.
 */
#include "game/UI/Widgets/ResizeRectTransformWithMaxSize.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Layout.h"

namespace Kelvane::Orvo {

REFLECT(ResizeRectTransformWithMaxSize, referenceSize, minSize, maxSize)

engine::Task<> ResizeRectTransformWithMaxSize::Resize() {
    co_await engine::EndOfFrame();
    if (!referenceSize) co_return;
    // The upper bound is applied last and wins over the lower; a width of 300 within 100 to 200
    // becomes 200.
    Rect()->SetSize(glm::min(glm::max(referenceSize->GetRect().Size(), minSize), maxSize));
    if (engine::RectTransform* const parent = Rect()->ParentRect()) engine::Layout::Now(*parent);
}

}  // namespace Kelvane::Orvo

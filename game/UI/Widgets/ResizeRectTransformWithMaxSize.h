#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/RectTransform.h"

namespace Kelvane::Orvo {

// Takes over the size of another element, within bounds, once the first layout is done.
class ResizeRectTransformWithMaxSize final : public engine::Component {
public:
    REFLECTED;

private:
    void OnStarted() override { StartTask(Resize()); }
    engine::Task<> Resize();
    engine::Ref<engine::RectTransform> referenceSize;
    engine::Vector2 minSize{0, 0}, maxSize{0, 0};
};

}  // namespace Kelvane::Orvo

#pragma once
#include "engine/core/Vectors.h"
#include "game/ViewManager/FloatingView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

// The layer in which the guests' thoughts are to be seen. Any tap closes the one that is being read.
class ThoughtBubblesView final : public FloatingView {
public:
    REFLECTED;
    static void Open();  // not in a challenge of corporations

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void OnTap(engine::Vector2 position);
};

VIEW_ID(ThoughtBubblesView)

}  // namespace Kelvane::Orvo

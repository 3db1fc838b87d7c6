#pragma once
#include "engine/ui/UiEvents.h"
#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

// A layer of what floats above the open park, small things in many places: a pull that begins on one moves the park, as it does beside it.
class FloatingView : public BaseView, public engine::IDragHandler {
public:
    REFLECTED;
    void OnBeginDrag(const engine::PointerEvent& event) override;
};

}  // namespace Kelvane::Orvo

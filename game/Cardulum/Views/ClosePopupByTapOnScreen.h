#pragma once
#include "engine/ui/Selectable.h"

namespace Kelvane::Orvo {

// On a button that opens a small panel over a card: the panel closes as soon as something else is touched.
class ClosePopupByTapOnScreen final : public engine::Selectable {
public:
    REFLECTED;
    void OnDeselected() override;

private:
    engine::SceneObject* PopupView = nullptr;
};

}  // namespace Kelvane::Orvo

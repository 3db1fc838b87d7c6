#pragma once
#include "engine/ui/Selectable.h"

namespace Kelvane::Orvo {

// A small panel that closes by itself: after a while, or as soon as something else is touched. Whoever opens it selects it.
class Tooltip : public engine::Selectable {
public:
    REFLECTED;
    void OnDeselected() override;

protected:
    void OnEnabled() override;

private:
    engine::Task<> ForceClose();
    bool automaticallyCloseAfterTime = false;  // it closes in any case
    float forceCloseDelayInSeconds = 3;
};

}  // namespace Kelvane::Orvo

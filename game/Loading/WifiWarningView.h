#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

// Says that there is no connection. Whoever opens it closes it again.
class WifiWarningView final : public BaseView {
public:
    REFLECTED;
};

VIEW_ID(WifiWarningView)

}  // namespace Kelvane::Orvo

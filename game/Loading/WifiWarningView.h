#pragma once
#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

// Says that there is no connection. Whoever opens it closes it again.
class WifiWarningView final : public BaseView {
public:
    REFLECTED;
};

}  // namespace Kelvane::Orvo

#pragma once

namespace Kelvane::Orvo {

// The screen of the open park.
class MainHUDView {
public:
    static void ClearScreen();  // closes all that covers the park
};

}  // namespace Kelvane::Orvo

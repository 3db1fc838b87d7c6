#pragma once

namespace Kelvane::Orvo {

// The screen of the open park.
class MainHUDView {
public:
    static void RefreshEntityRedBadge();  // how many new cards the build menu has
    static void ClearScreen();  // closes all that covers the park
};

}  // namespace Kelvane::Orvo

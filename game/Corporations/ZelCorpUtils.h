#pragma once

namespace Kelvane::Orvo {

// Small helps of the corporations.
class ZelCorpUtils {
public:
    // Seconds before another player's data is asked for. The title data sets it.
    static float UserDataRequestDelay();
    static void SetUserDataRequestDelay(float seconds);
};

}  // namespace Kelvane::Orvo

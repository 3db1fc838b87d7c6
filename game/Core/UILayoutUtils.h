#pragma once

namespace Kelvane::Orvo {

// Watches how the device is held, for views that leave room at a notch.
class UILayoutUtils {
public:
    static void StartScreenOrientationDetection();
    static void StopScreenOrientationDetection();
};

}  // namespace Kelvane::Orvo

#pragma once
#include <cstdint>

#include "engine/core/Callback.h"

namespace Kelvane::Orvo {

// How the device is held.
enum class ScreenOrientation : int32_t { Unknown, Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight };

// Tells screens how much room to leave beside a notch, and when it moves to the other side.
class UILayoutUtils {
public:
    static constexpr int32_t IPHONEX_SIDE_DISTANCE = 65;  // pixels

    struct SideDistance {
        int32_t distanceValue = 0;  // 0: there is no notch
        bool isLeftSide = true;
    };
    static SideDistance GetSideDistanceValue();

    static engine::CallbackList<>& OnOrientationChange();
    // The device was turned. Upright ones are passed over: the game is never shown upright.
    static void SetOrientation(ScreenOrientation orientation);

    // Nothing to watch on a desktop, whose screen is not turned. A host for phones begins and ends here.
    static void StartScreenOrientationDetection() {}
    static void StopScreenOrientationDetection() {}
};

}  // namespace Kelvane::Orvo

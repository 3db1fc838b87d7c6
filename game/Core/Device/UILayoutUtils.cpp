/*
 * Remembers the last landscape orientation and derives from it the side on which a notch needs
 * distance. SetOrientation feeds it and tells the listeners.
 */
#include "game/Core/Device/UILayoutUtils.h"

#include "engine/core/PerRun.h"
#include "game/Core/Device/DeviceSpecificUtils.h"

namespace Kelvane::Orvo {
namespace {

struct State {
    ScreenOrientation current = ScreenOrientation::Unknown;
    engine::CallbackList<> onChange;
};
engine::PerRun<State> state;

}  // namespace

UILayoutUtils::SideDistance UILayoutUtils::GetSideDistanceValue() {
    if (!DeviceSpecificUtils::HasNotchFeature()) return {};
    return {IPHONEX_SIDE_DISTANCE, state->current == ScreenOrientation::LandscapeLeft};
}

engine::CallbackList<>& UILayoutUtils::OnOrientationChange() { return state->onChange; }

void UILayoutUtils::SetOrientation(ScreenOrientation orientation) {
    const bool isUpright = orientation == ScreenOrientation::Portrait || orientation == ScreenOrientation::PortraitUpsideDown;
    // Upright positions are ignored, so turning the device through portrait and back tells
    // nothing.
    if (isUpright || orientation == state->current) return;
    // Stored before the callbacks, so that listeners asking GetSideDistanceValue get the new side.
    state->current = orientation;
    state->onChange();
}

}  // namespace Kelvane::Orvo

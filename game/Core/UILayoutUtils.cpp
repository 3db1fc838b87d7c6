/*
 * Starting only passes a description to NOT_BUILT_YET, stopping does nothing, and no state is
 * kept.
 */
#include "game/Core/UILayoutUtils.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void UILayoutUtils::StartScreenOrientationDetection() { NOT_BUILT_YET("watching how the device is held"); }
void UILayoutUtils::StopScreenOrientationDetection() {}

}  // namespace Kelvane::Orvo

/*
 * Sets the layout's orientation to the component's own as soon as it is created, and keeps the
 * component created last as the one that Instance() finds.
 */
#include "game/DebugTools/FakeIPhoneX.h"

#include "engine/core/PerRun.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<engine::Ref<FakeIPhoneX>> instance;
}

REFLECT(FakeIPhoneX, orientation)

engine::Found<FakeIPhoneX> FakeIPhoneX::Instance() { return instance->Get(); }

void FakeIPhoneX::OnCreated() {
    instance = this;
    UILayoutUtils::SetOrientation(orientation);
}

}  // namespace Kelvane::Orvo
REFLECT_ENUM(Kelvane::Orvo::ScreenOrientation, Unknown, Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight)

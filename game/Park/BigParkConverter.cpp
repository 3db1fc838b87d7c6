#include "game/Park/BigParkConverter.h"

#include "engine/core/PerRun.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<bool> isFeatureActive;
}

bool BigParkConverter::IsFeatureActive() { return *isFeatureActive; }
void BigParkConverter::SetIsFeatureActive(bool isActive) { isFeatureActive = isActive; }

bool BigParkConverter::IsPreviewModeActive() {
    NOT_BUILT_YET("the preview of the bigger park: it is never shown");
    return false;
}

bool BigParkConverter::CanReloadPark() { return true; }

}  // namespace Kelvane::Orvo

/*
 * Adds the activator to the reflected fields of the base; the request itself is made once, at the
 * start.
 */
#include "game/UI/Widgets/FeatureConditionalDeactivatorComponent.h"

namespace Kelvane::Orvo {

REFLECT(FeatureConditionalDeactivatorComponent, activatorComponent)
REFLECT_BASE(FeatureConditionalDeactivatorComponent, FeatureConditionalComponent)

}  // namespace Kelvane::Orvo

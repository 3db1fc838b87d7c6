/*
 * Makes both masks known to reflection; only showsGraphic is a field.
 */
#include "engine/ui/Mask.h"

namespace engine {

REFLECT(RectMask)
REFLECT_BASE(RectMask, Widget)
REFLECT(Mask, showsGraphic)
REFLECT_BASE(Mask, RectMask)

}  // namespace engine

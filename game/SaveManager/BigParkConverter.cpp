/*
 * Answers whether the bigger park is being previewed, at present with a constant false.
 */
#include "game/SaveManager/BigParkConverter.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool BigParkConverter::IsPreviewModeActive() {
    NOT_BUILT_YET("the preview of the bigger park: it is never shown");
    return false;
}

}  // namespace Kelvane::Orvo

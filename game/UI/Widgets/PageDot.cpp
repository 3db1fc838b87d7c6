/*
 * Registers the dot's image for reflection; its behaviour is in the header.
 */
#include "game/UI/Widgets/PageDot.h"

namespace Kelvane::Orvo {

REFLECT(PageDot, activePageImage)

}  // namespace Kelvane::Orvo

/*
 * Makes the page dot's activePageImage known to reflection.
 */
#include "game/UI/PageDot.h"

namespace Kelvane::Orvo {

REFLECT(PageDot, activePageImage)

}  // namespace Kelvane::Orvo

/*
 * Reflects the ranking fields and ties the record to its table.
 */
#include "game/ViewManager/ModalPanel.h"

namespace Kelvane::Orvo {

REFLECT(ModalPanel, priority, type, isMutuallyExclusive)
REFLECT_ROW(ModalPanel, .table = "ModalPanel")

}  // namespace Kelvane::Orvo

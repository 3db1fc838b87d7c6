#include "game/Corporations/Views/CorpRow.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Corporations/Views/CorporationLogo.h"

namespace Kelvane::Orvo {

REFLECT(CorpRow, corpLogo, txtCorpName, txtCorpDescription, txtMemberCount, buttonJoin, buttonVisit, buttonRefuse)
REFLECT_OPERATIONS(CorpRow, UI_Join, UI_Visit, UI_Refuse)

void CorpRow::Show(const std::string&, const CorpData&, int32_t) { NOT_BUILT_YET(""); }
void CorpRow::UI_Join() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

#include "game/Corporations/Views/ViewCorpInfo.h"

#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Corporations/Views/CorporationLogo.h"

namespace Kelvane::Orvo {

REFLECT(ViewCorpInfo, corpLogo, txtCorpName, txtCorpID, txtCorpDescription, txtMemberAmount, txtMinParkValue, txtLevelRequirement,
        txtCorpType)

void ViewCorpInfo::Show(const Corporation&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

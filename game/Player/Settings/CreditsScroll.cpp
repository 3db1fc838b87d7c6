#include "game/Player/Settings/CreditsScroll.h"

#include "engine/ui/ScrollView.h"
#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::CreditsScroll, names, seconds)

namespace Kelvane::Orvo {

void CreditsScroll::OnEnabled() { NOT_BUILT_YET(""); }
void CreditsScroll::OnUpdate() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

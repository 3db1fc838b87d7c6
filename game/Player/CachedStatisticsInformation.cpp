#include "game/Player/CachedStatisticsInformation.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void CachedStatisticsInformation::UpdateCachedValues() { NOT_BUILT_YET("corporations, from which a player may be banned"); }
bool CachedStatisticsInformation::IsBannedFromAnyCorporation() { return false; }
void CachedStatisticsInformation::Reset() {}

}  // namespace Kelvane::Orvo

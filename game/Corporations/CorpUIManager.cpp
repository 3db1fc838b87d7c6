#include "game/Corporations/CorpUIManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void CorpUIManager::OpenCorp(CorpTab) { NOT_BUILT_YET(""); }
void CorpUIManager::OpenCorpMall() { NOT_BUILT_YET(""); }
void CorpUIManager::CreateOrJoinCorp() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

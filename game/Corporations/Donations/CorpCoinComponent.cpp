#include "game/Corporations/Donations/CorpCoinComponent.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(CorpCoinComponent, imgCorpCoin, txtCorpCoinAmount)

void CorpCoinComponent::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void CorpCoinComponent::OnCreated() { NOT_BUILT_YET(""); }
void CorpCoinComponent::OnEnabled() { NOT_BUILT_YET(""); }
void CorpCoinComponent::OnDisabled() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

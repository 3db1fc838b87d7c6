#include "game/Corporations/Mall/CorpMallCardContainer.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Views/MallCardUI.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(CorpMallCardContainer, mallCard, cardsLeft, purchaseButton, costGroup, refillGroup, cost, refillCost, lockedGroup,
        parkValueRequirement)
REFLECT_OPERATIONS(CorpMallCardContainer, UI_PurchaseCard)

void CorpMallCardContainer::Show(const CorpMallCardSlots&, size_t, bool) { NOT_BUILT_YET(""); }
void CorpMallCardContainer::UI_PurchaseCard() { NOT_BUILT_YET(""); }
void CorpMallCardContainer::Refresh() { NOT_BUILT_YET(""); }
void CorpMallCardContainer::Purchase() { NOT_BUILT_YET(""); }
void CorpMallCardContainer::Refill() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

#include "game/ParkEditor/ParkEntitySelectionView.h"

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool ParkEntitySelectionView::IsIncluded(const BaseCardData& card) {
    NOT_BUILT_YET("the build menu: all cards are in it but those shown to owners only");
    return !card.showIfOwnedOnly || card.IsCardOwned();
}
void ParkEntitySelectionView::SetNeedCardsReorderingNextTime() {}
void ParkEntitySelectionView::AddRedBadges(const BaseCardData&, int) {}

}  // namespace Kelvane::Orvo

#include "game/Social/Views/SocialGiftView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(GiftFriendData, giftTypeImage, giftAmountText, claimButton, makersPicture)
REFLECT_BASE(GiftFriendData, PlayerRow)
REFLECT_OPERATIONS(GiftFriendData, UI_Claim)
REFLECT(SocialGiftView, gifts, claimAllButton, closeButton)
REFLECT_BASE(SocialGiftView, BaseView)
REFLECT_OPERATIONS(SocialGiftView, UI_ClaimAll, UI_CloseView)

void GiftFriendData::Show(const Gift&) { NOT_BUILT_YET(""); }

void SocialGiftView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void SocialGiftView::UI_ClaimAll() { NOT_BUILT_YET(""); }
void SocialGiftView::UI_CloseView() { NOT_BUILT_YET(""); }
void SocialGiftView::Open(GiftFriendData&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo

#include "game/Social/Views/SocialGiftView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Park/ParkStartUp.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Gifts/Gifts.h"
#include "game/Social/Views/SendaGiftDialogView.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

REFLECT(GiftFriendData, giftTypeImage, giftAmountText, claimButton, makersPicture)
REFLECT_BASE(GiftFriendData, PlayerRow)
REFLECT_OPERATIONS(GiftFriendData, UI_Claim)
REFLECT(SocialGiftView, gifts, claimAllButton, closeButton)
REFLECT_BASE(SocialGiftView, BaseView)
REFLECT_OPERATIONS(SocialGiftView, UI_ClaimAll, UI_CloseView)

void GiftFriendData::Show(const Gift&) { NOT_BUILT_YET(""); }

void SocialGiftView::UpdateView(const engine::Data& data) {
    const auto* const waiting = data.As<std::vector<Gift>>();
    if (!waiting) return;
    gifts->Clear();
    for (const Gift& gift : *waiting)
        if (auto* const row = gifts->Add<GiftFriendData>()) {
            row->Show(gift);
            row->onClaim = {this, &SocialGiftView::Open};
        }
}

void SocialGiftView::Open(GiftFriendData& row) {
    const Gift gift = row.GetGift();
    gifts->Remove(row);
    Gifts::Open({gift});
    if (gifts->Rows<GiftFriendData>().empty()) UI_CloseView();
}

void SocialGiftView::UI_ClaimAll() {
    std::vector<Gift> all;
    for (const GiftFriendData* const row : gifts->Rows<GiftFriendData>()) all.push_back(row->GetGift());
    gifts->Clear();
    Gifts::Open(all);
    UI_CloseView();
}

void SocialGiftView::UI_CloseView() { NOT_BUILT_YET(""); }
}  // namespace Kelvane::Orvo

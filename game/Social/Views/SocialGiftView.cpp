/*
 * Lists the waiting gifts and opens them singly or all at once. UpdateView builds a row for each
 * gift, and the row keeps its own copy, so the rows are the view's only store of what is left.
 * Both ways of claiming take the gifts out of the rows, remove the rows and then pass the gifts to
 * Gifts::Open.
 */
#include "game/Social/Views/SocialGiftView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Social/Gifts/Gifts.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(GiftFriendData, giftTypeImage, giftAmountText, claimButton)
REFLECT_BASE(GiftFriendData, PlayerRow)
REFLECT_OPERATIONS(GiftFriendData, UI_Claim)
REFLECT(SocialGiftView, gifts, claimAllButton, closeButton)
REFLECT_BASE(SocialGiftView, BaseView)
REFLECT_OPERATIONS(SocialGiftView, UI_ClaimAll, UI_CloseView)

static std::string Describe(const Reward& reward) {
    const std::string summary = reward.GetSummary();
    // Only a reward without a summary is named after its shop pack, and only the first pack
    // counts. If that pack is not found, the empty summary is returned.
    const auto pack = summary.empty() && !reward.shopPacks.empty() ? Shop::GetShopPackOfId(reward.shopPacks.front()) : nullptr;
    return pack ? Localized(pack->displayName) : summary;  // a campaign has no amount
}

void GiftFriendData::Show(const Gift& shown) {
    gift = shown;
    // An empty sender id marks a gift from the makers: there is no player to look up, so the row
    // gets an empty face and a fixed name.
    if (gift.senderId.empty()) {
        ShowFace({});
        ShowInfo(Localized("view__gift_received__makers"), 0, false, 0);
    } else {
        ShowPlayer(gift.senderId);
    }
    const std::vector<Reward::Line> lines = gift.reward.GetLines();
    SetText(giftAmountText, Describe(gift.reward));
    // One picture can stand only for a reward of exactly one line; otherwise the image is left as
    // it is.
    if (giftTypeImage && lines.size() == 1) giftTypeImage->SetPicture(lines.front().picture);
}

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
    // Copied before the row is removed, since GetGift returns a reference into the row. The row
    // must not be used after Remove.
    const Gift gift = row.GetGift();
    gifts->Remove(row);
    Gifts::Open({gift});
    if (gifts->Rows<GiftFriendData>().empty()) return UI_CloseView();
    GameWarningMessageView::ShowGameWarningMessage(Describe(gift.reward), GameWarningMessageType::Normal);  // it is shown behind the last
}

void SocialGiftView::UI_ClaimAll() {
    std::vector<Gift> all;
    // Gathered before Clear for the same reason: the gifts live in the rows.
    for (const GiftFriendData* const row : gifts->Rows<GiftFriendData>()) all.push_back(row->GetGift());
    gifts->Clear();
    Gifts::Open(all);
    UI_CloseView();
}

void SocialGiftView::UI_CloseView() { Close(); }

}  // namespace Kelvane::Orvo

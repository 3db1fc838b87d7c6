#pragma once
#include <vector>

#include "engine/core/Callback.h"
#include "game/Social/Friends/PlayerRow.h"
#include "game/Social/Gifts/Gift.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

class RowList;

// A gift in the list: from whom, and what it is.
class GiftFriendData final : public PlayerRow {
public:
    REFLECTED;
    void Show(const Gift& gift);
    const Gift& GetGift() const { return gift; }
    void UI_Claim() { onClaim(*this); }

    engine::Callback<GiftFriendData&> onClaim;

private:
    engine::Image* giftTypeImage = nullptr;
    engine::Label* giftAmountText = nullptr;
    engine::Button* claimButton = nullptr;

    Gift gift;
};

// The gifts that wait for the player. They open one by one or all together, and the view closes with the last.
class SocialGiftView final : public BaseView {
public:
    REFLECTED;
    void UpdateView(const engine::Data& data) override;  // a std::vector<Gift>
    void UI_ClaimAll();
    void UI_CloseView();  // the others come again at the next entry to the main park

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    void Open(GiftFriendData& row);

    RowList* gifts = nullptr;  // of GiftFriendData
    engine::Button *claimAllButton = nullptr, *closeButton = nullptr;
};

VIEW_ID(SocialGiftView)

}  // namespace Kelvane::Orvo

#pragma once
#include "engine/core/Callback.h"
#include "game/Social/Friends/PlayerRow.h"

namespace Kelvane::Orvo {

// A friend in the social screen's lists, or a fellow member of the corporation.
class SocialFriendData final : public PlayerRow {
public:
    REFLECTED;
    void DisplayGiftIcon(bool canGetGift);
    void UI_Press() { onPressed(*this); }

    engine::Callback<SocialFriendData&> onPressed;

private:
    engine::SceneObject* giftIcon = nullptr;
};

}  // namespace Kelvane::Orvo

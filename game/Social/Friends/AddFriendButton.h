#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Lets the player enter a friend's code, while there is room for another friend.
class AddFriendButton final : public engine::Component {
public:
    REFLECTED;
    void UI_AddFriendButtonTapped() { OpenAddFriendDialog(); }
    void OpenAddFriendDialog();
};

}  // namespace Kelvane::Orvo

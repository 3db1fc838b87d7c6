#pragma once
#include <string>

#include "game/Corporations/Views/CorpView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class InputField;
}

namespace Kelvane::Orvo {

class CorpPlayerRow;
class RowList;

// Invites players into the corporation: by their code, or from the player's friends.
class InviteToCorpView final : public CorpView {
public:
    REFLECTED;
    void UI_InviteToCorp();

private:
    void OnStarted() override;
    void ShowFriends();
    void MarkAsInvited(const std::string& playerId);
    void Invite(const std::string& playerId);

    engine::InputField* inputFieldFriendCode = nullptr;
    engine::Button* inviteButton = nullptr;
    engine::SceneObject* friendsPanel = nullptr;  // for a player who has some
    RowList* friends = nullptr;
};

VIEW_ID(InviteToCorpView)

}  // namespace Kelvane::Orvo

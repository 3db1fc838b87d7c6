/*
 * Sends invitations to the player's corporation, by a typed code or by a press on a friend's row.
 * Both ways meet in Invite, which differs only in the source it passes on, and which marks the
 * matching row when the invitation has been accepted for sending. The friends are listed once at
 * the start, without those who are members already, and the invitations that are still open are
 * then asked for to mark their rows too.
 */
#include "game/Corporations/Views/InviteToCorpView.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/CorpForm.h"
#include "game/Corporations/Views/CorpPlayerRow.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Friends/PlayfabIDTools.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(InviteToCorpView, inputFieldFriendCode, inviteButton, friendsPanel, friends)
REFLECT_BASE(InviteToCorpView, CorpView)
REFLECT_OPERATIONS(InviteToCorpView, UI_InviteToCorp)

using Source = CorpMembership::Source;

// Capitals, digits and the strokes between them.
static char32_t FilterCode(char32_t c) {
    // Raised first, so a typed "b" is kept as "B". What is neither a capital nor a stroke is left
    // to the number filter to judge.
    c = engine::ToUpper(c);
    return (c >= U'A' && c <= U'Z') || c == U'-' ? c : CorpForm::FilterNumber(c);
}

void InviteToCorpView::OnStarted() {
    inputFieldFriendCode->SetFilter(&FilterCode);
    inputFieldFriendCode->SetCharacterLimit(PlayfabIDTools::CharacterNumberLimit);
    inputFieldFriendCode->OnEntered().Add({this, &InviteToCorpView::UI_InviteToCorp});
    ShowFriends();
}

void InviteToCorpView::ShowFriends() {
    std::vector<std::string> ids = Friends::Instance()->GetIds();
    if (const auto& own = CorporationManager::Instance()->Own())  // who is in it already has nothing to be invited to
        std::erase_if(ids, [&](const std::string& id) { return std::ranges::count(own->members, id, &MemberData::playfabID) > 0; });
    // Decided after the members are taken out: a player whose friends are all in the corporation
    // sees no panel.
    SetShown(friendsPanel, !ids.empty());
    for (const std::string& id : ids)
        if (auto* const row = friends->Add<CorpPlayerRow>()) {
            row->ShowPlayer(id);
            // The row hands itself over when pressed, so one handler does for all rows and the id
            // is read at that time.
            row->onPressed = {this, [this](CorpPlayerRow& pressed) { Invite(pressed.PlayerId(), Source::FriendList); }};
        }
    const auto mark = [this](const std::vector<CorpInvitationData>& invited) {
        for (const CorpInvitationData& invitation : invited) MarkAsInvited(invitation.playerPlayfabID);
    };
    // Without friends there are no rows to mark, and the question is saved. It comes after the
    // loop because the marks need the rows.
    if (!ids.empty()) CorpMembership::GetInvited(Ask<const std::vector<CorpInvitationData>&>({this, mark}));
}

void InviteToCorpView::MarkAsInvited(const std::string& playerId) {
    // An id without a row changes nothing, as when somebody who isn't a listed friend was invited
    // by code.
    for (CorpPlayerRow* const row : friends->Rows<CorpPlayerRow>())
        if (row->PlayerId() == playerId) row->ShowDone();
}

// The code is cleaned before it is sent, and the same form is then compared with the ids of the
// rows.
void InviteToCorpView::UI_InviteToCorp() { Invite(PlayfabIDTools::GetCleanPlayfabID(inputFieldFriendCode->GetText()), Source::FriendCode); }

void InviteToCorpView::Invite(const std::string& playerId, Source source) {
    // The id is copied, because the reference may no longer hold when the answer comes.
    const auto invited = [this, playerId] {
        Tell("view__clan__message__invitation_sent");
        MarkAsInvited(playerId);
    };
    CorpMembership::Invite(playerId, source, Ask({this, invited}));
}

}  // namespace Kelvane::Orvo

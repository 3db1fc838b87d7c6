/*
 * Shows one player on a card and carries out what can be done with them: promote, demote, dismiss,
 * befriend or visit. The card keeps only the player's id and looks the member up in the own
 * corporation each time, so Refresh can run after every change to the corporation or the friends.
 * The three deeds on members share Try, which tests, asks where needed, acts and then tells the
 * news.
 */
#include "game/Corporations/Views/CorpMemberCardView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorpRoles.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/CorpPlayerRow.h"
#include "game/L10N/Localization.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Friends/VisitPark.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpMemberCardView, player, playerCardsDonated, corporationGroup, btnPromote, btnDemote, btnFire, btnAddFriend, btnVisit)
REFLECT_BASE(CorpMemberCardView, CorpView)
REFLECT_OPERATIONS(CorpMemberCardView, UI_PromoteMember, UI_DemoteMember, UI_FireMember, UI_AddFriend, UI_VisitFriend)

void CorpMemberCardView::Show(const std::string& playerId) {
    ModalPanelsManager::Instance()->RequestImmediateDisplay(
        {.viewID = View::CorpMemberCardView, .viewParameters = std::string_view(playerId)});
}

void CorpMemberCardView::OnStarted() {
    CorporationManager::Instance()->onOwnChanged.Add({this, &CorpMemberCardView::Refresh});
    Friends::Instance()->onChanged.Add({this, &CorpMemberCardView::Refresh});
}

void CorpMemberCardView::UpdateView(const engine::Data& data) {
    playerId = data.Or(std::string());
    // Set before Refresh, because showing the player there can make the number of donated cards
    // known.
    player->onCardsDonatedKnown = {this, [this](int32_t count) { SetText(playerCardsDonated, std::to_string(count)); }};
    Refresh();
}

// Null without an own corporation or when the player isn't in it. The pointer leads into the
// corporation's list, so look it up anew after a wait instead of keeping it.
const MemberData* CorpMemberCardView::Member() const {
    const CorporationPointer& own = CorporationManager::Instance()->Own();
    return own ? own->Find(playerId) : nullptr;
}

void CorpMemberCardView::Refresh() {
    const MemberData* const member = Member();
    const bool isOther = playerId != SocialPlatformsManager::GetPlayerPlayfabId();
    // For someone outside the corporation the role is empty, and this replaces the role of whoever
    // was shown before.
    player->ShowRole(member ? member->roleID : std::string());
    player->ShowPlayer(playerId);
    // The rank buttons need a fellow member, and are hidden on the player's own card.
    SetShown(corporationGroup, member && isOther);
    SetShown(btnAddFriend, isOther);
    SetShown(btnVisit, isOther && VisitPark::CanVisitFriendPark());
    ShowRefused(btnAddFriend, Friends::Instance()->WhyNotAdd(playerId) != FriendCodeErrors::NoError);
    // The three tests below need a member's record; for others their buttons are already hidden
    // with the group.
    if (!member) return;
    ShowRefused(btnPromote, CorpMembership::WhyNotPromote(*member).has_value());
    ShowRefused(btnDemote, CorpMembership::WhyNotDemote(*member).has_value());
    ShowRefused(btnFire, CorpMembership::WhyNotFire(*member).has_value());
}

void CorpMemberCardView::Try(WhyNot whyNot, Deed deed, const char* title, const char* question, const char* news) {
    const MemberData* const member = Member();
    if (!member) return;
    // The name is copied now, as after a dismissal the news still needs it.
    const auto done = [this, news, name = player->PlayerName()] {
        Tell(news, name);
        // After a dismissal the player is no longer found and the card closes; after a change of
        // rank it stays open.
        if (!Member()) UI_CloseView();
    };
    // The member is copied because the list may change while the question is open, which would
    // leave a pointer dangling.
    const auto act = [this, deed, done, changed = *member] { deed(changed, Ask({this, done})); };
    // A deed that would be refused skips the question too, so that nobody confirms something that
    // can't happen.
    if (!title || whyNot(*member)) return act();  // which tells why not
    Confirm(title, Localization::Instance()->GetFormatted(question, player->PlayerName()), {this, act});
}

void CorpMemberCardView::UI_PromoteMember() {
    // Only the step up to CEO gets a title and so a question; other promotions pass null and are
    // done at once.
    const bool isNewCEO = Member() && CorpRoles::GetNextRole(Member()->roleID) == CorpRoles::CEO;
    Try(&CorpMembership::WhyNotPromote, &CorpMembership::Promote, isNewCEO ? "view__clan__title__promote_to_ceo" : nullptr,
        "view__clan__desc__promote_to_ceo", "view__clan__has_new_rank");
}
void CorpMemberCardView::UI_DemoteMember() {
    Try(&CorpMembership::WhyNotDemote, &CorpMembership::Demote, "view__clan__title__demote_member", "view__clan__desc__demote_member",
        "view__clan__has_new_rank");
}
void CorpMemberCardView::UI_FireMember() {
    Try(&CorpMembership::WhyNotFire, &CorpMembership::Fire, "view__clan__title__fire_member_confirmation",
        "view__clan__description_fire_member_release_1", "view__clan_chat__log__left");
}

void CorpMemberCardView::UI_AddFriend() {
    // Tested at the press as well, since the last Refresh may be older than the present state; the
    // reason is shown and no request is sent.
    if (const FriendCodeErrors why = Friends::Instance()->WhyNotAdd(playerId); why != FriendCodeErrors::NoError)
        return FriendRefusals::Show(why);
    const auto sent = [] { Tell("view__social__friends_code__confirmation"); };
    Friends::Instance()->Add(playerId, QuestionView::Ask<void, FriendCodeErrors>({this, sent}, &FriendRefusals::Show));
}

void CorpMemberCardView::UI_VisitFriend() { VisitPark::VisitPlayerPark(playerId); }

}  // namespace Kelvane::Orvo

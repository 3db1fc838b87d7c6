#include "game/Corporations/Views/CorpMemberCardView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Corporations/Views/CorpPlayerRow.h"

namespace Kelvane::Orvo {

REFLECT(CorpMemberCardView, player, corporationGroup, btnPromote, btnDemote, btnFire, btnAddFriend, btnVisit)
REFLECT_BASE(CorpMemberCardView, CorpView)
REFLECT_OPERATIONS(CorpMemberCardView, UI_PromoteMember, UI_DemoteMember, UI_FireMember, UI_AddFriend, UI_VisitFriend)

void CorpMemberCardView::Show(const std::string&) { NOT_BUILT_YET(""); }
void CorpMemberCardView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void CorpMemberCardView::UI_PromoteMember() { NOT_BUILT_YET(""); }
void CorpMemberCardView::UI_DemoteMember() { NOT_BUILT_YET(""); }
void CorpMemberCardView::UI_FireMember() { NOT_BUILT_YET(""); }
void CorpMemberCardView::UI_AddFriend() { NOT_BUILT_YET(""); }
void CorpMemberCardView::UI_VisitFriend() { NOT_BUILT_YET(""); }
void CorpMemberCardView::OnStarted() { NOT_BUILT_YET(""); }
void CorpMemberCardView::Refresh() { NOT_BUILT_YET(""); }
const MemberData* CorpMemberCardView::Member() const {
    NOT_BUILT_YET("");
    return nullptr;
}

}  // namespace Kelvane::Orvo

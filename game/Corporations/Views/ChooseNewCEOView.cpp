/*
 * Lets a leaving head of a corporation pick the member who takes over. The list is built from the
 * own corporation and rebuilt whenever that changes; pressing a row asks for confirmation, then
 * hands over and leaves in one call.
 */
#include "game/Corporations/Views/ChooseNewCEOView.h"

#include "game/Backend/SocialPlatformsManager.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorpUIManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/CorpPlayerRow.h"
#include "game/L10N/Localization.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(ChooseNewCEOView, members)
REFLECT_BASE(ChooseNewCEOView, CorpView)

void ChooseNewCEOView::OnStarted() {
    CorporationManager::Instance()->onOwnChanged.Add({this, &ChooseNewCEOView::ShowMembers});
    ShowMembers();
}

void ChooseNewCEOView::ShowMembers() {
    const CorporationPointer own = CorporationManager::Instance()->Own();
    std::vector<MemberData> others = own ? own->members : std::vector<MemberData>();
    // The player is taken out, since one cannot hand over to oneself. Without a corporation the
    // list is empty.
    std::erase_if(others, [](const MemberData& member) { return member.playfabID == SocialPlatformsManager::GetPlayerPlayfabId(); });
    const auto rows = members->Resize<CorpPlayerRow>(others.size());
    for (size_t i = 0; i < rows.size(); ++i) {
        rows[i]->ShowMember(others[i]);
        rows[i]->onPressed = {this, &ChooseNewCEOView::Choose};
    }
}

void ChooseNewCEOView::Choose(CorpPlayerRow& row) {
    // Only the id is kept, as the rows may show other members by the time the player confirms. The
    // member is then looked up again in the current corporation.
    const auto handOver = [this, playerId = row.PlayerId()] {
        const CorporationPointer own = CorporationManager::Instance()->Own();
        const MemberData* const successor = own ? own->Find(playerId) : nullptr;
        if (!successor) return;  // gone meanwhile
        // The name is copied now, because the reply comes when the player may no longer have a
        // corporation to read it from.
        const auto left = [name = own->data.CorpName] { CorpUIManager::OnLeft(name); };
        CorpMembership::HandOverAndLeave(*successor, Ask({this, left}));
    };
    Confirm("view__clan__title__promote_to_ceo",
            Localization::Instance()->GetFormatted("view__clan__desc__promotion_check", row.PlayerName()), {this, handOver});
}

}  // namespace Kelvane::Orvo

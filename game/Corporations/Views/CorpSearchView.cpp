/*
 * Searches for corporations by name or by level and lists those that the player could get into. A
 * query comes in through UpdateView, which drops a repeated one and passes a new one to Search;
 * the answer goes to ShowFound, which lets IsShown sift it and builds the rows. A search by level
 * that leaves no row is repeated at half the level until something is shown or level 1 has been
 * tried. The stored query is what the next one is compared with, so a refusal has to clear it.
 */
#include "game/Corporations/Views/CorpSearchView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Corporations/CorpSearchIndex.h"
#include "game/Corporations/CorpUIManager.h"
#include "game/Corporations/Views/CorpRow.h"
#include "game/Corporations/Views/CorpSearchFilterView.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/Player/Account.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpSearchView, filterButton, corporations, txtEmptySearchResults)
REFLECT_BASE(CorpSearchView, CorpView)
REFLECT_OPERATIONS(CorpSearchView, UI_OpenFilter)

void CorpSearchView::Show() {
    ModalPanelsManager::Instance()->RequestImmediateDisplay(
        {.viewID = View::CorpSearchView, .viewParameters = Query{{}, Account::GetPlayerLevel()}});
}

void CorpSearchView::UpdateView(const engine::Data& data) {
    // Data without a query falls back on the current one, which then counts as a repetition and
    // starts nothing.
    const Query wanted = data.Or(query);
    if (wanted == query) return;
    query = wanted;
    Search(query.playerLevel);
}

void CorpSearchView::Search(int32_t playerLevel) {
    const auto show = [this, playerLevel](const std::vector<CorpSearchData>& found) {
        ShowFound(found);
        const bool isEmpty = corporations->Rows<CorpRow>().empty();
        // Emptiness is judged by the rows, so corporations that IsShown has sifted out don't stop
        // the descent. From level 40 it asks for 20, 10, 5, 2 and 1, where it ends. The stored
        // query keeps the 40.
        if (isEmpty && query.name.empty() && playerLevel > 1) Search(playerLevel / 2);  // the best players may find none near them
    };
    // Without this the same query would equal the stored one and UpdateView would ignore it.
    const auto askAgain = [this](CorpRefusal) { query = {}; };  // for the same, if the player wants
    const CorpSearchIndex::Found found = Ask<const std::vector<CorpSearchData>&>({this, show}, {this, askAgain});
    if (query.name.empty())
        CorpSearchIndex::FindByAveragePlayerLevel(playerLevel, found);
    else
        CorpSearchIndex::FindByName(query.name, found);
}

bool CorpSearchView::IsShown(const CorpSearchData& found) const {
    // Who knows a name can ask to be let in: nothing else leads to those that only take invited players.
    const bool isOpen = !found.Data.IsInviteOnly || !query.name.empty();
    const uint64_t parkValue = CorpSearchIndex::GetPlayer().ParkValue;
    // A negative least value means that there is none. It is tested before the cast, because -1
    // would become a huge unsigned number that no park reaches.
    return isOpen && found.MemberCount > 0 && (found.Data.MinParkValue < 0 || parkValue >= static_cast<uint64_t>(found.Data.MinParkValue));
}

void CorpSearchView::ShowFound(const std::vector<CorpSearchData>& found) {
    corporations->Clear();
    for (const CorpSearchData& one : found) {
        if (!IsShown(one)) continue;
        auto* const row = corporations->Add<CorpRow>();
        if (!row) break;
        row->Show(one.CorpID, one.Data, one.MemberCount);
        row->onJoin = {this, &CorpSearchView::Join};
        row->onVisit = {this, [](CorpRow& visited) { ViewCorpView::AddOnTop(visited.GroupId()); }};
    }
    SetShown(txtEmptySearchResults, corporations->Rows<CorpRow>().empty());
}

void CorpSearchView::UI_OpenFilter() { ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CorpSearchFilterView}); }

void CorpSearchView::UI_CloseView() {
    // The base closes this view before the dialog is opened again.
    CorpView::UI_CloseView();
    CorpUIManager::CreateOrJoinCorp();
}

void CorpSearchView::Join(CorpRow& row) {
    CorpMembership::Join(row.GroupId(), Ask<CorpMembership::Joined>({this, &CorpUIManager::OnJoined}));
}

}  // namespace Kelvane::Orvo

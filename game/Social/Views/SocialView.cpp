#include "game/Social/Views/SocialView.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Backend/UserDataCache.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorporationManager.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Friends/LeaderboardList.h"
#include "game/Social/Friends/ParkRanking.h"
#include "game/Social/Friends/PlayfabIDTools.h"
#include "game/Social/Gifts/PlayerGiftingInfo.h"
#include "game/Social/SignIn/SignInPanel.h"
#include "game/Social/Views/AddFriendCodeDialogView.h"
#include "game/Social/Views/FriendRequestCard.h"
#include "game/Social/Views/SocialFriendData.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

REFLECT(SocialView, categoryButtons, people, requests, leaderboard, noPeople, emptyText, playfabIDText, copyCodeButton, addFriendButton,
        friendsLimit, giftingLimit, giftBoost, networkPanel)
REFLECT_BASE(SocialView, QuestionView)
REFLECT_OPERATIONS(SocialView, UI_OnFilterSelected, UI_CopyPlayfabIDToClipboardButtonTapped)

void SocialView::Show(SocialViewFilters) { NOT_BUILT_YET(""); }

void SocialView::OnStarted() {
    for (size_t i = 0; i < categoryButtons.size(); ++i)
        if (categoryButtons[i])
            categoryButtons[i]->SetOnSelectCategory({this, [this, i] { UI_OnFilterSelected(static_cast<SocialViewFilters>(i)); }});
    InitButton(copyCodeButton, {this, &SocialView::UI_CopyPlayfabIDToClipboardButtonTapped});
    Friends::Instance()->onChanged.Add({this, &SocialView::Refresh});
    leaderboard->writeScore = &ParkRanking::WriteScore;
    if (CorporationManager* const corporations = CorporationManager::Instance())
        corporations->onOwnChanged.Add({this, &SocialView::Refresh});
}

void SocialView::TransitionIn() {
    QuestionView::TransitionIn();
    Friends::Instance()->Refresh();  // what is known shows at once; what has changed shows when it comes
    const CorporationManager* const corporations = CorporationManager::Instance();
    if (corporations && corporations->IsMember()) CorpMembership::LoadOwn({});
    Refresh();
}

std::string SocialView::WhyClosed(SocialViewFilters tab) {
    const CorporationManager* const corporations = CorporationManager::Instance();
    const bool hasRequests = !Friends::Instance()->ReceivedRequests().empty() || !Friends::Instance()->SentRequests().empty();
    switch (tab) {
        case SocialViewFilters::FriendCodeFriends:
            return {};
        case SocialViewFilters::FriendRequests:
            return hasRequests ? "" : "view__social__friends_code__error_7";
        case SocialViewFilters::GlobalLeaderboard:
        case SocialViewFilters::LocalLeaderboard:
            return Account::GetPlayerLevel() < ParkRanking::UNLOCK_LEVEL ? "view__leaderboard__unlock_error" : "";
        case SocialViewFilters::Corporation:
            if (!corporations || !corporations->IsMember()) return "view__clan__error__corp_tab_not_in_a_corp";
            return corporations->Own() ? "" : "view__clan__error__corp_info_not_loaded";
    }
    return {};
}

void SocialView::UI_OnFilterSelected(SocialViewFilters tab) {
    if (const std::string why = WhyClosed(tab); !why.empty())
        return GameWarningMessageView::ShowGameWarningMessage(Localization::Instance()->GetFormatted(why, ParkRanking::UNLOCK_LEVEL),
                                                              GameWarningMessageType::Normal);
    currentSelectedFilter = tab;
    Refresh();
}

// One that closes while it is shown, such as that of the last request, gives way to the first.
void SocialView::Refresh() {
    if (!WhyClosed(currentSelectedFilter).empty()) currentSelectedFilter = SocialViewFilters::FriendCodeFriends;
    for (size_t i = 0; i < categoryButtons.size(); ++i) {
        const auto tab = static_cast<SocialViewFilters>(i);
        if (categoryButtons[i]) categoryButtons[i]->ForceResetIsEmptyAndRefresh(tab == currentSelectedFilter, !WhyClosed(tab).empty());
    }
    const bool isRanking =
        currentSelectedFilter == SocialViewFilters::GlobalLeaderboard || currentSelectedFilter == SocialViewFilters::LocalLeaderboard;
    leaderboard->Host().SetActive(isRanking);
    requests->Host().SetActive(currentSelectedFilter == SocialViewFilters::FriendRequests);
    people->Host().SetActive(!isRanking && currentSelectedFilter != SocialViewFilters::FriendRequests);
    if (isRanking) return ShowLeaderboard(currentSelectedFilter);
    if (currentSelectedFilter == SocialViewFilters::FriendRequests) return ShowRequests();
    if (currentSelectedFilter == SocialViewFilters::FriendCodeFriends) return ShowPeople(Friends::Instance()->GetIds());
    std::vector<std::string> members;
    for (const MemberData& member : CorporationManager::Instance()->Own()->members)
        if (member.playfabID != SocialPlatformsManager::GetPlayerPlayfabId()) members.push_back(member.playfabID);
    ShowPeople(std::move(members));
}

void SocialView::ShowLeaderboard(SocialViewFilters tab) {
    AnalyticsWrapper::SendEvent("leaderboardCheck", {{"leaderboardTab", tab}});
    leaderboard->Clear();
    const auto show = [this, tab](const ParkRanking::Standing& standing) {
        if (tab != currentSelectedFilter) return;  // the player has gone on
        leaderboard->Show(standing.best);
        leaderboard->ShowOwn(standing.own);
    };
    const auto board = tab == SocialViewFilters::GlobalLeaderboard ? ParkRanking::Board::Global : ParkRanking::Board::Local;
    ParkRanking::Get(board, Ask<const ParkRanking::Standing&>({this, show}));
}

void SocialView::ShowPeople(std::vector<std::string> playerIds) {
    const auto parkValueOf = [](const std::string& id) {
        const auto record = UserDataCache::GetUserDataFromCache(id);
        return record ? record->GetParkValue() : 0;
    };
    std::ranges::stable_sort(playerIds, std::greater(), parkValueOf);
    people->Clear();
    for (const std::string& id : playerIds) {
        auto* const row = people->Add<SocialFriendData>();
        if (!row) return;
        row->ShowPlayer(id);
        row->DisplayGiftIcon(PlayerGiftingInfo::Instance()->CanGiftPlayer(id));
        row->onPressed = {this, &SocialView::OpenFriend};
    }
}

void SocialView::ShowRequests() {
    using Type = FriendRequestCard::RequestType;
    const auto answer = [this] { return Ask<void, FriendCodeErrors>({}, &FriendRefusals::Show); };  // the list changes by itself
    requests->Clear();
    const auto add = [&](const FriendRequestInfoItem& request, Type type) {
        auto* const card = requests->Add<FriendRequestCard>();
        if (!card) return;
        card->Show(request, type);
        card->onAccept = {this, [answer](FriendRequestCard& c) { Friends::Instance()->Accept(c.PlayerId(), answer()); }};
        card->onReject = {this, [answer](FriendRequestCard& c) { Friends::Instance()->Reject(c.PlayerId(), answer()); }};
        card->onDelete = {this, [answer](FriendRequestCard& c) { Friends::Instance()->Withdraw(c.PlayerId(), answer()); }};
    };
    for (const FriendRequestInfoItem& request : Friends::Instance()->ReceivedRequests()) add(request, Type::Received);
    for (const FriendRequestInfoItem& request : Friends::Instance()->SentRequests()) add(request, Type::Sent);
}

void SocialView::UI_CopyPlayfabIDToClipboardButtonTapped() {
    engine::Engine::Get().GetHost().SetClipboard(PlayfabIDTools::PlayfabIDWithDashes(SocialPlatformsManager::GetPlayerPlayfabId()));
    GameWarningMessageView::ShowGameWarningLocalizedMessage("view__social__friends_code__copy_confirm", GameWarningMessageType::Normal);
}

void SocialView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void SocialView::ViewGainedFocus() { NOT_BUILT_YET(""); }
void SocialView::OpenFriend(SocialFriendData&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
